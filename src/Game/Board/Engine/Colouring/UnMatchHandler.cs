namespace UnMatch;

/// <summary>
/// Gives the pieces of a new board their colours, so that nothing matches yet and every part of the board that the camera
/// shows has a swap ready.
/// </summary>
public sealed class UnMatchHandler(Engine engine)
{
    /// <summary>A colouring that got stuck is begun anew so many times.</summary>
    private const int MaxTries = 30;

    private readonly Dictionary<GridModel, SimpleGraph> _graphs = [];

    /// <summary>How the board was coloured at the start; null for a board that never was.</summary>
    public SimpleGraph? GetGraph(GridModel board) => _graphs.GetValueOrDefault(board);

    public void UnmatchAll(GridModel board)
    {
        var weights = Engine.GetDefaultColorWeights();
        var graph = new SimpleGraph(board, weights);
        for (var tries = 1; !TryColour(board, graph, weights) && tries < MaxTries; tries++) graph = new(board, weights);
        _graphs[board] = graph;
        foreach (var node in graph.All) WriteBack(node);
    }

    private bool TryColour(GridModel board, SimpleGraph graph, int[] weights)
    {
        DyeGroups(graph);
        new Dyer(engine, graph).Dye();
        if (graph.HasMatch) return false;

        var colors = Engine.GetAllUsedColorTypes();
        var planter = new SwapPlanter(board, graph, engine.chance, Recolour);
        foreach (var point in board.cameraTargets.Values) planter.Plant(point.cellRangeBelongToThisPoint, colors);
        return true;
    }

    private static bool Recolour(Node[] pieces, ElementColor color)
    {
        if (Array.Exists(pieces, piece => piece.color != color && piece.WeightOf(color) == 0)) return false;
        var before = Array.ConvertAll(pieces, piece => piece.color);
        foreach (var piece in pieces) piece.color = color;
        if (!Array.Exists(pieces, piece => piece.WouldMatch(color))) return true;
        for (var i = 0; i < pieces.Length; i++) pieces[i].color = before[i];
        return false;
    }

    /// <summary>Pieces of one group share a colour; groups differ while there are colours left.</summary>
    private void DyeGroups(SimpleGraph graph)
    {
        var groups = graph.All.Where(node => node.Cell.element is { isJelly: true, subType: (int)JellyType.ColorGroup })
            .GroupBy(node => node.Cell.element!.colorGroupId);
        List<ElementColor> left = [];
        foreach (var group in groups)
        {
            if (left.Count == 0) left = Engine.GetAllUsedColorTypes();
            if (left.Count == 0) return;
            var pick = engine.chance.Int(0, left.Count);
            foreach (var node in group)
            {
                node.color = left[pick];
                node.IsInGroup = true;
            }

            left.RemoveAt(pick);
        }
    }

    private static void WriteBack(Node node)
    {
        var piece = node.Cell.element!;
        if (piece.isBomb) return;
        if (piece.isJelly && piece.color == ElementColor.None && node is { isMarked: true, IsInGroup: false })
            piece.type = ElementType.MarkedJelly;
        piece.color = node.color;
    }
}
