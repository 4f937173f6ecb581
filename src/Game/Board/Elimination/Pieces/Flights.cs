namespace orvel.game;

/// <summary>How long pieces fly over the board.</summary>
internal static class Flights
{
    private const float FarthestSquared = 120;

    /// <summary>Seconds for a key or a ticket, unless others are given: more the farther it has to go.</summary>
    public static float Seconds(GridPosition from, GridPosition to, float least = 1, float most = 1.8f)
    {
        var (dRow, dCol) = (to.row - from.row, to.col - from.col);
        var squared = (dRow * dRow) + (dCol * dCol);
        return float.Lerp(least, most, Math.Clamp((squared - 1) / (FarthestSquared - 1), 0, 1));
    }
}
