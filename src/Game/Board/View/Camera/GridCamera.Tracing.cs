namespace orvel.game;

/// <content>Away from the board's track: following a thing, and walking over all points for pictures.</content>
public sealed partial class GridCamera
{
    /// <summary>A camera that follows keeps so many cells between its middle and the edge of the board.</summary>
    private const int TraceMargin = 4;

    private SceneObject? _tracedTrans;
    private GridRange _cameraCenterLimitRange;
    private Stack<int>? _cameraIds;

    /// <summary>Follows a thing whose local place counts in cells. Queued moves wait meanwhile.</summary>
    public void SetTracedTran(SceneObject thing)
    {
        ClearTracedTrans();
        _tracedTrans = thing;
        CallMoveStartEvent();
    }

    public void ClearTracedTrans()
    {
        if (_tracedTrans == null) return;
        if (_tracedTrans.Exists()) TraceUpdate();
        _tracedTrans = null;
        CallMoveOverEvent();
    }

    /// <summary>Jumps to another of the board's points with each call and gives its id; 0 when all were shown.</summary>
    public int UpdateForScreenShot()
    {
        _cameraIds ??= new(Board.cameraTargets.Keys);
        if (!_cameraIds.TryPop(out var id)) return 0;
        LookAt(id, true);
        return id;
    }

    private void InitCameraCenterLimitRange()
    {
        var (row, rows) = Limit(Board.range.minRow, Board.range.rowSpan);
        var (col, cols) = Limit(Board.range.minCol, Board.range.colSpan);
        _cameraCenterLimitRange = new(row, col, rows, cols);

        static (int First, int Span) Limit(int first, int span) =>
            span > 2 * TraceMargin ? (first + TraceMargin, span - (2 * TraceMargin)) : ((span - 1) / 2, 1);
    }

    private void TraceUpdate()
    {
        var place = _tracedTrans!.LocalPosition;
        var limit = _cameraCenterLimitRange;
        var middle = new Vector2(
            Math.Clamp(place.X, limit.minCol, limit.maxCol), Math.Clamp(place.Y, limit.minRow, limit.maxRow));
        UpdateCameraPosAndViewport(GetPositionFromVector2(middle.X * scale, middle.Y * scale));
        CallMovingEvent();
    }
}
