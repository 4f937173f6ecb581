/*
 * Makes a walk of CharacterMovement a step that BehaviourManager can queue.
 */
namespace orvel.game;

/// <summary>Walks somewhere.</summary>
public sealed class MoveBehaviour(SceneObject destination, CharacterMovement movement) : IBehaviour
{
    public void Execute() => movement.MoveTo(destination);

    /// <summary>
    /// With the figure itself as destination, MoveTo stops the walker.
    /// </summary>
    public void Interrupt() => movement.MoveTo(movement.Object);

    public bool IsDone() => movement.IsDone();
}
