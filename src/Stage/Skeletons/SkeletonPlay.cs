namespace Stage;

/// <summary>One playing, or waiting, of an animation on a track.</summary>
public sealed class SkeletonPlay
{
    private float _time;
    private int _round;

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
    public float Time
    {
        get => _time;
        set
        {
            _time = value;
            _round = Loops && Length > 0 ? (int)(value / Length) : 0;
        }
    }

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

    internal float RoundStart => _round * Length;

    /// <summary>When it next completes; never again for what is through and does not loop.</summary>
    internal float RoundEnd => HasCompleted && (!Loops || Length == 0) ? float.PositiveInfinity : (_round + 1) * Length;

    /// <summary>When the next one may take over: at the end of this round.</summary>
    internal float Through => float.IsFinite(RoundEnd) ? RoundEnd : _time;

    /// <summary>The time within the animation.</summary>
    internal float Place => Loops && Length > 0 ? Time % Length : Math.Clamp(Time, 0, Length);

    internal void Run(float to) => _time = to;

    internal void EndRound()
    {
        if (Loops) _round++;
    }

    internal void RaiseCompleted() => Completed?.Invoke(this);
}
