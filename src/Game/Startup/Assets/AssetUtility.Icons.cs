namespace orvel.game;

/// <content>Small pictures of everything that is given or sold.</content>
public static partial class AssetUtility
{
    /// <summary>The picture of a kind of reward; null for kinds without one.</summary>
    public static Sprite? CreateSystemItem(SysteItemType mainType, object? subType) => mainType switch
    {
        SysteItemType.StartProp => CreateStartPropImage((StartPropType)Convert.ToInt32(subType, null)),
        SysteItemType.Prop => CreateGamePropImage((PropsType)Convert.ToInt32(subType, null)),
        SysteItemType.Energy => AssetStore.Current.Sprite("ui/icon_heart"),
        SysteItemType.UnlimitEnergy => AssetStore.Current.Sprite("ui/icon_heart_unlimited"),
        SysteItemType.Diamond => AssetStore.Current.Sprite("ui/icon_coin"),
        SysteItemType.Star => AssetStore.Current.Sprite("ui/icon_star"),
        SysteItemType.Skin when SkinConfig.Current.GetItem($"{subType}") is { } skin => AssetStore.Current.Sprite("skins/" + skin.icon),
        _ => null,
    };

    /// <summary>A booster taken into a level looks like the piece that it becomes.</summary>
    public static Sprite? CreateStartPropImage(StartPropType type) => type switch
    {
        StartPropType.Stripe => AssetStore.Current.Sprite("pieces/line_h"),
        StartPropType.Square => AssetStore.Current.Sprite("pieces/square"),
        StartPropType.ColorBomb => AssetStore.Current.Sprite("pieces/colour"),
        _ => null,
    };

    public static Sprite? CreateGamePropImage(PropsType type) => type switch
    {
        PropsType.Spoon => AssetStore.Current.Sprite("ui/icon_prop_spoon"),
        PropsType.Cross => AssetStore.Current.Sprite("ui/icon_prop_cross"),
        PropsType.ColorBomb => AssetStore.Current.Sprite("pieces/colour"),
        PropsType.Add5Moves => AssetStore.Current.Sprite("ui/icon_prop_moves"),
        _ => null,
    };
}
