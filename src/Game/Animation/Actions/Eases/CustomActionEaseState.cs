namespace Velkit.Actions;

/// <summary>A run along a curve. The inner run starts with it and only ever gets its progress.</summary>
public sealed class CustomActionEaseState(CustomActionEase action, SceneObject? target) : KKFiniteTimeActionState(action, target)
{
    public CustomActionState InnerActionState { get; } = action.InnerAction.StartAction(target);

    public override void Stop()
    {
        InnerActionState.Stop();
        base.Stop();
    }

    public override void Update(float time) => InnerActionState.Update(action.Ease(time));
}
