using System.Numerics;

namespace Stage;

/// <summary>How one kind of particle of an effect is born, moves and looks. Lengths are in pixels, 100 to a world unit.</summary>
public sealed class ParticleLayer
{
    public required string Name { get; init; }

    /// <summary>Each particle takes one of them.</summary>
    public required Sprite[] Sprites { get; init; }

    public bool Additive { get; init; }

    /// <summary>Seconds before it begins.</summary>
    public float Delay { get; init; }

    /// <summary>Seconds in which it gives birth.</summary>
    public float Duration { get; init; }

    public bool Loops { get; init; }

    /// <summary>Seconds that have already passed when it begins: an effect in full swing at first sight.</summary>
    public float Warmup { get; init; }

    /// <summary>Births a second.</summary>
    public float Rate { get; init; }

    public ParticleBurst[] Bursts { get; init; } = [];

    /// <summary>The layer whose particles give birth to these, where they end or along their way; -1 for none.</summary>
    public int Parent { get; init; } = -1;

    public bool IsBornAlong { get; init; }

    public ParticleShape Shape { get; init; }

    /// <summary>
    /// Where they fly, in degrees from the right; null away from the middle of the shape, or anywhere from a point.
    /// </summary>
    public float? Direction { get; init; }

    /// <summary>The angle within which they differ from the direction.</summary>
    public float Spread { get; init; }

    public ParticleRange Life { get; init; } = new(1, 1);

    public ParticleRange Speed { get; init; }

    public ParticleRange Size { get; init; } = new(32, 32);

    /// <summary>Degrees they are turned at birth.</summary>
    public ParticleRange Angle { get; init; }

    /// <summary>Degrees a second they turn.</summary>
    public ParticleRange Spin { get; init; }

    /// <summary>Pixels a second, each second.</summary>
    public Vector2 Gravity { get; init; }

    /// <summary>Which share of its speed it loses in a second, from 0 to far above 1.</summary>
    public float Drag { get; init; }

    /// <summary>True turns them the way they fly.</summary>
    public bool FacesFlight { get; init; }

    /// <summary>How many times as long as wide they are, for rays and streaks.</summary>
    public float Stretch { get; init; } = 1;

    /// <summary>Each particle takes a colour between these.</summary>
    public Color FirstColor { get; init; } = Color.White;

    public Color SecondColor { get; init; } = Color.White;

    /// <summary>Curves over the share of its life.</summary>
    public Curve SizeOverLife { get; init; } = Curve.Always(1);

    public Curve AlphaOverLife { get; init; } = Curve.Always(1);

    public ColorCurve ColorOverLife { get; init; } = ColorCurve.White;
}
