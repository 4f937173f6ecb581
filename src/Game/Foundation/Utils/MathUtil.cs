namespace Velkit.Utils;

/// <summary>Ranges, weighted choice and angles.</summary>
public static class MathUtil
{
    public static double Clamp(double value, double minimum, double maximum) => Math.Min(maximum, Math.Max(minimum, value));

    /// <summary>The value, kept between two others given in either order.</summary>
    public static double Between(double a, double b, double value) => Clamp(value, Math.Min(a, b), Math.Max(a, b));

    /// <summary>The value; past one end of the range, the other end.</summary>
    public static double BetweenLoop(int a, int b, int value)
    {
        var low = Math.Min(a, b);
        var high = Math.Max(a, b);
        if (value > high) return low;
        return value < low ? high : value;
    }

    /// <summary>
    /// An index, as likely as its weight says. The last one where all weights are 0, -1 for no weights. A board hands in its
    /// own chance.
    /// </summary>
    public static int RandomByWeight(IReadOnlyList<int> weights, Chance? chance = null)
    {
        var drawn = (chance ?? World.Current.Chance).Int(0, weights.Sum());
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

    /// <summary>In degrees; negative where the second vector lies clockwise, seen from above.</summary>
    public static float AngleBetweenVectors(Vector3 one, Vector3 two)
    {
        var lengths = one.Length() * two.Length();
        if (lengths == 0) return 0;
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(one, two) / lengths, -1, 1)) * 180 / MathF.PI;
        return Vector3.Cross(one, two).Y < 0 ? -angle : angle;
    }

    /// <summary>Fills the result with elements drawn from the data, which is reordered by it.</summary>
    public static void RandomGetMFromN<T>(T[] data, T[] result)
    {
        if (result.Length < 1 || data.Length < result.Length) return;
        for (var i = 0; i < result.Length; i++)
        {
            var j = World.Current.Chance.Int(0, data.Length);
            (data[i], data[j]) = (data[j], data[i]);
        }

        Array.Copy(data, result, result.Length);
    }
}
