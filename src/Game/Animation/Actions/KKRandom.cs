namespace Velkit.Actions;

/// <summary>The random choices of game code, drawn from the world's generator: the same seed gives the same game.</summary>
public static class KKRandom
{
    private static Chance Chance => World.Current.Chance;

    /// <summary>A whole number from min to max, both included.</summary>
    public static int GetRandomInt(int min, int max)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(max, min);
        return (int)(min + (long)(NextDouble() * ((long)max - min + 1)));
    }

    /// <summary>A whole number from 0 up to, but without, the highest one.</summary>
    public static int Next() => Chance.Int(0, int.MaxValue);

    public static int Next(int max)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(max);
        return Chance.Int(0, max);
    }

    /// <summary>A whole number from min up to, but without, max.</summary>
    public static int Next(int min, int max)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(max, min);
        return Chance.Int(min, max);
    }

    /// <summary>From 0 up to, but without, 1.</summary>
    public static double NextDouble() => Chance.Int(0, int.MaxValue) / (double)int.MaxValue;

    public static float GetRandomFloat(float min, float max) => (float)(min + ((max - min) * NextDouble()));

    public static float Float_0_1() => (float)NextDouble();

    public static float Float_Minus1_1() => (float)((2 * NextDouble()) - 1);

    public static void Randomize(int seed) => Chance.Seed((ulong)seed);
}
