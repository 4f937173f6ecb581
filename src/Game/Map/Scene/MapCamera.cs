namespace orvel.game;

/// <summary>The map's camera: it pans and zooms under the finger, coasts, and keeps inside soft edges.</summary>
public sealed partial class MapCamera : Component
{
    public const string DragStartEvent = "MapCameraDragStart";
    public const string DragEndEvent = "MapCameraDragEnd";
    public const string ScaleStartEvent = "MapCameraScaleStart";
    public const string ScaleEndEvent = "MapCameraScaleEnd";
    public const string OrthographicUpdateEvent = "OrthographicUpdate";
    public const float cameraDefaultOrthographicSize = 5.5f;
    public const float Depth = -100;

    /// <summary>Pixels that a finger must move in one frame before a drag or a pinch starts.</summary>
    private const float OperationAgility = 5;

    private const float ScaleMultiple = 0.01f;

    /// <summary>The width of the soft edge as a share of the zoom, and the seconds in which the camera leaves it.</summary>
    private const float InchSideRate = 0.25f, InchSideTime = 0.3f;

    /// <summary>Seconds in which a released camera comes to rest.</summary>
    private const float InchAcceleratedTime = 0.8f;

    private bool _dragAction;
    private bool _scaleAction;
    private float _lastCameraOrthographicSize;
    private Vector2 _moveSpeed;
    private Vector2 _inchAccelerated;

    /// <summary>Where the player or the game put the view, and the window that it was last fitted to.</summary>
    private Vector2 _chosenPlace, _window;

    /// <summary>The zoom at rest for that window.</summary>
    private float _fittedSize;

    /// <summary>Since then nothing has moved it but the edges of the map.</summary>
    private bool _isFitted;

    public required Camera camera { get; init; }

    public ViewSize viewSize { get; private set; } = new(-50, 50, -50, 50, Depth);

    /// <summary>Whether it follows the finger. A change stops it at once.</summary>
    public bool Operable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            _dragAction = _scaleAction = false;
            ResetSpeed();
            UpdateCamera(World.Clock.Delta);
        }
    } = true;

    public bool IsOperating => _dragAction || _scaleAction;

    public Vector2 Place
    {
        get => new(camera.Object.LocalPosition.X, camera.Object.LocalPosition.Y);
        private set => camera.Object.LocalPosition = new(value, viewSize.cameraZ);
    }

    private Vector2 HalfView => new(camera.HalfHeight * camera.Aspect, camera.HalfHeight);

    private Vector2 Lowest => new Vector2(viewSize.viewWidthMin, viewSize.viewHeightMin) + HalfView;

    private Vector2 Highest => new Vector2(viewSize.viewWidthMax, viewSize.viewHeightMax) - HalfView;

    /// <summary>
    /// A tall window shows so much above and below that people would be tiny, so the camera stands closer there at rest.
    /// </summary>
    private float RestingSize => cameraDefaultOrthographicSize * Math.Clamp(World.Screen.Aspect, 0.75f, 1);

    public void SetViewSize(ViewSize size) => viewSize = size;

    public void SetOrthographicSize(float value)
    {
        _returnTime = -1;
        camera.Size = value;
        FixCamera();
    }

    public void SetOrthographicSizeToDefault() => SetOrthographicSize(RestingSize);

    /// <summary>0 at the closest zoom, and about 0.6 at the farthest.</summary>
    public float CurrOrthographicSizePercent() => Math.Clamp((camera.Size - viewSize.MinSize) / viewSize.MaxSize, 0, 1);

    public void ResetSpeed() => _moveSpeed = _inchAccelerated = default;

    /// <summary>Keeps the view inside the map. A window that is larger than the map has it in its middle.</summary>
    public void FixCamera()
    {
        if (Operable && !IsReturning) camera.Size = Math.Clamp(camera.Size, viewSize.MinSize, viewSize.MaxSize);
        Place = FixPos(Place);
    }

    /// <summary>The nearest place from which the camera sees nothing but map.</summary>
    public Vector2 FixPos(Vector2 pos)
    {
        var middle = (Lowest + Highest) / 2;
        return Vector2.Clamp(pos, Vector2.Min(Lowest, middle), Vector2.Max(Highest, middle));
    }

    /// <summary>Where the camera would stand to look at a point of the world.</summary>
    public Vector3 WorldToCameraPoint(Vector3 worldPos) => Object.WorldToLocal(worldPos) with { Z = viewSize.cameraZ };

    protected override void OnCreated() => SetOrthographicSizeToDefault();

    protected override void OnLateUpdate(float delta) => UpdateCamera(delta);

    private void UpdateCamera(float delta)
    {
        FitWindow();
        StepReturn(delta);
        FixCamera();
        var start = Place;
        var isOnItsWay = _viewInfo.Count > 0;
        bool isOperating;
        if (isOnItsWay) isOperating = StepMove(start, delta);
        else if (_followTarget.Exists()) isOperating = StepFollow(start, delta);
        else isOperating = StepTouches(start, ref delta);
        var isPushed = SoftenEdge(0, start, isOperating) | SoftenEdge(1, start, isOperating);
        FollowHand(delta);
        if (!isOperating && !isPushed)
        {
            for (var axis = 0; axis < 2; axis++)
                _moveSpeed[axis] =
                    Math.Sign(_moveSpeed[axis])
                        * Math.Max(0, Math.Abs(_moveSpeed[axis]) - Math.Abs(_inchAccelerated[axis] * delta));
        }

        // A turn of the wheel has moved the view by itself, towards the pointer.
        Place = start + (_moveSpeed * delta) + _towardsPointer;
        _towardsPointer = default;
        FixCamera();
        _isFitted &= !isOperating;
        if (!_isFitted) _chosenPlace = Place;
        if (isOnItsWay && _viewInfo.Count == 0) ResetSpeed();
        if (camera.Size == _lastCameraOrthographicSize) return;
        _lastCameraOrthographicSize = camera.Size;
        EventManager.ExecuteEvent(OrthographicUpdateEvent);
    }

    /// <summary>
    /// A small window sees more of the map than there is near its edges, and moves the view. A larger one has it back.
    /// </summary>
    private void FitWindow()
    {
        if (_window == World.Screen.Size) return;
        if (_window != default)
        {
            if (camera.Size == _fittedSize) camera.Size = RestingSize;
            _isFitted = true;
            Place = _chosenPlace;
            ResetSpeed();
        }

        _window = World.Screen.Size;
        _fittedSize = RestingSize;
    }

    private void UpdateSpeedInfo(Vector2 start, float delta)
    {
        FixCamera();
        Coast(delta > 0 ? (Place - start) / delta : default);
    }

    private void Coast(Vector2 speed)
    {
        _moveSpeed = speed;
        _inchAccelerated = -speed / InchAcceleratedTime;
    }

    /// <summary>
    /// Near an edge a pulled camera grows slower, and a free one is pushed back. Returns whether it was pushed.
    /// </summary>
    private bool SoftenEdge(int axis, Vector2 start, bool isOperating)
    {
        var side = InchSideRate * camera.Size;
        var toLow = start[axis] - Lowest[axis];
        var toHigh = Highest[axis] - start[axis];

        // Where the map has no room for both edges, they would push the camera to and fro.
        if (toLow + toHigh < 2 * side || Math.Min(toLow, toHigh) >= side) return false;
        var (room, inwards) = toLow < side ? (toLow, 1) : (toHigh, -1);
        if (isOperating || _moveSpeed[axis] * inwards < 0)
        {
            _moveSpeed[axis] *= room / side;
            return false;
        }

        _moveSpeed[axis] = inwards * MathF.Sqrt(2 * (2 * side / (InchSideTime * InchSideTime)) * (side - room));
        _inchAccelerated[axis] = -_moveSpeed[axis] / InchAcceleratedTime;
        return true;
    }

    /// <summary>The map's extent and the limits of the zoom.</summary>
    public readonly record struct ViewSize(
        float viewWidthMin, float viewWidthMax, float viewHeightMin, float viewHeightMax, float cameraZ,
        float cameraMinOrthographicSize = 0, float cameraMaxOrthographicSize = 0)
    {
        private const float NotSet = 0.00001f;

        public float MinSize => cameraMinOrthographicSize > NotSet ? cameraMinOrthographicSize : 3.5f;

        public float MaxSize => cameraMaxOrthographicSize > NotSet ? cameraMaxOrthographicSize : 8.5f;
    }
}
