using System.Numerics;

namespace Stage;

/// <summary>Where particles are born: within a box or disc, or on a ring. Without a size, at one point.</summary>
public readonly record struct ParticleShape(ParticleShape.Form How, Vector2 Size)
{
    public enum Form
    {
        Box,
        Disc,
        Ring,
    }

    public Vector2 Draw(Chance chance)
    {
        if (Size == default) return default;
        if (How == Form.Box) return new Vector2(chance.Float(-0.5f, 0.5f), chance.Float(-0.5f, 0.5f)) * Size;
        var (sin, cos) = MathF.SinCos(chance.Float(0, MathF.Tau));
        return new Vector2(cos, sin) * Size * (How == Form.Ring ? 1 : MathF.Sqrt(chance.Value));
    }
}
