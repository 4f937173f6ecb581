namespace orvel.game;

/// <summary>
/// How a piece falls at the moment. It stays with the piece from step to step, so that the fall is one movement.
/// </summary>
public sealed class MoveInfo
{
    /// <summary>Cells a second. 0 at rest.</summary>
    public float velocity { get; set; }

    /// <summary>The distance that was left of the frame in which the last step ended.</summary>
    public float lengthLeft { get; set; }

    public Vector2 moveEndDirection { get; set; }

    /// <summary>The target of the step under way.</summary>
    public CellModel? destCell { get; set; }

    /// <summary>Where a moving piece is, in cells: x is the column, y the row. Means nothing at rest.</summary>
    public Vector2 position { get; set; }

    public void Reset()
    {
        velocity = 0;
        lengthLeft = 0;
        moveEndDirection = Vector2.Zero;
        destCell = null;
    }

    /// <summary>The piece has yet to be given its first speed.</summary>
    public bool HasInitialVelocity() => velocity == 0;

    /// <summary>Slows down to the speed of the piece ahead.</summary>
    public void CheckThenSyncVelocity(MoveInfo other) => velocity = Math.Min(velocity, other.velocity);

    /// <summary>Takes over the movement of another piece.</summary>
    public void Clone(MoveInfo other)
    {
        velocity = other.velocity;
        lengthLeft = other.lengthLeft;
        moveEndDirection = other.moveEndDirection;
        destCell = other.destCell;
        position = other.position;
    }

    public override string ToString() =>
        $"[MoveInfo]v:{velocity} destCell:{destCell?.pos} lengthLeft:{lengthLeft} moveEndDir:{moveEndDirection}";
}
