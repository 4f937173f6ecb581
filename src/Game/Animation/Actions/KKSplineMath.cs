/*
 * Evaluates curve points as weighted sums of the given points. The Bezier methods work on one
 * coordinate at a time, the cardinal spline on whole vectors; t runs from 0 to 1 and isn't
 * clamped.
 */
namespace Velkit.Actions;

/// <summary>Points on curves.</summary>
public static class KKSplineMath
{
    /// <summary>
    /// The weights add up to 1; at t = 0.5 they are 1/8, 3/8, 3/8 and 1/8.
    /// </summary>
    public static float CubicBezier(float a, float b, float c, float d, float t)
    {
        var left = 1 - t;
        return (left * left * left * a) + (3 * t * left * left * b) + (3 * t * t * left * c) + (t * t * t * d);
    }

    public static float QuadBezier(float a, float b, float c, float t)
    {
        var left = 1 - t;
        return (left * left * a) + (2 * left * t * b) + (t * t * c);
    }

    /// <summary>A point between p1 and p2 on a curve through all four. Tension 1 makes it straight.</summary>
    public static Vector3 QKCardinalSplineAt(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float tension, float t)
    {
        // Tension 0 gives s = 0.5 and tension 1 gives 0, which removes p0 and p3 from the sum.
        // Whatever s is, t = 0 yields p1 and t = 1 yields p2.
        var s = (1 - Math.Clamp(tension, 0, 1)) / 2;
        var t2 = t * t;
        var t3 = t2 * t;
        return (p0 * (s * ((2 * t2) - t3 - t))) + (p1 * ((2 * t3) - (3 * t2) + 1 + (s * (t2 - t3))))
            + (p2 * ((3 * t2) - (2 * t3) + (s * (t3 - (2 * t2) + t)))) + (p3 * (s * (t3 - t2)));
    }
}
