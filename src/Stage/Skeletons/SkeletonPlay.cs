namespace Stage;

/// <summary>One playing, or waiting, of an animation on a track.</summary>
public sealed class SkeletonPlay
{
    internal SkeletonPlay(string animation, SkeletonAnimation? data, int track, bool loops)
    {
        Animation = animation;
        Data = data;
        Track = track;
        Loops = loops;
    }

    /// <summary>The name as asked for, whether or not the skeleton has it.</summary>
    public string Animation { get; }

    public int Track { get; }

    public bool Loops { get; set; }

    /// <summary>Seconds played, over all loops. Setting it jumps there without notices.</summary>
    public float Time { get; set; }

    /// <summary>0 stands still, so that the time can be set by hand.</summary>
    public float Speed { get; set; } = 1;

    public float Length => Data?.Length ?? 0;

    /// <summary>True once it has reached its end for the first time.</summary>
    public bool HasCompleted { get; internal set; }

    /// <summary>Raised at its end, and at the end of each further loop.</summary>
    public event Action<SkeletonPlay>? Completed;

    internal SkeletonAnimation? Data { get; }

    /// <summary>What follows it, after a pause of so many seconds.</summary>
    internal SkeletonPlay? Next { get; set; }

    internal float Pause { get; set; }

    /// <summary>The time of this play at which the next one takes over.</summary>
    internal float NextAt { get; set; }

    /// <summary>The time within the animation.</summary>
    internal float Place => Loops && Length > 0 ? Time % Length : Math.Clamp(Time, 0, Length);

    internal void RaiseCompleted() => Completed?.Invoke(this);
}
