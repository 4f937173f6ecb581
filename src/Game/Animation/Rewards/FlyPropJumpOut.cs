/*
 * Lifts a copy of the icon into a holder of its own and runs that copy through jump, pause and
 * flight; the icon itself only hands over its callbacks. The copy's updates move the holder, and
 * the last state passes the copy to FlyPropsManager.
 */
namespace orvel.game;

/// <summary>A reward that jumps out of its box, lets itself be looked at, and then flies.</summary>
public sealed class FlyPropJumpOut : FlyProp
{
    private Vector3 _posBeforeJump;
    private State _state;
    private float _stateTime;
    private Action? _flyItemGenerateOver;
    private Action? _flyOver;

    public enum State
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
        _flyItemGenerateOver = flyItemGenerateOver;
        _flyOver = flyOver;
        Fly();
    }

    public override void Fly()
    {
        // Lift gives the copy a fresh holder as its parent, which the jump needs, since it moves
        // the parent and not the icon.
        var copy = FlyPropsManager.current.Lift(Object).GetComponent<FlyPropJumpOut>()!;
        copy._flyItemGenerateOver = _flyItemGenerateOver;
        copy._flyOver = _flyOver;
        // Cleared so that a later call without callbacks does not hand these on again.
        _flyItemGenerateOver = _flyOver = null;
        copy.SetState(State.JumpOut);
    }

    public void SetState(State s)
    {
        // Must be set before the flight starts: FlyPropsManager checks IsOnItsWay to see that this
        // is already a lifted copy.
        _state = s;
        _stateTime = 0;
        // The overload with four arguments is the inherited one, so the copy flies and does not
        // lift itself again.
        if (s == State.JumpOut) _posBeforeJump = Object.Parent!.LocalPosition;
        else if (s == State.Flying) Fly(_flyItemGenerateOver, _flyOver, "", true);
    }

    protected override void OnUpdate(float delta)
    {
        _stateTime += delta;
        if (_state == State.JumpOut) Jump();
        else if (_state == State.StillBeforeFly && _stateTime > stillTimeBeforeFly) SetState(State.Flying);
    }

    private void Jump()
    {
        var holder = Object.Parent!;
        var at = Math.Min(1, _stateTime / jumpOutTime);
        // Worked out anew on each update, so a moving target is followed. Without a target the end
        // is the start, and only the size changes.
        var end = jumpOutTarget.Exists() ? holder.Parent!.WorldToLocal(jumpOutTarget.Position) : _posBeforeJump;
        // OutBack runs past 1 before it settles, so the holder briefly overshoots the end.
        holder.LocalPosition = _posBeforeJump + ((end - _posBeforeJump) * jumpCurve.At(at));
        holder.LocalScale = Vector3.One + ((jumpOutTargetScale - Vector3.One) * scaleCurve.At(at));
        if (at >= 1) SetState(State.StillBeforeFly);
    }
}
