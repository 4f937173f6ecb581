namespace orvel.game;

/// <summary>Says of each slow frame what it was busy with, while somebody wants to know.</summary>
public sealed class SlowFrames
{
    /// <summary>At less than 30 frames a second movements begin to jerk.</summary>
    private const double Usual = 1000 / 30.0;

    private FrameTimes? _times;
    private double _limit;
    private bool _isCovered;

    public static SlowFrames Current => World.Current.Single<SlowFrames>();

    public event Action<string>? Found;

    public bool IsWatching => _times != null && World.Current.Times == _times;

    /// <summary>What was found last.</summary>
    public string Last { get; private set; } = "";

    /// <param name="limit">Milliseconds of a processor that a frame may take.</param>
    public void Watch(double limit = Usual)
    {
        _limit = limit;
        Last = "";
        _times = new();
        _times.Ended += Judge;
        World.Current.Times = _times;
    }

    public void Toggle()
    {
        if (IsWatching) World.Current.Times = null;
        else Watch();
    }

    private void Judge()
    {
        // The frame in which a curtain closes, and that in which it begins to open, are still behind it.
        var wasCovered = _isCovered;
        _isCovered = HiddenFrames.Current.IsCovered;
        var total = _times!.Total;
        if (total <= _limit) return;
        var phases = Say(_times.Phases.Where(phase => phase.Name != FrameTimes.Drawing));
        var components = Say(_times.Components.Select(kind => (kind.Type.Name, kind.Time)));
        var drawing = _times.Phases.FirstOrDefault(phase => phase.Name == FrameTimes.Drawing).Time;
        var garbage = _times.Garbage / (1024.0 * 1024);
        Last = FormattableString.Invariant(
            $"Frame {World.Current.Clock.Frame} took {_times.Passed:0} ms, {total:0} at work")
            + (wasCovered || _isCovered ? " behind the curtain" : HiddenFrames.Current.IsJump ? " in a jump" : "")
            + FormattableString.Invariant($": {phases}; {components}; drawing {drawing:0}; compiling {_times.Compiling:0}; ")
            + FormattableString.Invariant($"{garbage:0.0} MB of garbage, {_times.Collecting:0} ms to collect");
        Found?.Invoke(Last);
    }

    /// <summary>The three that took longest, and of those only what counts.</summary>
    private static string Say(IEnumerable<(string Name, double Time)> parts)
    {
        var heavy = parts.Take(3).Where((part, i) => i == 0 || part.Time >= 1);
        return string.Join(", ", heavy.Select(part => FormattableString.Invariant($"{part.Name} {part.Time:0}")));
    }
}
