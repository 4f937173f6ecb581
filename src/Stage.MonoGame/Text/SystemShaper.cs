/*
 * Turns a text into placed glyphs, using as many system fonts as its signs need. The public Shape
 * cuts the text into runs of one font each, puts the runs in visual order and has the private
 * Shape set them one by one through a shared HarfBuzz buffer. FontFor chooses the fonts and
 * remembers its answers for the current language. As the buffer and these lists are shared, calls
 * on one instance must not overlap.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using HarfBuzzSharp;

namespace Stage.MonoGame;

/// <summary>
/// Sets the scripts that our own letters do not cover in the fonts of the system, joined and in the right order.
/// </summary>
public sealed class SystemShaper : ITextShaper, IDisposable
{
    private readonly List<SystemFont> _fonts = [];
    /// <summary>
    /// The answer for each sign asked about in the current language; null means that no font was
    /// found.
    /// </summary>
    private readonly Dictionary<int, SystemFont?> _known = [];
    private readonly HarfBuzzSharp.Buffer _buffer = new();
    private string _language = "";

    /// <summary>The first use of the system's fonts takes longer than a frame may, so it comes before it is needed.</summary>
    public SystemShaper() => Task.Run(SystemFont.TryOut);

    /// <summary>"ja", "ko", "zh-Hans", "zh-Hant" or another code: one sign can look different in each.</summary>
    public string Language
    {
        get => _language;
        set
        {
            if (_language == value) return;
            _language = value;
            // The answers hold for one language only. The fonts stay open and are found again if
            // their language returns.
            _known.Clear();
        }
    }

    public void Dispose()
    {
        _buffer.Dispose();
        foreach (var font in _fonts) font.Dispose();
    }

    public void Shape(string text, bool isRightToLeft, List<ShapedGlyph> into)
    {
        var runs = new List<(int Start, int End, SystemFont? Font)>();
        for (var i = 0; i < text.Length;)
        {
            // Half of a surrogate pair standing alone decodes as U+FFFD with length 1, so the loop
            // still moves on.
            Rune.DecodeFromUtf16(text.AsSpan(i), out var sign, out var length);
            var isMark = Rune.GetUnicodeCategory(sign) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark;
            // A mark stays in the font of the letter before it, since HarfBuzz can only place it
            // on a letter within the same run.
            var font = isMark && runs.Count > 0 ? runs[^1].Font : FontFor(sign.Value);
            if (runs.Count > 0 && runs[^1].Font == font) runs[^1] = runs[^1] with { End = i + length };
            else runs.Add((i, i + length, font));
            i += length;
        }

        // HarfBuzz orders the glyphs within a run from left to right; the order of the runs
        // themselves is left to us.
        if (isRightToLeft) runs.Reverse();
        foreach (var (start, end, font) in runs)
        {
            if (font != null) Shape(text[start..end], start, isRightToLeft, font, into);
        }
    }

    public bool CanWrite(string text) => text.EnumerateRunes().All(sign => FontFor(sign.Value) != null);

    private void Shape(string text, int first, bool isRightToLeft, SystemFont font, List<ShapedGlyph> into)
    {
        _buffer.Reset();
        _buffer.AddUtf16(text);
        // Guesses the script from the letters. The direction comes from the caller, as a run alone
        // doesn't show how the whole text reads.
        _buffer.GuessSegmentProperties();
        _buffer.Direction = isRightToLeft ? Direction.RightToLeft : Direction.LeftToRight;
        if (_language.Length > 0) _buffer.Language = new(_language);
        font.Shape(_buffer);
        // After shaping, Codepoint holds a glyph number and Cluster an index into this run. With a
        // run that starts at 4, cluster 2 becomes 6 in the whole text.
        var infos = _buffer.GetGlyphInfoSpan();
        var places = _buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            into.Add(new(
                font.Find((ushort)infos[i].Codepoint),
                first + (int)infos[i].Cluster,
                places[i].XAdvance * font.Unit,
                new Vector2(places[i].XOffset, places[i].YOffset) * font.Unit));
        }
    }

    private SystemFont? FontFor(int sign)
    {
        if (_known.TryGetValue(sign, out var found)) return found;
        // An open font that has the sign goes before the list of preferred families, so the choice
        // can depend on what was set earlier.
        found = _fonts.Find(font => font.Language == _language && font.Has(sign));
        if (found == null && SystemFont.Open(sign, _language) is { } opened)
        {
            _fonts.Add(opened);
            found = opened;
        }

        if (found == null) Log.Warning($"No font of the system has the sign U+{sign:X4}.");
        // A failure is kept as well, so a missing sign is searched for and logged once, until the
        // language changes.
        return _known[sign] = found;
    }
}
