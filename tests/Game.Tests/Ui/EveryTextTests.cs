/*
 * Pairs labels of the templates with the text keys that may land in them, and measures each pair
 * in each active language. The pairs come from two sources: the Filled table for labels that code
 * fills, and the UITextLanguage components that name their key. Both are turned into patterns and
 * resolved against the loaded keys before anything is laid out. A label with an empty key that is
 * missing from Filled goes unmeasured, so the table must grow with the templates. Two smaller
 * tests look for words without a key, and compare the start problems with the language tables.
 */
using System.Text.RegularExpressions;
using Stage.MonoGame;

namespace Game.Tests.Ui;

/// <summary>Lays every text out in its real place, in every language and in the letters that players see.</summary>
public sealed partial class EveryTextTests : BoxTestBase
{
    /// <summary>
    /// Places that code fills: their template, the end of the label's path, and the keys. All others name their key.
    /// </summary>
    private static readonly (string Template, string Label, string Keys)[] Filled =
    [
        ("MapUI/Closeup", "Side_l/Bubble/dialogSpine/Rider/dialogText", @"closeup\.|again\d\.E_"),
        ("MapUI/Closeup", "Side_l/Bubble/dialogSpine/Rider/Tag/nameText", @"cu\.objName"),
        ("MapUI/VoiceOver", "Text", @"story\."),
        ("MapUI/SkinCustomizePanel", "Ribbon/Name", @"skin\.name"),
        ("Tutor/TutorCanvas", "Left/Board/Text", @"tutorial\."),
        ("Level/Grid/SpineCombo", "word", @"combo\."),
        ("UI/PromptInfo", "proText", @"common\.liveIsFull|AddFriend|accept\.failed|achievement\."),
        ("Popup/Startbox", "propStripe/locked/Text", @"level\.title"),
        ("Popup/PropBuyBox", "titleText", @"(game|start)Prop\.name"),
        ("Popup/PropBuyBox", "desText", @"(game|start)Prop\.des"),
        ("Popup/CharacterInfoBox", "fullName", @"album\..*\.name"),
        ("Popup/CharacterInfoBox", "relation", @"album\..*\.is"),
        ("Popup/CharacterInfoBox", "biography", @"album\..*\.life"),
        ("Popup/CharacterInfoBox", "funFact/Text", @"album\..*\.fact"),
        ("Popup/OpenGiftView", "skinInfoNameText", @"skin\.name"),
        ("Popup/RoomCompeleteBox", "areaText", @"Name\.|worldMap\.name"),
        ("Popup/RoomCompeleteBox", "Caption", @"roomComplete\."),
        ("Popup/MailBox", "Row/content", @"mail\..*\.title|Letter\."),
        ("Popup/MailLetterPaper", "Text_Content", @"mail\.[^.]+$"),
        ("Popup/Alert_OK", "txtMessage",
            @"common\..{9,}|notice\.|shop\.howToEarn|support\.page|Rating\.|\.closed|Summer_Event_EndPop|"
            + "DailyEvent_Ducks_tippop"),
        ("Popup/Alert_YesAndNo", "txtMessage", @"delete_|settings\.changeLanguage"),
        ("Popup/ConfirmBox", "txtMessage", @"DailyEvent_SaveMoney_Ensure"),
        ("Popup/Notifications", "content", @"notification_disallowed"),
        ("PopUp_Tips", "txtTip", @"shell\.|shop\.notEnough"),
        ("Other/Addon/Activity/DailyEventSaveMoney/MapUISaveMoney", "_desc", @"DailyEvent_SaveMoney_Content"),
    ];

    /// <summary>Such a text would stay English in every language.</summary>
    [Fact]
    public void None_is_written_into_a_template()
    {
        // Developers read English, and no level has a mob.
        string[] others = ["DevTools/", "Editor_", "Popup/CheatPanel", "PopUp_TestService", "Level/Elements/SpineMob"];
        // A UITextLanguage component is enough to pass here, even with an empty key; Filled names
        // the keys for such labels.
        var written = from path in World.Templates.Paths.ToArray()
                      where !others.Any(path.StartsWith)
                      from label in World.Templates.Get(path)!.GetComponentsInChildren<Label>(true)
                      where Word().IsMatch(label.Text) && label.GetComponent<UITextLanguage>() == null
                      select $"{path}: \"{label.Text}\". Write it into content/texts/en, and let the label say its key.";
        Assert.Equal("", string.Join('\n', written));
    }

    [Fact]
    public void All_are_large_enough_to_read()
    {
        // Has to be in place before the first text is laid out, as the measured widths depend on
        // it.
        using var letters = new SystemShaper();
        Lettering.Current.Shaper = letters;
        var keys = LangConfig.Current.LangKeys!.Keys.ToArray();
        // The brackets make the ^ hold for each alternative. Without them "closeup\.|again\d\.E_"
        // would find its second half in the middle of a key too.
        var places =
            new List<(Label Label, string Keys)>(Filled.Select(place => (Find(place.Template, place.Label), $"^({place.Keys})")));
        foreach (var text in World.Templates.Paths.ToArray()
            .SelectMany(path => World.Templates.Get(path)!.GetComponentsInChildren<UITextLanguage>(true)))
        {
            // An empty key means that code fills the label. A key with a dot at its end is the
            // head of a family, so "a." becomes "^a." and takes all keys that begin so; any other
            // has to match from end to end.
            if (text.langKey.Length > 0)
            {
                places.Add((text.text, text.langKey.EndsWith('.') ? "^" + text.langKey : $"^{text.langKey}$"));
            }
        }

        var texts =
            places.Select(place => (place.Label, Keys: keys.Where(key => Regex.IsMatch(key, place.Keys)).ToArray())).ToArray();
        // A pattern without keys, perhaps after a key was renamed, would otherwise drop its label
        // from the measuring unnoticed.
        Assert.DoesNotContain(texts, static text => text.Keys.Length == 0);

        var tooLong = new List<string>();
        foreach (var language in LangConfig.ActiveLang)
        {
            LangConfig.Current.CurLangCode = language;
            foreach (var (label, those) in texts)
            {
                foreach (var key in those)
                {
                    // Only the part with the most characters is laid out, counted after the name
                    // tags are filled: "Dear <P0>|Bye" is tried as "Dear Maximilianus".
                    label.Text = Longest(LangConfig.Current.GetDefaultLangByKey(key, "28", "28"));
                    tooLong.AddRange(TextFit.Misfits($"{language} {key}", label.Object));
                }
            }
        }

        Assert.True(tooLong.Count == 0, string.Join('\n', tooLong));
    }

    [Fact]
    public void Problems_at_the_start_are_told_in_the_same_words()
    {
        foreach (var language in LangConfig.ActiveLang)
        {
            LangConfig.Current.CurLangCode = language;
            // Problems whose key the language tables lack are passed over. For the rest both
            // wordings must be identical, so whoever changes one has to change the other.
            Assert.All(
                StartProblemTexts.All.Where(static problem => LangConfig.Current.HasLangByKey(problem.Key)),
                problem => Assert.Equal(LangConfig.Current.GetDefaultLangByKey(problem.Key), problem.Value[language]));
        }
    }

    /// <summary>
    /// The slash makes the last part of the path match as a whole: "Text" finds "Board/Text" but
    /// not "Rider/dialogText". The first match wins, and a path that matches nothing throws, which
    /// fails the test.
    /// </summary>
    private Label Find(string template, string end) =>
        World.Templates.Get(template)!.GetComponentsInChildren<Label>(true)
            .First(label => label.Object.Path.EndsWith("/" + end, StringComparison.Ordinal));

    /// <summary>The longest part of a letter, with long names in it.</summary>
    private static string Longest(string text) =>
        Regex.Replace(text, "<(P0|C4|C9)>", "Maximilianus").Split('|').MaxBy(static part => part.Length)!;

    /// <summary>
    /// Three letters in a row, of any script: "Play" counts as written text, "OK" and "x2" do not.
    /// </summary>
    [GeneratedRegex(@"\p{L}{3}")]
    private static partial Regex Word();
}
