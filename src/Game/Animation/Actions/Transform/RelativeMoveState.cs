namespace Velkit.Actions;

/// <summary>
/// A run that adds to whatever else moves its object: what changed since its last step is kept, so two relative moves at
/// once add up.
/// </summary>
public abstract class RelativeMoveState(KKFiniteTimeAction action, SceneObject? target) : KKFiniteTimeActionState(action, target)
{
    private Vector3 _previous = target.Exists() ? target.LocalPosition : Vector3.Zero;

    public Vector3 StartPosition { get; private set; } = target.Exists() ? target.LocalPosition : Vector3.Zero;

    public override void Update(float time)
    {
        if (!Target.Exists()) return;
        StartPosition += Target.LocalPosition - _previous;
        Target.LocalPosition = _previous = StartPosition + Offset(time);
    }

    /// <summary>How far from its start the object is at this progress.</summary>
    protected abstract Vector3 Offset(float time);
}
