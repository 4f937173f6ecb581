/*
 * Feeds the wrapped action's run mirrored progress, so 0.25 reaches it as 0.75. That inner run
 * starts together with this one and reads its start values from the object as it then stands, not
 * from the end pose.
 */
namespace Velkit.Actions;

/// <summary>Plays an action from its end to its start.</summary>
public sealed class KKReverseTime(KKFiniteTimeAction action) : KKFiniteTimeAction(action.Duration)
{
    public KKFiniteTimeAction Other { get; } = action;

    public override CustomActionState StartAction(SceneObject? target) => new KKReverseTimeState(this, target);

    public override KKFiniteTimeAction Reverse() => Other;

    private sealed class KKReverseTimeState(KKReverseTime action, SceneObject? target) : KKFiniteTimeActionState(action, target)
    {
        private readonly CustomActionState _other = action.Other.StartAction(target);

        public override void Stop() => _other.Stop();

        public override void Update(float time) => _other.Update(1 - time);
    }
}
