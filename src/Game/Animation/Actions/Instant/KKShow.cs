namespace Velkit.Actions;

/// <summary>Switches what the object draws on the moment it starts.</summary>
public sealed class KKShow : CustomActionInstant
{
    public override CustomActionState StartAction(SceneObject? target)
    {
        target.setVisible(true);
        return base.StartAction(target);
    }

    public override KKFiniteTimeAction Reverse() => new KKHide();
}
