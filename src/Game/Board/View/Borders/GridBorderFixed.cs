namespace orvel.game;

/// <summary>The half of the board's frame that lies over the cells, drawn once for the whole board.</summary>
public sealed class GridBorderFixed : Component
{
    public void Init(GridModel board)
    {
        var pieces = new BorderPieces(Object, new(StencilUse.Mode.OnlyWhereEqual, GridBorder.MASK_FIXED));
        var viewport = new GridViewport(board);
        for (var row = viewport.start.row; row <= viewport.end.row; row++)
        {
            for (var col = viewport.start.col; col <= viewport.end.col; col++)
                pieces.Place(BorderPieces.ShapeAt(viewport, row, col), new(col - 0.5f, row - 0.5f));
        }
    }
}
