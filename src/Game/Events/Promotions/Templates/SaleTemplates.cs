namespace orvel.game;

/// <summary>What the buttons and boxes of all promotions share.</summary>
public sealed class SaleTemplates : TemplateBook
{
    public const string ButtonPath = "MapUI/SaleButton";

    public override void Register(TemplateSet templates)
    {
        templates.Register(ButtonPath, static root => root.AddSideButton("button_round_green"));
        templates.Register(AmazonGiftEntry.Icon, static root => BuildIcon(root, "events/giftCard"));
    }

    /// <summary>A drawing and the time, to lie on a sale's side button.</summary>
    public static void BuildIcon(SceneObject root, string sprite)
    {
        root.GetUiRect().Place(0, -6, 140, 140);
        root.AddImage("Picture", AssetStore.Current.Sprite(sprite), 0, 16, 116, 116).KeepsAspect = true;
        root.AddSideCaption("Text");
    }

    /// <summary>
    /// Makes a panel the offer's box: the cross, and along the lower rim the button with the old price, struck through, and
    /// the new one. With a place for it, a seal tells how much is saved.
    /// </summary>
    public static void AddTill(Image panel, SaleBox box, Vector2? sealPlace = null)
    {
        var content = panel.Object;
        var y = (-panel.Rect.Height / 2) + 122;
        box.mainContent = content;
        var buy = content.AddTextButton("buttonBuy", ButtonLook.Gold, "", 0, y, 640, 140);
        var prices = box.ButtonContent = buy.Object.AddBox("Prices");
        box.OriginalPrice = prices.AddText("OriginalPrice", "", -150, 4, 200, 76, 50);
        prices.AddImage("Stroke", AssetStore.Current.Sprite("events/stroke"), -150, 4, 190, 44).CatchesPointer = false;
        var price = buy.Object.Find("Text")!;
        price.SetParent(prices, false);
        price.GetUiRect().Place(112, 6, 280, 104);
        box.Price1 = box.Price2 = price.GetComponent<Label>()!;
        box.LoadingImage = buy.Object.AddImage("LoadingImage", HouseStyle.Art("glyph_retry"), 0, 4, 76, 76).Object;
        buy.Clicked += box.Purchase;
        panel.AddCloseButton().Clicked += box.Close;
        if (sealPlace is not { } place) return;

        var seal = content.AddImage("Seal", AssetStore.Current.Sprite("shop/seal_red"), place.X, place.Y, 210, 210).Object;
        seal.LocalEuler = new(0, 0, 12);
        box.PriceOff =
            seal.AddCaption("PriceOff", "", 0, 2, 150, 90, 58, "#750a1e").Says("sale.off").GetComponent<UITextLanguage>();
    }
}
