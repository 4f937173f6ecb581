namespace orvel.game;

/// <summary>
/// The half of the board's frame that lies outside the cells. It is drawn anew while the camera moves and cut off where the
/// window stands at a fraction of a cell.
/// </summary>
public sealed class GridBorder : Component
{
    public const int MASK_DYNAMIC = GridMask.MASK_HOLE_FLAG;
    public const int MASK_FIXED = GridMask.MASK_FLAG;

    /// <summary>The cells on each side of a point, as they are named in its shape.</summary>
    private const int Left = 1 + 4, Right = 2 + 8, Below = 4 + 8, Above = 1 + 2;

    private BorderPieces? _pieces, _innerPieces;
    private GridViewport? _wholeBoard;
    private Vector2 _low, _high;

    public GridCamera? gridCamera { get; set; }

    /// <summary>What the points of the frame enclose, in the world: effects that must not leave the board keep inside.</summary>
    public Rect borderRange => _low.X <= _high.X ? new(_low.X, _low.Y, _high.X - _low.X, _high.Y - _low.Y) : default;

    public void Init(GridModel board)
    {
        if (gridCamera == null) throw new InvalidOperationException("The frame needs its gridCamera before Init.");
        _wholeBoard = new(board);
        _pieces = new(Object, new(StencilUse.Mode.OnlyWhereEqual, MASK_DYNAMIC));
        _innerPieces = new(Object, new(StencilUse.Mode.OnlyWhereEqual, MASK_FIXED));
        gridCamera.MovingEvent += OnGridMoving;
        gridCamera.MoveCompleteEvent += OnGridMoving;
        Draw();
    }

    protected override void OnDestroyed()
    {
        if (gridCamera == null) return;
        gridCamera.MovingEvent -= OnGridMoving;
        gridCamera.MoveCompleteEvent -= OnGridMoving;
    }

    private void OnGridMoving(Vector3 position) => Draw();

    private void Draw()
    {
        var viewport = gridCamera!.viewport;
        _pieces!.Clear();
        _innerPieces!.Clear();
        ClearBorderRange();
        var columns = new Trim(viewport.offsetX, viewport.start.col, viewport.end.col, viewport.totalSize.colSpan);
        var rows = new Trim(viewport.offsetY, viewport.start.row, viewport.end.row, viewport.totalSize.rowSpan);
        for (var row = viewport.start.row; row <= viewport.end.row; row++)
        {
            for (var col = viewport.start.col; col <= viewport.end.col; col++)
            {
                var shape = BorderPieces.ShapeAt(viewport, row, col);
                var (x, left, width) = columns.At(col, (shape & Left) != 0, (shape & Right) != 0);
                var (y, bottom, height) = rows.At(row, (shape & Below) != 0, (shape & Above) != 0);
                if (_pieces.Place(shape, new(x, y)) is not { } piece) continue;
                if (width < 1 || height < 1) piece.clipRect = ToWorld(x - 0.5f + left, y - 0.5f + bottom, width, height);

                // Where the window cuts through the board, the fixed half knows of no edge.
                if (shape != BorderPieces.ShapeAt(_wholeBoard!, row, col))
                    _innerPieces.Place(shape, new(x, y))!.clipRect = piece.clipRect;
                RefreshBorderRange(new(piece.gameObject.Position.X, piece.gameObject.Position.Y));
            }
        }
    }

    private void ClearBorderRange()
    {
        _low = new(float.MaxValue);
        _high = new(float.MinValue);
    }

    private void RefreshBorderRange(Vector2 nodePos)
    {
        _low = Vector2.Min(_low, nodePos);
        _high = Vector2.Max(_high, nodePos);
    }

    private Rect ToWorld(float x, float y, float width, float height)
    {
        var low = Object.LocalToWorld(new(x, y, 0));
        var high = Object.LocalToWorld(new(x + width, y + height, 0));
        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>How the pieces at the edges of the window are moved in and cut in one direction.</summary>
    private readonly struct Trim
    {
        /// <summary>
        /// A corner loses no more than this, so that its bend stays whole. Its neighbour gives way for the rest.
        /// </summary>
        private const float MostCut = 0.28f;

        private readonly int _start;
        private readonly int _end;
        private readonly float _before;
        private readonly float _after;

        public Trim(float offset, int start, int end, int total)
        {
            _start = start;
            _end = end;
            var part = offset % 1;
            if (part == 0) return;
            _before = Math.Max(part, 0);
            if (end >= 0 && end <= total) _after = part > 0 ? 1 - part : -part;
        }

        /// <summary>
        /// Where the piece of a point lies, and which part of it is seen, from 0 to 1. The window cuts through no piece beside
        /// holes: there the board ends by itself.
        /// </summary>
        public (float Place, float From, float Length) At(int index, bool areCellsBefore, bool areCellsAfter)
        {
            var place = index - 0.5f;
            if (index == _start) return (place + _before, 0, 1 - Math.Min(_before, MostCut));
            if (index == _start + 1 && areCellsBefore && _before > MostCut)
                return (place, _before - MostCut, 1 + MostCut - _before);
            if (index == _end - 1 && areCellsAfter && _after > MostCut)
                return (place, 0, 1 + MostCut - _after);
            if (index == _end) return (place - _after, Math.Min(_after, MostCut), 1 - Math.Min(_after, MostCut));
            return (place, 0, 1);
        }
    }
}
