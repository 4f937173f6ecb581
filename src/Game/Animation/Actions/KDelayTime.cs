namespace Velkit.Actions;

/// <summary>Lets time pass. Followed by a call-back in a sequence it is the game's timer.</summary>
public sealed class KDelayTime(float duration) : KKFiniteTimeAction(duration)
{
    public override CustomActionState StartAction(SceneObject? target) => new KKFiniteTimeActionState(this, target);

    public override KKFiniteTimeAction Reverse() => new KDelayTime(Duration);
}
