namespace Velkit.Actions;

/// <summary>An action that takes effect at once.</summary>
public class CustomActionInstant : KKFiniteTimeAction
{
    public override CustomActionState StartAction(SceneObject? target) => new CustomActionInstantState(this, target);

    public override KKFiniteTimeAction Reverse() => new CustomActionInstant();
}
