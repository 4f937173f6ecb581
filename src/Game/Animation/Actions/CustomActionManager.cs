namespace Velkit.Actions;

/// <summary>
/// Steps every running action once a frame, object by object and in the order they were started.
/// Call-backs may add, remove and stop runs of any object meanwhile, their own included.
/// </summary>
[RunsIn(UpdatePhase.Actions)]
public sealed class CustomActionManager : Singleton<CustomActionManager>
{
    private readonly Dictionary<SceneObject, HashElement> _targets = [];
    private readonly List<SceneObject> _pass = new(128);
    private HashElement? _current;

    /// <summary>Runs actions that belong to no object of the scene: timers, above all.</summary>
    public static CustomActionState? RunActions(params KKFiniteTimeAction[] actions) =>
        Instance.Exists() ? Instance.Object.RunActions(actions) : null;

    public static void StopAction(CustomActionState? state)
    {
        if (Instance.Exists()) Instance.RemoveAction(state);
    }

    /// <summary>Starts a run. The flag counts only for an object that has no runs yet.</summary>
    public CustomActionState AddAction(CustomAction action, SceneObject target, bool paused = false)
    {
        var state = action.StartAction(target);
        if (!_targets.TryGetValue(target, out var entry)) _targets[target] = entry = new(target) { IsPaused = paused };
        entry.States.Add(state);
        return state;
    }

    /// <summary>Drops a run where it is, without its stop call.</summary>
    public void RemoveAction(CustomActionState? state)
    {
        if (state is null || !state.OriginalTarget.Exists() || !_targets.TryGetValue(state.OriginalTarget, out var entry)) return;
        RemoveAt(entry, entry.States.IndexOf(state));
    }

    /// <summary>Drops the first run with this tag.</summary>
    public void RemoveAction(int tag, SceneObject target)
    {
        if (_targets.TryGetValue(target, out var entry)) RemoveAt(entry, entry.IndexOf(tag));
    }

    /// <summary>Drops the first run of this very action.</summary>
    public void RemoveAction(CustomAction? action, SceneObject? target)
    {
        if (action != null && target.Exists() && _targets.TryGetValue(target, out var entry))
            RemoveAt(entry, entry.States.FindIndex(state => state.Action == action));
    }

    public void RemoveAllActionsFromTarget(SceneObject? target)
    {
        if (!target.Exists() || !_targets.TryGetValue(target, out var entry)) return;
        entry.Clear();
        if (entry != _current) _targets.Remove(target);
    }

    public void RemoveAllActions()
    {
        foreach (var target in _targets.Keys.ToArray()) RemoveAllActionsFromTarget(target);
    }

    public CustomAction? GetAction(int tag, SceneObject target) => GetActionState(tag, target)?.Action;

    public CustomActionState? GetActionState(int tag, SceneObject target) =>
        _targets.TryGetValue(target, out var entry) && entry.IndexOf(tag) is >= 0 and var index ? entry.States[index] : null;

    public int NumberOfRunningActionsInTarget(SceneObject target) =>
        _targets.TryGetValue(target, out var entry) ? entry.States.Count : 0;

    /// <summary>Holds the runs that the object has now. Without any it does nothing, not even for later ones.</summary>
    public void PauseTarget(SceneObject target)
    {
        if (_targets.TryGetValue(target, out var entry)) entry.IsPaused = true;
    }

    public void ResumeTarget(SceneObject target)
    {
        if (_targets.TryGetValue(target, out var entry)) entry.IsPaused = false;
    }

    /// <summary>Holds everything that runs and returns what has to be resumed later.</summary>
    public List<SceneObject> PauseAllRunningActions()
    {
        var paused = new List<SceneObject>();
        foreach (var (target, entry) in _targets)
        {
            if (entry.IsPaused) continue;
            entry.IsPaused = true;
            paused.Add(target);
        }

        return paused;
    }

    public void ResumeTargets(IEnumerable<SceneObject> targetsToResume)
    {
        foreach (var target in targetsToResume) ResumeTarget(target);
    }

    protected override void OnUpdate(float delta)
    {
        if (_targets.Count == 0) return;
        _pass.Clear();
        foreach (var target in _targets.Keys) _pass.Add(target);

        for (var i = 0; i < _pass.Count; i++)
        {
            if (!_targets.TryGetValue(_pass[i], out var entry)) continue;
            _current = entry;
            if (!entry.IsPaused) StepAll(entry, delta);
            if (entry.States.Count == 0 || !_pass[i].Exists()) _targets.Remove(_pass[i]);
        }

        _current = null;
    }

    protected override void OnDestroyed()
    {
        _targets.Clear();
        base.OnDestroyed();
    }

    private void StepAll(HashElement entry, float delta)
    {
        for (entry.Index = 0; entry.Index < entry.States.Count; entry.Index++)
        {
            var state = entry.Stepped = entry.States[entry.Index];
            try
            {
                state.Step(delta);
                if (entry.Stepped != state || !state.IsDone) continue;
                state.Stop();
                RemoveAction(state);
            }
            catch (Exception error) when (!World.Log.Rethrows)
            {
                Log.Error($"An action of {entry.Target.Path} failed and was dropped: {error}");
                RemoveAction(state);
            }
        }

        entry.Stepped = null;
    }

    private void RemoveAt(HashElement entry, int index)
    {
        if (index < 0) return;
        entry.RemoveAt(index);
        if (entry.States.Count == 0 && entry != _current) _targets.Remove(entry.Target);
    }

    /// <summary>All runs of one object, and how far the pass has come with them.</summary>
    private sealed class HashElement(SceneObject target)
    {
        public SceneObject Target { get; } = target;

        public List<CustomActionState> States { get; } = [];

        public bool IsPaused { get; set; }

        public int Index { get; set; }

        /// <summary>The run being stepped; none once it was removed by its own step.</summary>
        public CustomActionState? Stepped { get; set; }

        public int IndexOf(int tag)
        {
            for (var i = 0; i < States.Count; i++)
            {
                if (States[i].Action.Tag == tag) return i;
            }

            return -1;
        }

        public void RemoveAt(int index)
        {
            if (States[index] == Stepped) Stepped = null;
            States.RemoveAt(index);
            if (Index >= index) Index--;
        }

        /// <summary>Leaves the index alone: what the same call-back adds now is stepped in this pass only from there on.</summary>
        public void Clear()
        {
            Stepped = null;
            States.Clear();
        }
    }
}
