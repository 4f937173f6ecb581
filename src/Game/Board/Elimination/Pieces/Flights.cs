namespace orvel.game;

/// <summary>How long pieces fly over the board.</summary>
internal static class Flights
{
    private const float FarthestSquared = 120;

    /// <summary>Seconds for a key or a ticket: longer the farther it has to go.</summary>
    public static float Seconds(GridPosition from, GridPosition to)
    {
        var (dRow, dCol) = (to.row - from.row, to.col - from.col);
        var squared = (dRow * dRow) + (dCol * dCol);
        return 1 + (0.8f * Math.Clamp((squared - 1) / (FarthestSquared - 1), 0, 1));
    }
}
