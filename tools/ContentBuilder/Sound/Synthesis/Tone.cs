namespace ContentBuilder.Sound.Synthesis;

/// <summary>Numbers that everything here agrees on.</summary>
internal static class Tone
{
    /// <summary>Samples a second of everything that is built.</summary>
    public const int Rate = 32_000;

    /// <summary>What changes slowly is computed once in so many samples.</summary>
    public const int Block = 16;

    public const float Highest = Rate * 0.46f;

    public static float FromDecibels(float decibels) => MathF.Pow(10, decibels / 20);

    public static float ToDecibels(double factor) => (float)(20 * Math.Log10(Math.Max(factor, 1e-9)));

    /// <summary>The frequency of a key, counted in semitones; 69 is the a of 440 Hz.</summary>
    public static float Hertz(float key) => 440 * MathF.Pow(2, (key - 69) / 12);

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);
}
