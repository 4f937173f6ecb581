using System.Diagnostics;
using System.Runtime;

namespace Stage;

/// <summary>
/// Tells where the time of each frame went, for as long as <see cref="World.Times"/> holds it. A frame begins with the world's
/// step and takes in its drawing; waiting for the screen belongs to none. All is <see cref="ProcessorTime"/>, in milliseconds.
/// </summary>
public sealed class FrameTimes
{
    /// <summary>The phase in which a window paints the frame.</summary>
    public const string Drawing = "drawing";

    private readonly Dictionary<string, double> _phases = [];
    private readonly Dictionary<Type, double> _components = [];
    private string? _phase;
    private double _since;
    private long _began;
    private long _allocated;
    private TimeSpan _paused;
    private TimeSpan _compiled;

    /// <summary>Raised when a frame is over, while its figures can still be read.</summary>
    public event Action? Ended;

    public double Total => _phases.Values.Sum();

    /// <summary>The same by the clock on the wall, which counts what the frame waited for, too.</summary>
    public double Passed { get; private set; }

    /// <summary>The longest first.</summary>
    public IEnumerable<(string Name, double Time)> Phases => Sorted(_phases);

    /// <summary>The kinds of components that took longest, with their routines.</summary>
    public IEnumerable<(Type Type, double Time)> Components => Sorted(_components);

    /// <summary>Bytes that the frame left to be collected, sooner or later.</summary>
    public long Garbage => GC.GetAllocatedBytesForCurrentThread() - _allocated;

    /// <summary>How long the program stood still for collecting garbage.</summary>
    public double Collecting => (GC.GetTotalPauseDuration() - _paused).TotalMilliseconds;

    /// <summary>How long the frame took to compile what it called for the first time.</summary>
    public double Compiling => (JitInfo.GetCompilationTime(currentThread: true) - _compiled).TotalMilliseconds;

    /// <summary>What is done from now on belongs to this part of the frame; with null to none.</summary>
    public void Enter(string? phase)
    {
        var now = ProcessorTime.Now();
        if (_phase != null) _phases[_phase] = _phases.GetValueOrDefault(_phase) + now - _since;
        if (_phase != null && phase == null) Passed = Stopwatch.GetElapsedTime(_began).TotalMilliseconds;
        _phase = phase;
        _since = now;
    }

    internal void Begin()
    {
        Enter(null);
        if (_phases.Count > 0) Ended?.Invoke();
        _began = Stopwatch.GetTimestamp();
        _phases.Clear();
        _components.Clear();
        _allocated = GC.GetAllocatedBytesForCurrentThread();
        _paused = GC.GetTotalPauseDuration();
        _compiled = JitInfo.GetCompilationTime(currentThread: true);
    }

    internal void Count(Component component, double since)
    {
        var type = component.GetType();
        _components[type] = _components.GetValueOrDefault(type) + ProcessorTime.Now() - since;
    }

    private static IEnumerable<(T, double)> Sorted<T>(Dictionary<T, double> times) where T : notnull =>
        times.Select(entry => (entry.Key, entry.Value)).OrderByDescending(entry => entry.Value);
}
