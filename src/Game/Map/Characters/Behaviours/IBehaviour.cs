namespace orvel.game;

/// <summary>One step of what a <see cref="BehaviourManager"/> lets somebody do.</summary>
public interface IBehaviour
{
    void Execute();

    void Interrupt();

    bool IsDone();
}
