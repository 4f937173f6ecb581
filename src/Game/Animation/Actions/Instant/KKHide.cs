namespace Velkit.Actions;

/// <summary>Makes what the object draws transparent the moment it starts. Showing it again does not undo that.</summary>
public sealed class KKHide : CustomActionInstant
{
    public override CustomActionState StartAction(SceneObject? target)
    {
        target.setColor(target.getColor().WithAlpha(0));
        return base.StartAction(target);
    }

    public override KKFiniteTimeAction Reverse() => new KKShow();
}
