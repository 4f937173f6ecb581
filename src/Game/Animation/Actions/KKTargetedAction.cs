/*
 * Swaps the target when a run starts: the inner action is started on ForcedTarget, while the outer
 * state keeps the object the caller passed. Progress and Stop go straight through to the inner
 * run.
 */
namespace Velkit.Actions;

/// <summary>Plays an action on another object than the rest of its sequence.</summary>
public sealed class KKTargetedAction(SceneObject target, KKFiniteTimeAction action) : KKFiniteTimeAction(action.Duration)
{
    public SceneObject ForcedTarget { get; } = target;

    public KKFiniteTimeAction TargetedAction { get; } = action;

    public override CustomActionState StartAction(SceneObject? target) => new KKTargetedActionState(this, target);

    /// <summary>
    /// The forced target is carried over, so the reversed action still plays on the same object.
    /// </summary>
    public override KKFiniteTimeAction Reverse() => new KKTargetedAction(ForcedTarget, TargetedAction.Reverse());

    private sealed class KKTargetedActionState(KKTargetedAction action, SceneObject? target)
        : KKFiniteTimeActionState(action, target)
    {
        private readonly CustomActionState _inner = action.TargetedAction.StartAction(action.ForcedTarget);

        public override void Stop() => _inner.Stop();

        public override void Update(float time) => _inner.Update(time);
    }
}
