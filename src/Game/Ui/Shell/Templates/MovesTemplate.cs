namespace orvel.game;

/// <summary>The offer of more moves.</summary>
public sealed class MovesTemplate : TemplateBook
{
    private const int Targets = 3;

    public override void Register(TemplateSet templates) => templates.Register(PopUp_AddFiveStep.NAME, Build);

    private static void Build(SceneObject root)
    {
        var panel = root.AddPopUp(1080, 850, "level.outOfMoves", 880);
        SettingsTemplates.AddPriceOfClosing(panel);
        root.ShowsPurse();
        var box = panel.Object;
        var window = root.AddComponent<PopUp_AddFiveStep>();

        var missing = box.AddInset("Targets", 0, 210, 940, 184).Object;
        var row = missing.AddBox("Row", 0, 0, 920, 170);
        row.AddComponent(new HorizontalLayout { Alignment = Alignment.MiddleCenter });
        window.Requires = new Require[Targets];
        for (var i = 0; i < Targets; i++) window.Requires[i] = AddTarget(row, $"Require{i + 1}");

        window.Add5Info = box.AddShowcase("Showcase", ShowcaseLook.Violet, 0, -46, 940, 296).AddBox("Add5Info", 0, 0, 900, 260);
        window.Add5Info.AddComponent(new HorizontalLayout { Alignment = Alignment.MiddleCenter, Spacing = 10 });
        var plate = AssetStore.Current.Sprite("level/moves_plate");
        window.Add5Icon = window.Add5Info.AddImage("Add5Icon", plate, 0, 0, 240, 240).Object;
        window.Add5Icon.AddAmount("Text", 0, 6, 180, 130, 104);
        window.PlusText = window.Add5Info.AddHeadline("PlusText", "+", 0, 0, 60, 90, 80);
        window.AwardItem = AddAward(window.Add5Info);

        window.VideoAdsButton = box.AddTextButton("VideoAdsButton", ButtonLook.Blue, "", -240, -294, 460, 160)
            .Says("video.watch").WithSign("video");
        window.PlayButton = box.AddTextButton("PlayButton", ButtonLook.Gold, "", 240, -294, 460, 160);
        window.moneyCostLabel = ShopTemplates.AddPrice(window.PlayButton, "moneyCostLabel", "level.continue");
        window.CloseButton = panel.AddCloseButton();
    }

    /// <summary>A target above the words for how much of it is missing.</summary>
    private static Require AddTarget(SceneObject row, string name)
    {
        var slot = row.AddBox(name, 0, 0, 300, 170);
        return (Require)slot.AddComponent(new Require
        {
            itemRender = slot.AddBox("icon", 0, 28, 104, 104).GetUiRect(),
            numLabel = slot.AddText("number", "", 0, -54, 280, 56, 46),
            complete = slot.AddImage("tick", AssetStore.Current.Sprite("level/tick"), 0, -48, 72, 66).Object,
        });
    }

    private static SystemAwardItemView AddAward(SceneObject parent)
    {
        var item = parent.AddBox("AwardItem", 0, 0, 190, 190);
        var content = item.AddBox("Content");
        var picture = content.AddImage("Image", HouseStyle.Art("icon_star"), 0, 10, 150, 150);
        return (SystemAwardItemView)item.AddComponent(new SystemAwardItemView
        {
            awardImage = picture,
            awardBottomText = content.AddAmount("num", 50, -62, 110, 66, 54),
        });
    }
}
