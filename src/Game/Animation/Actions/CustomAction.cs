namespace Velkit.Actions;

/// <summary>
/// Describes a timed change. It never changes while it runs, so it can be started any number of times and on any number of
/// objects at once: each start makes a run state of its own.
/// </summary>
public abstract class CustomAction
{
    /// <summary>Finds a run again, to look into it or to stop it.</summary>
    public int Tag { get; set; } = (int)CustomActionTag.Invalid;

    /// <summary>Makes the state of one run. It reads its start values now, not at its first step.</summary>
    public abstract CustomActionState StartAction(SceneObject? target);
}
