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
    /// Makes a panel the offer's box: the cross, and along the lower rim the old price, the new one and the button. With a
    /// place for it, a seal tells how much is saved.
    /// </summary>
    public static void AddTill(Image panel, SaleBox box, Vector2? sealPlace = null)
    {
        var (content, y) = (panel.Object, (-panel.Rect.Height / 2) + 122);
        box.mainContent = content;
        var prices = content.AddInset("Prices", -250, y, 480, 104).Object;
        box.OriginalPrice = prices.AddText("OriginalPrice", "", -118, 2, 190, 70, 46);
        var stroke = prices.AddImage("Stroke", AssetStore.Current.Sprite("events/stroke"), -118, 0, 190, 44);
        stroke.CatchesPointer = false;
        box.Price1 = prices.AddAmount("CurrentPrice", 108, 4, 220, 84, 62);
        var buy = content.AddTextButton("buttonBuy", ButtonLook.Gold, "", 270, y, 440, 130);
        box.ButtonContent = buy.Object.Find("Text")!;
        box.Price2 = box.ButtonContent.GetComponent<Label>()!;
        box.LoadingImage = buy.Object.AddImage("LoadingImage", HouseStyle.Art("glyph_retry"), 0, 4, 76, 76).Object;
        buy.Clicked += box.Purchase;
        panel.AddCloseButton().Clicked += box.Close;
        if (sealPlace is not { } place) return;

        var seal = content.AddImage("Seal", AssetStore.Current.Sprite("shop/seal_red"), place.X, place.Y, 210, 210).Object;
        seal.LocalEuler = new(0, 0, 12);
        box.PriceOff = seal.AddCaption("PriceOff", "", 0, 2, 150, 90, 58, "#750a1e").Says("sale.off").GetComponent<UITextLanguage>();
    }
}
