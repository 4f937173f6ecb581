namespace orvel.game;

/// <summary>The windows that sell something: coins, lives and boosters.</summary>
public sealed class ShopTemplates : TemplateBook
{
    private const int Packs = 6;

    public override void Register(TemplateSet templates)
    {
        templates.Register(PopUp_Shop.NAME, BuildShop);
        templates.Register(PopUp_Energy.NAME, BuildEnergy);
        templates.Register(PropBuyBox.NAME, BuildBooster);
    }

    private static void BuildShop(SceneObject root)
    {
        var panel = root.AddPopUp(1320, 900, "shop.title");
        root.ShowsPurse();
        var shelf = panel.Object.AddBox("SHOP_MAIN", 0, -20, 1200, 760);
        var buttons = new Button[Packs];
        for (var i = 0; i < Packs; i++) buttons[i] = AddPack(shelf, i + 1, ((i % 3) - 1) * 402, i < 3 ? 196 : -180);
        root.AddComponent(new PopUp_Shop { BTN_Gift = buttons, BTN_Close = panel.AddCloseButton("BTN_Close") });
    }

    private static Button AddPack(SceneObject shelf, int number, float x, float y)
    {
        var card = shelf.AddShowcase($"Gift_{number}", number <= 3 ? ShowcaseLook.Blue : ShowcaseLook.Violet, x, y, 376, 308, 30);
        var coins = card.AddImage("Coins", AssetStore.Current.Sprite($"shell/coins_{number}"), 0, 50);
        coins.Object.LocalScale = new(0.9f, 0.9f, 1);
        card.AddAmount("txtCount", 0, -62, 300, 72, 60);
        var badge = RewardWindowTemplates.AddSkeleton(card, "spineOff", "shell/badge", "tab_zhekou", true).Object;
        badge.LocalPosition = new(-140, 104, 0);
        badge.LocalScale = new(0.9f, 0.9f, 1);
        badge.AddCaption("txtOff", "", 0, 2, 92, 50, 38, "#750a1e");
        var buy = card.AddTextButton($"BTN_Gift{number}", ButtonLook.Gold, "", 0, -152, 290, 104);
        buy.GetComponent<Image>()!.PixelScale = 104 / 120f;
        return buy;
    }

    private static void BuildEnergy(SceneObject root)
    {
        var panel = root.AddPopUp(920, 850, "energy.title", 660);
        root.ShowsPurse(true);
        var box = panel.Object;
        var window = root.AddComponent<PopUp_Energy>();
        var niche = box.AddShowcase("Showcase", ShowcaseLook.Rose, 0, 132, 780, 340);
        window.spineHeart = RewardWindowTemplates.AddSkeleton(niche, "spineHeart", "shell/heart", "still", true);
        window.textNext = box.AddText("Next", "", 0, -78, 720, 56, 42).Says("energy.next");
        var clock = box.AddImage("Clock", HouseStyle.Art("counter"), 0, -154, 300, 84).Object;
        window.TB_RecoverTime = clock.AddCaption("TB_RecoverTime", "", 0, 2, 250, 70, 56);

        window.BTN_Watch = box.AddTextButton("BTN_Watch", ButtonLook.Blue, "", -200, -294, 384, 160);
        var watch = window.BTN_Watch.Object;
        watch.Find("Text")!.Destroy();
        window.imgVideo1 = watch.AddBox("imgVideo1", 0, 6, 320, 100);
        window.imgVideo1.AddImage("Sign", HouseStyle.Art("glyph_video"), -92, 0, 92, 92);
        window.imgVideo1.AddCaption("Gain", "+1", 6, 0, 90, 76, 62, "#0b3577");
        window.imgVideo1.AddImage("Heart", HouseStyle.Art("icon_heart"), 96, 0, 88, 88);
        window.countVD1 = AddVideosLeft(window.imgVideo1, "countVD1");
        window.imgVideo2 = watch.AddBox("imgVideo2", 0, 6, 320, 100);
        window.imgVideo2.AddImage("Sign", HouseStyle.Art("glyph_video"), -92, 0, 92, 92);
        window.textTime = window.imgVideo2.AddCaption("textTime", "", 50, 0, 180, 70, 56, "#0b3577");
        window.countVD2 = AddVideosLeft(window.imgVideo2, "countVD2");

        window.BTN_Recover = box.AddTextButton("BTN_Recover", ButtonLook.Gold, "", 200, -294, 384, 160);
        window.textCost = AddPrice(window.BTN_Recover, "textCost", "energy.refill");
        window.BTN_Close = panel.AddCloseButton("BTN_Close");
    }

    /// <summary>How many videos the day still has, on the corner of their button.</summary>
    private static Label AddVideosLeft(SceneObject face, string name) =>
        face.AddImage("Left", HouseStyle.Art("button_round_green"), -164, 60, 68, 68)
            .Object.AddCaption(name, "", 0, 3, 50, 50, 40, "#0f5a1e");

    private static void BuildBooster(SceneObject root)
    {
        var panel = root.AddPopUp(920, 850);
        root.ShowsPurse();
        var box = panel.Object;
        var title = panel.AddTitle("titleText", "", 740);
        var (icon, count) = box.AddBoosterCase(ShowcaseLook.Blue, 132);
        icon.Object.Moves("Breathe");
        var description = box.AddText("desText", "", 0, -122, 760, 130, 46);
        var buy = box.AddTextButton("BuyButton", ButtonLook.Gold, "", 0, -294, 540, 160);
        root.AddComponent(new PropBuyBox
        {
            titleText = title.Object.AddComponent<UITextLanguagePropName>(),
            icon = icon,
            numText = count,
            desText = description.Object.AddComponent<UITextLanguagePropDes>(),
            BuyButton = buy,
            buttonText = AddPrice(buy, "buttonText", ""),
            buyName = buy.Object.Find("Text")!.AddComponent<UITextLanguagePropName>(),
            CloseButton = panel.AddCloseButton(),
        });
        buy.Object.Find("Text")!.Name = "buyName";
    }

    /// <summary>What a gold button does, and below it what that costs. Without a key the caller writes the word.</summary>
    internal static Label AddPrice(Button button, string name, string key)
    {
        var thing = button.Object;
        var word = thing.Find("Text")!.GetComponent<Label>()!;
        if (key.Length > 0) word.Says(key);
        word.Rect.Place(0, 34, thing.GetUiRect().Width - 90, 56);
        (word.Size, word.Weight, word.Color, word.Outline, word.Shadow) = (46, 15, Color.Hex("#5e2a02"), null, null);
        thing.AddImage("Tag", HouseStyle.Art("price_tag"), 8, -24, 196, 56).CatchesPointer = false;
        thing.AddImage("Coin", HouseStyle.Art("icon_coin"), -70, -24, 70, 70).CatchesPointer = false;
        return thing.AddCaption(name, "", 30, -22, 124, 56, 46);
    }
}
