namespace UnMatch;

/// <summary>One piece of a board that is being coloured, linked to its neighbours.</summary>
public sealed class Node
{
    /// <summary>The ways to the neighbours, clockwise from above.</summary>
    public const int Up = 0, Right = 1, Down = 2, Left = 3;

    private readonly int[]? _dyeWeights;

    /// <param name="weights">The chance of each colour, by its number. None for a piece whose colour stays.</param>
    internal Node(GridPosition key, CellModel cell, int[]? weights)
    {
        this.key = key;
        Cell = cell;
        color = cell.element!.color;
        matchAble = cell.element.isElimByMatch;
        _dyeWeights = weights;
    }

    /// <summary>The position from the board's first cell on.</summary>
    public GridPosition key { get; }

    public Node?[] adj { get; } = new Node?[4];

    public ElementColor color { get; internal set; }

    /// <summary>The piece becomes a marked one.</summary>
    public bool isMarked { get; internal set; }

    /// <summary>The player can swap the piece now. Those under closed curtains may be reshuffled, but never swapped.</summary>
    public bool swapAble => Cell.isSwappable && Cell.Curtain is null or { isOpen: true };

    /// <summary>The colour was given and stays.</summary>
    public bool ColorLocked => _dyeWeights == null || IsInGroup;

    /// <summary>How many colours may still be chosen; -1 where the colour stays.</summary>
    public int Priority
    {
        get
        {
            if (ColorLocked) return -1;
            var choices = 0;
            for (var c = ElementColor.Red; c <= ElementColor.Popcorn; c++)
            {
                if (WeightOf(c) > 0 && !WouldMatch(c)) choices++;
            }

            return choices;
        }
    }

    internal CellModel Cell { get; }

    /// <summary>Its colour belongs to a group of pieces.</summary>
    internal bool IsInGroup { get; set; }

    /// <summary>As the piece was when the board was coloured: the graph outlives it.</summary>
    public bool matchAble { get; }

    /// <summary>Whether the piece has the colour or could have been given it.</summary>
    public bool CanFormColor(ElementColor wanted) => color == wanted || (WeightOf(wanted) > 0 && !WouldMatch(wanted));

    internal int WeightOf(ElementColor wanted) => ColorLocked ? 0 : _dyeWeights![(int)wanted];

    public override string ToString() => $"({key},{color},{Priority})";

    /// <summary>Whether the piece would stand in a line of three or a square in this colour.</summary>
    internal bool WouldMatch(ElementColor wanted)
    {
        if (wanted == ElementColor.None || !matchAble) return false;
        var up = Run(Up, wanted);
        var right = Run(Right, wanted);
        var down = Run(Down, wanted);
        var left = Run(Left, wanted);
        if (up + down >= 2 || left + right >= 2) return true;
        for (var way = Up; way <= Left && GameConfig.MATCH_FOURSQUARE; way++)
        {
            var turned = (way + 1) % 4;
            if (Shows(adj[way], wanted) && Shows(adj[turned], wanted) && Shows(adj[way]!.adj[turned], wanted)) return true;
        }

        return false;
    }

    /// <summary>How many pieces of the colour stand next to it in straight lines.</summary>
    internal int CountBeside(ElementColor wanted) => Run(Up, wanted) + Run(Right, wanted) + Run(Down, wanted) + Run(Left, wanted);

    private static bool Shows(Node? node, ElementColor wanted) => node != null && node.color == wanted && node.matchAble;

    /// <summary>How many pieces of the colour stand next to it that way, up to two.</summary>
    private int Run(int way, ElementColor wanted)
    {
        if (!Shows(adj[way], wanted)) return 0;
        return Shows(adj[way]!.adj[way], wanted) ? 2 : 1;
    }
}
