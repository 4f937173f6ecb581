/*
 * Holds a colour as four floats that nothing clamps on the way: Lerp and the product may leave 0
 * to 1, and only Pack forces them back into bytes. Hex builds one from text, and Pack ends the
 * path by multiplying in the alpha.
 */
using System.Globalization;

namespace Stage;

/// <summary>A colour with straight alpha, each part from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);

    public static Color Black => new(0, 0, 0);

    /// <summary>
    /// White rather than black, so a Lerp from here to White changes the alpha alone.
    /// </summary>
    public static Color Clear => new(1, 1, 1, 0);

    /// <summary>Reads "#rgb", "#rrggbb" or "#rrggbbaa"; the mark in front may be missing.</summary>
    public static Color Hex(string text)
    {
        var digits = text.TrimStart('#');
        // Each digit is doubled: "f8a" becomes "ff88aa", and the next line makes it opaque.
        if (digits.Length == 3) digits = string.Concat(digits.Select(digit => new string(digit, 2)));
        if (digits.Length == 6) digits += "ff";
        if (digits.Length != 8 || !uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            throw new FormatException($"\"{text}\" is no colour. Write it like #ff8a7a.");
        return new((value >> 24) / 255f, ((value >> 16) & 255) / 255f, ((value >> 8) & 255) / 255f, (value & 255) / 255f);
    }

    public static Color Lerp(Color from, Color to, float share) => new(
        from.R + ((to.R - from.R) * share),
        from.G + ((to.G - from.G) * share),
        from.B + ((to.B - from.B) * share),
        from.A + ((to.A - from.A) * share));

    public static Color operator *(Color one, Color other) =>
        new(one.R * other.R, one.G * other.G, one.B * other.B, one.A * other.A);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Premultiplied, as a vertex carries it: red in the lowest byte.</summary>
    public uint Pack(bool additive = false)
    {
        // The added half makes the cast round to nearest: 0.5 gives 128.
        static uint Byte(float part) => (uint)((Math.Clamp(part, 0, 1) * 255) + 0.5f);
        // Alpha 0 beside kept colours makes premultiplied blending add: white at alpha 0.5 packs
        // to 0x80808080, or 0x00808080 when additive.
        return Byte(R * A) | (Byte(G * A) << 8) | (Byte(B * A) << 16) | (additive ? 0 : Byte(A) << 24);
    }
}
