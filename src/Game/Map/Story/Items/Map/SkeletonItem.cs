namespace orvel.game;

/// <summary>An item that starts one animation afresh on every skeleton below its actor.</summary>
public abstract class SkeletonItem : TimelineItem
{
    public bool loop { get; set; }

    /// <summary>Seconds of the animation that are left out.</summary>
    public float startTime { get; set; }

    /// <summary>Empty plays nothing.</summary>
    protected abstract string Animation { get; }

    public sealed override void Trigger()
    {
        if (!Actor.Exists() || Animation is not { Length: > 0 } animation) return;
        foreach (var skeleton in Actor.GetComponentsInChildren<SkeletonRenderer>().ToArray())
        {
            skeleton.ClearTracks();
            skeleton.ToSetupPose();
            skeleton.Play(animation, loop);
            skeleton.Advance(startTime);
        }
    }
}
