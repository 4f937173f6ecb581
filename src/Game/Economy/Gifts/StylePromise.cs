namespace orvel.game;

/// <summary>A small card on a gift, with the next special style that will come out of it.</summary>
public sealed class StylePromise : Component
{
    public required Image picture { get; init; }

    /// <summary>How many coins; a style has none.</summary>
    public required Label amount { get; init; }

    /// <summary>How many stars are to be spent until then; none where the gift itself says when it opens.</summary>
    public Label? stars { get; init; }

    /// <summary>The style as the only reward of a present.</summary>
    public SystemAwardItem[][] Contents { get; private set; } = [];

    /// <param name="style">Such as "KitchenRoomKettle_4"; none hides the card.</param>
    public void Show(string? style) => Show(style == null ? null : new SystemAwardItem(SysteItemType.Skin, style, 1));

    /// <param name="prize">A style, or the coins that come in its place; none hides the card.</param>
    public void Show(SystemAwardItem? prize)
    {
        var look = prize == null ? null : AssetUtility.CreateSystemItem(prize.type, prize.subType);
        Object.SetActive(look != null);
        Contents = look == null ? [] : [[prize!]];
        if (look == null) return;
        amount.Text = prize!.numToString();

        // The picture of a style has a rim, that of a coin has none.
        var scale = prize.type == SysteItemType.Skin ? 1 : 0.62f;
        picture.Object.LocalScale = new(scale, scale, 1);

        // It may belong to a room that is not built yet, so its picture has still to be brought.
        MapArt.ShowSoon(this, picture, look);
    }
}
