namespace Velkit.Actions;

/// <summary>A run at its own speed, which may change while it goes on.</summary>
public sealed class KKSpeedState(KKSpeed action, SceneObject? target) : CustomActionState(action, target)
{
    public float Speed { get; set; } = action.Speed;

    public CustomActionState InnerActionState { get; } = action.InnerAction.StartAction(target);

    public override bool IsDone => InnerActionState.IsDone;

    public override void Stop()
    {
        InnerActionState.Stop();
        base.Stop();
    }

    public override void Step(float dt) => InnerActionState.Step(Speed * dt);
}
