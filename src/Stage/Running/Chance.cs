using System.Numerics;

namespace Stage;

/// <summary>A random generator that gives the same numbers for the same seed on every machine.</summary>
public sealed class Chance
{
    private ulong _a, _b, _c, _d;

    public Chance(ulong seed) => Seed(seed);

    /// <summary>From 0 up to, but never, 1.</summary>
    public float Value => (Next() >> 40) * (1f / (1 << 24));

    public void Seed(ulong seed)
    {
        _a = Spread(ref seed);
        _b = Spread(ref seed);
        _c = Spread(ref seed);
        _d = Spread(ref seed);
    }

    /// <summary>A whole number from low up to, but without, high. Low itself where high is not above it.</summary>
    public int Int(int low, int high) => high <= low ? low : low + (int)(Next() % (ulong)((long)high - low));

    /// <summary>A place in a list of so many that is not the last one drawn, unless that is the only one.</summary>
    public int IndexOtherThan(int count, int last)
    {
        if (count < 2 || last < 0 || last >= count) return Int(0, count);
        var index = Int(0, count - 1);
        return index < last ? index : index + 1;
    }

    /// <summary>One of the items that differs from the last one drawn; that one again where there is no other.</summary>
    public T OtherThan<T>(IReadOnlyList<T> items, T last)
    {
        var chosen = last;
        var others = 0;
        for (var i = 0; i < items.Count; i++)
        {
            if (!EqualityComparer<T>.Default.Equals(items[i], last) && Int(0, ++others) == 0) chosen = items[i];
        }

        return chosen;
    }

    /// <summary>A number from low up to and including high.</summary>
    public float Float(float low, float high) => low + ((high - low) * ((Next() >> 40) / (float)((1 << 24) - 1)));

    /// <summary>Puts the items in random order, every order being as likely.</summary>
    public void Shuffle<T>(IList<T> items)
    {
        for (var i = items.Count - 1; i > 0; i--)
        {
            var j = Int(0, i + 1);
            (items[i], items[j]) = (items[j], items[i]);
        }
    }

    private static ulong Spread(ref ulong seed)
    {
        var x = seed += 0x9E3779B97F4A7C15;
        x = (x ^ (x >> 30)) * 0xBF58476D1CE4E5B9;
        x = (x ^ (x >> 27)) * 0x94D049BB133111EB;
        return x ^ (x >> 31);
    }

    private ulong Next()
    {
        var result = BitOperations.RotateLeft(_b * 5, 7) * 9;
        var t = _b << 17;
        _c ^= _a;
        _d ^= _b;
        _b ^= _c;
        _a ^= _d;
        _c ^= t;
        _d = BitOperations.RotateLeft(_d, 45);
        return result;
    }
}
