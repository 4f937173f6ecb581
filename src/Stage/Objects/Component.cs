using System.Diagnostics.CodeAnalysis;

namespace Stage;

/// <summary>
/// A part of a scene object. Its life: created, enabled, first frame, updates, disabled, destroyed.
/// Override only the steps you need.
/// </summary>
public abstract class Component
{
    private bool _enabled = true;
    private bool _isRunning;

    /// <summary>The object that this component belongs to.</summary>
    [AllowNull]
    public SceneObject Object { get; private set; }

    public World World => Object.World;

    /// <summary>The component's own switch. It runs only while its object is active, too.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value || IsDestroyed) return;
            _enabled = value;
            RefreshRunning();
        }
    }

    public bool IsDestroyed { get; private set; }

    /// <summary>True while it is enabled on an active object.</summary>
    public bool IsLive => _isRunning && !IsDestroyed;

    internal bool WasCreated { get; private set; }

    internal bool HadFirstFrame { get; private set; }

    internal int UpdateSlot { get; set; } = -1;

    internal int LateSlot { get; set; } = -1;

    public T? GetComponent<T>() where T : class => Object.GetComponent<T>();

    /// <summary>
    /// Starts a routine; its first step runs at once. It ends with this component or when its object is switched off.
    /// </summary>
    public Routine StartRoutine(IEnumerator<Wait?> steps) => World.Routines.Start(this, steps);

    public void StopRoutines()
    {
        if (!IsDestroyed) World.Routines.StopAll(this);
    }

    /// <summary>Calls the action once after so many scaled seconds, unless this component is gone by then.</summary>
    public Routine After(double seconds, Action action) => StartRoutine(AfterSteps(seconds, action));

    /// <summary>Removes this component from its object, at once.</summary>
    public void Remove()
    {
        if (IsDestroyed) return;
        var owner = Object;
        RunDestroyed();
        owner.Forget(this);
    }

    internal void Attach(SceneObject owner) => Object = owner;

    internal void RunCreated()
    {
        if (WasCreated || IsDestroyed) return;
        WasCreated = true;
        OnCreated();
    }

    internal void RunFirstFrame()
    {
        HadFirstFrame = true;
        OnFirstFrame();
    }

    /// <summary>
    /// For exception filters round whatever a component does: one that fails must not stop all others. The log tells of it
    /// once; tests get the exception itself.
    /// </summary>
    internal bool Survives(Exception fault)
    {
        if (World.Log.Rethrows) return false;
        Log.ErrorOnce($"{GetType().Name} of {Object.Path} failed: {fault}");
        return true;
    }

    internal void RunUpdate(float delta) => OnUpdate(delta);

    internal void RunLateUpdate(float delta) => OnLateUpdate(delta);

    /// <summary>Enables or disables at once, as its own switch and its object's state say.</summary>
    internal void RefreshRunning()
    {
        var shouldRun = _enabled && WasCreated && !IsDestroyed && Object.IsActive;
        if (shouldRun == _isRunning) return;
        _isRunning = shouldRun;
        if (shouldRun)
        {
            World.Updates.Add(this);
            RunningChanged(true);
            OnEnabled();
            return;
        }

        World.Updates.Remove(this);
        RunningChanged(false);
        if (!Object.IsActive) World.Routines.StopAll(this);
        OnDisabled();
    }

    internal void RunDestroyed()
    {
        if (IsDestroyed) return;
        if (_isRunning)
        {
            _isRunning = false;
            World.Updates.Remove(this);
            RunningChanged(false);
            Leave(OnDisabled);
        }

        World.Routines.StopAll(this);
        IsDestroyed = true;
        if (WasCreated) Leave(OnDestroyed);
    }

    internal Component CopyFor(SceneObject owner)
    {
        var copy = (Component)MemberwiseClone();
        copy.Object = owner;
        copy._isRunning = copy.IsDestroyed = copy.WasCreated = copy.HadFirstFrame = false;
        copy.UpdateSlot = copy.LateSlot = -1;
        return copy;
    }

    internal void RunCopied() => OnCopied();

    /// <summary>For components of this layer that stand on a list while they run, whatever their subclasses override.</summary>
    internal virtual void RunningChanged(bool isRunning)
    {
    }

    /// <summary>
    /// Runs once, inside the call that adds or instantiates it; where it starts inactive, at its first activation.
    /// </summary>
    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    /// <summary>Runs once before the first update, after the call that created it has returned.</summary>
    protected virtual void OnFirstFrame()
    {
    }

    protected virtual void OnUpdate(float delta)
    {
    }

    protected virtual void OnLateUpdate(float delta)
    {
    }

    protected virtual void OnDisabled()
    {
    }

    protected virtual void OnDestroyed()
    {
    }

    /// <summary>Runs on a fresh copy before it is created: the place to reset what a running original must not share.</summary>
    protected virtual void OnCopied()
    {
    }

    /// <summary>What fails while it goes must not keep the rest from going.</summary>
    private void Leave(Action step)
    {
        try
        {
            step();
        }
        catch (Exception fault) when (Survives(fault))
        {
        }
    }

    private static IEnumerator<Wait?> AfterSteps(double seconds, Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }
}
