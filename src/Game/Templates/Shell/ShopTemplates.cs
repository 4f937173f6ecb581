/*
 * Registers builders for the shop, the lives window and the booster box. Each starts from
 * AddPopUp, shows the purse, fills the panel and hands the finished parts to a window component on
 * the root. The shop repeats AddPack for its cards, while the other two use AddPrice to turn a
 * plain text button into one with a word above a coin and a price. AddPrice needs the button's
 * "Text" child to be still there under that name.
 */
namespace orvel.game;

/// <summary>The windows that sell something: coins, lives and boosters.</summary>
public sealed class ShopTemplates : TemplateBook
{
    /// <summary>
    /// The layout in BuildShop is two rows of three, and AddPack loads a picture shell/coins_1 to
    /// shell/coins_6. A higher count needs more pictures and another row.
    /// </summary>
    private const int Packs = 6;

    public override void Register(TemplateSet templates)
    {
        templates.Register(PopUp_Shop.NAME, BuildShop);
        templates.Register(PopUp_Energy.NAME, BuildEnergy);
        templates.Register(PropBuyBox.NAME, BuildBooster);
    }

    private static void BuildShop(SceneObject root)
    {
        var panel = root.AddPopUp(1320, 860, "shop.title");
        root.ShowsPurse();
        var shelf = panel.Object.AddBox("SHOP_MAIN", 0, -20, 1200, 740);
        var buttons = new Button[Packs];
        // The remainder picks the column and i < 3 the row. For i = 4, 4 % 3 - 1 is 0, so pack 5
        // stands at x 0 in the lower row at -182. Index i in the array thus belongs to pack i + 1.
        for (var i = 0; i < Packs; i++) buttons[i] = AddPack(shelf, i + 1, (i % 3 - 1) * 398, i < 3 ? 178 : -182);
        // The component is made last because its array of buttons must be filled first.
        root.AddComponent(new PopUp_Shop { BTN_Gift = buttons, BTN_Close = panel.AddCloseButton("BTN_Close") });
    }

    /// <summary>
    /// Builds one card and returns only its buy button. Count and discount labels start empty and
    /// have the same names on every card, so they can be told apart only through their card, Gift_1
    /// and so on.
    /// </summary>
    private static Button AddPack(SceneObject shelf, int number, float x, float y)
    {
        var card = shelf.AddInset($"Gift_{number}", x, y, 376, 338).Object;
        var coins = card.AddImage("Coins", AssetStore.Current.Sprite($"shell/coins_{number}"), 0, 60);
        coins.Object.LocalScale = new(0.96f, 0.96f, 1);
        card.AddHeadline("txtCount", "", 0, -44, 300, 66, 56);
        var badge = RewardWindowTemplates.AddSkeleton(card, "spineOff", "shell/badge", "tab_zhekou", true).Object;
        badge.LocalPosition = new(142, 116, 0);
        // The caption is a child of the badge, so its place is counted from the badge and it moves
        // along with it.
        badge.AddCaption("txtOff", "", 0, 2, 92, 50, 38, "#750a1e");
        return card.AddTextButton($"BTN_Gift{number}", ButtonLook.Gold, "", 0, -120, 280, 84);
    }

    private static void BuildEnergy(SceneObject root)
    {
        var panel = root.AddPopUp(900, 800, "energy.title");
        root.ShowsPurse(true);
        var box = panel.Object;
        var window = root.AddComponent<PopUp_Energy>();
        window.spineHeart = RewardWindowTemplates.AddSkeleton(box, "spineHeart", "shell/heart", "still", true);
        window.spineHeart.Object.LocalPosition = new(0, 130, 0);
        window.textNext = box.AddText("Next", "", 0, -52, 640, 56, 44).Says("energy.next");
        window.TB_RecoverTime = box.AddHeadline("TB_RecoverTime", "", 0, -124, 420, 96, 84);

        window.BTN_Watch = box.AddTextButton("BTN_Watch", ButtonLook.Blue, "", -200, -266, 370, 154);
        var watch = window.BTN_Watch.Object;
        // This button shows pictures and numbers in place of a word. With its "Text" gone it can't
        // be passed to AddPrice.
        watch.Find("Text")!.Destroy();
        // imgVideo1 and imgVideo2 fill the same 320 by 100 place on the button, one with sign,
        // heart and count, the other with a time and a count. Neither is hidden here.
        window.imgVideo1 = watch.AddBox("imgVideo1", 0, 6, 320, 100);
        window.imgVideo1.AddImage("Sign", HouseStyle.Art("glyph_video"), -96, 0, 84, 84).CatchesPointer = false;
        window.imgVideo1.AddImage("Heart", HouseStyle.Art("icon_heart"), -4, 0, 80, 80).CatchesPointer = false;
        window.countVD1 = window.imgVideo1.AddCaption("countVD1", "", 92, 0, 110, 66, 52, "#0b3577");
        window.imgVideo2 = watch.AddBox("imgVideo2", 0, 6, 320, 100);
        window.textTime = window.imgVideo2.AddCaption("textTime", "", -40, 0, 190, 66, 56, "#0b3577");
        window.countVD2 = window.imgVideo2.AddCaption("countVD2", "", 100, 0, 90, 60, 44, "#0b3577");

        window.BTN_Recover = box.AddTextButton("BTN_Recover", ButtonLook.Green, "", 200, -266, 370, 154);
        window.textCost = AddPrice(window.BTN_Recover, "textCost", "energy.refill");
        window.BTN_Close = panel.AddCloseButton("BTN_Close");
    }

    private static void BuildBooster(SceneObject root)
    {
        var panel = root.AddPopUp(880, 820);
        root.ShowsPurse();
        var box = panel.Object;
        var title = panel.AddTitle("titleText", "", 750);
        box.AddInset("Inset", 0, 120, 330, 300);
        var icon = box.AddImage("icon", HouseStyle.Art("icon_star"), 0, 128, 230, 230);
        icon.KeepsAspect = true;
        var description = box.AddText("desText", "", 0, -102, 700, 120, 46);
        var buy = box.AddTextButton("BuyButton", ButtonLook.Green, "", 0, -274, 620, 154);
        // Taken for buyName below. AddPrice moves and resizes this same child but keeps its name,
        // and the empty key given there leaves the wording to the component added to it.
        var word = buy.Object.Find("Text")!;
        root.AddComponent(new PropBuyBox
        {
            titleText = title.Object.AddComponent<UITextLanguagePropName>(),
            icon = icon,
            numText = box.AddHeadline("numText", "", 112, 14, 150, 80, 70),
            desText = description.Object.AddComponent<UITextLanguagePropDes>(),
            BuyButton = buy,
            buttonText = AddPrice(buy, "buttonText", ""),
            buyName = word.AddComponent<UITextLanguagePropNameBuy>(),
            CloseButton = panel.AddCloseButton(),
        });
    }

    /// <summary>What a button does, and below it what that costs.</summary>
    internal static Label AddPrice(Button button, string name, string key)
    {
        var thing = button.Object;
        var width = thing.GetUiRect().Width;
        var word = thing.Find("Text")!.GetComponent<Label>()!;
        if (key.Length > 0) word.Says(key);
        // The word goes to the upper half to make room for the price, with 80 less than the
        // button's width: 290 on a button of 370, 540 on one of 620.
        word.Rect.Place(0, 39, width - 80, 46);
        word.Size = 42;
        thing.AddImage("Coin", HouseStyle.Art("icon_coin"), -62, -19, 64, 64).CatchesPointer = false;
        var price = thing.AddCaption(name, "", 42, -19, 130, 62, 58, "#0f5a1e");
        // Aligned left, the number begins beside the coin however many digits it has.
        price.Alignment = Alignment.MiddleLeft;
        return price;
    }
}
