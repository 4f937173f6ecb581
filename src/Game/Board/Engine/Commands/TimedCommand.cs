namespace orvel.game;

/// <summary>A command that is done so many seconds after its start.</summary>
public abstract class TimedCommand(float seconds) : BaseCommand
{
    protected float timeLeft { get; set; } = seconds;

    public override string ToString() => GetType().Name;

    public override void Update(float deltaTime)
    {
        timeLeft -= deltaTime;
        if (timeLeft < 0) Done();
    }

    public sealed override void Done()
    {
        if (isDone) return;
        Finish();
        base.Done();
    }

    /// <summary>What happens once, when the time is up.</summary>
    protected abstract void Finish();
}
