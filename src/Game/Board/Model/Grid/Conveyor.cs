namespace orvel.game;

/// <summary>A segment of a conveyor belt. Segments stay where they are; the belt carries what lies on them.</summary>
public sealed class Conveyor(Vector2 outDirection, Vector2 inDirection, int teleInId, int teleOutId)
{
    public Conveyor(ConveyorConfig conf) : this(conf.outDirection, conf.inDirection, conf.teleInId, conf.teleOutId)
    {
    }

    /// <summary>The belt it belongs to; -1 before it has one.</summary>
    public int id { get; internal set; } = -1;

    public GridPosition pos { get; private set; }

    /// <summary>The way things leave the segment.</summary>
    public Vector2 outDirection { get; } = outDirection;

    /// <summary>The way things move when they arrive on it.</summary>
    public Vector2 inDirection { get; } = inDirection;

    public int teleInId { get; } = teleInId;

    public int teleOutId { get; } = teleOutId;

    /// <summary>An end of a tunnel that lies inside a running line and is drawn lower.</summary>
    public bool isLowered { get; internal set; }

    public bool isTeleIn => teleInId > 0;

    public bool isTeleOut => teleOutId > 0;

    public bool HasTele => isTeleIn || isTeleOut;

    public bool isTurn => outDirection != inDirection;

    public bool isClockWise => (outDirection.X * inDirection.Y) - (outDirection.Y * inDirection.X) > 0;

    public static string GetConveyorViewResource(bool isTurn) => isTurn ? "ConveyorTurn" : "ConveyorForward";

    public void SetPosition(int row, int col) => pos = new(row, col);

    public override string ToString() => $"[Conveyor: outd:{outDirection} ind:{inDirection} teleId:{teleInId}]";
}
