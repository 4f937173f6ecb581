/*
 * Maps single characters to the JSON of a cell's content, so that a drawn board can hold pieces
 * with colours, hit points, belts or tracks. The values are fragments without outer braces, and
 * the code that reads a drawing has to place them inside a cell object. Piece, Belt and Tunnel
 * write the shapes that recur, while Track is appended to cells that a road runs through. Entries
 * that need other properties beside the element are spelled out in full.
 */
namespace Game.Tests.Board;

/// <summary>Letters for the pieces of board features, for drawings that need them.</summary>
internal static class Features
{
    /// <summary>From the left to the right.</summary>
    private const string Track = ",\"roadNode\":{\"entrySide\":8,\"exitSide\":16}";

    /// <summary>
    /// Case matters: 'q' is a Fish and 'Q' an Umbrella. A letter used twice raises no error,
    /// because the index initializer lets the later entry replace the earlier one. Whatever follows
    /// the element must begin with a comma, as Track and the collection of 'm' do. The digits 1 to
    /// 4 turn a belt from up to right, right to down, down to left and left to up, so together they
    /// can form a clockwise ring; their hit points equal the digit. '5' turns like '4' but carries
    /// another type.
    /// </summary>
    public static readonly Dictionary<char, string> Legend = new()
    {
        ['b'] = Piece(ElementType.Button, "\"subType\":1"),
        ['c'] = Piece(ElementType.Button, "\"subType\":2"),
        ['l'] = Piece(ElementType.Lock, "\"color\":1"),
        ['r'] = "\"element\":{\"type\":1,\"color\":2},\"obstacle\":{\"type\":3,\"color\":1}",
        ['g'] = "\"element\":{\"type\":1,\"color\":2},\"obstacle\":{\"type\":3,\"color\":3}",
        ['i'] = Piece(ElementType.Lamp, "\"hp\":2"),
        ['u'] = Piece(ElementType.Umbrella, "\"subType\":7"),
        ['Q'] = Piece(ElementType.Umbrella, ""),
        ['D'] = Piece(ElementType.Door, "\"hp\":2"),
        ['k'] = Piece(ElementType.Key, "\"color\":1"),
        ['e'] = Piece(ElementType.RedCarpetRolls, ""),
        ['f'] = Piece(ElementType.FireWork, "\"hp\":1"),
        ['a'] = Piece(ElementType.AddStep, "\"subType\":5"),
        ['q'] = Piece(ElementType.Fish, "\"color\":1"),
        ['n'] = Piece(ElementType.MiceBox, "\"hp\":2"),
        ['m'] = Piece(ElementType.MiceBox, "") + ",\"collection\":{\"type\":3,\"direction\":0,\"rowSpan\":1,\"colSpan\":1}",
        ['A'] = Piece(ElementType.Clock, "\"color\":1,\"subType\":2"),
        ['U'] = Piece(ElementType.CuckooClock, "\"hp\":2"),
        ['V'] = Piece(ElementType.Alternater, "\"subType\":1"),
        ['j'] = Piece(ElementType.Mushroom, "\"subType\":2"),
        ['X'] = Piece(ElementType.ColorCopier, ""),
        ['z'] = "\"element\":{\"type\":1},\"curtain\":{\"isOpen\":false}",
        ['I'] = Piece(ElementType.CottonCandy, ""),
        ['L'] = Piece(ElementType.CottonCandyCreator, ""),
        ['('] = Piece(ElementType.HoneyJar, "\"subType\":1"),
        [')'] = Piece(ElementType.HoneyJar, "\"subType\":2"),
        ['T'] = Piece(ElementType.Telephone, ""),
        ['>'] = Piece(ElementType.Lawnmower, "\"color\":1,\"hp\":2,\"direction\":4"),
        ['d'] = "\"element\":{\"type\":1,\"color\":2},\"dyeRug\":1",
        ['1'] = Belt(1, "\"type\":4", 1, 4),
        ['2'] = Belt(2, "\"type\":4", 4, 2),
        ['3'] = Belt(3, "\"type\":4", 2, 3),
        ['4'] = Belt(4, "\"type\":4", 3, 1),
        ['5'] = Belt(1, "\"type\":11", 3, 1),
        ['t'] = Piece(ElementType.TrainCarriage, "") + Track,
        ['p'] = "\"element\":{\"type\":1,\"color\":2}" + Track,
        ['h'] = Piece(ElementType.TrainStation, "") + Track,
        ['x'] = Piece(ElementType.TrainTicket, ""),
        ['v'] = Piece(ElementType.Lawnmower, "\"color\":1,\"hp\":1,\"direction\":2"),
        ['s'] = Piece(ElementType.Statue, "\"hp\":2"),
        ['y'] = Piece(ElementType.Climber, "\"color\":1"),
        ['w'] = Piece(ElementType.MarkedJelly, "\"color\":2"),
        ['J'] = Piece(ElementType.JamJar, ""),
        ['E'] = Piece(ElementType.EndlessWell, ""),
        ['H'] = Piece(ElementType.AntiqueBox, "\"hp\":2"),
        ['Z'] = Piece(ElementType.PopcornBucket, "\"hp\":101"),
        ['o'] = Piece(ElementType.BubbleNozzle, "\"hp\":101"),
        ['6'] = "\"element\":{\"type\":1},\"Jam\":true",
        ['7'] = Piece(ElementType.Jelly, "\"color\":8"),
        ['8'] = Piece(ElementType.FlyMob, "\"color\":1"),
        ['9'] = Piece(ElementType.WaterPot, "\"color\":1"),
        ['{'] = Piece(ElementType.Gift, "\"color\":3"),
        ['0'] = Piece(ElementType.Treasure, "\"hp\":3"),
        ['<'] = Piece(ElementType.Bomb, "\"subType\":8,\"hp\":3"),
        ['}'] = Piece(ElementType.PowerSupply, ""),
        [']'] = Piece(ElementType.Lampe, ""),
        ['/'] = Piece(ElementType.Book, "\"targetColor\":1,\"targetNum\":5"),
        [';'] = Piece(ElementType.Fairy, ""),
        [','] = Piece(ElementType.Lollipop, ""),
        ['\''] = Piece(ElementType.FairyDestination, ""),
        ['`'] = "\"element\":{\"type\":1},\"isFill\":true",
        ['«'] = Tunnel("\"teleOutId\":1"),
        ['»'] = Tunnel("\"teleInId\":1"),
        ['O'] = Piece(ElementType.Table, "\"hp\":3"),
    };

    /// <summary>A piece with hit points on a belt. The ways are up, down, left and right from 1 on.</summary>
    private static string Belt(int hp, string piece, int wayIn, int wayOut) =>
        $"\"element\":{{{piece},\"hp\":{hp}}},\"conveyor\":{{\"inDirection\":{wayIn},\"outDirection\":{wayOut}}}";

    /// <summary>An end of a belt that runs to the right, into a tunnel that leads back to its start.</summary>
    private static string Tunnel(string end) =>
        $"\"element\":{{\"type\":1}},\"conveyor\":{{\"inDirection\":4,\"outDirection\":4,{end}}}";

    /// <summary>
    /// Writes the enum value as a number, followed by further properties of the same element. The
    /// comma depends on whether there are any: with "\"hp\":2" the result ends in ,"hp":2} and with
    /// an empty string the object closes right after the type. So more must not begin with a comma
    /// itself, and properties of the cell belong behind the returned text, not in more.
    /// </summary>
    private static string Piece(ElementType type, string more) =>
        $"\"element\":{{\"type\":{(int)type}{(more.Length > 0 ? "," : "")}{more}}}";
}
