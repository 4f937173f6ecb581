using System.Diagnostics;

namespace Stage;

/// <summary>
/// Tells where the time of each frame went, for as long as <see cref="World.Times"/> holds it. A frame begins with the world's
/// step and takes in its drawing; waiting for the screen belongs to none.
/// </summary>
public sealed class FrameTimes
{
    /// <summary>The phase in which a window paints the frame.</summary>
    public const string Drawing = "drawing";

    private readonly Dictionary<string, long> _phases = [];
    private readonly Dictionary<Type, long> _components = [];
    private string? _phase;
    private long _since;
    private long _allocated;
    private TimeSpan _paused;

    /// <summary>Raised when a frame is over, while its figures can still be read.</summary>
    public event Action? Ended;

    /// <summary>In milliseconds, like all times here.</summary>
    public double Total => _phases.Values.Sum(Milliseconds);

    /// <summary>The longest first.</summary>
    public IEnumerable<(string Name, double Time)> Phases => Sorted(_phases);

    /// <summary>The kinds of components that took longest, with their routines.</summary>
    public IEnumerable<(Type Type, double Time)> Components => Sorted(_components);

    /// <summary>Bytes that the frame left to be collected, sooner or later.</summary>
    public long Garbage => GC.GetAllocatedBytesForCurrentThread() - _allocated;

    /// <summary>How long the program stood still for collecting garbage.</summary>
    public double Collecting => (GC.GetTotalPauseDuration() - _paused).TotalMilliseconds;

    /// <summary>What is done from now on belongs to this part of the frame; with null to none.</summary>
    public void Enter(string? phase)
    {
        var now = Stopwatch.GetTimestamp();
        if (_phase != null) _phases[_phase] = _phases.GetValueOrDefault(_phase) + now - _since;
        _phase = phase;
        _since = now;
    }

    internal void Begin()
    {
        Enter(null);
        if (_phases.Count > 0) Ended?.Invoke();
        _phases.Clear();
        _components.Clear();
        _allocated = GC.GetAllocatedBytesForCurrentThread();
        _paused = GC.GetTotalPauseDuration();
    }

    internal void Count(Component component, long since)
    {
        var type = component.GetType();
        _components[type] = _components.GetValueOrDefault(type) + Stopwatch.GetTimestamp() - since;
    }

    private static double Milliseconds(long ticks) => ticks * 1000.0 / Stopwatch.Frequency;

    private static IEnumerable<(T, double)> Sorted<T>(Dictionary<T, long> times) where T : notnull =>
        times.OrderByDescending(entry => entry.Value).Select(entry => (entry.Key, Milliseconds(entry.Value)));
}
