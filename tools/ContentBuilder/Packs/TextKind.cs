/*
 * Reads the texts of all active languages, checks them against English and makes one record of
 * keys and one of texts for each language. ReadLanguage gathers a language's files into one
 * dictionary and refuses texts that are broken by themselves; Compare then holds a translation
 * against its English text. The key record gives each key a row number, and every language sheet
 * lists its texts in that same order, so the two must come from the same English dictionary.
 * Spoken lines of scenes join the English texts under keys of their own.
 */
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using ContentBuilder.Building;
using ContentBuilder.Names;
using orvel.game;
using Stage;
using Velkit;
using Velkit.Utils;

namespace ContentBuilder.Packs;

/// <summary>The texts: a folder for each language, with files of keys and texts. English says which texts there are.</summary>
public sealed partial class TextKind : RecordKind
{
    /// <summary>Shorter texts may well be the same in two languages.</summary>
    private const int WordsOfASentence = 4;

    public override string Folder => "texts";

    /// <summary>The keys of all texts.</summary>
    public static IReadOnlySet<string> Keys(SourceTree sources) =>
        ReadLanguage(sources, LangConfig.DefaultLangCode).Keys.ToHashSet();

    /// <summary>
    /// As an iterator it throws at the first fault met, and the sheets of languages before the
    /// faulty one have been yielded by then.
    /// </summary>
    public override IEnumerable<PackRecord> Read(SourceTree sources)
    {
        var known = string.Join(", ", LangConfig.ActiveLang);
        foreach (var file in sources.Below(Folder))
        {
            // The part after "texts/" is the language. Only active languages are read below, so
            // without this check a file in a misspelt folder would be left out silently.
            if (!LangConfig.ActiveLang.Contains(file.Path.Split('/')[1]))
                throw new ContentException(
                    file.FullPath, 1, $"No language has this folder. Known are: {known}. content/texts/README.md adds one.");
        }

        var languages = ReadLanguages(sources);
        var english = languages[LangConfig.DefaultLangCode];
        var names = new KnownNames(sources);
        foreach (var text in english.Values)
        {
            // In "Hello <Hero>" the group catches Hero. Only tags that begin with a capital letter
            // are looked up as names; others, such as <b>, pass by.
            if (ChosenName().Matches(text.Text).Select(name => names.FaultOf("thing with a name", name.Groups[1].Value))
                .OfType<string>().FirstOrDefault() is { } fault) throw text.Error(fault);
        }

        // Rows count from 0 in the order of the English dictionary. The sheets below walk the same
        // dictionary, so row 7 of any language belongs to the key that has 7 here.
        var rows = english.Keys.Select((key, row) => (key, row)).ToDictionary(text => text.key, text => text.row);
        yield return new PackRecord("langConfKeys", Sheet(rows));
        foreach (var (language, texts) in languages)
        {
            // This comes before the sheet is made because a key without English text has no row
            // and would vanish from the sheet unnoticed.
            Compare(language, english, texts);
            // A missing translation falls back to the English text. Skipping it instead would move
            // all later rows away from their keys.
            var sheet = english.Select(text => texts.GetValueOrDefault(text.Key, text.Value).Text).ToList();
            yield return new PackRecord($"langConf_{language}", Sheet(sheet));
        }
    }

    /// <summary>
    /// The texts that are not in every language, each with its place and those that lack it. So a game can be played, but not
    /// shipped.
    /// </summary>
    public static IEnumerable<string> Untranslated(SourceTree sources) => Untranslated(ReadLanguages(sources));

    /// <summary>Texts with a place such as {0}, for which the code has nothing.</summary>
    public static IEnumerable<ContentException> Unfilled(SourceTree sources) => ReadLanguage(sources, LangConfig.DefaultLangCode)
        .Where(text => text.Value.Text.Contains("{0", StringComparison.Ordinal) && !IsFilled(text.Key))
        .Select(text => text.Value.Error(
            $"Players would read the {{0}} in {text.Key}: the code has nothing to put there. Write it out."));

    private static IEnumerable<string> Untranslated(Dictionary<string, Dictionary<string, DataNode>> languages)
    {
        foreach (var (key, text) in languages[LangConfig.DefaultLangCode])
        {
            // Gives one message per key, listing all languages that lack it. English is among the
            // languages but can't be lacking, since the keys come from it.
            var lacking = string.Join(", ", languages.Keys.Where(language => !languages[language].ContainsKey(key)));
            if (lacking.Length > 0)
                yield return text.Error($"{key} is still English in {lacking}. Write it there: ./test refuses gaps.").Message;
        }
    }

    /// <summary>
    /// Each call parses all files again; the dictionaries are not kept between calls.
    /// </summary>
    private static Dictionary<string, Dictionary<string, DataNode>> ReadLanguages(SourceTree sources) =>
        LangConfig.ActiveLang.ToDictionary(language => language, language => ReadLanguage(sources, language));

    private static string Sheet(object content) =>
        CustomJSON.Serialize(new Dictionary<string, object> { ["Texts"] = content }, false);

    private static Dictionary<string, DataNode> ReadLanguage(SourceTree sources, string language)
    {
        var texts = new Dictionary<string, DataNode>();
        // The number of plural forms depends on the language, so a translation may need more of
        // them than its English text has.
        var forms = new PluralForms(language).Count;
        foreach (var file in sources.Below($"texts/{language}"))
        {
            foreach (var (key, text) in file.Parse().Members)
            {
                if (!text.IsText || text.Text.Trim().Length == 0)
                    throw text.Error($"{key} is empty. Write its text in quotes, or take the line out.");
                // A lone brace would make formatting throw when the text is used, so it is refused
                // here. "{0}" and "{{" pass, "{name}" doesn't.
                if (!CanBeFilled(text.Text))
                    throw text.Error(
                        $"{key} has a brace that belongs to no place such as {{0}}. Write {{{{ where players shall read one.");
                // With two forms, "{0:book|books}" passes and "{0:book}" fails. Any numbered place
                // with a colon is taken for a plural, and more forms than needed are let through.
                if (Plural().Matches(text.Text).Any(plural => plural.Value.Split('|').Length < forms))
                    throw text.Error($"{key} lacks forms for some numbers: this language has {forms}, with a | between them.");
                // Keys are unique across all files of a language, not just within one, since they
                // end up in a single sheet.
                if (!texts.TryAdd(key, text))
                    throw text.Error($"{key} stands in another file of this language, too. Take one of them out.");
            }
        }

        // What is spoken in scenes stands there in English.
        foreach (var (file, script) in language == LangConfig.DefaultLangCode ? Home.SceneKind.Read(sources) : [])
        {
            foreach (var line in script.Lines)
            {
                // Empty lines before the text let complaints name the line of the scene.
                var place = new string('\n', line.Line - 1) + JsonSerializer.Serialize(line.English);
                var text = DataNode.Parse(Encoding.UTF8.GetBytes(place), file.FullPath);
                // The prefix and the line's id make up the key under which other languages
                // translate a spoken line in their own files. Ids must therefore be unique over
                // all scenes.
                if (!texts.TryAdd(SceneScript.TextKey + line.Id, text))
                    throw text.Error($"Two lines are called {line.Id}. Give this one another label.");
            }
        }

        return texts;
    }

    /// <summary>
    /// Checks only what is there: a key that is missing from a translation is no fault here, as
    /// Read fills it with English. English is compared with itself, too, and passes.
    /// </summary>
    private static void Compare(string language, Dictionary<string, DataNode> english, Dictionary<string, DataNode> texts)
    {
        foreach (var (key, text) in texts)
        {
            if (!english.TryGetValue(key, out var original))
                throw text.Error($"{key} has no English text. Write one into texts/en, or take this line out.");
            var wanted = Places(original.Text);
            var found = Places(text.Text);
            // The places are sets, so a translation may put them in another order or repeat one,
            // but may neither drop nor add any.
            if (!wanted.SetEquals(found))
                throw text.Error(
                    $"{key} needs the same places as the English text: {Listed(wanted)} in place of {Listed(found)}.");
            // Counts the bars outside of plurals and the subtitles. "Dear {0:friend|friends}|Bye"
            // has one bar that counts, so plural forms may differ in number between languages.
            if (Parts(text.Text) != Parts(original.Text))
                throw text.Error(
                    $"{key} needs as many parts as the English text. Keep each |, and each time with the empty line before it.");
            // The first condition compares references and leaves out the English dictionary
            // itself, whose texts would all equal their originals.
            if (texts != english && text.Text == original.Text && Word().Count(text.Text) >= WordsOfASentence)
                throw text.Error($"{key} is still English. Translate it, or take the line out until somebody does.");
        }
    }

    /// <summary>Whether code asks for a text with something to fill its places, or may do so.</summary>
    private static bool IsFilled(string key) => CodeTexts.Say(key)
        && (!CodeTexts.All.Contains(key) || !CodeTexts.TakersOf(key).All(static taker =>
            taker is nameof(LangConfig.GetLangByKey) or nameof(LangConfig.GetDefaultLangByKey)));

    private static string Listed(IReadOnlyCollection<string> places) => places.Count == 0 ? "none" : string.Join(" ", places);

    /// <summary>
    /// CompositeFormat.Parse offers no answer but its exception, which is turned into false here.
    /// </summary>
    private static bool CanBeFilled(string text)
    {
        try
        {
            CompositeFormat.Parse(text);
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }

    /// <summary>The numbered places for arguments, the places for names that the player chose, and tags.</summary>
    private static SortedSet<string> Places(string text) =>
        [.. Place().Matches(text).Select(match => match.Value[0] == '{' ? match.Value + '}' : match.Value + '>')];

    /// <summary>The parts of a letter, and those of subtitles.</summary>
    private static (int Bars, int Times) Parts(string text) =>
        (Plural().Replace(text, "").Count('|'), SubRipParser.Parse(text).Count);

    /// <summary>
    /// The match stops before the closing sign, which Places puts back. So "{0}" and
    /// "{0:book|books}" both count as "{0}", while "&lt;b&gt;" and "&lt;/b&gt;" stay two different
    /// places.
    /// </summary>
    [GeneratedRegex(@"\{\d+|</?\w+")]
    private static partial Regex Place();

    /// <summary>
    /// Ends before the closing brace, which keeps the brace out of the last form when the match is
    /// split at the bars.
    /// </summary>
    [GeneratedRegex(@"\{\d+:[^}]*")]
    private static partial Regex Plural();

    [GeneratedRegex(@"<([A-Z]\w*)>")]
    private static partial Regex ChosenName();

    [GeneratedRegex(@"(?<![\w</])\p{L}{2,}")]
    private static partial Regex Word();
}
