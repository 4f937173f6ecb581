namespace orvel.game;

/// <summary>A reward that jumps out of its box, lets itself be looked at, and then flies.</summary>
public sealed class FlyPropJumpOut : FlyProp
{
    private Vector3 _start;
    private State _state;
    private float _time;
    private Action? _itemThere;
    private Action? _landed;

    private enum State
    {
        None,
        JumpOut,
        StillBeforeFly,
        Flying,
    }

    public SceneObject? jumpOutTarget { get; set; }

    /// <summary>How large it is at the end of the jump.</summary>
    public Vector3 jumpOutTargetScale { get; set; } = Vector3.One;

    public float jumpOutTime { get; set; } = 0.6f;

    public float stillTimeBeforeFly { get; set; } = 1;

    /// <summary>The way out, from 0 to 1.</summary>
    public Curve jumpCurve { get; set; } = Curve.From(0, 1, 1, Ease.OutBack);

    public Curve scaleCurve { get; set; } = Curve.From(0, 1, 1, Ease.OutBack);

    /// <summary>True for the copy that jumps and flies.</summary>
    internal bool IsOnItsWay => _state != State.None;

    public override void Fly(Action? flyItemGenerateOver, Action? flyOver)
    {
        _itemThere = flyItemGenerateOver;
        _landed = flyOver;
        Fly();
    }

    public override void Fly()
    {
        var copy = FlyPropsManager.For(Object).Lift(Object).GetComponent<FlyPropJumpOut>()!;
        (copy._itemThere, copy._landed) = (_itemThere, _landed);
        _itemThere = _landed = null;
        copy._start = copy.Object.Parent!.LocalPosition;
        copy._state = State.JumpOut;
    }

    protected override void OnUpdate(float delta)
    {
        _time += delta;
        if (_state == State.JumpOut) Jump();
        else if (_state == State.StillBeforeFly && _time > stillTimeBeforeFly) StartFlight();
    }

    private void Jump()
    {
        var holder = Object.Parent!;
        var at = Math.Min(1, _time / jumpOutTime);
        var end = jumpOutTarget.Exists() ? holder.Parent!.WorldToLocal(jumpOutTarget.Position) : _start;
        holder.LocalPosition = _start + ((end - _start) * jumpCurve.At(at));
        holder.LocalScale = Vector3.One + ((jumpOutTargetScale - Vector3.One) * scaleCurve.At(at));
        if (at < 1) return;
        _state = State.StillBeforeFly;
        _time = 0;
    }

    private void StartFlight()
    {
        _state = State.Flying;
        Fly(_itemThere, _landed, "", true);
    }
}
