namespace Velkit.Actions;

/// <summary>An endless run. What a step passes beyond the end of a cycle is carried into the next, so no time is lost.</summary>
public sealed class KKRepeatForeverState(KKRepeatForever action, SceneObject? target) : KKFiniteTimeActionState(action, target)
{
    private readonly KKFiniteTimeAction _inner = action.InnerAction;

    public CustomActionState InnerActionState { get; private set; } = action.InnerAction.StartAction(target);

    public override bool IsDone => false;

    public override void Step(float dt)
    {
        InnerActionState.Step(dt);
        if (!InnerActionState.IsDone) return;
        var overshoot = ((KKFiniteTimeActionState)InnerActionState).Elapsed - _inner.Duration;
        InnerActionState = _inner.StartAction(Target);
        InnerActionState.Step(0);
        InnerActionState.Step(overshoot);
    }
}
