/*
 * Turns names, enum values and reward ids into sprites from three sources: the fixed table of
 * icons, drawings looked up by path in the asset store, and templates that carry a picture
 * component. A reward id is split into type and subtype, and the typed overload of
 * CreateSystemItem hands these to the prop, currency or skin methods. Drawings that may be absent
 * go through FindSprite, which stays quiet, while Expect wraps it and logs an error. Callers of
 * the nullable methods must cope with null.
 */
namespace orvel.game;

/// <content>Small pictures of everything that is given, sold or asked for. What has not been drawn is null.</content>
public static partial class AssetUtility
{
    private const string AddonUI = "Other/Addon/MapUI/";

    /// <summary>A booster taken into a level looks like the piece that it becomes.</summary>
    private static readonly Dictionary<string, string> _icons = new()
    {
        ["Gold"] = "ui/icon_coin",
        ["Heart"] = "ui/icon_heart",
        ["Star"] = "ui/icon_star",
        ["UnlimitedEnergy"] = "ui/icon_heart_unlimited",
        ["Prelevel_Boosters_Group"] = "icons/boosters",
        ["PropSpoon"] = "ui/icon_prop_spoon",
        ["PropCross"] = "ui/icon_prop_cross",
        ["PropColorBomb"] = "pieces/colour",
        ["PropAdd5Moves"] = "ui/icon_prop_moves",
        ["StartPropStripe"] = "pieces/line_h",
        ["StartPropSquare"] = "pieces/cross",
        ["StartPropColorBomb"] = "pieces/colour",
    };

    /// <summary>
    /// The name must match a key exactly, capitals included. An unlisted name gives null without a
    /// log entry, and the store is not asked.
    /// </summary>
    public static Sprite? CreateIcon(string name) =>
        _icons.TryGetValue(name, out var drawing) ? AssetStore.Current.Sprite(drawing) : null;

    /// <summary>The coin.</summary>
    public static Sprite CreateDiamondImage() => CreateIcon("Gold")!;

    /// <summary>
    /// The null-forgiving mark rests on the key being in _icons. Without that entry this would
    /// return null although its type promises a sprite; the same holds for the star, unlimited
    /// energy and booster group below.
    /// </summary>
    public static Sprite CreateHeartImage() => CreateIcon("Heart")!;

    public static Sprite CreateStarImage() => CreateIcon("Star")!;

    public static Sprite CreateUnlimitedEnergyImage() => CreateIcon("UnlimitedEnergy")!;

    public static Sprite CreatePreLevelGroupIcon() => CreateIcon("Prelevel_Boosters_Group")!;

    /// <summary>
    /// The key is built from the enum member's name: Stripe becomes "StartPropStripe" and so
    /// "pieces/line_h". Renaming a member without its key in _icons makes the icon null.
    /// </summary>
    public static Sprite? CreateStartPropImage(StartPropType type) => CreateIcon("StartProp" + type);

    public static Sprite? CreateGamePropImage(PropsType type) => CreateIcon("Prop" + type);

    /// <summary>The picture of a kind of reward.</summary>
    public static Sprite? CreateSystemItem(SysteItemType mainType, object? subType) => mainType switch
    {
        SysteItemType.StartProp => CreateStartPropImage((StartPropType)Convert.ToInt32(subType, null)),
        SysteItemType.Prop => CreateGamePropImage((PropsType)Convert.ToInt32(subType, null)),
        SysteItemType.Energy => CreateHeartImage(),
        SysteItemType.UnlimitEnergy => CreateUnlimitedEnergyImage(),
        SysteItemType.Diamond => CreateDiamondImage(),
        SysteItemType.Star => CreateStarImage(),
        SysteItemType.Skin when SkinConfig.Current.GetItem($"{subType}") is { } skin => CreateSkinImage(skin.icon),
        _ => null,
    };

    /// <summary>The same by an id such as "Prop-Spoon".</summary>
    public static Sprite? CreateSystemItem(string systemId)
    {
        // Both results feed the typed overload. For props it converts subType with
        // Convert.ToInt32, so a null subtype selects the enum value 0 and a string that is not a
        // number throws.
        UserModel.GetTypeBySystemId(systemId, out var type, out var subType);
        return CreateSystemItem(type, subType);
    }

    /// <summary>The picture of a level's target.</summary>
    public static Sprite? CreateRequireImage(string name, bool check = true) => SpriteOf(LoadAsset("Requires/" + name, check));

    /// <summary>
    /// Passes false for check, while CreateRequireImage passes true unless told otherwise.
    /// </summary>
    public static Sprite? CreateTutorImage(string name) => SpriteOf(LoadAsset("Tutorial/" + name, false));

    /// <summary>The picture on an icon's template, or on another one's where it is missing.</summary>
    public static Sprite? CreateIconImage(string name, string defaultName = "")
    {
        const string Folder = "IconPrefabs/";
        // The prefix test is case-sensitive. "treasurechest1" leads to
        // "Other/Addon/MapUI/CoinSaleGiftBox/treasurechest1.prefab", with its ending; other names
        // lead to "IconPrefabs/" plus the name, without one.
        var path = name.StartsWith("treasurechest", StringComparison.Ordinal)
            ? $"{AddonUI}CoinSaleGiftBox/{name}.prefab"
            : Folder + name;
        var hasDefault = defaultName.Length > 0;
        // The default is loaded only when the first template is null, and only from
        // "IconPrefabs/". A template that exists but has no Image does not bring in the default:
        // the result is then null.
        var template = LoadAsset(path, !hasDefault) ?? (hasDefault ? LoadAsset(Folder + defaultName) : null);
        return template?.GetComponent<Image>()?.Sprite;
    }

    /// <summary>
    /// The home plan's folder is tried first and "skins/" second, so an error is logged only when
    /// both lack the drawing.
    /// </summary>
    public static Sprite? CreateSkinImage(string skinName) =>
        FindSprite($"{HomePlan.Folder}/{skinName}") ?? Expect("skins/" + skinName, "CreateSkinImage Error: skins/" + skinName);

    public static Sprite? CreateTaskIcon(string name) => Expect("tasks/" + name, "LoadSprite Error: tasks/" + name);

    /// <summary>Its pixels begin to load in the background.</summary>
    public static Sprite? CreateLocalMailPhoto(string name)
    {
        var photo = FindSprite("LocalMailPhotos/" + name);
        // A missing photo skips this step and is returned as null.
        photo?.Texture.Prepare();
        return photo;
    }

    /// <summary>
    /// Looks in the same folder as CreateEditorViewIcon, but a missing drawing is not logged here.
    /// </summary>
    public static Sprite? GetSkinEditSpriteWithName(string name) => FindSprite("skinEdit/" + name);

    public static Sprite? CreateEditorViewIcon(string name) => Expect("skinEdit/" + name, "LoadEditorSprite Error:" + name);

    public static Sprite? CreateEditorBubble() => Expect("skinEdit/articleLabelBg", "LoadEditorSprite Error: articleLabelBg");

    /// <summary>A drawing that need not be there.</summary>
    public static Sprite? FindSprite(string path) => AssetStore.Current.HasSprite(path) ? AssetStore.Current.Sprite(path) : null;

    private static Sprite? SpriteOf(SceneObject? template) => template?.GetComponent<SpriteRenderer>()?.Sprite;

    /// <summary>
    /// Callers give the complaint without an ending, since ".png" is added when it is logged.
    /// </summary>
    private static Sprite? Expect(string path, string complaint)
    {
        if (FindSprite(path) is { } sprite) return sprite;
        GameDebug.LogError(complaint + ".png");
        return null;
    }
}
