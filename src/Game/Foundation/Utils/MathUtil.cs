namespace Velkit.Utils;

/// <summary>Weighted choice, and points on a line.</summary>
public static class MathUtil
{
    /// <summary>An index, as likely as its weight says. The last one where all weights are 0, -1 for no weights.</summary>
    public static int RandomByWeight(IReadOnlyList<int> weights)
    {
        var drawn = World.Current.Chance.Int(0, weights.Sum());
        var total = 0;
        for (var i = 0; i < weights.Count; i++)
        {
            if (drawn < total) return i - 1;
            total += weights[i];
        }

        return weights.Count - 1;
    }

    /// <summary>A point on the line through both, also past its ends; from twice the distance on it repeats.</summary>
    public static Vector3 Lerp(Vector3 a, Vector3 b, float t)
    {
        if (t < 0)
        {
            b = (2 * a) - b;
            t = -t;
        }

        if (t > 2)
        {
            t %= 2;
            if (t == 0) return b;
        }

        return a + ((b - a) * t);
    }
}
