namespace Velkit.Actions;

/// <summary>
/// Steps every running action once a frame, object by object and in the order they were started.
/// Call-backs may add, remove and stop runs of any object meanwhile, their own included.
/// </summary>
[RunsIn(UpdatePhase.Actions)]
public sealed class CustomActionManager : Singleton<CustomActionManager>
{
    private readonly Dictionary<SceneObject, HashElement> _targets = [];
    private readonly List<SceneObject> _tmpKeysArray = new(128);
    private HashElement? _currentTarget;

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
        if (!_targets.TryGetValue(target, out var entry)) _targets[target] = entry = new(target) { Paused = paused };
        entry.ActionStates.Add(state);
        return state;
    }

    /// <summary>Drops a run where it is, without its stop call.</summary>
    public void RemoveAction(CustomActionState? state)
    {
        if (state is null || !state.OriginalTarget.Exists() || !_targets.TryGetValue(state.OriginalTarget, out var entry)) return;
        RemoveAt(entry, entry.ActionStates.IndexOf(state));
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
            RemoveAt(entry, entry.ActionStates.FindIndex(state => state.Action == action));
    }

    public void RemoveAllActionsFromTarget(SceneObject? target)
    {
        if (!target.Exists() || !_targets.TryGetValue(target, out var entry)) return;
        entry.Clear();
        if (entry != _currentTarget) _targets.Remove(target);
    }

    public void RemoveAllActions()
    {
        foreach (var target in _targets.Keys.ToArray()) RemoveAllActionsFromTarget(target);
    }

    public CustomAction? GetAction(int tag, SceneObject target) => GetActionState(tag, target)?.Action;

    public CustomActionState? GetActionState(int tag, SceneObject target) =>
        _targets.TryGetValue(target, out var entry) && entry.IndexOf(tag) is >= 0 and var at ? entry.ActionStates[at] : null;

    public int NumberOfRunningActionsInTarget(SceneObject target) =>
        _targets.TryGetValue(target, out var entry) ? entry.ActionStates.Count : 0;

    /// <summary>Holds the runs that the object has now. Without any it does nothing, not even for later ones.</summary>
    public void PauseTarget(SceneObject target)
    {
        if (_targets.TryGetValue(target, out var entry)) entry.Paused = true;
    }

    public void ResumeTarget(SceneObject target)
    {
        if (_targets.TryGetValue(target, out var entry)) entry.Paused = false;
    }

    /// <summary>Holds everything that runs and returns what has to be resumed later.</summary>
    public List<SceneObject> PauseAllRunningActions()
    {
        var paused = new List<SceneObject>();
        foreach (var (target, entry) in _targets)
        {
            if (entry.Paused) continue;
            entry.Paused = true;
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
        _tmpKeysArray.Clear();
        foreach (var target in _targets.Keys) _tmpKeysArray.Add(target);

        for (var i = 0; i < _tmpKeysArray.Count; i++)
        {
            if (!_targets.TryGetValue(_tmpKeysArray[i], out var entry)) continue;
            _currentTarget = entry;
            if (!entry.Paused) StepAll(entry, delta);
            if (entry.ActionStates.Count == 0 || !_tmpKeysArray[i].Exists()) _targets.Remove(_tmpKeysArray[i]);
        }

        _currentTarget = null;
    }

    protected override void OnDestroyed()
    {
        _targets.Clear();
        base.OnDestroyed();
    }

    private void StepAll(HashElement entry, float delta)
    {
        for (entry.ActionIndex = 0; entry.ActionIndex < entry.ActionStates.Count; entry.ActionIndex++)
        {
            var state = entry.CurrentActionState = entry.ActionStates[entry.ActionIndex];
            try
            {
                state.Step(delta);
                if (entry.CurrentActionState != state || !state.IsDone) continue;
                state.Stop();
                RemoveAction(state);
            }
            catch (Exception error) when (!World.Log.Rethrows)
            {
                Log.Error($"An action of {entry.Target.Path} failed and was dropped: {error}");
                RemoveAction(state);
            }
        }

        entry.CurrentActionState = null;
    }

    private void RemoveAt(HashElement entry, int index)
    {
        if (index < 0) return;
        entry.RemoveAt(index);
        if (entry.ActionStates.Count == 0 && entry != _currentTarget) _targets.Remove(entry.Target);
    }

    /// <summary>All runs of one object, and how far the pass has come with them.</summary>
    private sealed class HashElement(SceneObject target)
    {
        public SceneObject Target { get; } = target;

        public List<CustomActionState> ActionStates { get; } = [];

        public bool Paused { get; set; }

        public int ActionIndex { get; set; }

        /// <summary>The run being stepped; none once it was removed by its own step.</summary>
        public CustomActionState? CurrentActionState { get; set; }

        public int IndexOf(int tag)
        {
            for (var i = 0; i < ActionStates.Count; i++)
            {
                if (ActionStates[i].Action.Tag == tag) return i;
            }

            return -1;
        }

        public void RemoveAt(int index)
        {
            if (ActionStates[index] == CurrentActionState) CurrentActionState = null;
            ActionStates.RemoveAt(index);
            if (ActionIndex >= index) ActionIndex--;
        }

        /// <summary>
        /// Leaves the index alone: what the same call-back adds now is stepped in this pass only from there on.
        /// </summary>
        public void Clear()
        {
            CurrentActionState = null;
            ActionStates.Clear();
        }
    }
}
