namespace orvel.game;

/// <summary>How long pieces fly over the board: the farther, the longer.</summary>
internal static class Flights
{
    /// <summary>Seconds for a key or a ticket, unless others are given.</summary>
    public static float Seconds(GridPosition from, GridPosition to, float least = 1, float most = 1.8f) =>
        Seconds(new Vector2(to.col - from.col, to.row - from.row), least, most, 1, 120);

    public static float PopcornSeconds(Vector2 start, GridPosition to) =>
        Seconds(new Vector2(to.col, to.row) - start, 0.8f, 1, 1, 144);

    /// <summary>From the least time to the most while the square of the way goes from near to far.</summary>
    public static float Seconds(Vector2 way, float least, float most, float near = 25, float far = 250) =>
        float.Lerp(least, most, Math.Clamp((way.LengthSquared() - near) / (far - near), 0, 1));
}
