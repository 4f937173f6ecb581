namespace ContentBuilder.Sound.Mixing;

/// <summary>
/// How loud a sound seems: its power after taking away what the ear hears badly. In decibels below the loudest possible.
/// That of long pieces is the integrated loudness of ITU-R BS.1770.
/// </summary>
internal static class Loudness
{
    /// <summary>Seconds between two stretches that are measured.</summary>
    private const double Hop = 0.05;

    /// <summary>Of its loudest 0.2 s, for short sounds; of a long one the mean of what isn't silent.</summary>
    public static float Loudest(float[] left, float[] right, int rate)
    {
        if (left.Length < 8 * rate) return (float)Decibels(Stretches(left, right, rate, 4).Max());
        var stretches = Stretches(left, right, rate, 8);
        var heard = stretches.Where(power => Decibels(power) > -70).DefaultIfEmpty(1e-9).ToList();
        var gate = Decibels(heard.Average()) - 10;
        return (float)Decibels(heard.Where(power => Decibels(power) > gate).DefaultIfEmpty(1e-9).Average());
    }

    private static double Decibels(double power) => -0.691 + (10 * Math.Log10(Math.Max(power, 1e-12)));

    private static List<double> Stretches(float[] left, float[] right, int rate, int hops)
    {
        var hop = (int)(rate * Hop);
        var sums = new double[(left.Length / hop) + hops];
        AddWeighed(left, rate, hop, sums);
        if (ReferenceEquals(left, right)) for (var i = 0; i < sums.Length; i++) sums[i] *= 2;
        else AddWeighed(right, rate, hop, sums);

        return [.. Enumerable.Range(0, sums.Length - hops + 1).Select(i => sums.AsSpan(i, hops).ToArray().Sum() / (hops * hop))];
    }

    /// <summary>The ear's own filter: a head lifts high tones by 4 decibels, and very low ones hardly count.</summary>
    private static void AddWeighed(float[] channel, int rate, int hop, double[] sums)
    {
        var k = Math.Tan(Math.PI * 1681.97 / rate);
        var lift = Math.Pow(10, 4 / 20.0);
        var middle = Math.Pow(lift, 0.4997);
        const double Q = 0.7072;
        var a = 1 + (k / Q) + (k * k);
        var b0 = (lift + (middle * k / Q) + (k * k)) / a;
        var b1 = 2 * ((k * k) - lift) / a;
        var b2 = (lift - (middle * k / Q) + (k * k)) / a;
        var a1 = 2 * ((k * k) - 1) / a;
        var a2 = (1 - (k / Q) + (k * k)) / a;

        var low = Math.Tan(Math.PI * 38.135 / rate);
        var c = 1 + (low / 0.5003) + (low * low);
        var c1 = 2 * ((low * low) - 1) / c;
        var c2 = (1 - (low / 0.5003) + (low * low)) / c;
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0, z1 = 0, z2 = 0;
        for (var i = 0; i < channel.Length; i++)
        {
            var x = channel[i];
            var y = (b0 * x) + (b1 * x1) + (b2 * x2) - (a1 * y1) - (a2 * y2);
            var z = y - (2 * y1) + y2 - (c1 * z1) - (c2 * z2);
            (x2, x1, y2, y1, z2, z1) = (x1, x, y1, y, z1, z);
            sums[i / hop] += z * z;
        }
    }
}
