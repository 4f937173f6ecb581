namespace orvel.game;

/// <summary>What the packs of both shops are made of, so that they look the same.</summary>
internal static class CoinPackCard
{
    public const float Width = DiamondShopBox.ColumnWidth - DiamondShopBox.Gap;
    public const float Height = 316;

    /// <summary>Places on the card, from its middle.</summary>
    public const float NameY = 122;
    public const float AmountY = -58;
    public const float ButtonY = -146;

    private const float HeapScale = 0.8f;

    /// <summary>The ground with the heap of coins. The first three packs are the small ones.</summary>
    public static (SceneObject Card, Image Heap) AddCoinCard(this SceneObject parent, string name, int number, float x, float y)
    {
        var card = parent.AddShowcase(name, number <= 3 ? ShowcaseLook.Blue : ShowcaseLook.Violet, x, y, Width, Height, 10);
        var heap = card.AddImage("Coins", AssetStore.Current.Sprite($"shell/coins_{number}"), 0, 24);
        heap.Object.LocalScale = new(HeapScale, HeapScale, 1);
        return (card, heap);
    }

    public static Label AddPackAmount(this SceneObject parent, string name, float y) => parent.AddAmount(name, 0, y, 300, 70, 60);

    public static UITextLanguage AddPackName(this SceneObject parent, float y, float width) =>
        parent.AddCaption("Text_name", "", 0, y, width - 44, 54, 40, "#2b0a50").Says("iap.name.").GetComponent<UITextLanguage>()!;

    public static Button AddPackButton(this SceneObject parent, string name, float y = 0)
    {
        var button = parent.AddTextButton(name, ButtonLook.Gold, "", 0, y, 300, 104);
        button.GetComponent<Image>()!.PixelScale = 104 / 120f;
        return button;
    }
}
