/*
 * Moves a point along a chain of straight stretches, with the speed eased over the whole route and
 * not at each point. Init lays out the route and its timing, Start sets the waiting time, and
 * UpdatePos is then called with each time step until IsOver. Each moving step turns the time
 * passed into a distance, finds the stretch that holds it and works out the position from there.
 * On the way it also writes the camera target of the board.
 */
namespace orvel.game;

/// <summary>One eased move of the board camera through a line of points: it speeds up, cruises and brakes.</summary>
internal sealed class CameraMoveController(GridModel board, bool immediatelyOver)
{
    private const float Acceleration = 12;
    private const float MaxSpeed = 10;

    /// <summary>A shorter way never reaches full speed.</summary>
    private const float JustEaseMaxLength = MaxSpeed * MaxSpeed / Acceleration;

    private readonly List<Node> _nodes = [];
    private float _length;
    /// <summary>
    /// Speeding up and braking together; each takes half.
    /// </summary>
    private float _easeTime;
    private float _passTime;
    private float _totalTime;
    private float _headWaitTime;
    private int _curNode;
    private Vector3 _curPos;

    public enum State
    {
        NotStarted,
        HeadWaiting,
        Moving,
        TailWaing,
        Over,
    }

    public State state { get; private set; }

    public Action? overCallBack { get; set; }

    /// <summary>Where the move ends.</summary>
    public GridCameraPointConfig GetEndPoint() => _nodes[^1].PointConfig;

    /// <summary>
    /// Call it once, before Start: nodes and length are added to what is there.
    /// </summary>
    public void Init(IReadOnlyList<GridCameraPointConfig> points, float scale)
    {
        for (var i = 0; i < points.Count; i++)
        {
            var from = new Vector3(points[i].pos * scale, 0);
            var way = i + 1 < points.Count ? new Vector3(points[i + 1].pos * scale, 0) - from : Vector3.Zero;
            // A zero way stays zero, as normalizing it would give NaN. The length so far is stored
            // before this stretch is added.
            _nodes.Add(new(points[i], from, way == Vector3.Zero ? way : Vector3.Normalize(way), _length));
            _length += way.Length();
        }

        if (_nodes.Count > 0) _curPos = _nodes[0].Position;
        if (_nodes.Count < 2)
        {
            state = State.Over;
            return;
        }

        // On a short way each half obeys L/2 = a*t*t/2: a length of 3 takes 2 * sqrt(3 / 12) = 1
        // second. A longer one needs 2 * 8.33 / 10 = 1.67 seconds for easing, plus cruising time.
        _easeTime = _length <= JustEaseMaxLength ? 2 * MathF.Sqrt(_length / Acceleration) : 2 * JustEaseMaxLength / MaxSpeed;
        _totalTime = _easeTime + (Math.Max(0, _length - JustEaseMaxLength) / MaxSpeed);
    }

    /// <summary>Begins after so many seconds.</summary>
    public void Start(float headWaitTime = 0)
    {
        _headWaitTime = headWaitTime;
        // A move that is over at once keeps its position at the first point; its goal is had from
        // GetEndPoint.
        state = immediatelyOver ? State.Over : State.HeadWaiting;
        RefreshCurCameraId();
    }

    public bool IsOver() => state == State.Over;

    /// <summary>Ends the move where it is.</summary>
    public void ImmediatelyOver() => state = State.Over;

    /// <summary>
    /// Reaching Over does not call this by itself.
    /// </summary>
    public void OverNotification() => overCallBack?.Invoke();

    public Vector3 UpdatePos(float deltaTime)
    {
        switch (state)
        {
            case State.HeadWaiting:
                _headWaitTime -= deltaTime;
                if (_headWaitTime <= 0) state = State.Moving;
                break;
            case State.Moving:
                UpdateMoving(deltaTime);
                break;
            case State.TailWaing:
                // The end position has already been returned once before the move counts as over.
                state = State.Over;
                break;
        }

        return _curPos;
    }

    private void UpdateMoving(float deltaTime)
    {
        _passTime += deltaTime;
        var way = WayAt(_passTime);
        // This goes first, because the position is measured from the start of the current stretch.
        RefreshCurNode(way);
        if (_passTime < _totalTime)
        {
            _curPos = _nodes[_curNode].Position + (_nodes[_curNode].Direction * (way - _nodes[_curNode].BeginLength));
            return;
        }

        // Set outright, so that no rounding is left at the end.
        _curPos = _nodes[^1].Position;
        state = State.TailWaing;
    }

    private void RefreshCurNode(float curLength)
    {
        // A loop, since one long step may pass several points; stretches without length are passed
        // at once.
        while (_curNode + 1 < _nodes.Count && _nodes[_curNode + 1].BeginLength <= curLength)
        {
            _curNode++;
            RefreshCurCameraId();
        }
    }

    private float WayAt(float time)
    {
        if (time < _easeTime / 2) return Acceleration * time * time / 2;
        // Braking is reckoned back from the end, mirroring the start. Time beyond the total counts
        // as 0 left and gives the full length.
        var left = Math.Max(0, _totalTime - time);
        if (left <= _easeTime / 2) return _length - (Acceleration * left * left / 2);
        return (JustEaseMaxLength / 2) + ((time - (_easeTime / 2)) * MaxSpeed);
    }

    /// <summary>The board's track always aims at the end of the stretch that the camera is on.</summary>
    private void RefreshCurCameraId()
    {
        // A stretch that starts at a point with an id below 1 leaves the target as it was, and so
        // does the last point.
        if (_curNode + 1 < _nodes.Count && _nodes[_curNode].PointConfig.predefinedId >= 1)
            board.cameraInfo.curCameraTarget = _nodes[_curNode + 1].PointConfig.predefinedId;
    }

    private readonly record struct Node(
        GridCameraPointConfig PointConfig, Vector3 Position, Vector3 Direction, float BeginLength);
}
