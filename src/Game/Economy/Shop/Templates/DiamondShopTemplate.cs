/*
 * Builds the shop's scene tree and wires it up: the panel with its close button, a masked window,
 * and in it the grid with gift, pot, packs and the button for more. Build hands these parts to a
 * DiamondShopBox, which later sets widths, places and visibility, so many sizes here are only
 * starting values. The box and the cells look up some parts by name, so renaming a node such as
 * savingPotItem, Num/NumText or Enable/Content breaks them at run time, not at compile time.
 */
namespace orvel.game;

/// <summary>The coin shop. Its box sets the widths; everything here hangs on the left edge or grows with the panel.</summary>
public sealed class DiamondShopTemplate : TemplateBook
{
    private const float CellWidth = CoinPackCard.Width;
    private const float CellHeight = CoinPackCard.Height;

    /// <summary>A card lies a little above the middle of its cell, since the button hangs over its lower rim.</summary>
    private const float CardY = 20;

    /// <summary>
    /// Gift and pot span both rows, from the top of the upper card to the foot of the lower one:
    /// 316 + 364 = 680.
    /// </summary>
    private const float TallHeight = CellHeight + DiamondShopBox.RowHeight;
    /// <summary>
    /// What the window's insets of 30 and 80 leave of the panel's height of 900.
    /// </summary>
    private const float ListHeight = 790;

    public override void Register(TemplateSet templates) => templates.Register("Popup/DiamondShop", Build);

    private static void Build(SceneObject root)
    {
        root.GetUiRect().Stretch();
        var fit = root.AddFit(1476);
        // 1356 is three columns with the rims, 3 * 437 - 20 + 65; Resize sets the width anew with
        // every layout.
        var content = fit.AddBox("Content", 0, -66, 1356, 900);

        // The wood lies a little outside the room that the cells are counted for.
        var wood = content.AddPanel("Panel", 1356, 900);
        wood.AddTitle("Title", "", 720).Says("shop.title");
        var closing = wood.Object.AddBox("Close");
        var close = closing.AddButton("CloseButton", HouseStyle.Art("button_close"), 0, 0);
        closing.GetUiRect().AnchorAt(1, 1).Pivot = new(0.5f);
        closing.GetUiRect().AnchoredPosition = new(-42, -42);
        // With a handle of its own the close button is reached by StartBuy, just as the buy
        // buttons are.
        closing.AddComponent(new UIButtonStatusHandle { enableView = close.Object });
        wood.Rect.Stretch(-24, 0, -24, 0);

        var window = content.AddBox("Window");
        // The side insets, 32 and 33, make up the 65 that the box counts as Rims; change them
        // together.
        window.GetUiRect().Stretch(32, 30, 33, 80);
        window.AddComponent<Hitbox>();
        window.AddComponent<Mask>();
        // Held at its left edge, the grid grows to the right when Resize widens it, and position
        // zero is the start of the list.
        var grid = AtLeft(window.AddBox("Rect_Grid", 0, 0, 1291, ListHeight), 0);
        var gifts = AtLeft(grid.Object.AddBox("Rect_Gift", 0, 0, DiamondShopBox.GiftWidth - DiamondShopBox.Gap, ListHeight), 0);
        var packs = AtLeft(grid.Object.AddBox("Rect_Normail", 0, 0, 1291, ListHeight), 0);
        AddGift(gifts.Object);
        AddPot(packs.Object);
        // Has the size of a pack, because the box puts it in the place that follows the last pack
        // shown.
        var more = Cell(packs.Object, "MoreBtn", CellWidth, CellHeight);
        more.AddInset("Field", 0, 20, CellWidth, CellHeight).Object.AddImage(
            "Coins", AssetStore.Current.Sprite("shell/coins_6"), 0, 20);
        var unfold = more.AddTextButton("buttonMore", ButtonLook.Blue, "", 0, -126, 320, 104).Says("shop.more");
        more.AddComponent(new UIButtonStatusHandle { enableView = unfold.Object });

        var shop = root.AddComponent(new DiamondShopBox
        {
            mainContent = content,
            userInfoParams = new(false, false, true, false, false),
            items = [.. Enumerable.Range(1, DiamondShopBox.MostPacks).Select(number => AddPack(packs.Object, number))],
            MoreBtn = more,
            Rect_Grid = grid,
            Rect_Gift = gifts,
            Rect_Normail = packs,
            BgRect = content.GetUiRect(),
            scrollRect = window.AddComponent(new ScrollView { Content = grid, IsVertical = false }),
            fit = fit.GetComponent<SquareFit>()!,
        });
        close.Clicked += shop.OnClose;
        unfold.Clicked += shop.UnFold;
    }

    /// <summary>
    /// Called with the numbers 1 to 6, which give the cell its name, its heap and its colour. The
    /// heap is only a first picture: UpdateDiamondPayItem replaces it with the pack's own icon.
    /// </summary>
    private static DiamondShopItem AddPack(SceneObject list, int number)
    {
        var cell = Cell(list, $"shopItem{number}", CellWidth, CellHeight);
        var (_, heap) = cell.AddCoinCard("Card", number, 0, CardY);
        cell.AddBox("Num", 0, CardY + CoinPackCard.AmountY).AddPackAmount("NumText", 0);
        var (button, price) = AddBuy(cell, CardY + CoinPackCard.ButtonY);
        var item = cell.AddComponent(new DiamondShopItem
        {
            icon = heap,
            price = price,
            Text_name = cell.AddPackName(CardY + CoinPackCard.NameY, CellWidth),
            hotIcon = AddBadge(cell, "hotIcon", "shop.hot", "red", "#750a1e"),
            bestValueIcon = AddBadge(cell, "bestValueIcon", "shop.best", "green", "#0f5a1e"),
        });
        button.Clicked += item.OnBuy;
        return item;
    }

    private static void AddGift(SceneObject list)
    {
        var width = list.GetUiRect().Width;
        var cell = Cell(list, "shopItemGift", width, TallHeight);
        var icon = cell.AddShowcase("Card", ShowcaseLook.Rose, 0, 20, width, TallHeight, 130).AddImage("icon", null, 0, 130);
        icon.Object.LocalScale = new(0.92f, 0.92f, 1);
        var rows = cell.AddInset("Awards", 0, -122, width - 70, 236).Object.AddRow("Row", 0, 0, width - 80, 220, 0);
        var (button, price) = AddBuy(cell, -308);
        // Three entries in InfoList make the item show awards instead of coins, which is why this
        // cell needs no Num box.
        var item = cell.AddComponent(new DiamondShopItem
        {
            icon = icon,
            price = price,
            Text_name = cell.AddPackName(314, width),
            InfoList = [.. Enumerable.Range(0, 3).Select(AddAward)],
        });
        button.Clicked += item.OnBuy;

        SceneObject AddAward(int index)
        {
            var row = rows.AddBox($"award{index}", 0, 0, 162, 210);
            row.AddImage("IconGold", null, 0, 32, 126, 126).KeepsAspect = true;
            row.AddAmount("NumText", 0, -66, 156, 66, 48);
            return row;
        }
    }

    private static void AddPot(SceneObject list)
    {
        var cell = Cell(list, "savingPotItem", CellWidth, TallHeight);
        cell.AddShowcase("Card", ShowcaseLook.Rose, 0, 20, CellWidth, TallHeight);
        cell.AddBox("PigSpineParent", 0, -10);
        cell.AddBox("Num", 0, -146).AddAmount("NumText", 0, 0, 300, 72, 62);
        AddBadge(cell, "FullLabel", "savingPot.full", "green", "#0f5a1e");
        var clock = cell.AddImage("Clock", HouseStyle.Art("counter"), 0, -216, 260, 64).Object;
        // Stands in the same place as buyButtonGray; OnUpdate shows one of the two, depending on
        // whether the event is running.
        var buying = cell.AddBox("buyButton", 0, -308);
        var enable = buying.AddBox("Enable");
        // Gold and blue lie on top of each other: InitSavePot shows gold when the pot holds
        // enough, and blue otherwise.
        var gold = enable.AddPackButton("Content");
        var blue = enable.AddPackButton("ContentBlue");
        buying.AddComponent(
            new UIButtonStatusHandle
            {
                enableView = enable,
                disenableView = buying.AddBox("Off"),
                loadingView = AddSpinner(buying),
            });
        var grey = cell.AddTextButton("buyButtonGray", ButtonLook.Pale, "", 0, -308, 300, 104);
        grey.IsInteractable = false;
        // The item's price is the gold button's label, the one that UpdateDiamondPayItem writes;
        // InitSavePot copies its text to the blue and grey buttons.
        var item = cell.AddComponent(new DiamondShopItemSavePot
        {
            price = gold.Object.Find("Text")!.GetComponent<Label>()!,
            Text_name = cell.AddPackName(314, CellWidth),
            SpeakBubbleText =
                cell.AddInset("Bubble", 0, 204, CellWidth - 50, 140).Object.AddText("SpeakBubbleText", "", 0, 0, 330, 120, 36),
            TimeText = clock.AddCaption("TimeText", "", 0, 2, 220, 52, 40),
            SpineNames = ["still_1", "still_2", "still_3", "still_4", "still_5"],
            Context1 = "savingPot.saving",
            Context2 = "savingPot.ready",
            buyButton = buying,
            buyButtonGray = grey.Object,
        });
        gold.Clicked += item.OnBuy;
        // A tap while the pot holds too little goes to OnBuy as well, so BreakSavePot has to deal
        // with both cases.
        blue.Clicked += item.OnBuy;
    }

    private static UiRect AtLeft(SceneObject part, float x)
    {
        // With anchors and pivot together at the middle of the left edge, a change of width moves
        // only the right edge.
        var rect = part.GetUiRect();
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(0, 0.5f);
        rect.AnchoredPosition = new(x, 0);
        return rect;
    }

    private static SceneObject Cell(SceneObject list, string name, float width, float height)
    {
        // Half the width is the x of the cell's middle when its left edge is at 0: 417 / 2 =
        // 208.5, just as the grid places its first column. Gift and pot keep this x, since the box
        // changes only their Y.
        var cell = list.AddBox(name, width / 2, 0, width, height);
        cell.GetUiRect().AnchorMin = cell.GetUiRect().AnchorMax = new(0, 0.5f);
        return cell;
    }

    private static (Button Button, Label Price) AddBuy(SceneObject cell, float y)
    {
        var place = cell.AddBox("Buy", 0, y);
        var button = place.AddPackButton("buyButton");
        place.AddComponent(new UIButtonStatusHandle { enableView = button.Object, loadingView = AddSpinner(place) });
        // The label is returned too, because the button starts with an empty text and the item
        // writes the store's price into it.
        return (button, button.Object.Find("Text")!.GetComponent<Label>()!);
    }

    private static SceneObject AddSpinner(SceneObject place) =>
        place.AddImage("Loading", HouseStyle.Art("icon_coin"), 0, 0, 90, 90).Object;

    private static SceneObject AddBadge(SceneObject cell, string name, string key, string colour, string rim)
    {
        // Both badges of a pack share this place. They cannot meet, because special is a single
        // number: 1 shows hotIcon, 2 shows bestValueIcon.
        var badge = cell.AddImage(name, AssetStore.Current.Sprite("shop/seal_" + colour), -146, 52, 132, 132).Object;
        badge.LocalAngle = 12;
        badge.AddCaption("Text", "", 0, 2, 104, 72, 34, rim).Says(key);
        return badge;
    }
}
