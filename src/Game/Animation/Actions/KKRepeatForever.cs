namespace Velkit.Actions;

/// <summary>Plays an action again and again until the run is stopped from outside.</summary>
public sealed class KKRepeatForever(KKFiniteTimeAction action) : KKFiniteTimeAction
{
    public KKRepeatForever(params KKFiniteTimeAction[] actions)
        : this(new KKSequence(actions))
    {
    }

    public KKFiniteTimeAction InnerAction { get; } = action;

    public override CustomActionState StartAction(SceneObject? target) => new KKRepeatForeverState(this, target);

    public override KKFiniteTimeAction Reverse() => new KKRepeatForever(InnerAction.Reverse());
}
