namespace orvel.game;

/// <content>Builds the views of all cells, layer by layer.</content>
public sealed partial class Grid
{
    private const float TileMargin = 3, TileStep = 104, TileSize = 100;

    private readonly Sprite?[] _tileSprites = new Sprite?[2];

    public RedCarpetSmoothGrid redCarpetSmoothGrid => field ??= new(this);

    private void Build()
    {
        InitCells();
        InitBoardFeatures();
        Object.AddComponent<BoardLife>();
    }

    private void InitCells()
    {
        var range = Board.range;
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (!Board.IsVisibleAt(row, col)) continue;
                CreateTile(row, col);
                InitCell(Board.GetCellAt(row, col)!);
            }
        }
    }

    private void InitCell(CellModel cell)
    {
        if (cell.addition is { } addition) AddItem(AssetUtility.CreateAddition(addition, true, this));
        if (cell.element is { } element && !_items.ContainsKey(element))
            AddItem(AssetUtility.CreateElement(element, !element.IsGridUnMasked && !IsInWindow(element.range), this));
        if (cell.obstacle is { type: not ObstacleType.Chain } obstacle)
            AddItem(AssetUtility.CreateObstacle(obstacle, !IsInWindow(obstacle.range), this));
        InitCellFeatures(cell);
    }

    private bool IsInWindow(GridRange range) => scene == null || scene.gridCamera.viewport.IsIn(range);

    /// <summary>Neighbouring cells alternate between two tints.</summary>
    private void CreateTile(int row, int col)
    {
        var kind = (row + col) & 1;
        var corner = TileMargin + (kind * 3 * TileStep);
        _tileSprites[kind] ??= AssetStore.Current.Sprite("board/tiles").Cut("tile" + kind, new(corner, corner, TileSize, TileSize), new(0.5f, 0.5f));
        var tile = new SceneObject($"Tile{row}_{col}", GetHolder(GridHolderType.Tiles)) { LocalPosition = new(col, row, 0) };
        tile.AddComponent(new SpriteRenderer(_tileSprites[kind])
        {
            SortingLayer = GridDisplayData.Grid_SortingLayer,
            Stencil = scene == null ? default : GridMask.Masked,
        });
    }
}
