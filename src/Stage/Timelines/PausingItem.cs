namespace Stage;

/// <summary>
/// An item that holds its timeline until something has happened. While the timeline is skipped it starts and ends at once.
/// </summary>
public abstract class PausingItem : TimelineItem
{
    public bool willPause { get; set; } = true;

    public bool IsRunning { get; private set; }

    public sealed override void Trigger()
    {
        if (!CanTrigger()) return;
        var waits = Timeline.IsWatched;
        if (waits && willPause) Timeline.Pause();
        IsRunning = true;
        StartAction();
        if (!waits) End();
    }

    /// <summary>What it waited for has happened. One resume ends all pauses.</summary>
    public void End()
    {
        if (!IsRunning) return;
        if (willPause) Timeline.Resume();
        IsRunning = false;
        EndAction();
    }

    public override void Reverse() => End();

    public override void Skip() => End();

    public override void Stop() => End();

    protected virtual bool CanTrigger() => true;

    protected abstract void StartAction();

    protected virtual void EndAction()
    {
    }
}
