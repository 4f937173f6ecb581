namespace orvel.game;

/// <summary>
/// Something that a tutorial does as it starts or ends. It lies below the tutorial's child "StartProjectEvents" or
/// "FinishProjectEvents".
/// </summary>
public abstract class ProjectBaseEvent : Component
{
    public abstract void Execute();
}
