namespace Velkit.Actions;

/// <summary>Plays an action faster or slower. It has no length of its own, so it can't be part of a sequence.</summary>
public sealed class KKSpeed(KKFiniteTimeAction action, float speed) : CustomAction
{
    public KKFiniteTimeAction InnerAction { get; } = action;

    public float Speed { get; } = speed;

    public override CustomActionState StartAction(SceneObject? target) => new KKSpeedState(this, target);

    public KKSpeed Reverse() => new(InnerAction.Reverse(), Speed);
}
