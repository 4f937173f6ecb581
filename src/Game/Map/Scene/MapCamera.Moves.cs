namespace orvel.game;

/// <content>Moves that the game makes, and following somebody.</content>
public sealed partial class MapCamera
{
    private const float ViewPointSeconds = 0.5f;

    /// <summary>Seconds for each unit of a change of zoom that is given no time.</summary>
    private const float ZoomSeconds = 0.8f;

    /// <summary>Seconds in which the zoom of a scene goes back.</summary>
    private const float ReturnSeconds = 0.6f;

    private readonly Queue<MoveStep> _viewInfo = new();
    private SceneObject? _followTarget;
    private float _followSpeed = -1;
    private Action? _followFinished;
    private float _returnsFrom;
    private float _returnTime = -1;

    private bool IsReturning => _returnTime >= 0;

    /// <summary>
    /// How much higher it looks where a window shows more height: rooms lie above most places, and nothing but lawn below.
    /// </summary>
    public Vector3 AboveInTallWindow => new(0, (camera.HalfHeight - camera.Size) * 0.35f, 0);

    public void ViewViewPoint(MapCameraViewPoint viewPoint) =>
        MoveToLocalPosition(Place, Flat(viewPoint.TargetView), camera.Size, viewPoint.cameraOrthographicSize, ViewPointSeconds);

    /// <summary>Where it sees a whole rectangle of the map within a part of the window.</summary>
    /// <param name="free">In shares of the window.</param>
    /// <param name="nearest">Half the height that it sees at least.</param>
    public MapCameraViewPoint ViewOf(Rect body, Rect free, float nearest)
    {
        // In a scene the player doesn't zoom, and large rooms may need a little more than he could.
        const float Step = 0.1f;
        var farthest = Operable ? viewSize.MaxSize : viewSize.MaxSize * 1.2f;
        var before = camera.Size;
        for (var size = Math.Max(viewSize.MinSize, nearest * before / camera.HalfHeight);; size += Step)
        {
            camera.Size = size;
            var place = RestNear(body.Center - ((free.Center - new Vector2(0.5f)) * HalfView * 2));
            camera.Size = before;
            var view = new MapCameraViewPoint(new(place, 0), size);
            var seen = SeenFrom(view, free);
            var isWhole = seen.Contains(new(body.X, body.Y)) && seen.Contains(new(body.Right, body.Top));
            if (isWhole || size >= farthest) return view;
        }
    }

    /// <summary>The part of the map that lies in a part of the window.</summary>
    public Rect SeenFrom(MapCameraViewPoint view, Rect free)
    {
        var whole = HalfView * 2 * view.cameraOrthographicSize / camera.Size;
        return Rect.Around(Flat(view.TargetView) + ((free.Center - new Vector2(0.5f)) * whole), free.Size * whole);
    }

    public void ViewTarget(SceneObject target, float timeLength) => ViewPosition(target.Position, timeLength);

    public void ViewPosition(Vector3 pos, float timeLength) => MoveToLocalPosition(Flat(Object.WorldToLocal(pos)), timeLength);

    public void MoveToLocalPosition(Vector2 pos, float timeLength) => MoveToLocalPosition(Place, pos, -1, -1, timeLength);

    /// <summary>
    /// A size that is not above 0 leaves the zoom alone. A long way is not swept: the camera speeds up, jumps, and slows down.
    /// </summary>
    public void MoveToLocalPosition(Vector2 start, Vector2 end, float startSize, float endSize, float timeLength)
    {
        FinishViewInfo();
        if (endSize > 0) _returnTime = -1;
        if (startSize > 0) camera.Size = startSize;
        if (timeLength <= 0)
        {
            _chosenPlace = end;
            _isFitted = true;
            Bounded(end);
            return;
        }

        // From far away the camera can't come near an edge, but it may once it has zoomed in.
        var size = camera.Size;
        if (endSize > 0) camera.Size = endSize;
        end = Bounded(end);
        camera.Size = size;
        start = Bounded(start);
        var way = end - start;
        var reach = HalfView.Length();
        if (way.Length() > 2 * reach)
        {
            var runUp = Vector2.Normalize(way) * reach;
            _viewInfo.Enqueue(
                new(start + runUp, endSize > 0 ? (camera.Size + endSize) / 2 : -1, timeLength / 2, KKEaseMath.SineIn));
            _viewInfo.Enqueue(new(end - runUp, -1, 0, null));
            _viewInfo.Enqueue(new(end, endSize, timeLength / 2, KKEaseMath.SineOut));
        }
        else
        {
            _viewInfo.Enqueue(new(end, endSize, timeLength, KKEaseMath.SineInOut));
        }

        _viewInfo.Peek().Begin(this);
    }

    public void FinishViewInfo()
    {
        _viewInfo.Clear();
        ResetSpeed();
    }

    /// <summary>A negative time is worked out from the change.</summary>
    public void SetOrthographicSizeByMoveToAction(float value, float timeLength) =>
        MoveToLocalPosition(
            Place, Place, camera.Size, value, timeLength < 0 ? Math.Abs(camera.Size - value) * ZoomSeconds : timeLength);

    public void SetOrthographicSizeToDefaultByMoveToAction(float timeLength) =>
        SetOrthographicSizeByMoveToAction(RestingSize, timeLength);

    /// <summary>A scene is over: its zoom goes back by itself, wherever the camera is sent meanwhile.</summary>
    public void ReturnToDefaultSize()
    {
        _returnsFrom = camera.Size;
        _returnTime = 0;
    }

    /// <param name="target">None ends the following.</param>
    /// <param name="speed">The fastest that it goes; not above 0 for no limit.</param>
    /// <param name="action">Called once, when it has caught up.</param>
    public void FollowTarget(SceneObject? target, float speed, Action? action)
    {
        _followTarget = target;
        _followSpeed = speed;
        _followFinished = target == null ? null : action;
        ResetSpeed();
        if (target != null) UpdateCamera(World.Clock.Delta);
    }

    public void ResetFollowInfo() => FollowTarget(null, -1, null);

    public void FollowFinished()
    {
        var finished = _followFinished;
        _followFinished = null;
        finished?.Invoke();
    }

    /// <summary>The nearest place from which the soft edges don't push it away.</summary>
    private Vector2 RestNear(Vector2 place)
    {
        var side = new Vector2(InchSideRate * camera.Size);
        var middle = (Lowest + Highest) / 2;
        return Vector2.Clamp(place, Vector2.Min(Lowest + side, middle), Vector2.Max(Highest - side, middle));
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    private void StepReturn(float delta)
    {
        if (!IsReturning) return;
        _returnTime += delta;
        camera.Size =
            float.Lerp(_returnsFrom, RestingSize, KKEaseMath.SineInOut(Math.Min(1, _returnTime / ReturnSeconds)));
        if (_returnTime >= ReturnSeconds) _returnTime = -1;
    }

    private Vector2 Bounded(Vector2 place)
    {
        Place = place;
        FixCamera();
        return Place;
    }

    private bool StepMove(Vector2 start, float delta)
    {
        for (var remaining = delta; remaining > 0 && _viewInfo.TryPeek(out var step);)
        {
            remaining -= step.NeedTime;
            if (!step.Advance(this, delta)) continue;
            _viewInfo.Dequeue();
            if (_viewInfo.TryPeek(out var next)) next.Begin(this);
        }

        UpdateSpeedInfo(start, delta);
        return true;
    }

    private bool StepFollow(Vector2 start, float delta)
    {
        Place = Flat(Object.WorldToLocal(_followTarget!.Position));
        UpdateSpeedInfo(start, delta);
        if (_followSpeed > 0 && _moveSpeed.Length() > _followSpeed)
        {
            _moveSpeed *= _followSpeed / _moveSpeed.Length();
        }
        else if (delta > 0)
        {
            FollowFinished();
        }

        return true;
    }

    private sealed class MoveStep(Vector2 target, float targetSize, float seconds, Func<float, float>? ease)
    {
        private Vector2 _start;
        private float _startSize;
        private float _time;

        /// <summary>Seconds that are left; -1 where it takes none.</summary>
        public float NeedTime => seconds <= 0 || _time > seconds ? -1 : seconds - _time;

        public void Begin(MapCamera rig)
        {
            _start = rig.Place;
            _startSize = rig.camera.Size;
        }

        /// <summary>Returns whether it has arrived.</summary>
        public bool Advance(MapCamera rig, float delta)
        {
            _time += delta;
            var share = seconds > 0 ? Math.Min(1, _time / seconds) : 1;
            share = ease?.Invoke(share) ?? share;
            rig.Place = Vector2.Lerp(_start, target, share);
            if (targetSize > 0) rig.camera.Size = float.Lerp(_startSize, targetSize, share);
            return _time >= seconds;
        }
    }
}
