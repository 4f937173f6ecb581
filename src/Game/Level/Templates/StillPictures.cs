/*
 * Registers a single-sprite template for each target a level may ask for and for what the guests
 * bring. Targets come from three sources: the hand-written table, the skeletons of the remaining
 * things, and the numbered sweets. The table goes first, and its names are taken out of the list
 * that falls back to skeletons. Sprites are looked up only when a template is built.
 */
namespace orvel.game;

/// <summary>
/// One plain picture each of what a level may ask for and of what its guests bring, where a moving one would be too much.
/// </summary>
public sealed class StillPictures : TemplateBook
{
    private const string Targets = "Requires/", Art = "obstacles/";

    /// <summary>
    /// The order matters: position plus one is the number in the path, so "red" is brick1, Gift_1
    /// and FlyMob1, and "pink" is brick7, Gift_7 and FlyMob7. Add new colours at the end.
    /// </summary>
    private static readonly string[] Sweets = ["red", "blue", "green", "yellow", "purple", "brown", "pink"];

    /// <summary>Only what isn't simply the body that its icon wears.</summary>
    private static readonly (string Target, string Picture)[] _targets =
    [
        ("brick_marked", "pieces/red"), ("Cake", Art + "cupcake"), ("HoneyJar", Art + "honeyJar2"),
        ("JamJar", Art + "jamJar3"), ("BubbleNozzle", Art + "nozzle2"), ("Button", Art + "button/button1"),
        ("WaterPot", Art + "pot/blue"), ("Lock", Art + "lock/blue"), ("Lampe", Art + "bulbOn"),
        ("EndlessWell", Art + "note1"), ("Alternater", Art + "safeOpen"), ("Clock", Art + "clock/blue"),
        ("Lamp", Art + "lamp2"), ("CuckooClock", Art + "cuckoo/open"), ("Door", Art + "door/lock"),
        ("Key", Art + "key/blue"), ("TrainCarriage", Art + "train/head_side"), ("FireWork", Art + "candles3"),
        ("Fish", Art + "clover/blue"), ("IceLayer", Art + "iceLayer2"), ("Honey", Art + "honey"),
        ("Tiles", Art + "floor3"), ("RedCarpet", Art + "carpetPiece"), ("Jam", Art + "jam1"),
        ("IceBlock", Art + "iceBlock2"), ("Toy", Art + "toys/unicorn1x1"),
    ];

    /// <summary>
    /// A guest without a row here gets no picture from this book.
    /// </summary>
    private static readonly (MixedCustomerType Guest, string Picture)[] _guests =
    [
        (MixedCustomerType.Monkey, "props/cup"), (MixedCustomerType.Cat, "props/wool"),
        (MixedCustomerType.Rabbit, "props/thistle"), (MixedCustomerType.Dog, "props/old_sock"),
        (MixedCustomerType.Fairy, "props/lantern"), (MixedCustomerType.Parrot, "props/feather"),
        (MixedCustomerType.Deer, "props/bread"), (MixedCustomerType.Bear, "props/jar"),
        (MixedCustomerType.GrandMa, "props/teapot"), (MixedCustomerType.Sheep, "props/wool_hat"),
        (MixedCustomerType.Schnauzer, "props/salami"), (MixedCustomerType.Lady, "props/hat_flower"),
    ];

    public override void Register(TemplateSet templates)
    {
        foreach (var (target, picture) in _targets) Add(Targets + target, picture);
        // Except also drops repeated names, so a name found in more than one of the enums is
        // registered only once. A table row must spell the enum's name exactly, or that thing is
        // still drawn from its skeleton.
        foreach (var kind in Things().Except(_targets.Select(row => row.Target)))
            templates.Register(Targets + kind, root => root.AddComponent(new SpriteRenderer(BodyOf(kind))));
        for (var i = 0; i < Sweets.Length; i++)
        {
            // The paths are put together here and passed on as finished strings. A lambda that
            // used i itself would see its value after the loop, 7, as the variable is shared by
            // all rounds.
            Add($"{Targets}brick{i + 1}", "pieces/" + Sweets[i]);
            Add($"{Targets}Gift_{i + 1}", $"{Art}gift/{Sweets[i]}");
            Add($"{Targets}FlyMob{i + 1}", $"{Art}mob/{Sweets[i]}");
        }

        foreach (var (guest, picture) in _guests) Add(AssetUtility.CustomerPropPath(guest), picture);

        void Add(string path, string picture) =>
            templates.Register(path, root => root.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite(picture))));
    }

    /// <summary>All that has a skeleton of its own.</summary>
    private static IEnumerable<string> Things() =>
    [
        .. Enum.GetValues<ElementType>().Where(PieceTemplates.IsThing).Select(kind => kind.ToString()),
        .. Enum.GetNames<ObstacleType>().Except([nameof(ObstacleType.None)]),
        .. Enum.GetNames<CollectionType>().Except([nameof(CollectionType.None)]),
    ];

    /// <summary>
    /// Picks the sprite in the slot "body", preferring the skin "icon". Without that skin the
    /// second one is taken, or the first if there is only one: with one skin, Min(1, 0) gives 0.
    /// </summary>
    private static Sprite BodyOf(string kind)
    {
        var skeleton = AssetStore.Current.Skeleton(PieceTemplates.SkeletonOf(kind));
        var body = skeleton.FindSlot("body");
        var icon = skeleton.FindSkin("icon") ?? skeleton.Skins[Math.Min(1, skeleton.Skins.Count - 1)];
        // The first skin stands in where the chosen one has nothing in the slot. If neither has,
        // First throws.
        return icon.For(body).Concat(skeleton.Skins[0].For(body)).First().Sprite;
    }
}
