namespace orvel.game;

/// <summary>
/// Darkens the board but for some cells: those on which a booster can be used, or those that a tutorial speaks of. Tiles mark
/// the bright cells, and quarter circles round the corners of their outline.
/// </summary>
public sealed class GridMaskForUseProp : Component
{
    private const int Bright = GridMask.MASK_REDCARPET_MASK;
    private const float CornerSize = 0.5f;

    /// <summary>Marks come first, then the dark is drawn where none stands.</summary>
    private const int MarkOrder = 100;

    /// <summary>What stays bright wherever it is.</summary>
    public const int AboveDark = MarkOrder + 2;

    private const float Expanse = 120;
    private const float FadeTime = 0.18f;

    private static readonly Color Dark = Color.Hex("#0b1c2ca8");

    private static readonly (Direction Corner, float Angle)[] Corners =
        [(Direction.LeftDown, 90), (Direction.LeftUp, 0), (Direction.RightUp, 270), (Direction.RightDown, 180)];

    private readonly List<SpriteRenderer> _poolForCornerObjs = [];
    private readonly List<SceneObject> _darkness = [];
    private GridModel? _board;
    private SceneObject?[,] _tiles = new SceneObject?[0, 0];
    private int _usedCorners;

    /// <summary>Prepares the cells of a board. Nothing shows yet.</summary>
    public void Init(GridModel grid)
    {
        _board = grid;
        _tiles = new SceneObject?[grid.range.maxRow + 1, grid.range.maxCol + 1];
        foreach (var mark in (ReadOnlySpan<int>)[GridMask.MASK_FLAG, GridMask.MASK_HOLE_FLAG])
        {
            var shade = new SceneObject("Dark" + mark, Object) { LocalScale = new(Expanse, Expanse, 1) };
            shade.AddComponent(new SpriteRenderer(Sprite.White)
            {
                Tint = Dark,
                Stencil = GridMask.CreateSpriteMask(false, mark),
                SortingLayer = GridDisplayData.AboveGrid_SortingLayer,
                Order = MarkOrder + 1,
            });
            _darkness.Add(shade);
        }

        Hide();
    }

    /// <summary>Leaves these cells bright.</summary>
    public void Show(IEnumerable<GridPosition> positions)
    {
        Mark(positions);
        foreach (var shade in _darkness) FadeIn(shade);
    }

    /// <summary>Only marks cells as bright: for a tutorial, whose own dark covers the bars as well.</summary>
    public void Mark(IEnumerable<GridPosition> positions)
    {
        Object.SetActive(true);
        foreach (var position in positions)
        {
            if (_board!.range.Contains(position)) Light(position.row, position.col);
        }

        UpdateCornor();
    }

    /// <summary>Leaves the cells bright on which a booster can be used.</summary>
    public void Show(PropsType booster = PropsType.Spoon)
    {
        foreach (var cell in _board!.AllActiveCells())
        {
            if (cell.available && cell.CanUseProp(booster)) Light(cell.row, cell.col);
        }

        foreach (var shade in _darkness) FadeIn(shade);
        UpdateCornor();
    }

    public void Hide()
    {
        foreach (var tile in _tiles) tile?.SetActive(false);
        PutCornersAway();
        foreach (var shade in _darkness) shade.SetActive(false);
    }

    /// <summary>Bright tiles that are shown, and the corners round them that are cut off and filled in.</summary>
    internal (int Tiles, int Cut, int Filled) Count()
    {
        var shown = _poolForCornerObjs.Take(_usedCorners).ToList();
        return (_tiles.Cast<SceneObject?>().Count(tile => tile is { ActiveSelf: true }),
            shown.Count(corner => corner.Stencil.Reference == GridMask.MASK_HOLE_FLAG),
            shown.Count(corner => corner.Stencil.Reference == Bright));
    }

    private void Light(int row, int col)
    {
        _tiles[row, col] ??= CreateTile(row, col);
        _tiles[row, col]!.SetActive(true);
    }

    private SceneObject CreateTile(int row, int col)
    {
        var tile = new SceneObject($"Bright{row}_{col}", Object) { LocalPosition = new(col, row, 0) };
        tile.AddComponent(Marker(Sprite.White, Bright, MarkOrder - 1));
        return tile;
    }

    private static SpriteRenderer Marker(Sprite sprite, int mark, int order) => new(sprite)
    {
        Stencil = GridMask.CreateSpriteMask(true, mark),
        SortingLayer = GridDisplayData.AboveGrid_SortingLayer,
        Order = order,
    };

    private bool GetTileActive(int row, int col) =>
        (uint)row < (uint)_tiles.GetLength(0) && (uint)col < (uint)_tiles.GetLength(1)
            && _tiles[row, col] is { ActiveSelf: true };

    private void UpdateCornor()
    {
        PutCornersAway();
        for (var row = 0; row < _tiles.GetLength(0); row++)
        {
            for (var col = 0; col < _tiles.GetLength(1); col++)
            {
                foreach (var (corner, angle) in Corners) RoundCorner(DirectionUtil.dirToV2(corner), angle, row, col);
            }
        }
    }

    /// <summary>Cuts off a bright cell's corner that stands out, and fills in that of a dark one between bright ones.</summary>
    private void RoundCorner(Vector2 way, float angle, int row, int col)
    {
        var nextRow = row + (int)way.Y;
        var nextCol = col + (int)way.X;
        var isBesideBright = GetTileActive(row, nextCol);
        var isAboveOrBelowBright = GetTileActive(nextRow, col);
        if (GetTileActive(row, col))
        {
            if (!isBesideBright && !isAboveOrBelowBright) ShowCornor(GridMask.MASK_HOLE_FLAG, way, angle, row, col);
        }
        else if (isBesideBright && isAboveOrBelowBright && GetTileActive(nextRow, nextCol))
        {
            ShowCornor(Bright, way, angle, row, col);
        }
    }

    private static void FadeIn(SceneObject shade)
    {
        if (shade.ActiveSelf) return;
        shade.SetActive(true);
        shade.StopAllActions();
        shade.GetComponent<SpriteRenderer>()!.Tint = Dark with { A = 0 };
        shade.RunAction(new KKFadeTo(FadeTime, Dark.A));
    }

    private void ShowCornor(int mark, Vector2 way, float angle, int row, int col)
    {
        if (_usedCorners == _poolForCornerObjs.Count)
        {
            var made = Marker(AssetStore.Current.Sprite("board/corner_cut"), mark, MarkOrder);
            new SceneObject("Corner", Object).AddComponent(made);
            _poolForCornerObjs.Add(made);
        }

        var corner = _poolForCornerObjs[_usedCorners++];
        corner.Stencil = GridMask.CreateSpriteMask(true, mark);
        var place = corner.Object;
        place.LocalPosition = new(new Vector2(col, row) + (way * ((1 - CornerSize) * 0.5f)), -0.1f);
        place.LocalScale = new(CornerSize, CornerSize, 1);
        place.LocalAngle = angle;
        place.SetActive(true);
    }

    private void PutCornersAway()
    {
        for (var i = 0; i < _usedCorners; i++) _poolForCornerObjs[i].Object.SetActive(false);
        _usedCorners = 0;
    }
}
