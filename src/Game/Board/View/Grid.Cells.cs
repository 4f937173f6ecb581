namespace orvel.game;

/// <content>Builds the views of all cells, layer by layer.</content>
public sealed partial class Grid
{
    public const int TILE_WIDTH = 100, TILE_HEIGHT = 100;

    /// <summary>
    /// Squares lie so far apart on their sheet, and go on beyond their edges, so that neighbours meet without a seam.
    /// </summary>
    private const int TileStep = 104, TileMargin = 3;

    private readonly Sprite?[] _tileSprites = new Sprite?[2];

    public RedCarpetSmoothGrid redCarpetSmoothGrid => field ??= new(this);

    /// <summary>
    /// One of the sixteen squares of a sheet. They count upward, then to the right. A part of it keeps its place.
    /// </summary>
    internal static Sprite CutSquare(string sheet, int index, Rect? part = null)
    {
        var kept = part ?? new(0, 0, TILE_WIDTH, TILE_HEIGHT);
        var left = (index / 4 * TileStep) + TileMargin;
        var bottom = (index % 4 * TileStep) + TileMargin;
        var middle = new Vector2(((TILE_WIDTH / 2f) - kept.X) / kept.Width, ((TILE_HEIGHT / 2f) - kept.Y) / kept.Height);
        return AssetStore.Current.Sprite(sheet).Cut(
            sheet + index, new(left + kept.X, bottom + kept.Y, kept.Width, kept.Height), middle);
    }

    private void Build()
    {
        InitBorders();
        InitCells();
        InitCollections();
        InitOutBubbleNozzles();
        InitTeleporters();
        InitExit();
        InitCornerItems();
        InitChains();
        InitToyTrain();
        FollowCamera();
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
        DrawStreaming(cell);
    }

    private bool IsInWindow(GridRange range) => scene == null || scene.gridCamera.viewport.IsIn(range);

    /// <summary>Neighbouring cells alternate between two tints.</summary>
    private void CreateTile(int row, int col)
    {
        var kind = (row + col) & 1;
        _tileSprites[kind] ??= CutSquare("board/tiles", kind * 15);
        var tile = new SceneObject($"Tile{row}_{col}", GetHolder(GridHolderType.Tiles)) { LocalPosition = new(col, row, 0) };
        tile.AddComponent(new SpriteRenderer(_tileSprites[kind])
        {
            SortingLayer = GridDisplayData.Grid_SortingLayer,
            Stencil = scene == null ? default : GridMask.Masked,
        });
    }
}
