namespace orvel.game;

/// <summary>One eased move of the board camera through a line of points: it speeds up, cruises and brakes.</summary>
internal sealed class CameraMoveController(GridModel board, bool immediatelyOver)
{
    private const float Acceleration = 12;
    private const float MaxSpeed = 10;

    /// <summary>A shorter way never reaches full speed.</summary>
    private const float JustEaseMaxLength = MaxSpeed * MaxSpeed / Acceleration;

    private readonly List<Node> nodes = [];
    private float length;
    private float easeTime;
    private float passTime;
    private float totalTime;
    private int node;
    private Vector3 curPos;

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
    public GridCameraPointConfig GetEndPoint() => nodes[^1].Point;

    public void Init(IReadOnlyList<GridCameraPointConfig> points, float scale)
    {
        for (var i = 0; i < points.Count; i++)
        {
            var from = new Vector3(points[i].pos * scale, 0);
            var way = i + 1 < points.Count ? new Vector3(points[i + 1].pos * scale, 0) - from : Vector3.Zero;
            nodes.Add(new(points[i], from, way == Vector3.Zero ? way : Vector3.Normalize(way), length));
            length += way.Length();
        }

        curPos = nodes[0].Position;
        if (nodes.Count < 2)
        {
            state = State.Over;
            return;
        }

        easeTime = length <= JustEaseMaxLength ? 2 * MathF.Sqrt(length / Acceleration) : 2 * JustEaseMaxLength / MaxSpeed;
        totalTime = easeTime + (Math.Max(0, length - JustEaseMaxLength) / MaxSpeed);
    }

    private float waitTime;

    /// <summary>Begins after so many seconds.</summary>
    public void Start(float headWaitTime = 0)
    {
        waitTime = headWaitTime;
        state = immediatelyOver ? State.Over : State.HeadWaiting;
        RefreshCurCameraId();
    }

    public Vector3 UpdatePos(float deltaTime)
    {
        switch (state)
        {
            case State.HeadWaiting:
                waitTime -= deltaTime;
                if (waitTime <= 0) state = State.Moving;
                break;
            case State.Moving:
                Move(deltaTime);
                break;
            case State.TailWaing:
                state = State.Over;
                break;
        }

        return curPos;
    }

    private void Move(float deltaTime)
    {
        passTime += deltaTime;
        var way = WayAt(passTime);
        while (node + 1 < nodes.Count && nodes[node + 1].BeginLength <= way)
        {
            node++;
            RefreshCurCameraId();
        }

        if (passTime < totalTime)
        {
            curPos = nodes[node].Position + (nodes[node].Direction * (way - nodes[node].BeginLength));
            return;
        }

        curPos = nodes[^1].Position;
        state = State.TailWaing;
    }

    private float WayAt(float time)
    {
        if (time < easeTime / 2) return Acceleration * time * time / 2;
        var left = Math.Max(0, totalTime - time);
        if (left <= easeTime / 2) return length - (Acceleration * left * left / 2);
        return (JustEaseMaxLength / 2) + ((time - (easeTime / 2)) * MaxSpeed);
    }

    /// <summary>The board's track always aims at the end of the stretch that the camera is on.</summary>
    private void RefreshCurCameraId()
    {
        if (node + 1 < nodes.Count && nodes[node].Point.predefinedId >= 1)
            board.cameraInfo.curCameraTarget = nodes[node + 1].Point.predefinedId;
    }

    private readonly record struct Node(GridCameraPointConfig Point, Vector3 Position, Vector3 Direction, float BeginLength);
}
