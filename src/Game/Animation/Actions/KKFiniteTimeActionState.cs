namespace Velkit.Actions;

/// <summary>A run that takes a known time. Its first step always shows progress 0, however long the frame was.</summary>
public class KKFiniteTimeActionState(KKFiniteTimeAction action, SceneObject? target) : CustomActionState(action, target)
{
    private bool _firstTick = true;

    public float Duration { get; } = action.Duration;

    public float Elapsed { get; private set; }

    public override bool IsDone => Elapsed >= Duration;

    public override void Step(float dt)
    {
        if (_firstTick) _firstTick = false;
        else Elapsed += dt;
        Update(Math.Clamp(Elapsed / Duration, 0, 1));
    }
}
