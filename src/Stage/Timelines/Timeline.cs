namespace Stage;

/// <summary>
/// Fires the <see cref="TimelineItem"/>s below its object, each at its time. Time stops at an item that pauses.
/// </summary>
public class Timeline : Component
{
    /// <summary>A skip lands so many seconds before what can't be skipped.</summary>
    public const float SkipLead = 0.1f;

    private TimelineItem[] _items = [];
    private Action? _revert;

    public event Action<Timeline>? Started;

    public event Action<Timeline>? Paused;

    public event Action<Timeline>? Finished;

    public float Duration { get; set; }

    /// <summary>Below 0 it runs backward, and stops at its start.</summary>
    public float PlaybackSpeed { get; set; } = 1;

    public bool IsLooping { get; set; }

    public float RunningTime { get; private set; }

    public TimelineState State { get; private set; }

    /// <summary>The running times at which it was skipped.</summary>
    public List<float> SkipTimes { get; private set; } = [];

    /// <summary>It runs at its own pace, and is neither skipped nor replayed.</summary>
    public bool IsWatched => State is TimelineState.Playing or TimelineState.Paused;

    public void Play()
    {
        if (State == TimelineState.Inactive) Prepare();
        else if (State != TimelineState.Paused) return;
        State = TimelineState.Playing;
        Started?.Invoke(this);
    }

    public void Pause()
    {
        if (!IsWatched) return;
        State = TimelineState.Paused;
        Paused?.Invoke(this);
    }

    public void Resume()
    {
        if (State == TimelineState.Paused) State = TimelineState.Playing;
    }

    /// <summary>Jumps to just before the next item that can't be skipped, or to the end.</summary>
    public void Skip()
    {
        if (!IsWatched) return;
        SkipTimes.Add(RunningTime);
        State = TimelineState.Skipping;
        foreach (var item in _items) item.Skip();
        if (Array.Find(_items, static item => !item.skippable && !item.HasFired) is not { } target)
        {
            RunToEnd();
            return;
        }

        MoveTo(Math.Max(0, target.FireTime - SkipLead));
        if (State != TimelineState.Skipping) return;
        State = TimelineState.Paused;
        Play();
    }

    /// <summary>Leaves everything as it is at the end, at once.</summary>
    public void Replay()
    {
        if (State == TimelineState.Inactive) Prepare();
        State = TimelineState.Replaying;
        RunToEnd();
    }

    public void Stop()
    {
        if (State == TimelineState.Inactive) return;
        var goesRound = IsLooping && State == TimelineState.Playing && !IsDestroyed;
        State = TimelineState.Inactive;
        RunningTime = 0;
        foreach (var item in _items)
        {
            if (item.HasFired) EndSpan(item);
            item.Stop();
        }

        _revert?.Invoke();
        _revert = null;
        if (goesRound)
        {
            Play();
            return;
        }

        OnStopped();
        Finished?.Invoke(this);
    }

    /// <summary>The object that an item means by a name.</summary>
    public virtual SceneObject? FindActor(string name) => Object.Find(name) ?? World.Scenes.Find("/" + name, true);

    /// <summary>Runs before anybody hears that it has finished.</summary>
    protected virtual void OnStopped()
    {
    }

    protected override void OnUpdate(float delta)
    {
        if (State != TimelineState.Playing) return;
        var time = RunningTime + (PlaybackSpeed * delta);
        if (time < RunningTime) MoveBackTo(time);
        else MoveTo(time);
        if (State == TimelineState.Playing && (RunningTime < 0 || RunningTime >= Duration)) Stop();
    }

    protected override void OnDestroyed() => Stop();

    protected override void OnCopied() => SkipTimes = [];

    private static void EndSpan(TimelineItem item)
    {
        if (item.HasEnded) return;
        item.HasEnded = true;
        item.EndSpan();
    }

    private void Prepare()
    {
        SkipTimes.Clear();
        _items = [.. Object.GetComponentsInChildren<TimelineItem>().OrderBy(static item => item.FireTime)];
        foreach (var item in _items)
        {
            item.Timeline = this;
            item.HasFired = false;
            item.HasEnded = false;
            item.Actor = item.ActorName.Length > 0 ? FindActor(item.ActorName) : null;
            if (item.runtimeRevertMode == RevertMode.Revert) _revert += item.CacheState();
            item.Initialize();
        }
    }

    private void RunToEnd()
    {
        MoveTo(Duration);
        Stop();
    }

    /// <summary>The latest item is undone first. What is undone fires again when time comes back to it.</summary>
    private void MoveBackTo(float time)
    {
        for (var i = _items.Length - 1; i >= 0 && State != TimelineState.Inactive; i--)
        {
            var item = _items[i];
            if (!item.HasFired || time >= item.FireTime + item.Duration) continue;
            if (item.HasEnded && item.Duration > 0) item.ReverseEnd();
            item.HasFired = time >= item.FireTime;
            item.HasEnded = false;
            if (item.HasFired) item.UpdateTime(time - item.FireTime);
            else item.Reverse();
        }

        if (State != TimelineState.Inactive) RunningTime = time;
    }

    private void MoveTo(float time)
    {
        foreach (var item in _items)
        {
            if (item.FireTime > time || State == TimelineState.Inactive) break;
            if (!item.HasFired)
            {
                item.HasFired = true;
                item.HasEnded = State == TimelineState.Replaying && !item.replayable;
                if (!item.HasEnded) item.Trigger();

                // What begins together with it still fires.
                if (State == TimelineState.Paused) time = item.FireTime;
            }

            if (item.HasEnded) continue;
            if (time < item.FireTime + item.Duration) item.UpdateTime(time - item.FireTime);
            else EndSpan(item);
        }

        if (State != TimelineState.Inactive) RunningTime = time;
    }
}
