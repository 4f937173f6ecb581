using ContentBuilder.Sound.Synthesis;

namespace ContentBuilder.Sound.Mixing;

/// <summary>Turns a sound down wherever it would be too high, softly enough that no wave is bent.</summary>
internal static class Limiter
{
    /// <summary>Seconds that it takes to go down before a peak, and to come back behind it.</summary>
    private const float Fall = 0.002f, Rise = 0.03f;

    public static void Apply(float[] left, float[] right, float highest, bool loops)
    {
        var gains = new float[left.Length];
        for (var i = 0; i < gains.Length; i++)
        {
            var height = Math.Max(MathF.Abs(left[i]), MathF.Abs(right[i]));
            gains[i] = height > highest ? highest / height : 1;
        }

        Slope(gains, Rise, loops);
        Array.Reverse(gains);
        Slope(gains, Fall, loops);
        Array.Reverse(gains);
        for (var i = 0; i < gains.Length; i++)
        {
            left[i] *= gains[i];
            right[i] *= gains[i];
        }
    }

    /// <summary>Lets the gain rise no faster than it may. A loop takes two rounds: its end leads to its beginning.</summary>
    private static void Slope(float[] gains, float seconds, bool loops)
    {
        var share = 1 - MathF.Exp(-1 / (seconds * Tone.Rate));
        var gain = 1f;
        for (var round = loops ? 2 : 1; round > 0; round--)
        {
            for (var i = 0; i < gains.Length; i++)
            {
                gain = Math.Min(gains[i], gain + ((1 - gain) * share));
                if (round == 1) gains[i] = gain;
            }
        }
    }
}
