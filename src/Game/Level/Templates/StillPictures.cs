namespace orvel.game;

/// <summary>
/// One plain picture each of what a level may ask for and of what its guests bring, where a moving one would be too much.
/// </summary>
public sealed class StillPictures : TemplateBook
{
    private const string Targets = "Requires/", Things = "obstacles/";

    private static readonly string[] Sweets = ["red", "blue", "green", "yellow", "purple", "brown", "pink"];

    private static readonly (string Target, string Picture)[] _targets =
    [
        ("brick_marked", "pieces/red"), ("Cake", Things + "cupcake"), ("Waffle", Things + "waffle4"),
        ("HoneyJar", Things + "honeyJar2"), ("MusicNote", Things + "note1"), ("JamJar", Things + "jamJar3"),
        ("PopcornBucket", Things + "popcorn3"), ("BubbleNozzle", Things + "nozzle2"), ("CottonCandy", Things + "cotton"),
        ("Button", Things + "button/button1"), ("WaterPot", Things + "pot/blue"), ("Treasure", Things + "treasure3"),
        ("Lock", Things + "lock/blue"), ("PowerSupply", Things + "powerSupply"), ("Lampe", Things + "bulbOn"),
        ("Book", Things + "book"), ("AntiqueBox", Things + "antiqueBox3"), ("CottonCandyCreator", Things + "cottonSource"),
        ("AddStep", Things + "moves5"), ("Stone", Things + "stone2"), ("ColorCopier", Things + "copier"),
        ("Climber", Things + "balloon/red"), ("EndlessWell", Things + "note1"), ("Alternater", Things + "safeOpen"),
        ("Mushroom", Things + "mushroom"), ("MiceBox", Things + "miceBox4_has"), ("Clock", Things + "clock/blue"),
        ("Umbrella", Things + "umbrella/base0"), ("Table", Things + "table/table"), ("Lamp", Things + "lamp2"),
        ("CuckooClock", Things + "cuckoo/open"), ("Door", Things + "door/lock"), ("Key", Things + "key/blue"),
        ("Statue", Things + "statue3"), ("Telephone", Things + "telephone/body"), ("Lawnmower", Things + "mower/red_side"),
        ("RedCarpetRolls", Things + "carpetRoll"), ("TrainTicket", Things + "train/ticket"),
        ("TrainCarriage", Things + "train/head_side"), ("TrainStation", Things + "train/station"),
        ("FireWork", Things + "candles3"), ("Fish", Things + "clover/blue"), ("Fairy", Things + "fairy"),
        ("Lollipop", Things + "lollipop"), ("FairyDestination", Things + "fairyGoal"),
        ("IceLayer", Things + "iceLayer2"), ("Honey", Things + "honey"), ("Tiles", Things + "floor3"),
        ("RedCarpet", Things + "carpetPiece"), ("Jam", Things + "jam1"),
        ("Pretzel", Things + "pretzel2"), ("Bubble", Things + "bubbleIcon"), ("Chain", Things + "chain/red_seal"),
        ("Container", Things + "container3"), ("IceBlock", Things + "iceBlock2"),
        ("Toy", Things + "toys/unicorn1x1"), ("Mice", Things + "mouse"), ("Antique", Things + "antique"),
    ];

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
        for (var i = 0; i < Sweets.Length; i++)
        {
            Add($"{Targets}brick{i + 1}", "pieces/" + Sweets[i]);
            Add($"{Targets}Gift_{i + 1}", $"{Things}gift/{Sweets[i]}");
            Add($"{Targets}FlyMob{i + 1}", $"{Things}mob/{Sweets[i]}");
        }

        foreach (var (guest, picture) in _guests) Add(AssetUtility.CustomerPropPath(guest), picture);

        void Add(string path, string picture) =>
            templates.Register(path, root => root.AddComponent(new SpriteRenderer(AssetStore.Current.Sprite(picture))));
    }
}
