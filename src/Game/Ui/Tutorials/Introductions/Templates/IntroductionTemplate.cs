/*
 * Builds the popup registered as "Popup/ObstaclesIntroducePanel": a framed screen with a
 * RecordedMovePlayer, a text and a continue button. Build hands these parts to an
 * ObstaclesIntroducePanel, whose OnContinue answers the button.
 */
namespace orvel.game;

/// <summary>The box that introduces a new piece on a board of five cells by three.</summary>
public sealed class IntroductionTemplate : TemplateBook
{
    public override void Register(TemplateSet templates) => templates.Register("Popup/ObstaclesIntroducePanel", Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddBoxPanel(900, 900, "tutorial.new").Object;
        // Five cells by three at 124 each take 620 by 372, which fits into these 740 by 440.
        var screen = panel.AddShowcase("Screen", ShowcaseLook.Blue, 0, 110, 740, 440);
        var things = screen.AddBox("Things");
        // The player fades Things as a whole between two turns.
        things.AddComponent<CanvasGroup>();
        var text = panel.AddText("des", "", 0, -190, 760, 130, 46).Says("tutorial.new");
        var button = panel.AddTextButton("continueButton", ButtonLook.Green, "", 0, -330, 420).Says("level.continue");
        var box = new ObstaclesIntroducePanel
        {
            mainContent = panel,
            continueButton = button,
            videoPlayer = screen.AddComponent(new RecordedMovePlayer { Things = things }),
            des = text.GetComponent<UITextLanguage>()!,
        };
        root.AddComponent(box);
        button.Clicked += box.OnContinue;
    }
}
