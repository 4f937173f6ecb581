namespace Velkit.Actions;

/// <summary>
/// One run of one action on one object. A state leaves an object that no longer exists alone, and it never removes itself:
/// it reports that it is done.
/// </summary>
public abstract class CustomActionState(CustomAction action, SceneObject? target)
{
    /// <summary>What the run acts on; none once it was stopped.</summary>
    public SceneObject? Target { get; private set; } = target;

    /// <summary>What the run was started on.</summary>
    public SceneObject? OriginalTarget { get; } = target;

    public CustomAction Action { get; } = action;

    public abstract bool IsDone { get; }

    /// <summary>Runs when the run ends by itself. A run that is removed from outside gets no such call.</summary>
    public virtual void Stop() => Target = null;

    public abstract void Step(float dt);

    /// <summary>Shows the state at this progress: 0 at the start, 1 at the end, a little outside under some eases.</summary>
    public virtual void Update(float time)
    {
    }
}
