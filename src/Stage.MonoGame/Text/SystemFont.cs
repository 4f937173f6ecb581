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

    private readonly SKTypeface face;
    private readonly SKFont outlines;
    private readonly Blob blob;
    private readonly Face shapes;
    private readonly Font shaper;
    private readonly Dictionary<ushort, Glyph> glyphs = [];

    private SystemFont(SKTypeface face, string language)
    {
        this.face = face;
        Language = language;
        outlines = new(face, 100) { Hinting = SKFontHinting.None, LinearMetrics = true };
        blob = face.OpenStream(out var index).ToHarfBuzzBlob();
        shapes = new(blob, index) { Index = index, UnitsPerEm = face.UnitsPerEm };
        shaper = new(shapes);
        shaper.SetScale(face.UnitsPerEm, face.UnitsPerEm);
        shaper.SetFunctionsOpenType();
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
            if (face.FamilyName == family && font.Has(sign)) return font;
            font.Dispose();
        }

        string[]? languages = language.Length > 0 ? [language] : null;
        var any = SKFontManager.Default.MatchCharacter(null, style, languages, sign);
        return any == null ? null : new(any, language);
    }

    public bool Has(int sign) => outlines.ContainsGlyph(sign);

    public void Shape(HarfBuzzSharp.Buffer buffer) => shaper.Shape(buffer);

    public Glyph Find(ushort number)
    {
        if (glyphs.TryGetValue(number, out var glyph)) return glyph;
        return glyphs[number] = new(
            () =>
            {
                using var path = outlines.GetGlyphPath(number);
                return path == null ? ([], []) : GlyphOutline.Read(path);
            },
            isFilled: true);
    }

    public void Dispose()
    {
        shaper.Dispose();
        shapes.Dispose();
        blob.Dispose();
        outlines.Dispose();
        face.Dispose();
    }

    private static string[] FamiliesFor(int sign, string language) => sign switch
    {
        >= 0x0600 and <= 0x08FF or >= 0xFB50 and <= 0xFEFC => Arabic,
        >= 0x3040 and <= 0x30FF => Japanese,
        >= 0x1100 and <= 0x11FF or >= 0x3130 and <= 0x318F or >= 0xAC00 and <= 0xD7A3 => Korean,
        >= 0x2E80 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0xFE30 and <= 0xFFEF => language switch
        {
            "ja" => Japanese,
            "ko" => Korean,
            "zh-Hant" => Traditional,
            _ => Chinese,
        },
        _ => [],
    };
}
