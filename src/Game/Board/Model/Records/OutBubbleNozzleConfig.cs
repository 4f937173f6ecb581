namespace orvel.game;

/// <summary>A bubble nozzle on the board's edge, worked out from the nozzle of the cell beside it.</summary>
public sealed class OutBubbleNozzleConfig(int row, int col, Vector2 direction)
{
    public int row = row;
    public int col = col;
    public Vector2 direction = direction;
}
