/*
 * Builds the object trees of the rating question, the note and the step between them, each under
 * the key that its box class names in its Box attribute. Each builder makes the panel first, then
 * adds the box component to the root with that panel as mainContent, and ties the buttons last,
 * because they call methods of the box.
 */
namespace orvel.game;

/// <summary>The three boxes about the player's opinion.</summary>
public sealed class RatingTemplates : TemplateBook
{
    private const int LongestNote = 400;

    public override void Register(TemplateSet templates)
    {
        templates.Register("Popup/MapUIRatingGame", BuildQuestion);
        templates.Register("Popup/RatingGameFeedbackBox", BuildNote);
        templates.Register("Popup/RatingTransistionPopup", static root =>
        {
            var panel = MessageTemplates.AddMessage(root, 470, "sad");
            panel.Object.AddText("Text", "", 0, 66, 700, 210, 50).Says("rating.why");
            var box = root.AddComponent(new RatingTransistionPopup { mainContent = panel.Object });
            MessageTemplates.AddPair(panel, "common.no", box.OnClose, "common.yes", box.OnOK);
        });
    }

    private static void BuildQuestion(SceneObject root)
    {
        var panel = root.AddBoxPanel(940, 860);
        var niche = panel.Object.AddShowcase("Showcase", ShowcaseLook.Violet, 0, 170, 760, 400);
        // Five stars form an arch: i from -2 to 2 gives x from -272 to 272, y of 36, 108, 132, 108
        // and 36, and angles from 24 to -24. PopsIn gets 0.34 for the leftmost and 0.66 for the
        // rightmost.
        for (var i = -2; i <= 2; i++)
        {
            var star = niche.AddImage("Star", HouseStyle.Art("icon_star"), i * 136, 132 - (i * i * 24), 104, 104).Object;
            star.LocalAngle = i * -12;
            star.PopsIn(0.5f + (i * 0.08f));
        }

        // Relies on the showcase having a child called Window to hold the cat.
        var cat = niche.Find("Window")!.AddBox("cat", 0, -200);
        cat.LocalScale = new(0.5f, 0.5f, 1);
        cat.AddComponent(new CharacterUISpine { initSkinId = "C4_UI_Rating_OneStar", initAnimationName = "still", loop = true });
        panel.Object.AddText("Text", "", 0, -132, 740, 170, 50).Says("rating.question").HasTags = false;
        var box = root.AddComponent(new EvaluationBox { mainContent = panel.Object });
        MessageTemplates.AddPair(panel, "rating.dislike", box.DisLike, "rating.like", box.Like);
        panel.AddCloseButton().Clicked += box.OnClose;
    }

    private static void BuildNote(SceneObject root)
    {
        var panel = root.AddBoxPanel(960, 680);
        panel.AddGuest("C4_surprised");
        panel.AddTitle("Title", "", 780).Says("rating.note.title");
        var field = panel.Object.AddInset("inputContent", 0, -40, 840, 340).Object;
        // The pencil lies over the lower right of the field, so it must not catch presses meant
        // for the input.
        field.AddImage("Pencil", BoxParts.Art("pencil"), 354, -104, 100, 100).CatchesPointer = false;
        var text = field.AddText("Text", "", 0, 0, 770, 280, 40);
        // Has the place, size and alignment of the text, so typing starts where the hint stood.
        var hint = field.AddText("Hint", "", 0, 0, 770, 280, 40).Says("rating.note.hint");
        text.Alignment = Alignment.UpperLeft;
        text.HasTags = false;
        hint.Alignment = Alignment.UpperLeft;
        hint.Color = HouseStyle.Ink.WithAlpha(0.45f);
        // The field starts at -40 and endHolder stands at 34 under the same panel, so the field
        // slides up by 74.
        var box = root.AddComponent(new RatingGameFeedbackBox
        {
            mainContent = panel.Object,
            input =
                field.AddComponent(new InputField { Label = text, Placeholder = hint, Limit = LongestNote, IsMultiline = true }),
            inputContent = field,
            endHolder = panel.Object.AddBox("endHolder", 0, 34),
        });
        MessageTemplates.AddSingle(panel, "mail.button.send", box.OnConfirm);
        panel.AddCloseButton().Clicked += box.OnClose;
    }
}
