namespace orvel.game;

/// <summary>A small card on a gift, with the next special style that will come out of it.</summary>
public sealed class StylePromise : Component
{
    public required Image picture { get; init; }

    /// <summary>How many stars are to be spent until then; none where the gift itself says when it opens.</summary>
    public Label? stars { get; init; }

    /// <summary>The style as the only reward of a present.</summary>
    public SystemAwardItem[][] Contents { get; private set; } = [];

    /// <summary>Shows the new style that a prize will bring.</summary>
    public void ShowNew(IEnumerable<SystemAwardItem> prize)
    {
        var user = GameManager.Instance.User!;
        Show(SkinItem.FindNew(SkinItem.Renew(prize, user), user));
    }

    /// <param name="style">Such as "KitchenRoomKettle_4"; none hides the card.</param>
    public void Show(string? style)
    {
        var look = style == null ? null : AssetUtility.CreateSystemItem(SysteItemType.Skin, style);
        Object.SetActive(look != null);
        Contents = look == null ? [] : [[new(SysteItemType.Skin, style, 1)]];
        if (look == null) return;

        // It may belong to a room that is not built yet, so its picture has still to be brought.
        MapArt.ShowSoon(this, picture, look);
    }
}
