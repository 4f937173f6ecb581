namespace orvel.game;

/// <summary>
/// A drawn way over the board with its own time. It is drawn for a flight to the right, and mirrored for one to the left.
/// </summary>
/// <param name="Seconds">How long a flight takes, however far it goes.</param>
/// <param name="Leaving">Where it first heads for, in cells from its start.</param>
/// <param name="Arriving">Where it last comes from, in cells from its end.</param>
public sealed record FlightPath(float Seconds, Vector2 Leaving, Vector2 Arriving)
{
    private const float MobTime = 0.9f;

    private static readonly FlightPath FarThrow = new(0.7f, new(0.6f, 2.4f), new(-0.6f, 2.4f));
    private static readonly FlightPath NearThrow = new(0.6f, new(1.2f, 1.8f), new(1.2f, 1.8f));
    private static readonly FlightPath FarFish = new(1, new(-2.2f, 2.2f), new(-1.2f, 2.2f));
    private static readonly FlightPath NearFish = new(0.9f, new(3, 1.6f), new(2.6f, 1.4f));
    private static readonly FlightPath MobUp = new(MobTime, new(1.4f, 0.6f), new(-0.8f, -1));
    private static readonly FlightPath MobRising = new(MobTime, new(0, 1.8f), new(-1, 0.8f));
    private static readonly FlightPath MobLevel = new(MobTime, new(0.4f, 1.6f), new(-0.4f, 1.6f));
    private static readonly FlightPath MobSinking = new(MobTime, new(1.2f, 1.4f), new(0, 1.6f));
    private static readonly FlightPath MobDown = new(MobTime, new(1.8f, 1.4f), new(0.8f, 1.4f));

    /// <summary>What a jar throws so many columns aside.</summary>
    public static FlightPath OfThrow(int columns) => Math.Abs(columns) < 2 ? NearThrow : FarThrow;

    public static FlightPath OfFish(int columns) => Math.Abs(columns) < 2 ? NearFish : FarFish;

    /// <summary>The way of a fly mob, by how steep it is.</summary>
    public static FlightPath OfFlyMob(Vector2 way) =>
        (Math.Abs(float.RadiansToDegrees(MathF.Atan2(way.X, Math.Abs(way.Y)))), way.Y < 0) switch
        {
            ( <= 10, false) => MobUp,
            ( <= 10, true) => MobDown,
            ( <= 80, false) => MobRising,
            ( <= 80, true) => MobSinking,
            _ => MobLevel,
        };

    /// <summary>The flight between two places below the same parent.</summary>
    public KKFiniteTimeAction Between(Vector3 start, Vector3 end)
    {
        var mirror = new Vector2(end.X < start.X ? -1 : 1, 1);
        return new KKEaseSineInOut(new VaxoBezierTo(
            Seconds, new(start + new Vector3(Leaving * mirror, 0), end + new Vector3(Arriving * mirror, 0), end)));
    }
}
