namespace orvel.game;

/// <summary>
/// Clips what is masked to the window of the camera and to cells that exist: unseen areas mark the window and its holes in
/// the stencil, and masked pictures are drawn only where the window's mark stands.
/// </summary>
public sealed class GridMask : Component, IBoardMask
{
    public const int MASK_FLAG = 2;
    public const int MASK_HOLE_FLAG = 0;
    public const int MASK_REDCARPET_MASK = 3;
    public const int MASK_FOAM = 14;
    public const int MASK_FOAM_PLUS = 15;
    public const int MASK_COLOR_LINE_OVER = 17;
    public const int MASK_COLOR_LINE_UNDER = 18;

    /// <summary>Before everything else on the board.</summary>
    private const int DrawOrder = -100;

    private readonly List<SceneObject> _maskHoles = [];
    private SceneObject? _maskMain;

    /// <summary>What masked pictures do with the stencil.</summary>
    public static StencilUse Masked { get; } = new(StencilUse.Mode.OnlyWhereEqual, MASK_FLAG);

    public GridCamera? gridCamera { get; set; }

    /// <summary>Marks the window and follows the camera from now on.</summary>
    public void Init()
    {
        if (gridCamera == null) throw new InvalidOperationException("The board mask needs its gridCamera before Init.");
        var size = gridCamera.viewport.size;
        _maskMain = CreateQuad("Main", MASK_FLAG);
        _maskMain.LocalScale = new(size.colSpan, size.rowSpan, 1);
        gridCamera.MovingEvent += OnGridMoving;
        gridCamera.MoveCompleteEvent += OnGridMoving;
        OnGridMoving(default);
    }

    /// <summary>Draws everything below an object only inside the window.</summary>
    public void MaskGameObject(SceneObject thing) => Set(thing, default, Masked);

    public void UnmaskGameObject(SceneObject thing) => Set(thing, Masked, default);

    /// <summary>For effects with marks of their own: writes the mark, or draws only where it stands.</summary>
    public static StencilUse CreateSpriteMask(bool mask, int stencilRef) =>
        new(mask ? StencilUse.Mode.WriteOnly : StencilUse.Mode.OnlyWhereEqual, stencilRef);

    void IBoardMask.Mask(IItemView view)
    {
        if (view is ItemView item) item.MaskWhereNeeded();
    }

    void IBoardMask.Unmask(IItemView view)
    {
        if (view is ItemView item) item.isGridMasked = false;
    }

    protected override void OnDestroyed()
    {
        if (gridCamera == null) return;
        gridCamera.MovingEvent -= OnGridMoving;
        gridCamera.MoveCompleteEvent -= OnGridMoving;
    }

    private static void Set(SceneObject thing, StencilUse from, StencilUse to)
    {
        for (var i = 0; i < thing.Components.Count; i++)
        {
            if (thing.Components[i] is Renderer renderer && renderer.Stencil == from) renderer.Stencil = to;
        }

        for (var i = 0; i < thing.Children.Count; i++) Set(thing.Children[i], from, to);
    }

    private void OnGridMoving(Vector3 position)
    {
        UpdateMain(gridCamera!.viewport);
        UpdateHoles(gridCamera.viewport);
    }

    private void UpdateMain(GridViewport viewport) =>
        _maskMain!.LocalPosition = new(viewport.centerX, viewport.centerY, GridDisplayData.GRID_MASK_Z);

    private void UpdateHoles(GridViewport viewport)
    {
        var holes = FindHoles(viewport);
        for (var i = 0; i < holes.Count; i++)
        {
            if (i == _maskHoles.Count) _maskHoles.Add(CreateQuad("Hole" + i, MASK_HOLE_FLAG));
            var hole = holes[i];
            _maskHoles[i].LocalScale = new(hole.colSpan, hole.rowSpan, 1);
            _maskHoles[i].LocalPosition = new(
                hole.minCol + ((hole.colSpan - 1) * 0.5f), hole.minRow + ((hole.rowSpan - 1) * 0.5f), -0.0001f);
            _maskHoles[i].SetActive(true);
        }

        for (var i = holes.Count; i < _maskHoles.Count; i++) _maskHoles[i].SetActive(false);
    }

    /// <summary>Covers all cells of the window that no board has by strips one cell wide.</summary>
    internal static List<GridRange> FindHoles(GridViewport viewport)
    {
        var start = viewport.start;
        var end = viewport.end;
        var covered = new bool[end.row - start.row, end.col - start.col];
        List<GridRange> holes = [];
        for (var row = start.row; row < end.row; row++)
        {
            for (var col = start.col; col < end.col; col++)
            {
                if (!IsBare(row, col)) continue;
                var strip = StripFrom(row, col);
                holes.Add(strip);
                foreach (var cell in strip.Positions()) covered[cell.row - start.row, cell.col - start.col] = true;
            }
        }

        return holes;

        bool IsBare(int row, int col) =>
            viewport.IsIn(row, col) && !covered[row - start.row, col - start.col] && !viewport.IsCellValid(row, col);

        // A cell in an angle of the board stays by itself.
        GridRange StripFrom(int row, int col)
        {
            if (viewport.HasVisableAngle(row, col)) return new(row, col, 1, 1);
            var up = 1;
            var right = 1;
            while (IsBare(row + up, col) && !viewport.HasVisableAngle(row + up, col)) up++;
            while (IsBare(row, col + right) && !viewport.HasVisableAngle(row, col + right)) right++;
            return up >= right ? new(row, col, up, 1) : new(row, col, 1, right);
        }
    }

    private SceneObject CreateQuad(string name, int mark)
    {
        var quad = new SceneObject(name, Object);
        quad.AddComponent(new SpriteRenderer(Sprite.White)
        {
            Stencil = CreateSpriteMask(true, mark),
            SortingLayer = GridDisplayData.Grid_SortingLayer,
            Order = DrawOrder,
        });
        return quad;
    }
}
