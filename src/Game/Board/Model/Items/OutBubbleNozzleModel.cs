namespace orvel.game;

/// <summary>A bubble nozzle on the edge of the board.</summary>
public sealed class OutBubbleNozzleModel : ItemModel
{
    public OutBubbleNozzleModel(OutBubbleNozzleConfig conf)
    {
        SetPosition(conf.row, conf.col);
        direction = conf.direction;
        name = $"OutBubbleNozzle:{row}_{col}";
    }

    public Vector2 direction { get; }

    /// <summary>The cell it shoots into.</summary>
    public GridPosition targetPos => new(row + (int)direction.Y, col + (int)direction.X);

    public override string ToString() => name;
}
