namespace orvel.game;

/// <summary>
/// Something that happens on the board over time: it starts, steps once a frame and ends through <see cref="Done"/>.
/// It keeps its own time: whatever it waits for has a limit, after which its effect happens all the same.
/// </summary>
public class BaseCommand
{
    public delegate void DoneDelegate(BaseCommand command);

    /// <summary>Raised once, when the command is done.</summary>
    public event DoneDelegate? DoneEvent;

    public bool isDone { get; private set; }

    /// <summary>The engine of the running game.</summary>
    protected Engine engine { get; } = Engine.Instance;

    public override string ToString() => "BaseCommand";

    public virtual void Start()
    {
    }

    /// <summary>A command that ended since its last step gets one more: do nothing harmful then.</summary>
    public virtual void Update(float deltaTime)
    {
    }

    /// <summary>Ends the command. A second call does nothing; overrides ask <see cref="isDone"/> before they act.</summary>
    public virtual void Done()
    {
        if (isDone) return;
        isDone = true;
        DoneEvent?.Invoke(this);
    }
}
