namespace orvel.game;

/// <summary>Ties the picture of a piece of belt to its model.</summary>
public sealed class ConveyorView : Component
{
    public const int WIND_FLOW = 0, WATER_FLOW = 1;

    public required Conveyor model { get; init; }

    /// <summary>What drives it. Both forms are drawn alike.</summary>
    public int form { get; private set; } = WIND_FLOW;

    public void ChangeForm() => form = form == WIND_FLOW ? WATER_FLOW : WIND_FLOW;
}
