namespace orvel.game;

/// <summary>Bubbles rise a cell as climbers do, in half the time.</summary>
public sealed class MoveBubbleCmd(IReadOnlyList<CellModel> chain) : MoveClimberCmd(chain, GameConfig.ANIM_BUBBLE_MOVE_TIME);
