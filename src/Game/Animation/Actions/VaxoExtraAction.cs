namespace Velkit.Actions;

/// <summary>Does nothing: the second part of a sequence or spawn that was given only one action.</summary>
public sealed class VaxoExtraAction : KKFiniteTimeAction
{
    public override CustomActionState StartAction(SceneObject? target) => new KKFiniteTimeActionState(this, target);

    public override KKFiniteTimeAction Reverse() => new VaxoExtraAction();
}
