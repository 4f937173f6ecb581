namespace Velkit.Actions;

/// <summary>A run that does its work in its only step, or already when it starts.</summary>
public class CustomActionInstantState(CustomActionInstant action, SceneObject? target) : KKFiniteTimeActionState(action, target)
{
    public override bool IsDone => true;

    public override void Step(float dt) => Update(1);
}
