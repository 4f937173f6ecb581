/*
 * Escapes file paths into addresses, and makes small textures of one colour that are shared
 * through a dictionary of the current World.
 */
namespace Velkit.Utils;

/// <summary>Addresses of local files, and pictures of one colour.</summary>
public static class AssetManager
{
    private const int Side = 4;

    public static string GetFileURL(string filePath) => string.Concat(
        (filePath.StartsWith("jar:file://", StringComparison.Ordinal) ? filePath : "file://" + filePath).EnumerateRunes()
        .Select(sign =>
            sign.IsAscii && ":/?#[]@!$&'()*+,;=".Contains((char)sign.Value) ? $"{sign}" : Uri.EscapeDataString($"{sign}")));

    /// <summary>One for each colour, kept for good.</summary>
    public static Texture GetSmallTexture(Color colour)
    {
        var textures = World.Current.Single<Dictionary<Color, Texture>>();
        if (textures.TryGetValue(colour, out var known)) return known;
        // The colour is multiplied by its alpha: white at alpha 0.5 gives 128 in all four bytes.
        float[] pixel = [colour.R * colour.A, colour.G * colour.A, colour.B * colour.A, colour.A];
        return textures[colour] =
            new($"small {colour}", Side, Side,
                () => Enumerable.Range(0, Side * Side * 4).Select(i => (byte)MathF.Round(pixel[i % 4] * 255)).ToArray());
    }
}
