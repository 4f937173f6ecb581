namespace Stage;

/// <summary>
/// Something that happens on a <see cref="Stage.Timeline"/>: once, or over a span of time. It lies below the timeline's object.
/// </summary>
public abstract class TimelineItem : Component
{
    /// <summary>Seconds from the start.</summary>
    public float FireTime { get; set; }

    public float Duration { get; set; }

    /// <summary>False makes it a point at which a skip stops.</summary>
    public bool skippable { get; set; } = true;

    /// <summary>False leaves it out of a replay.</summary>
    public bool replayable { get; set; } = true;

    public RevertMode runtimeRevertMode { get; set; } = RevertMode.Finalize;

    /// <summary>Who acts; empty for an item that concerns nobody.</summary>
    public string ActorName { get; set; } = "";

    public Timeline Timeline { get; internal set; } = null!;

    /// <summary>None where the scene does not find it.</summary>
    public SceneObject? Actor { get; internal set; }

    internal bool HasFired { get; set; }

    internal bool HasEnded { get; set; }

    /// <summary>The timeline is about to start.</summary>
    public virtual void Initialize()
    {
    }

    /// <summary>What would put back, later, what it is going to change; none where it has nothing to put back.</summary>
    public virtual Action? CacheState() => null;

    public abstract void Trigger();

    /// <summary>Every frame of its span, with the seconds since it fired.</summary>
    public virtual void UpdateTime(float time)
    {
    }

    /// <summary>Its span is over, or was cut short.</summary>
    public virtual void EndSpan()
    {
    }

    /// <summary>Running backward, time has come into its span from the end.</summary>
    public virtual void ReverseEnd()
    {
    }

    /// <summary>Running backward, time has passed the moment at which it fired.</summary>
    public virtual void Reverse()
    {
    }

    /// <summary>The timeline is being skipped.</summary>
    public virtual void Skip()
    {
    }

    /// <summary>The timeline has stopped, whether this has fired or not.</summary>
    public virtual void Stop()
    {
    }
}
