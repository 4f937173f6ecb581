/*
 * Maps the short codes used in level pictures to the game's enum values, one table for each kind
 * of thing. MarkReader looks codes up by key, and MarkWriter searches the same tables by value, so
 * an entry added here serves both directions. Within a table each value needs a single code,
 * because the writer joins the codes of all matching entries into one text. The tables share one
 * space of marks, so the order in which the reader tries them decides which meaning a repeated
 * code gets.
 */
namespace orvel.game;

/// <summary>The short names of what can be drawn.</summary>
internal static class MarkLegend
{
    /// <summary>
    /// A lone letter is read as a jelly of this colour before additions are tried, so a letter
    /// shared with Additions would hide the addition. A new letter must also go into the Plain
    /// pattern of MarkReader.
    /// </summary>
    public static readonly Dictionary<char, ElementColor> Colors = new()
    {
        ['o'] = ElementColor.None,
        ['r'] = ElementColor.Red,
        ['b'] = ElementColor.Blue,
        ['g'] = ElementColor.Green,
        ['y'] = ElementColor.Yellow,
        ['p'] = ElementColor.Purple,
        ['n'] = ElementColor.Brown,
        ['k'] = ElementColor.Pink,
        ['m'] = ElementColor.MagicMirror,
    };

    /// <summary>
    /// Details behind a colon are tried as colours first, so no arrow may use a character of
    /// Colors.
    /// </summary>
    public static readonly Dictionary<char, Direction> Arrows = new()
    {
        ['^'] = Direction.Up,
        ['v'] = Direction.Down,
        ['<'] = Direction.Left,
        ['>'] = Direction.Right,
    };

    /// <summary>
    /// These are compared with the whole mark, so a bomb written this way carries no number or
    /// colour.
    /// </summary>
    public static readonly Dictionary<string, BombType> Bombs = new()
    {
        ["-"] = BombType.Horizontal,
        ["|"] = BombType.Vertical,
        ["#"] = BombType.Square,
        ["*"] = BombType.Color,
        ["+"] = BombType.Cross,
    };

    /// <summary>
    /// Codes consist of letters, since the first digit starts the number: W2 is the code W with 2.
    /// Fixed marks such as X or Sh are matched earlier and would hide a piece of the same code.
    /// </summary>
    public static readonly Dictionary<string, ElementType> Pieces = new()
    {
        ["Ab"] = ElementType.AntiqueBox,
        ["Al"] = ElementType.Alternater,
        ["Am"] = ElementType.AddStep,
        ["Bk"] = ElementType.Book,
        ["Bl"] = ElementType.Lampe,
        ["Bn"] = ElementType.BubbleNozzle,
        ["Bo"] = ElementType.Bomb,
        ["Bu"] = ElementType.Button,
        ["Ca"] = ElementType.CupCake,
        ["Ck"] = ElementType.CuckooClock,
        ["Cl"] = ElementType.Clock,
        ["Cm"] = ElementType.Climber,
        ["Cp"] = ElementType.ColorCopier,
        ["Cr"] = ElementType.RedCarpetRolls,
        ["Do"] = ElementType.Door,
        ["Ew"] = ElementType.EndlessWell,
        ["Fa"] = ElementType.Fairy,
        ["Fd"] = ElementType.FairyDestination,
        ["Fi"] = ElementType.Fish,
        ["Fm"] = ElementType.FlyMob,
        ["Fo"] = ElementType.CottonCandy,
        ["Fs"] = ElementType.CottonCandyCreator,
        ["Fw"] = ElementType.FireWork,
        ["Gi"] = ElementType.Gift,
        ["Hj"] = ElementType.HoneyJar,
        ["Jj"] = ElementType.JamJar,
        ["Ke"] = ElementType.Key,
        ["La"] = ElementType.Lamp,
        ["Lm"] = ElementType.Lawnmower,
        ["Lo"] = ElementType.Lock,
        ["Lp"] = ElementType.Lollipop,
        ["Mb"] = ElementType.MiceBox,
        ["Mu"] = ElementType.Mushroom,
        ["No"] = ElementType.MusicNote,
        ["Pb"] = ElementType.PopcornBucket,
        ["Ps"] = ElementType.PowerSupply,
        ["S"] = ElementType.Stone,
        ["St"] = ElementType.Statue,
        ["Ta"] = ElementType.Table,
        ["Tc"] = ElementType.TrainCarriage,
        ["Te"] = ElementType.Telephone,
        ["Tr"] = ElementType.Treasure,
        ["Ts"] = ElementType.TrainStation,
        ["Tt"] = ElementType.TrainTicket,
        ["Um"] = ElementType.Umbrella,
        ["W"] = ElementType.Waffle,
        ["Wp"] = ElementType.WaterPot,
    };

    /// <summary>
    /// The number behind the code becomes the hp, so i3 is an ice layer with hp 3.
    /// </summary>
    public static readonly Dictionary<string, AdditionType> Additions = new()
    {
        ["i"] = AdditionType.IceLayer,
        ["t"] = AdditionType.Tiles,
        ["h"] = AdditionType.Honey,
        ["c"] = AdditionType.RedCarpet,
    };

    public static readonly Dictionary<string, ObstacleType> Obstacles = new()
    {
        ["Pz"] = ObstacleType.Pretzel,
        ["Bb"] = ObstacleType.Bubble,
        ["Ch"] = ObstacleType.Chain,
        ["Ja"] = ObstacleType.Container,
        ["Ib"] = ObstacleType.IceBlock,
    };

    /// <summary>
    /// The reader's pattern accepts just a capital and a small letter here, and it runs before
    /// Pieces is searched.
    /// </summary>
    public static readonly Dictionary<string, CollectionType> Collections = new()
    {
        ["Un"] = CollectionType.ToyUnicorn,
        ["Dk"] = CollectionType.ToyDuck,
        ["Mo"] = CollectionType.Mice,
        ["Aq"] = CollectionType.Antique,
        ["Be"] = CollectionType.Bear,
    };
}
