namespace Stage;

/// <summary>All times of a world. Scaled time stands still when the scale is 0; real time and the calendar go on.</summary>
public sealed class Clock
{
    private DateTime _start = new(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>Scaled seconds since the start.</summary>
    public double Now { get; private set; }

    /// <summary>Unscaled seconds since the start, without pauses.</summary>
    public double Unscaled { get; private set; }

    /// <summary>Real seconds that frames took since the start.</summary>
    public double Real { get; private set; }

    /// <summary>Scaled seconds of this frame.</summary>
    public float Delta { get; private set; }

    public float UnscaledDelta { get; private set; }

    /// <summary>How long the last frame really took, however long that was.</summary>
    public double RealDelta { get; private set; }

    public float Scale { get; set; } = 1;

    /// <summary>A frame never counts for more than this many seconds, however long it took.</summary>
    public double LongestFrame { get; set; } = 1 / 3.0;

    /// <summary>For recording: every frame counts as so many seconds, however long it took.</summary>
    public double? FixedStep { get; set; }

    public long Frame { get; private set; }

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    /// <summary>Where the calendar comes from. Unset, it starts at a fixed day and follows the real seconds.</summary>
    public Func<DateTime>? Calendar { get; set; }

    /// <summary>
    /// A watch that also runs within a frame. Unset, it stands still there, so that unseen runs repeat themselves.
    /// </summary>
    public Func<TimeSpan>? Stopwatch { get; set; }

    /// <summary>For work that is cut into slices of time.</summary>
    public TimeSpan Worked => Stopwatch?.Invoke() ?? TimeSpan.FromSeconds(Real);

    public DateTime UtcNow
    {
        get => Calendar?.Invoke() ?? _start.AddSeconds(Real);
        set
        {
            Calendar = null;
            _start = value.AddSeconds(-Real);
        }
    }

    public DateTime LocalNow => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Zone);

    internal void Advance(double realSeconds)
    {
        var counted = FixedStep ?? Math.Min(realSeconds, LongestFrame);
        Real += realSeconds;
        RealDelta = realSeconds;
        Unscaled += counted;
        UnscaledDelta = (float)counted;
        Delta = (float)(counted * Scale);
        Now += counted * Scale;
        Frame++;
    }
}
