/*
 * Builds the coin shop, the window for lives and the one for boosters. Each begins with AddPopUp
 * and ShowsPurse, so that the player sees the coins while deciding, and ends with its controls
 * stored in a window component. The shop places its six cards twice, once for a wide screen and
 * once for an upright one. In the other two windows the buy button carries a price label made by
 * AddPrice.
 */
namespace orvel.game;

/// <summary>The windows that sell something: coins, lives and boosters.</summary>
public sealed class ShopTemplates : TemplateBook
{
    private const int Packs = 6;
    private const float CardY = 202;

    public override void Register(TemplateSet templates)
    {
        templates.Register(PopUp_Shop.NAME, BuildShop);
        templates.Register(PopUp_Energy.NAME, BuildEnergy);
        templates.Register(PropBuyBox.NAME, BuildBooster);
    }

    private static void BuildShop(SceneObject root)
    {
        var panel = root.AddPopUp(1356, 900, "shop.title");
        // Upright, the six cards stand in three rows instead of two, so the panel gets narrower
        // and one row higher.
        panel.Upright(920, 900 + DiamondShopBox.RowHeight);
        root.ShowsPurse();
        var shelf = panel.Object.AddBox("SHOP_MAIN", 0, -24, 1300, 760);
        var buttons = new Button[Packs];
        for (var i = 0; i < Packs; i++)
        {
            // Three columns and two rows: for i = 4 the column is (4 % 3) - 1 = 0 and the row 4 /
            // 3 = 1, so the card stands in the middle, one RowHeight below CardY.
            buttons[i] =
                AddPack(shelf, i + 1, ((i % 3) - 1) * DiamondShopBox.ColumnWidth, CardY - ((i / 3) * DiamondShopBox.RowHeight));
            // Two columns and three rows: for i = 4 the column is -0.5 and the row 2 - 0.5 = 1.5.
            // The first row lies half a row above CardY, which uses the upper half of the panel's
            // extra height.
            var column = (i % 2) - 0.5f;
            var row = (i / 2) - 0.5f;
            buttons[i].Object.Parent!.Upright(column * DiamondShopBox.ColumnWidth, CardY - (row * DiamondShopBox.RowHeight));
        }

        root.AddComponent(new PopUp_Shop { BTN_Gift = buttons, BTN_Close = panel.AddCloseButton("BTN_Close") });
    }

    /// <summary>
    /// Cards count from 1 and the array from 0, so BTN_Gift[0] belongs to "Gift_1".
    /// </summary>
    private static Button AddPack(SceneObject shelf, int number, float x, float y)
    {
        var (card, _) = shelf.AddCoinCard($"Gift_{number}", number, x, y);
        card.AddPackName(CoinPackCard.NameY, CoinPackCard.Width);
        card.AddPackAmount("txtCount", CoinPackCard.AmountY);
        // The caption is a child of the badge, so it shrinks and moves with it.
        var badge = RewardWindowTemplates.AddSkeleton(card, "spineOff", "shell/badge", "tab_zhekou", true).Object;
        badge.LocalPosition = new(-146, 32, 0);
        badge.LocalScale = new(0.9f, 0.9f, 1);
        badge.AddCaption("txtOff", "", 0, 2, 92, 50, 38, "#750a1e");
        return card.AddPackButton($"BTN_Gift{number}", CoinPackCard.ButtonY);
    }

    private static void BuildEnergy(SceneObject root)
    {
        var panel = root.AddPopUp(920, 850, "energy.title", 660);
        // This is the window that sells lives, so they are shown beside the coins.
        root.ShowsPurse(true);
        var box = panel.Object;
        var window = root.AddComponent<PopUp_Energy>();
        var niche = box.AddShowcase("Showcase", ShowcaseLook.Rose, 0, 132, 780, 340);
        window.spineHeart = RewardWindowTemplates.AddSkeleton(niche, "spineHeart", "shell/heart", "still", true);
        window.textNext = box.AddText("Next", "", 0, -72, 720, 60, 46).Says("energy.next");
        window.TB_RecoverTime = box.AddAmount("TB_RecoverTime", 0, -156, 400, 110, 92);

        window.BTN_Watch = box.AddTextButton("BTN_Watch", ButtonLook.Blue, "", -270, -294, 300, 144);
        var watch = window.BTN_Watch.Object;
        // The button gets two faces of pictures instead of a word. After this Says and WithSign
        // would throw on it, as both look for "Text".
        watch.Find("Text")!.Destroy();
        window.imgVideo1 = watch.AddBox("imgVideo1", 0, 6, 280, 100);
        window.imgVideo1.AddImage("Sign", HouseStyle.Art("glyph_video"), -84, 0, 84, 84);
        window.imgVideo1.AddCaption("Gain", "+1", 2, 0, 80, 76, 56, "#0b3577");
        window.imgVideo1.AddImage("Heart", HouseStyle.Art("icon_heart"), 84, 0, 80, 80);
        window.countVD1 = AddVideosLeft(window.imgVideo1, "countVD1");
        // Lies on the same spot as imgVideo1, with a time in place of the gain, so only one face
        // can be shown legibly.
        window.imgVideo2 = watch.AddBox("imgVideo2", 0, 6, 320, 100);
        window.imgVideo2.AddImage("Sign", HouseStyle.Art("glyph_video"), -92, 0, 92, 92);
        window.textTime = window.imgVideo2.AddCaption("textTime", "", 50, 0, 180, 70, 56, "#0b3577");
        window.countVD2 = AddVideosLeft(window.imgVideo2, "countVD2");

        // Spans -109 to 421, next to the video button that ends at -120.
        window.BTN_Recover = box.AddTextButton("BTN_Recover", ButtonLook.Gold, "", 156, -294, 530, 144);
        window.textCost = window.BTN_Recover.AddPrice("textCost", "energy.refill");
        window.BTN_Close = panel.AddCloseButton("BTN_Close");
    }

    /// <summary>How many videos the day still has, on the corner of their button.</summary>
    private static Label AddVideosLeft(SceneObject face, string name) =>
        face.AddImage("Left", HouseStyle.Art("button_round_green"), -128, 56, 68, 68)
            .Object.AddCaption(name, "", 0, 3, 50, 50, 40, "#0f5a1e");

    private static void BuildBooster(SceneObject root)
    {
        // No title key is passed, because the title depends on the booster: the ribbon is added
        // below and its text gets UITextLanguagePropName instead of a fixed key.
        var panel = root.AddPopUp(920, 850);
        root.ShowsPurse();
        var box = panel.Object;
        var title = panel.AddTitle("titleText", "", 740);
        var (icon, count) = box.AddBoosterCase(ShowcaseLook.Blue, 132);
        icon.Object.Moves("Breathe");
        var description = box.AddText("desText", "", 0, -122, 760, 130, 46);
        var buy = box.AddTextButton("BuyButton", ButtonLook.Gold, "", 0, -294, 800, 144);
        // The word is fetched while it is still called "Text"; from the next line on it can only
        // be found as "buyName".
        var name = buy.Object.Find("Text")!;
        name.Name = "buyName";
        root.AddComponent(new PropBuyBox
        {
            titleText = title.Object.AddComponent<UITextLanguagePropName>(),
            icon = icon,
            numText = count,
            desText = description.Object.AddComponent<UITextLanguagePropDes>(),
            BuyButton = buy,
            buttonText = buy.AddPrice("buttonText"),
            buyName = name.AddComponent<UITextLanguagePropNameBuy>(),
            CloseButton = panel.AddCloseButton(),
        });
    }
}
