using System.Diagnostics.CodeAnalysis;

namespace Stage;

/// <summary>
/// One running program: its scenes, clocks, chance, input and services, stepped frame by frame.
/// Everything that would be process-wide hangs here, so that several games can run side by side, one a thread.
/// </summary>
public sealed partial class World : IDisposable
{
    [ThreadStatic] private static World? _current;

    private readonly Dictionary<Type, object> _singles = [];
    private readonly UpdateLists _updates = new();
    private readonly List<SceneObject> _doomed = [];
    private readonly List<(SceneObject Target, double Due)> _doomedLater = [];

    public World()
    {
        _current = this;
        Scenes = new SceneSet(this);
        Routines = new RoutineRunner();
        Templates = new TemplateSet(this);
    }

    /// <summary>The world of this thread.</summary>
    public static World Current =>
        _current ?? throw new InvalidOperationException("No world runs on this thread. Create one with new World().");

    public static World? CurrentOrNull => _current;

    public Clock Clock { get; } = new();

    /// <summary>The shared random generator. It gives the same numbers in every world, until a program seeds it.</summary>
    public Chance Chance { get; } = new(1);

    public Log Log { get; } = new();

    public AppFolders Folders { get; } = new();

    /// <summary>
    /// The language that the player's machine speaks, such as "pt-BR"; a program sets it from <see cref="SystemLanguage"/>.
    /// </summary>
    public string DeviceLanguage { get; set; } = "en";

    public SceneSet Scenes { get; }

    public TemplateSet Templates { get; }

    public RoutineRunner Routines { get; }

    /// <summary>Set it to learn where the time of each frame goes. Without it nothing is measured.</summary>
    public FrameTimes? Times { get; set; }

    public bool IsPaused { get; private set; }

    public bool IsQuitting { get; private set; }

    /// <summary>Asked when the player closes the window. Whoever says no tells the player why.</summary>
    public Func<bool> MayQuit { get; set; } = static () => true;

    /// <summary>Raised with true when the program is minimised or suspended, with false when it is back.</summary>
    public event Action<bool>? PauseChanged;

    /// <summary>Raised once before the program ends, while everything still lives.</summary>
    public event Action? Quitting;

    internal UpdateLists Updates => _updates;

    /// <summary>Above zero while templates or scenes are put together: nothing comes to life meanwhile.</summary>
    internal int Assembling { get; set; }

    /// <summary>The one object of this type in this world, made at its first use.</summary>
    public T Single<T>() where T : class, new()
    {
        if (_singles.TryGetValue(typeof(T), out var found)) return (T)found;
        var made = new T();
        _singles[typeof(T)] = made;
        return made;
    }

    public bool TryGetSingle<T>([NotNullWhen(true)] out T? single) where T : class
    {
        single = _singles.TryGetValue(typeof(T), out var found) ? (T)found : null;
        return single != null;
    }

    public void SetSingle<T>(T single) where T : class => _singles[typeof(T)] = single;

    public void RemoveSingle<T>() where T : class => _singles.Remove(typeof(T));

    public void MakeCurrent() => _current = this;

    /// <summary>Runs one frame that took so many real seconds. Does nothing while the program is paused.</summary>
    public void Step(double realSeconds)
    {
        _current = this;
        if (IsPaused) return;

        Times?.Begin();
        Clock.Advance(realSeconds);
        Times?.Enter("input");
        StepInput();
        StepPointers();

        Times?.Enter("scenes");
        Scenes.Step();
        RunFirstFrames();
        Run(UpdatePhase.Game);
        Times?.Enter("routines");
        Routines.Step(Times);
        Run(UpdatePhase.Board);
        Run(UpdatePhase.Actions);
        Run(UpdatePhase.Curves);
        Run(UpdatePhase.Animation);
        RunFirstFrames();
        Times?.Enter("late updates");
        _updates.RunLate(Clock.Delta, Times);
        Run(UpdatePhase.Camera);
        Times?.Enter("interface");
        StepInterface();

        Times?.Enter("end of frame");
        Routines.StepEndOfFrame(Times);
        DestroyDoomed();
        Times?.Enter(null);
    }

    /// <summary>Runs frames of 1/60 s until so many seconds have passed. For tests and for playing without a screen.</summary>
    public void Run(double seconds)
    {
        for (var frames = (int)Math.Ceiling((seconds * 60) - 1e-6); frames > 0; frames--) Step(1 / 60.0);
    }

    public void SetPaused(bool paused)
    {
        if (paused == IsPaused) return;
        IsPaused = paused;
        _current = this;
        foreach (var listener in Delegate.EnumerateInvocationList(PauseChanged)) Tell(() => listener(paused));
        if (paused) FinishSaving();
    }

    public void Quit()
    {
        if (IsQuitting) return;
        _current = this;
        foreach (var listener in Delegate.EnumerateInvocationList(Quitting)) Tell(listener);
        FinishSaving();
        IsQuitting = true;
    }

    public void Dispose()
    {
        _current = this;
        IsQuitting = true;
        Scenes.UnloadAll();
        FinishSaving();
        Folders.Dispose();
        if (_current == this) _current = null;
    }

    internal void DestroyAtEndOfFrame(SceneObject target) => _doomed.Add(target);

    internal void DestroyLater(SceneObject target, double seconds) => _doomedLater.Add((target, Clock.Now + seconds));

    /// <summary>A program that stands still or ends may have no later time for it.</summary>
    private void FinishSaving()
    {
        if (TryGetSingle<Preferences>(out var preferences)) preferences.Flush();
    }

    private void Run(UpdatePhase phase)
    {
        Times?.Enter(phase.ToString());
        _updates.Run(phase, Clock.Delta, Times);
    }

    private void RunFirstFrames()
    {
        Times?.Enter("first frames");
        _updates.RunFirstFrames(Times);
    }

    partial void StepInput();

    partial void StepPointers();

    partial void StepInterface();

    private void DestroyDoomed()
    {
        for (var i = _doomedLater.Count - 1; i >= 0; i--)
        {
            if (_doomedLater[i].Due > Clock.Now) continue;
            _doomed.Add(_doomedLater[i].Target);
            _doomedLater.RemoveAt(i);
        }

        for (var i = 0; i < _doomed.Count; i++) _doomed[i].DestroyNow();
        _doomed.Clear();
    }

    /// <summary>One that fails must not keep the others from saving what they hold.</summary>
    private void Tell(Action listener)
    {
        try
        {
            listener();
        }
        catch (Exception error) when (!Log.Rethrows)
        {
            Log.Error($"A pause or the end was not taken well: {error}");
        }
    }
}
