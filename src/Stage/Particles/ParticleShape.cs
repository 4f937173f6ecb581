using System.Numerics;

namespace Stage;

/// <summary>Where particles are born: within a box or disc, or on a ring. Without a size, at one point.</summary>
public readonly record struct ParticleShape(ParticleShape.Form How, Vector2 Size)
{
    /// <summary>The kinds of shapes.</summary>
    public enum Form
    {
        Box,
        Disc,
        Ring,
    }

    /// <param name="chance">Where all else comes from.</param>
    /// <param name="round">Where on the round it is, from 0 to 1; the particles of a burst share it out evenly.</param>
    public Vector2 Draw(Chance chance, float round)
    {
        if (Size == default) return default;
        if (How == Form.Box) return new Vector2(chance.Float(-0.5f, 0.5f), chance.Float(-0.5f, 0.5f)) * Size;
        var (sin, cos) = MathF.SinCos(round * MathF.Tau);
        return new Vector2(cos, sin) * Size * (How == Form.Ring ? 1 : MathF.Sqrt(chance.Value));
    }
}
