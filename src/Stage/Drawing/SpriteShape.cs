namespace Stage;

/// <summary>How a sprite fills its rectangle.</summary>
public readonly record struct SpriteShape
{
    /// <summary>The ways to fill a rectangle.</summary>
    public enum Mode
    {
        /// <summary>Stretched as a whole.</summary>
        Simple,

        /// <summary>The rims keep their width and the middle is stretched.</summary>
        Sliced,

        /// <summary>The rims keep their width and the middle is repeated in its own size.</summary>
        Tiled,

        /// <summary>
        /// Only a share of it is there, as on a progress bar. The rims keep their width, except round the middle.
        /// </summary>
        Filled,
    }

    /// <summary>From where a filled sprite grows.</summary>
    public enum FillFrom
    {
        Left,
        Right,
        Bottom,
        Top,

        /// <summary>Round the middle, clockwise from the top.</summary>
        Clockwise,

        /// <summary>Round the middle, the other way from the top.</summary>
        Counterclockwise,
    }

    /// <summary>What a filled sprite grows round, where it does.</summary>
    public enum Sector
    {
        /// <summary>All round the middle.</summary>
        Middle,

        /// <summary>Half round the middle of the lower side.</summary>
        Side,

        /// <summary>A quarter round the lower left corner.</summary>
        Corner,
    }

    public Mode How { get; init; }

    public FillFrom From { get; init; }

    public Sector Round { get; init; }

    /// <summary>Quarter turns clockwise by which a sector begins elsewhere.</summary>
    public int Turns { get; init; }

    /// <summary>From 0 to 1.</summary>
    public float Amount { get; init; }

    public static SpriteShape Simple => default;

    public static SpriteShape Sliced => new() { How = Mode.Sliced };

    public static SpriteShape Tiled => new() { How = Mode.Tiled };

    public static SpriteShape Filled(FillFrom from, float amount) => new() { How = Mode.Filled, From = from, Amount = amount };
}
