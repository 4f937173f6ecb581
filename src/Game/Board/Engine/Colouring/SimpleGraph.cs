namespace UnMatch;

/// <summary>The pieces of a board that can be coloured, swapped or matched, by their place.</summary>
public sealed class SimpleGraph
{
    internal SimpleGraph(GridModel board, int[] weights)
    {
        var range = board.range;
        nodes = new Node?[range.rowSpan, range.colSpan];
        for (var row = 0; row < range.rowSpan; row++)
        {
            for (var col = 0; col < range.colSpan; col++)
            {
                var cell = board.GetCellAt(row + range.minRow, col + range.minCol);
                if (cell is not { available: true, element: { } piece } || !(cell.isSwappable || piece.isElimByMatch)) continue;
                var node = new Node(new(row, col), cell, WeightsFor(piece, weights));
                nodes[row, col] = node;
                if (row > 0) Link(node, Node.Down, nodes[row - 1, col]);
                if (col > 0) Link(node, Node.Left, nodes[row, col - 1]);
            }
        }
    }

    /// <summary>Rows by columns; nothing where no such piece stands.</summary>
    public Node?[,] nodes { get; }

    /// <summary>Row by row from the lowest.</summary>
    internal IEnumerable<Node> All => nodes.Cast<Node?>().OfType<Node>();

    /// <summary>The pieces for which no colour was left: they have none, or stand in a match.</summary>
    internal IEnumerable<Node> Stuck =>
        All.Where(node => !node.ColorLocked && (node.color == ElementColor.None || node.WouldMatch(node.color)));

    private static int[]? WeightsFor(ElementModel piece, int[] weights)
    {
        if (piece.color != ElementColor.None || !piece.isElimByMatch) return null;
        if (piece.isJelly || weights[(int)ElementColor.MagicMirror] == 0) return weights;
        var own = (int[])weights.Clone();
        own[(int)ElementColor.MagicMirror] = 0;
        return own;
    }

    private static void Link(Node node, int way, Node? other)
    {
        if (other == null) return;
        node.adj[way] = other;
        other.adj[(way + 2) % 4] = node;
    }
}
