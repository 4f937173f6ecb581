namespace Velkit.Actions;

/// <summary>Destroys the object, whether or not it came from a pool.</summary>
public sealed class KKRemoveSelf : CustomActionInstant
{
    public override CustomActionState StartAction(SceneObject? target) => new KKRemoveSelfState(this, target);

    public override KKFiniteTimeAction Reverse() => new KKRemoveSelf();

    private sealed class KKRemoveSelfState(KKRemoveSelf action, SceneObject? target) : CustomActionInstantState(action, target)
    {
        public override void Update(float time) => Target?.Destroy();
    }
}
