namespace orvel.game;

/// <summary>
/// Shows a window of a board that may be larger than the screen, and moves it from point to point. It moves a holder, below
/// which the main camera stands; the window of visible cells goes along.
/// </summary>
public sealed partial class GridCamera : Component, IBoardCamera
{
    private readonly List<CameraMoveController> _moveCtls = [];
    private GridModel? _board;
    private Vector3 _place;
    private Vector2 _curOrTargetCameraPos;

    /// <summary>Gets the world position of the camera's holder.</summary>
    public delegate void MoveHandler(Vector3 position);

    public event MoveHandler? MoveStartEvent;

    public event MoveHandler? MovingEvent;

    public event MoveHandler? MoveCompleteEvent;

    /// <summary>After the last <see cref="MoveCompleteEvent"/> of the tour at the start.</summary>
    public event MoveHandler? MoveCompleteEventLevelBegin;

    /// <summary>The board camera of the scene that is open.</summary>
    public static GridCamera? current =>
        World.CurrentOrNull is { } world && world.TryGetSingle<GridCamera>(out var camera) ? camera : null;

    /// <summary>Carries the main camera and all that belongs to the screen. A board that always fits needs none.</summary>
    public SceneObject? cameraHolder { get; set; }

    /// <summary>The scene's shaking camera, for the blows of boosters.</summary>
    public CameraShake? cameraShake { get; set; }

    /// <summary>World units a cell.</summary>
    public float scale { get; private set; } = 1;

    /// <summary>The visible cells; there from <see cref="Init"/> on.</summary>
    public GridViewport viewport { get; private set; } = null!;

    public bool isMoving { get; private set; }

    /// <summary>No tour is to come any more, so that what leaves the window is gone for good.</summary>
    public bool isLevelBeginSequenceOver { get; private set; }

    Vector2? IBoardCamera.center => _board == null ? null : new Vector2(viewport.centerX, viewport.centerY);

    private GridModel Board =>
        _board ?? throw new InvalidOperationException("The board camera has no board yet: call Init first.");

    /// <summary>Binds the board and puts the window round the point where its tour begins.</summary>
    public void Init(GridModel grid, float scale)
    {
        _board = grid;
        this.scale = scale;
        isLevelBeginSequenceOver = !grid.cameraInfo.HasPreview;
        var pos = PointOf(grid.cameraSequenceLevelBegin[0]).pos;
        viewport = new GridViewport(
            grid,
            new(grid.cameraRowCount, grid.cameraColCount),
            pos.X - (grid.cameraColCount * 0.5f) + 0.5f,
            pos.Y - (grid.cameraRowCount * 0.5f) + 0.5f,
            grid.cameraRowCount,
            grid.cameraColCount);
        InitCameraCenterLimitRange();
    }

    /// <summary>Jumps to the first point of the tour.</summary>
    public void LookAtGridInitPoint(GridModel grid) => LookAt(Math.Abs(grid.cameraSequenceLevelBegin[0]), true);

    /// <summary>Goes to one point, at once or in an eased move.</summary>
    public void LookAt(int cameraTarget, bool immediately)
    {
        var target = PointOf(cameraTarget);
        Queue(immediately ? [target] : [GetCameraEndPoint(), target], immediately);
        StartSequenceIfNotStarted();
    }

    /// <summary>Goes through the points and pauses at those that ask for it.</summary>
    public void LookAtSequence(IReadOnlyList<GridCameraPointConfig> points)
    {
        List<GridCameraPointConfig> stretch = [GetCameraEndPoint()];
        for (var i = 0; i < points.Count; i++)
        {
            stretch.Add(points[i]);
            if (!points[i].keyPointStop && i < points.Count - 1) continue;
            Queue(stretch, false);
            stretch = [points[i]];
        }

        StartSequenceIfNotStarted();
    }

    /// <summary>Takes the tour at the start of the level from its second point on. Without one nothing happens.</summary>
    public void LookAtSequenceExceptFirst(int[]? targetIds)
    {
        if (targetIds is not { Length: > 1 }) return;
        var points = new List<GridCameraPointConfig>();
        foreach (var entry in targetIds.Skip(1))
        {
            var point = PointOf(entry);
            point.keyPointStop = entry < 0;
            points.Add(point);
        }

        LookAtSequence(points);
        _moveCtls[^1].overCallBack = () =>
        {
            isLevelBeginSequenceOver = true;
            MoveCompleteEventLevelBegin?.Invoke(_place);
        };
    }

    /// <summary>The camera stands at this place of the world, or the running move ends there.</summary>
    public bool IsCurrentOrTargetPosScaled(float x, float y) => new Vector2(x, y) == _curOrTargetCameraPos;

    /// <summary>The same for a place in cells.</summary>
    public bool InCurrentOrTargetPosNotScaled(float x, float y) => IsCurrentOrTargetPosScaled(x * scale, y * scale);

    public Vector3 GetPositionFromVector2(float x, float y) => new(x, y, _place.Z);

    bool IBoardCamera.LookAtSequence(IReadOnlyList<GridCameraPointConfig> points, Action arrived)
    {
        if (_board == null) return false;
        MoveHandler whenDone = null!;
        whenDone = _ =>
        {
            MoveCompleteEvent -= whenDone;
            arrived();
        };
        LookAtSequence(points);
        MoveCompleteEvent += whenDone;
        return true;
    }

    bool? IBoardCamera.IsIn(GridRange range) => _board == null ? null : viewport.IsIn(range);

    void IBoardCamera.StartShake(int index) => cameraShake.OrNull()?.StartShake(index);

    protected override void OnCreated() => World.SetSingle(this);

    protected override void OnDestroyed()
    {
        if (current == this) World.RemoveSingle<GridCamera>();
    }

    protected override void OnUpdate(float delta)
    {
        if (_tracedTrans != null)
        {
            if (_tracedTrans.Exists()) TraceUpdate();
            else ClearTracedTrans();
            return;
        }

        if (_moveCtls.Count == 0) return;
        var first = _moveCtls[0];
        UpdateCameraPosAndViewport(first.UpdatePos(delta));
        if (!first.IsOver())
        {
            CallMovingEvent();
            return;
        }

        _moveCtls.RemoveAt(0);
        if (_moveCtls.Count == 0) CallMoveOverEvent();
        else StartFirst(CommonConfig.cameraWaitTime);
        first.OverNotification();
    }

    /// <summary>For an id that names no point the camera keeps to the one it has.</summary>
    private GridCameraPointConfig PointOf(int entry)
    {
        if (Board.cameraTargets.TryGetValue(Math.Abs(entry), out var point)) return point;
        GameDebug.LogError($"The board {Board.id} has no camera point {Math.Abs(entry)}.");
        return GetCameraEndPoint();
    }

    private GridCameraPointConfig GetCameraEndPoint() =>
        _moveCtls.Count > 0 ? _moveCtls[^1].GetEndPoint() : Board.cameraInfo.GetCurrentSegment();

    private void Queue(IReadOnlyList<GridCameraPointConfig> points, bool immediately)
    {
        if (_moveCtls.Count == 0) CallMoveStartEvent();
        var move = new CameraMoveController(Board, immediately);
        move.Init(points, scale);
        _moveCtls.Add(move);
    }

    private void StartSequenceIfNotStarted()
    {
        if (_moveCtls is [{ state: CameraMoveController.State.NotStarted }, ..]) StartFirst(0);
    }

    private void StartFirst(float headWaitTime)
    {
        _moveCtls[0].Start(headWaitTime);
        _curOrTargetCameraPos = _moveCtls[0].GetEndPoint().pos * scale;
    }

    private void CallMovingEvent() => MovingEvent?.Invoke(_place);

    private void CallMoveStartEvent()
    {
        isMoving = true;
        MoveStartEvent?.Invoke(_place);
    }

    private void CallMoveOverEvent()
    {
        isMoving = false;
        MoveCompleteEvent?.Invoke(_place);
    }

    private void UpdateCameraPosAndViewport(Vector3 position)
    {
        _place = position with { Z = 0 };
        if (cameraHolder.Exists()) cameraHolder.Position = _place;
        var rows = Board.cameraRowCount;
        var cols = Board.cameraColCount;
        viewport.SetOffset((position.X / scale) - (cols * 0.5f) + 0.5f, (position.Y / scale) - (rows * 0.5f) + 0.5f);
    }
}
