using System.Numerics;

namespace Stage;

/// <summary>Stands in where no fonts are at hand: every letter is a box of the usual width for its script.</summary>
internal sealed class BoxShaper : ITextShaper
{
    private static readonly Glyph Wide = Box(88), Narrow = Box(46);

    public string Language { get; set; } = "";

    public void Shape(string text, bool isRightToLeft, List<ShapedGlyph> into)
    {
        for (var i = 0; i < text.Length; i++)
        {
            var at = isRightToLeft ? text.Length - 1 - i : i;
            if (char.IsLowSurrogate(text[at])) continue;
            var isWide = Scripts.IsWide(text[at]) || char.IsHighSurrogate(text[at]);
            into.Add(new(isWide ? Wide : Narrow, at, isWide ? 100 : 58, Vector2.Zero));
        }
    }

    public bool CanWrite(string text) => true;

    private static Glyph Box(float width) =>
        new(() => ([[new(6, 0), new(width, 0), new(width, 72), new(6, 72), new(6, 0)]], [0]));
}
