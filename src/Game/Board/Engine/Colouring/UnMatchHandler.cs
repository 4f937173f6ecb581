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
        var graph = Dye(board);
        for (var tries = 1; tries < MaxTries && graph.Stuck.Any(); tries++) graph = Dye(board);
        foreach (var node in graph.Stuck) GameDebug.LogError($"UnMatchHandler::GetRandomColor: NoColorToDie:{node.key}");

        var colors = Engine.GetAllUsedColorTypes();
        var planter = new ForceSwapPair(board, graph, engine.chance, Recolour);
        foreach (var area in GetRangesThatNeedToMakeMatch(board)) planter.TryMakeThreeMatch(area, colors);
        ConvertGraphToGrid(graph);
        _graphs[board] = graph;
    }

    private static IEnumerable<GridRange> GetRangesThatNeedToMakeMatch(GridModel board) =>
        board.cameraTargets.Values.Select(point => point.cellRangeBelongToThisPoint);

    private SimpleGraph Dye(GridModel board)
    {
        var graph = new SimpleGraph(board, Engine.GetDefaultColorWeights());
        SimpleDye_R_Element(graph);
        new BfsDyeNode(engine, graph).DoBfsDye();
        return graph;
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
    private void SimpleDye_R_Element(SimpleGraph graph)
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

    private static void ConvertGraphToGrid(SimpleGraph graph)
    {
        foreach (var node in graph.All)
        {
            if (node.Cell.element is not { isBomb: false } piece) continue;
            if (piece is { isJelly: true, color: ElementColor.None } && node is { isMarked: true, IsInGroup: false })
                piece.type = ElementType.MarkedJelly;
            piece.color = node.color;
        }
    }
}
