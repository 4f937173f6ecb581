namespace orvel.game;

/// <summary>
/// Flies one target along drawn curves. Take a fresh one for every run from AssetUtility.CreateCurveTemplate, set its
/// target, info and call-backs, and start it with <see cref="isExecute"/>.
/// </summary>
[RunsIn(UpdatePhase.Curves)]
public sealed class CurveTemplate : Component
{
    private Vector3 _originalPos;
    private Vector3 _originalScale;
    private Vector3 _pathDir;
    private float _timeCount;
    private float _lastProgress;
    private float _lastTime;
    private float _curveMaxDuration = -1;
    private bool _isExecute;

    /// <summary>What it flies.</summary>
    public SceneObject? target { get; set; }

    public Curve animX { get; set; } = Curve.None;

    public Curve animY { get; set; } = Curve.None;

    public Curve animZ { get; set; } = Curve.None;

    /// <summary>How far aside of the straight way it is.</summary>
    public Curve path { get; set; } = Curve.None;

    /// <summary>How far along the straight way it is, when it goes aside of it.</summary>
    public Curve dir { get; set; } = Curve.None;

    public Curve animScaleX { get; set; } = Curve.None;

    public Curve animScaleY { get; set; } = Curve.None;

    public Curve animRotationZ { get; set; } = Curve.None;

    public CurveTemplateInfo info { get; set; } = new();

    /// <summary>Called when it was stopped early, lost its target or was looping.</summary>
    public Action? interruptCallBack { get; set; }

    /// <summary>Called when it arrived.</summary>
    public Action? endCallBack { get; set; }

    /// <summary>Each is called once whenever the flight passes its progress.</summary>
    public List<FloatCallBack> progressCallBacks { get; } = [];

    /// <summary>Starts and stops the run.</summary>
    public bool isExecute
    {
        get => _isExecute;
        set
        {
            if (value == _isExecute) return;
            if (value) Start();
            else Stop(false);
        }
    }

    /// <summary>Seconds of the flight without its delay.</summary>
    public float Duration => info.duration > 0 ? info.duration : CurveMaxDuration;

    /// <summary>The time of the last key of its curves.</summary>
    public float CurveMaxDuration
    {
        get
        {
            if (_curveMaxDuration < 0) UpdateCurveMaxDuration();
            return _curveMaxDuration;
        }
    }

    /// <summary>Seconds from the start to the arrival.</summary>
    public float Length => Duration + info.delay;

    /// <summary>How much of the flight is over; above 1 in later rounds of a looping one.</summary>
    public float Progress()
    {
        if (!_isExecute) return 0;
        return Duration > 0 ? TimeCount(false) / Duration : 1;
    }

    /// <summary>Seconds since the start, or since the end of the delay.</summary>
    public float TimeCount(bool accoutDelay) => accoutDelay ? _timeCount : Math.Max(0, _timeCount - info.delay);

    /// <summary>The size that the target had at the start.</summary>
    public Vector3 GetOriginalScale() => _originalScale;

    public static float GetDuration(Curve curve) => curve.Length;

    public void UpdateCurveMaxDuration() => _curveMaxDuration = Math.Max(
        Math.Max(Math.Max(animX.Length, animY.Length), Math.Max(animZ.Length, animScaleX.Length)),
        Math.Max(animScaleY.Length, animRotationZ.Length));

    /// <summary>Forgets the last run. All settings go back to those of a new info, not to the authored ones.</summary>
    public void Reset()
    {
        info.Reset();
        target = null;
        interruptCallBack = endCallBack = null;
        progressCallBacks.Clear();
    }

    /// <summary>Makes a used flight as its template was authored.</summary>
    public void Restore(CurveTemplate template)
    {
        _isExecute = false;
        Reset();
        info.SetInfo(template.info);
    }

    /// <summary>Puts the target where it is so many seconds after the delay.</summary>
    public void Animation(float time)
    {
        if (!target.Exists())
        {
            isExecute = false;
            return;
        }

        if (time < 0) return;
        var rounds = Duration > 0 ? time / Duration : 1;
        var isOver = rounds >= 1 && !info.loop;
        var at = (isOver ? 1 : rounds % 1) * CurveMaxDuration;
        if (animRotationZ.HasKeys) Turn(target, animRotationZ.At(at) * info.rotationZ);
        if (info.moveTo) MoveTo(target, at);
        else MoveBy(target, at);
        _lastTime = at;

        RunProgressCallBacks();
        if (isOver && _isExecute) Stop(true);
    }

    internal static void Turn(SceneObject target, float angle)
    {
        var angles = target.LocalEuler;
        target.LocalEuler = angles with { Z = angle };
    }

    protected override void OnUpdate(float delta)
    {
        if (!_isExecute) return;
        _timeCount += delta * info.scale;
        Animation(_timeCount - info.delay);
    }

    protected override void OnCopied() => _isExecute = false;

    private void Start()
    {
        if (target == null) throw new InvalidOperationException($"The flight {Object.Name} needs a target before it starts.");
        _isExecute = true;
        _timeCount = _lastTime = 0;
        _lastProgress = -1;
        _originalPos = target.LocalPosition;
        _originalScale = target.LocalScale;
        _pathDir = info.path switch
        {
            0 => new(-info.distanceY, info.distanceX, 0),
            1 => new(-info.distanceZ, 0, info.distanceX),
            2 => new(0, -info.distanceZ, info.distanceY),
            _ => _pathDir,
        };
        Animation(0);
    }

    private void Stop(bool arrived)
    {
        _isExecute = false;
        var interrupted = (!arrived && _timeCount < Length) || IsDestroyed || info.loop;
        (interrupted ? interruptCallBack : endCallBack)?.Invoke();
        if (!info.autoDestroy) return;
        Reset();
        if (!IsDestroyed) AssetUtility.PoolDestroy(Object);
    }

    private void MoveTo(SceneObject target, float at)
    {
        var position = target.LocalPosition;
        if (info.path >= 0)
        {
            position = _originalPos + Aside(path.At(at), dir.At(at));
        }
        else
        {
            if (animX.HasKeys) position.X = _originalPos.X + (animX.At(at) * info.distanceX);
            if (animY.HasKeys) position.Y = _originalPos.Y + (animY.At(at) * info.distanceY);
            if (animZ.HasKeys) position.Z = _originalPos.Z + (animZ.At(at) * info.distanceZ);
        }

        var size = target.LocalScale;
        if (animScaleX.HasKeys) size.X = animScaleX.At(at) * info.scaleX * _originalScale.X;
        if (animScaleY.HasKeys) size.Y = animScaleY.At(at) * info.scaleY * _originalScale.Y;
        target.LocalPosition = position;
        target.LocalScale = size;
    }

    private void MoveBy(SceneObject target, float at)
    {
        float Change(Curve curve) => curve.At(at) - curve.At(_lastTime);

        target.LocalPosition += info.path >= 0
            ? Aside(Change(path), Change(dir))
            : new(Change(animX) * info.distanceX, Change(animY) * info.distanceY, Change(animZ) * info.distanceZ);
        target.LocalScale += new Vector3(Change(animScaleX) * info.scaleX, Change(animScaleY) * info.scaleY, 0);
    }

    private Vector3 Aside(float aside, float along) =>
        (_pathDir * (aside * info.pathRate)) + (new Vector3(info.distanceX, info.distanceY, info.distanceZ) * along);

    private void RunProgressCallBacks()
    {
        var before = _lastProgress;
        var now = Progress();
        _lastProgress = now;
        for (var i = 0; i < progressCallBacks.Count; i++)
        {
            var (value, callBack) = progressCallBacks[i];
            var lastRound = (int)MathF.Floor(now - value);
            if (!info.loop) lastRound = Math.Min(lastRound, 0);
            for (var round = Math.Max(0, (int)MathF.Floor(before - value) + 1); round <= lastRound; round++) callBack();
        }
    }
}
