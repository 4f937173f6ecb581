using System.Buffers.Binary;

namespace Velkit.Actions;

/// <summary>A small generator of its own (xorshift128): equal seeds give equal numbers.</summary>
public sealed class KKFastRandom
{
    private const double RealUnitInt = 1.0 / (1L << 31);
    private const double RealUnitUint = 1.0 / (1L << 32);

    private uint x, y, z, w;
    private uint bitBuffer;
    private uint bitMask = 1;

    public KKFastRandom()
        : this(KKRandom.Next())
    {
    }

    public KKFastRandom(int seed) => Reinitialise(seed);

    public void Reinitialise(int seed)
    {
        x = (uint)seed;
        y = 842502087;
        z = 3579807591;
        w = 273326509;
    }

    public int Next()
    {
        int drawn;
        do drawn = NextInt();
        while (drawn == int.MaxValue);
        return drawn;
    }

    public int Next(int upperBound)
    {
        if (upperBound < 0) throw new ArgumentOutOfRangeException(nameof(upperBound), upperBound, "upperBound must be >=0");
        return (int)(RealUnitInt * NextInt() * upperBound);
    }

    public int Next(int lowerBound, int upperBound)
    {
        if (lowerBound > upperBound)
            throw new ArgumentOutOfRangeException(nameof(upperBound), upperBound, "upperBound must be >=lowerBound");
        var range = unchecked(upperBound - lowerBound);
        return range >= 0
            ? lowerBound + (int)(RealUnitInt * NextInt() * range)
            : (int)(lowerBound + (long)(RealUnitUint * NextUInt() * ((long)upperBound - lowerBound)));
    }

    public double NextDouble() => RealUnitInt * NextInt();

    public void NextBytes(Span<byte> buffer)
    {
        for (; buffer.Length >= 4; buffer = buffer[4..]) BinaryPrimitives.WriteUInt32LittleEndian(buffer, NextUInt());
        if (buffer.Length == 0) return;
        Span<byte> last = stackalloc byte[4];
        BinaryPrimitives.WriteUInt32LittleEndian(last, NextUInt());
        last[..buffer.Length].CopyTo(buffer);
    }

    public uint NextUInt()
    {
        var t = x ^ (x << 11);
        x = y;
        y = z;
        z = w;
        return w = w ^ (w >> 19) ^ t ^ (t >> 8);
    }

    public int NextInt() => (int)(NextUInt() & int.MaxValue);

    /// <summary>One drawn number serves 32 answers.</summary>
    public bool NextBool()
    {
        if (bitMask == 1)
        {
            bitBuffer = NextUInt();
            bitMask = 0x80000000;
        }
        else
        {
            bitMask >>= 1;
        }

        return (bitBuffer & bitMask) == 0;
    }
}
