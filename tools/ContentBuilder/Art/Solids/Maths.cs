/*
 * Gathers the arithmetic and the XML reading that the solids share, and keeps no state. The
 * arithmetic covers ramps, a soft minimum, repeatable noise and lookup between grid points. The
 * readers fetch attributes as text, numbers or vectors: a missing one gives null, an empty array
 * or the usual value, and a number that does not parse throws.
 */
using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using SkiaSharp;
using static System.MathF;

namespace ContentBuilder.Art.Solids;

internal static class Maths
{
    public static float Unit(float value) => Math.Clamp(value, 0, 1);

    public static float Least(Vector3 v) => float.MinNative(v.X, float.MinNative(v.Y, v.Z));

    /// <summary>
    /// Rises from 0 to 1 with level ends. With from above to it falls instead: Smooth(0.3, -0.5, v)
    /// is 0 at 0.3 and 1 at -0.5.
    /// </summary>
    public static float Smooth(float from, float to, float value)
    {
        var t = Unit((value - from) / (to - from));
        return t * t * (3 - (2 * t));
    }

    /// <summary>The lesser of two distances, with the corner between them rounded.</summary>
    public static float Blend(float a, float b, float soft)
    {
        // Only distances that differ by less than soft are blended. Two equal ones with soft 8
        // come out 8 * 8 / 8 / 4 = 2 lower. Soft must be above 0, for 0 gives 0 / 0.
        var near = Max(soft - Abs(a - b), 0);
        return Min(a, b) - (near * near / soft / 4);
    }

    public static Matrix4x4 Inverse(Matrix4x4 matrix) =>
        Matrix4x4.Invert(matrix, out var inverse) ? inverse : throw new FormatException("A scale is 0.");

    /// <summary>From -1 to 1, always the same for the same numbers.</summary>
    public static float Hash(int x, int y, int z)
    {
        var h = (uint)((x * 374761393) + (y * 668265263) + (z * 1440662683));
        h = (h ^ (h >> 13)) * 1274126177;
        return (((h ^ (h >> 16)) & 0xffff) / 32767.5f) - 1;
    }

    public static float Noise(Vector3 p)
    {
        // Floor and not a bare cast, so that -0.5 belongs to cell -1 and the noise runs on
        // smoothly through 0.
        int x = (int)Floor(p.X), y = (int)Floor(p.Y), z = (int)Floor(p.Z);
        var t = p - new Vector3(x, y, z);
        t = t * t * (new Vector3(3) - (2 * t));
        return float.Lerp(float.Lerp(Row(y, z), Row(y + 1, z), t.Y), float.Lerp(Row(y, z + 1), Row(y + 1, z + 1), t.Y), t.Z);

        float Row(int j, int k) => float.Lerp(Hash(x, j, k), Hash(x + 1, j, k), t.X);
    }

    /// <summary>
    /// Reads the next index up as well, so both must lie in the grid and the caller clamps first.
    /// </summary>
    public static float Between(float[,] grid, Vector2 at)
    {
        int i = (int)at.X, j = (int)at.Y;
        float u = at.X - i, v = at.Y - j;
        return float.Lerp(float.Lerp(grid[i, j], grid[i + 1, j], u), float.Lerp(grid[i, j + 1], grid[i + 1, j + 1], u), v);
    }

    public static Vector3 Colour(string text) => SKColor.TryParse(text, out var c)
        ? new Vector3(c.Red, c.Green, c.Blue) / 255
        : throw new FormatException($"\"{text}\" is no colour.");

    public static string Invariant(FormattableString text) => FormattableString.Invariant(text);

    public static string? Text(this XElement e, string name) => (string?)e.Attribute(name);

    public static float Number(this XElement e, string name, float usual = 0) => (float?)e.Attribute(name) ?? usual;

    public static float[] Numbers(this XElement e, string name) =>
    [
        .. (e.Text(name) ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
            .Select(number => float.Parse(number, CultureInfo.InvariantCulture)),
    ];

    public static Vector3 Vector(this XElement e, string name, float usual = 0) => e.Numbers(name) switch
    {
        [] => new(usual),
        [var all] => new(all),
        [var x, var y, var z] => new(x, y, z),
        _ => throw new FormatException($"{name}=\"{e.Text(name)}\" takes one number or three."),
    };

    public static void SetArea(this XElement svg, SKRect area)
    {
        svg.SetAttributeValue("width", area.Width);
        svg.SetAttributeValue("height", area.Height);
        svg.SetAttributeValue("viewBox", Invariant($"{area.Left} {area.Top} {area.Width} {area.Height}"));
    }
}
