namespace orvel.game;

/// <summary>The canvas on which tutorials point at things.</summary>
public sealed class TutorTemplates : TemplateBook
{
    public override void Register(TemplateSet templates) => templates.Register("Tutor/TutorCanvas", Build);

    private static void Build(SceneObject root)
    {
        root.AddComponent(new Canvas { Order = UIOrder.Tutorials });
        root.AddComponent<CanvasScalarAdapter>();
        var dark = root.AddImage("OverBox", Sprite.White);
        dark.Tint = HouseStyle.Shade;
        dark.Rect.Stretch();
        var active = root.AddBox("ActiveLayer");
        active.GetUiRect().Stretch();

        var panel = root.AddPanel("BottomPanel", 920, 230);
        panel.CatchesPointer = false;
        RewardWindowTemplates.AddSkeleton(panel.Object, "Falcon", "boxes/bird", "happy", true).Object.LocalPosition = new(-455, -92, 0);
        var text = panel.Object.AddText("Text", "", 55, 4, 720, 160, 48);

        var goOn = panel.Object.AddImage("Continue", HouseStyle.Art("button_round_green"), 434, -88, 84, 84);
        goOn.Object.AddImage("Sign", HouseStyle.Art("glyph_play"), 3, 3, 52, 52);

        var arrow = root.AddBox("Arrow", 0, 0, 10, 10);
        arrow.AddImage("Sign", AssetStore.Current.Sprite("tutorials/arrow"), 0, 70).CatchesPointer = false;
        var hand = root.AddBox("Hand", 0, 0, 10, 10);
        hand.AddImage("Picture", AssetStore.Current.Sprite("shell/hand"), 33, -80).CatchesPointer = false;
        arrow.SetActive(false);
        hand.SetActive(false);
        panel.Object.SetActive(false);

        var shows = (TutorPanel)root.AddComponent(new TutorPanel
        {
            BottomPanel = panel.Object, Text = text, Continue = goOn.Object, OverBox = dark.Object, ActiveLayer = active, Arrow = arrow, Hand = hand,
        });
        root.AddComponent(new TutorLayer { Panel = shows });
    }
}
