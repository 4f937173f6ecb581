using System.Numerics;

namespace Stage;

/// <summary>One particle in flight.</summary>
internal struct Particle
{
    public Vector2 Position, Speed;
    public float Age, Life, Size, Angle, Spin;

    /// <summary>How large a pixel was where it was born.</summary>
    public float Pixel;
    public Color Color;
    public Sprite Sprite;

    /// <summary>The share of the next particle that is to be born along its way.</summary>
    public float Due;
}
