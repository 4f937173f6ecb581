namespace UnMatch;

/// <summary>Finds three pieces that, all of one colour, leave one swap to a match.</summary>
/// <param name="give">Colours the three pieces, or refuses and leaves them as they are.</param>
internal sealed class ForceSwapPair(GridModel board, SimpleGraph graph, Chance chance, Func<Node[], ElementColor, bool> give)
{
    private readonly (int First, int Second)[] _ways = Shuffled(chance);

    /// <summary>Makes a swap somewhere in the area, in one of the colours. False where none can be made.</summary>
    public bool TryMakeThreeMatch(GridRange area, IReadOnlyList<ElementColor> colors)
    {
        var nodes = graph.All.Where(node => node.swapAble && area.Contains(node.Cell.pos)).ToList();
        var start = chance.Int(0, nodes.Count);
        for (var i = 0; i < nodes.Count; i++)
        {
            if (FindPotentialMatchThenDye(nodes[(start + i) % nodes.Count], area, colors)) return true;
        }

        return false;
    }

    private static (int First, int Second)[] Shuffled(Chance chance)
    {
        (int First, int Second)[] pairs =
        [
            (Node.Up, Node.Right), (Node.Up, Node.Down), (Node.Up, Node.Left),
            (Node.Right, Node.Down), (Node.Right, Node.Left), (Node.Down, Node.Left),
        ];
        chance.Shuffle(pairs);
        return pairs;
    }

    /// <summary>The swap brings the colour into this cell.</summary>
    private bool FindPotentialMatchThenDye(Node node, GridRange area, IReadOnlyList<ElementColor> colors)
    {
        foreach (var color in colors)
        {
            if (color == node.color) continue;
            foreach (var (first, second) in _ways)
            {
                if (TryLine(node, color, first, second, area) || TryLine(node, color, second, first, area)) return true;
                if (first + 2 != second) continue;
                if (TryGap(node, color, first, (first + 1) % 4, area)) return true;
                if (TryGap(node, color, first, (first + 3) % 4, area)) return true;
            }
        }

        return false;
    }

    /// <summary>Two pieces beyond the cell, the third comes from another side.</summary>
    private bool TryLine(Node node, ElementColor color, int way, int from, GridRange area) =>
        Step(node, way, area) is { } near && CanMakeMatch(node, color, near, Step(near, way, area), Step(node, from, area));

    /// <summary>One piece on each side of the cell, the third comes from between.</summary>
    private bool TryGap(Node node, ElementColor color, int way, int from, GridRange area) =>
        Step(node, way, area) is { } one
            && CanMakeMatch(node, color, one, Step(node, (way + 2) % 4, area), Step(node, from, area));

    private static Node? Step(Node node, int way, GridRange area) =>
        node.adj[way] is { } next && area.Contains(next.Cell.pos) ? next : null;

    private bool CanMakeMatch(Node node, ElementColor color, Node one, Node? other, Node? partner)
    {
        if (other == null || partner is not { swapAble: true } || board.IsBorderBlock(node.Cell, partner.Cell)) return false;
        Node[] planted = [one, other, partner];
        return Array.TrueForAll(planted, piece => piece.Cell.isElimByMatch) && give(planted, color);
    }
}
