/*
 * Finds an installed font for a sign, shapes text with it and hands out its glyphs. Open goes
 * through the preferred families for the sign's script, then lets the system choose. The
 * constructor builds two views of one typeface: HarfBuzz works out glyph numbers and places, Skia
 * gives the outlines. A caller runs Shape on a buffer first, then passes the resulting numbers to
 * Find and multiplies the distances by Unit.
 */
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Stage.MonoGame;

/// <summary>One font of the system, with the letters used so far.</summary>
internal sealed class SystemFont : IDisposable
{
    // Families whose round or plain letters stand well beside our own, from the best on.
    private static readonly string[] Arabic =
    [
        "Noto Sans Arabic UI", "Noto Sans Arabic", "Noto Kufi Arabic", "Geeza Pro", "Segoe UI", "DejaVu Sans",
    ];

    private static readonly string[] Japanese =
    [
        "Hiragino Maru Gothic ProN", "Noto Sans CJK JP", "Noto Sans JP", "Source Han Sans JP", "Yu Gothic UI", "Meiryo",
    ];

    private static readonly string[] Korean =
    [
        "Noto Sans CJK KR", "Noto Sans KR", "Source Han Sans KR", "Apple SD Gothic Neo", "Malgun Gothic", "NanumGothic",
    ];

    private static readonly string[] Chinese =
    [
        "Noto Sans CJK SC", "Noto Sans SC", "Source Han Sans SC", "PingFang SC", "Microsoft YaHei UI", "WenQuanYi Micro Hei",
    ];

    private static readonly string[] Traditional =
    [
        "Noto Sans CJK TC", "Noto Sans TC", "Source Han Sans TC", "PingFang TC", "Microsoft JhengHei UI",
    ];

    private readonly SKTypeface _face;
    private readonly SKFont _outlines;
    private readonly Blob _blob;
    private readonly Face _shapes;
    private readonly Font _shaper;
    /// <summary>
    /// Keyed by the glyph number within this font, not by the sign: joined letters have numbers of
    /// their own.
    /// </summary>
    private readonly Dictionary<ushort, Glyph> _glyphs = [];

    private SystemFont(SKTypeface face, string language)
    {
        _face = face;
        Language = language;
        // At size 100 the outlines come in hundredths of the text size, the same measure that Unit
        // gives the advances. Without hinting they aren't bent to the pixels of that one size.
        _outlines = new(face, 100) { Hinting = SKFontHinting.None, LinearMetrics = true };
        // One font file can hold several faces. The index says which one this is, and HarfBuzz
        // must open the same, or its glyph numbers would not fit Skia's outlines.
        _blob = face.OpenStream(out var index).ToHarfBuzzBlob();
        _shapes = new(_blob, index) { Index = index, UnitsPerEm = face.UnitsPerEm };
        _shaper = new(_shapes);
        // With this scale HarfBuzz answers in the font's own units. In a font of 1000 units an
        // advance of 500 times a Unit of 0.1 makes 50, half the text size.
        _shaper.SetScale(face.UnitsPerEm, face.UnitsPerEm);
        _shaper.SetFunctionsOpenType();
        Unit = 100f / face.UnitsPerEm;
    }

    public string Language { get; }

    /// <summary>One unit of the font in hundredths of the text size.</summary>
    public float Unit { get; }

    public static SystemFont? Open(int sign, string language)
    {
        var style = new SKFontStyle(SKFontStyleWeight.Bold, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        foreach (var family in FamiliesFor(sign, language))
        {
            var face = SKFontManager.Default.MatchFamily(family, style);
            if (face == null) continue;
            var font = new SystemFont(face, language);
            // The system may answer with a substitute for a family it lacks, so the name is
            // compared too. A rejected font is disposed together with its typeface.
            if (face.FamilyName == family && font.Has(sign)) return font;
            font.Dispose();
        }

        string[]? languages = language.Length > 0 ? [language] : null;
        var any = SKFontManager.Default.MatchCharacter(null, style, languages, sign);
        return any == null ? null : new(any, language);
    }

    /// <summary>Opens one and sets a letter in it.</summary>
    public static void TryOut()
    {
        // A Han sign leads through a whole list of families and then through the shaping.
        const char Sign = '下';
        using var font = Open(Sign, "");
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16([Sign]);
        buffer.GuessSegmentProperties();
        font?.Shape(buffer);
    }

    public bool Has(int sign) => _outlines.ContainsGlyph(sign);

    public void Shape(HarfBuzzSharp.Buffer buffer) => _shaper.Shape(buffer);

    public Glyph Find(ushort number)
    {
        if (_glyphs.TryGetValue(number, out var glyph)) return glyph;
        // The outline is read by a function that needs _outlines, so it must not run after
        // Dispose. A glyph without a path, such as a colour picture, gets empty lists.
        return _glyphs[number] = new(
            () =>
            {
                using var path = _outlines.GetGlyphPath(number);
                return path == null ? ([], []) : GlyphOutline.Read(path);
            },
            isFilled: true);
    }

    public void Dispose()
    {
        // What was built last goes first, as the shaper rests on the face and the face on the
        // blob.
        _shaper.Dispose();
        _shapes.Dispose();
        _blob.Dispose();
        _outlines.Dispose();
        _face.Dispose();
    }

    /// <summary>
    /// The first match wins. Kana at U+3042 and Hangul at U+3131 also lie between U+2E80 and
    /// U+9FFF, so their lines must stay above the one for Han.
    /// </summary>
    private static string[] FamiliesFor(int sign, string language) => sign switch
    {
        >= 0x0600 and <= 0x08FF or >= 0xFB50 and <= 0xFEFC => Arabic,
        >= 0x3040 and <= 0x30FF => Japanese,
        >= 0x1100 and <= 0x11FF or >= 0x3130 and <= 0x318F or >= 0xAC00 and <= 0xD7A3 => Korean,
        >= 0x2E80 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0xFE30 and <= 0xFFEF => HanOf(language),
        _ => [],
    };

    /// <summary>Signs that four languages share, and write each in its own way.</summary>
    private static string[] HanOf(string language) => language switch
    {
        "ja" => Japanese,
        "ko" => Korean,
        "zh-Hant" => Traditional,
        _ => Chinese,
    };
}
