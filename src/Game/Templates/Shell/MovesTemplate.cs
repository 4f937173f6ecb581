/*
 * Registers the builder of the window that offers more moves, under PopUp_AddFiveStep.NAME. Build
 * attaches the window first and then fills its fields from top to bottom: the targets, the
 * showcase with what is offered, and the buttons. The target slots come from
 * LevelBars.BuildRequire and the price from ShopTemplates.AddPrice, so changes there show here.
 */
namespace orvel.game;

/// <summary>The offer of more moves.</summary>
public sealed class MovesTemplate : TemplateBook
{
    private const int Targets = 3;
    /// <summary>
    /// Equals the width of a slot from BuildRequire, so neighbours touch without overlapping; three
    /// take 900 of the row's 920.
    /// </summary>
    private const float TargetStep = 300;

    public override void Register(TemplateSet templates) => templates.Register(PopUp_AddFiveStep.NAME, Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddPopUp(1080, 850, "level.outOfMoves", 880);
        root.ShowsPurse();
        var box = panel.Object;
        var window = root.AddComponent<PopUp_AddFiveStep>();

        var missing = box.AddInset("Targets", 0, 226, 940, 150).Object;
        var row = missing.AddBox("Row", 0, 0, 920, 130);
        row.AddComponent(new HorizontalLayout { Alignment = Alignment.MiddleCenter });
        window.Requires = new Require[Targets];
        // Subtracting 1 centres exactly three slots, at -300, 0 and 300, so it goes together with
        // Targets.
        for (var i = 0; i < Targets; i++) window.Requires[i] = LevelBars.BuildRequire(row, $"Require{i + 1}", (i - 1) * TargetStep, 0);

        window.Add5Info = box.AddShowcase("Showcase", ShowcaseLook.Violet, 0, -28, 940, 320).AddBox("Add5Info", 0, 0, 900, 260);
        // The layout sets the places, so the x of 0 given to the parts has no weight and the order
        // in which they are made counts: icon, plus, award. They need 240 + 60 + 190 and two gaps
        // of 10, which is 510 of 900.
        window.Add5Info.AddComponent(new HorizontalLayout { Alignment = Alignment.MiddleCenter, Spacing = 10 });
        window.Add5Icon = window.Add5Info.AddImage("Add5Icon", AssetStore.Current.Sprite("level/moves_plate"), 0, 0, 240, 240).Object;
        window.Add5Icon.AddAmount("Text", 0, 6, 180, 130, 104);
        window.PlusText = window.Add5Info.AddHeadline("PlusText", "+", 0, 0, 60, 90, 80);
        window.AwardItem = AddAward(window.Add5Info);

        window.VideoAdsButton = box.AddTextButton("VideoAdsButton", ButtonLook.Blue, "", -240, -294, 460, 160).Says("video.watch");
        window.VideoAdsButton.WithSign("video");
        // The caption is empty because AddPrice is handed the key for it along with the price
        // label.
        window.PlayButton = box.AddTextButton("PlayButton", ButtonLook.Gold, "", 240, -294, 460, 160);
        window.moneyCostLabel = ShopTemplates.AddPrice(window.PlayButton, "moneyCostLabel", "level.continue");
        window.CloseButton = panel.AddCloseButton();
    }

    private static SystemAwardItemView AddAward(SceneObject parent)
    {
        var item = parent.AddBox("AwardItem", 0, 0, 190, 190);
        // Picture and amount sit in a box of their own, apart from the object that carries the
        // view.
        var content = item.AddBox("Content");
        var picture = content.AddImage("Image", HouseStyle.Art("icon_star"), 0, 10, 150, 150);
        return (SystemAwardItemView)item.AddComponent(new SystemAwardItemView
        {
            awardImage = picture,
            awardBottomText = content.AddAmount("num", 50, -62, 110, 66, 54),
        });
    }
}
