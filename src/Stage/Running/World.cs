using System.Diagnostics.CodeAnalysis;

namespace Stage;

/// <summary>
/// One running program: its scenes, clocks, chance, input and services, stepped frame by frame.
/// Everything that would be process-wide hangs here, so that several games can run side by side, one a thread.
/// </summary>
public sealed partial class World : IDisposable
{
    [ThreadStatic] private static World? current;

    private readonly Dictionary<Type, object> singles = [];
    private readonly UpdateLists updates = new();
    private readonly List<SceneObject> doomed = [];
    private readonly List<(SceneObject Target, double Due)> doomedLater = [];

    public World()
    {
        current = this;
        Scenes = new SceneSet(this);
        Routines = new RoutineRunner();
        Templates = new TemplateSet(this);
    }

    /// <summary>The world of this thread.</summary>
    public static World Current =>
        current ?? throw new InvalidOperationException("No world runs on this thread. Create one with new World().");

    public static World? CurrentOrNull => current;

    public Clock Clock { get; } = new();

    /// <summary>The shared random generator. Seed it to repeat a run.</summary>
    public Chance Chance { get; } = new();

    public Log Log { get; } = new();

    public AppFolders Folders { get; } = new();

    /// <summary>The language that the player's machine speaks, such as "pt-BR"; a program sets it from <see cref="SystemLanguage"/>.</summary>
    public string DeviceLanguage { get; set; } = "en";

    public SceneSet Scenes { get; }

    public TemplateSet Templates { get; }

    public RoutineRunner Routines { get; }

    public bool IsPaused { get; private set; }

    public bool IsQuitting { get; private set; }

    /// <summary>Raised with true when the program is minimised or suspended, with false when it is back.</summary>
    public event Action<bool>? PauseChanged;

    /// <summary>Raised once before the program ends, while everything still lives.</summary>
    public event Action? Quitting;

    internal UpdateLists Updates => updates;

    /// <summary>Above zero while templates or scenes are put together: nothing comes to life meanwhile.</summary>
    internal int Assembling { get; set; }

    /// <summary>The one object of this type in this world, made at its first use.</summary>
    public T Single<T>() where T : class, new()
    {
        if (singles.TryGetValue(typeof(T), out var found)) return (T)found;
        var made = new T();
        singles[typeof(T)] = made;
        return made;
    }

    public bool TryGetSingle<T>([NotNullWhen(true)] out T? single) where T : class
    {
        single = singles.TryGetValue(typeof(T), out var found) ? (T)found : null;
        return single != null;
    }

    public void SetSingle<T>(T single) where T : class => singles[typeof(T)] = single;

    public void RemoveSingle<T>() where T : class => singles.Remove(typeof(T));

    public void MakeCurrent() => current = this;

    /// <summary>Runs one frame that took so many real seconds. Does nothing while the program is paused.</summary>
    public void Step(double realSeconds)
    {
        current = this;
        if (IsPaused) return;

        Clock.Advance(realSeconds);
        var delta = Clock.Delta;
        StepInput();
        StepPointers();

        Scenes.Step();
        updates.RunFirstFrames();
        updates.Run(UpdatePhase.Game, delta);
        Routines.Step();
        updates.Run(UpdatePhase.Board, delta);
        updates.Run(UpdatePhase.Actions, delta);
        updates.Run(UpdatePhase.Curves, delta);
        updates.Run(UpdatePhase.Animation, delta);
        updates.RunFirstFrames();
        updates.RunLate(delta);
        updates.Run(UpdatePhase.Camera, delta);
        StepInterface();

        Routines.StepEndOfFrame();
        DestroyDoomed();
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
        current = this;
        PauseChanged?.Invoke(paused);
    }

    public void Quit()
    {
        if (IsQuitting) return;
        current = this;
        Quitting?.Invoke();
        IsQuitting = true;
    }

    public void Dispose()
    {
        current = this;
        IsQuitting = true;
        Scenes.UnloadAll();
        Folders.Dispose();
        if (current == this) current = null;
    }

    internal void DestroyAtEndOfFrame(SceneObject target) => doomed.Add(target);

    internal void DestroyLater(SceneObject target, double seconds) => doomedLater.Add((target, Clock.Now + seconds));

    partial void StepInput();

    partial void StepPointers();

    partial void StepInterface();

    private void DestroyDoomed()
    {
        for (var i = doomedLater.Count - 1; i >= 0; i--)
        {
            if (doomedLater[i].Due > Clock.Now) continue;
            doomed.Add(doomedLater[i].Target);
            doomedLater.RemoveAt(i);
        }

        for (var i = 0; i < doomed.Count; i++) doomed[i].DestroyNow();
        doomed.Clear();
    }
}
