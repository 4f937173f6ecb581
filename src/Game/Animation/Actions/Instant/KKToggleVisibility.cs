namespace Velkit.Actions;

/// <summary>Switches what the object draws on or off the moment it starts.</summary>
public sealed class KKToggleVisibility : CustomActionInstant
{
    public override CustomActionState StartAction(SceneObject? target)
    {
        target.setVisible(!target.getVisible());
        return base.StartAction(target);
    }
}
