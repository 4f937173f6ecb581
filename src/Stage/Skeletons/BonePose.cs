using System.Numerics;

namespace Stage;

/// <summary>Where a bone stands on its parent: moved, turned in degrees, stretched and leaning.</summary>
public struct BonePose
{
    public float X, Y, Angle, ScaleX, ScaleY, Lean;

    public static BonePose Lerp(in BonePose from, in BonePose to, float share) => new()
    {
        X = float.Lerp(from.X, to.X, share),
        Y = float.Lerp(from.Y, to.Y, share),
        Angle = float.Lerp(from.Angle, to.Angle, share),
        ScaleX = float.Lerp(from.ScaleX, to.ScaleX, share),
        ScaleY = float.Lerp(from.ScaleY, to.ScaleY, share),
        Lean = float.Lerp(from.Lean, to.Lean, share),
    };

    /// <summary>Takes points of the bone to its parent.</summary>
    public readonly Matrix3x2 ToParent()
    {
        const float Radians = MathF.PI / 180;
        if (Angle == 0 && Lean == 0) return new(ScaleX, 0, 0, ScaleY, X, Y);
        var (sinX, cosX) = MathF.SinCos(Angle * Radians);
        var (sinY, cosY) = MathF.SinCos((Angle - Lean) * Radians);
        return new(cosX * ScaleX, sinX * ScaleX, -sinY * ScaleY, cosY * ScaleY, X, Y);
    }
}
