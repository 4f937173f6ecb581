namespace orvel.game;

/// <summary>
/// The pieces of which an outline is made: one for each point where cells meet, by which of the four cells are there.
/// Bit 1 stands for the cell up and left of the point, 2 up and right, 4 down and left, 8 down and right.
/// </summary>
internal sealed class BorderPieces(SceneObject parent, StencilUse stencil)
{
    private const int Whole = 15;

    private readonly Stack<GridBorderNode>[] _pool = [.. Enumerable.Range(0, Whole + 1).Select(_ => new Stack<GridBorderNode>())];
    private readonly Stack<GridBorderNode> _activeNodes = [];

    /// <summary>Puts all pieces away, to be used again.</summary>
    public void Clear()
    {
        while (_activeNodes.TryPop(out var node)) PutNode(node);
    }

    /// <summary>The shape at a point, named by the cell up and right of it.</summary>
    public static int ShapeAt(GridViewport viewport, int row, int col) =>
        (viewport.IsCellValid(row, col - 1) ? 1 : 0) | (viewport.IsCellValid(row, col) ? 2 : 0)
        | (viewport.IsCellValid(row - 1, col - 1) ? 4 : 0) | (viewport.IsCellValid(row - 1, col) ? 8 : 0);

    /// <summary>Shows the piece of a shape with its middle here, in cells. Nothing for shapes without an edge.</summary>
    public GridBorderNode? Place(int assetId, Vector2 place)
    {
        if (assetId is 0 or Whole) return null;
        var node = GetNode(assetId);
        node.clipRect = null;
        node.gameObject.LocalPosition = new(place, 0);
        node.gameObject.SetActive(true);
        _activeNodes.Push(node);
        return node;
    }

    private GridBorderNode GetNode(int assetId) => _pool[assetId].TryPop(out var free) ? free : new(assetId, parent, stencil);

    private void PutNode(GridBorderNode node)
    {
        node.gameObject.SetActive(false);
        _pool[node.assetId].Push(node);
    }
}
