/*
 * Draws pseudo-random numbers from four words of state that Reinitialise sets from the seed.
 * NextUInt is the only step that advances them; the other draws scale, mask or split its result.
 * The order and kind of calls therefore decide which numbers follow.
 */
using System.Buffers.Binary;

namespace Velkit.Actions;

/// <summary>A small generator of its own (xorshift128): equal seeds give equal numbers.</summary>
public sealed class KKFastRandom
{
    /// <summary>
    /// Scales a 31-bit draw to 0 or more but below 1; the highest draw gives 1 - 2^-31.
    /// </summary>
    private const double RealUnitInt = 1.0 / (1L << 31);
    private const double RealUnitUint = 1.0 / (1L << 32);

    private uint _x, _y, _z, _w;
    private uint _bitBuffer;
    /// <summary>
    /// Starts at the last position, so the first NextBool draws a fresh buffer.
    /// </summary>
    private uint _bitMask = 1;

    /// <summary>
    /// Uses up one draw of the world's generator, so its seed decides this one too.
    /// </summary>
    public KKFastRandom()
        : this(KKRandom.Next())
    {
    }

    public KKFastRandom(int seed) => Reinitialise(seed);

    public void Reinitialise(int seed)
    {
        // Only this word varies with the seed. The others aren't 0, since xorshift would stay at 0
        // forever from an all-zero state.
        _x = (uint)seed;
        _y = 842502087;
        _z = 3579807591;
        _w = 273326509;
    }

    public int Next()
    {
        int drawn;
        // Draws again on int.MaxValue, which keeps that value excluded.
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
        // Wraps below 0 when the span exceeds int.MaxValue: -2000000000 to 2000000000 gives
        // -294967296. Such spans are then computed in long, from all 32 bits.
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
        // One to three bytes left over still cost a whole draw: 5 bytes take two numbers.
        Span<byte> last = stackalloc byte[4];
        BinaryPrimitives.WriteUInt32LittleEndian(last, NextUInt());
        last[..buffer.Length].CopyTo(buffer);
    }

    public uint NextUInt()
    {
        var t = _x ^ (_x << 11);
        _x = _y;
        _y = _z;
        _z = _w;
        return _w = _w ^ (_w >> 19) ^ t ^ (t >> 8);
    }

    public int NextInt() => (int)(NextUInt() & int.MaxValue);

    /// <summary>One drawn number serves 32 answers.</summary>
    public bool NextBool()
    {
        // The mask walks from the top bit to the lowest, then the buffer is refilled.
        if (_bitMask == 1)
        {
            _bitBuffer = NextUInt();
            _bitMask = 0x80000000;
        }
        else
        {
            _bitMask >>= 1;
        }

        return (_bitBuffer & _bitMask) == 0;
    }
}
