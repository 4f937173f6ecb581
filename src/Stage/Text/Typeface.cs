using System.Numerics;

namespace Stage;

/// <summary>
/// Our own letters, read from content/fonts/round.glyphs. How far two letters stand apart follows from their shapes, so that
/// every pair looks evenly spaced.
/// </summary>
public sealed class Typeface
{
    /// <summary>From the baseline to the top and to the bottom of a line, in hundredths of the text size.</summary>
    public const float Ascent = 92, Descent = 30;

    private static readonly Lazy<Typeface> Loaded = new(Load);

    private readonly Dictionary<char, int> _numbers = [];
    private readonly List<Glyph> _glyphs = [];
    private readonly List<GlyphEdges> _edges = [];
    private readonly float[] _steps;

    private Typeface(TextReader source)
    {
        var reader = new GlyphReader(source);
        foreach (var (sign, glyph) in reader.Glyphs)
        {
            _numbers[sign] = _glyphs.Count;
            _glyphs.Add(glyph);
            _edges.Add(new(glyph, reader.Spaces.GetValueOrDefault(sign)));
        }

        _steps = new float[_glyphs.Count * _glyphs.Count];
        Array.Fill(_steps, float.NaN);
    }

    public static Typeface Own => Loaded.Value;

    public IEnumerable<char> Signs => _numbers.Keys;

    public bool Has(char sign) => _numbers.ContainsKey(sign);

    /// <summary>The letter's number, or -1 where another font has to help out.</summary>
    internal int Number(char sign) => _numbers.GetValueOrDefault(sign, -1);

    internal Glyph this[int number] => _glyphs[number];

    /// <summary>How wide a blank is; 0 for one that only allows a break.</summary>
    internal float Blank(char sign)
    {
        if (sign == '\t') return 4 * Blank(' ');
        return Number(sign) is >= 0 and var number ? _edges[number].Space : 0;
    }

    /// <summary>Where its ink begins and ends.</summary>
    internal (float Left, float Right) Ink(int number) => (_edges[number].Left, _edges[number].Right);

    /// <summary>From the origin of a letter to the origin of the next one.</summary>
    internal float Step(int left, int right)
    {
        // Several threads may work out the same pair; they come to the same number.
        ref var step = ref _steps[(left * _glyphs.Count) + right];
        if (float.IsNaN(step)) step = GlyphEdges.Step(_edges[left], _edges[right]);
        return step;
    }

    /// <summary>The room a letter keeps on its left and right towards a blank.</summary>
    internal (float Left, float Right) Sides(int number)
    {
        var stem = Number('I');
        var ink = _edges[stem];
        var gapBefore = Step(stem, number) + _edges[number].Left - ink.Right;
        var gapAfter = Step(number, stem) + ink.Left - _edges[number].Right;
        return (gapBefore - GlyphEdges.HalfStemGap, gapAfter - GlyphEdges.HalfStemGap);
    }

    private static Typeface Load()
    {
        using var stream = typeof(Typeface).Assembly.GetManifestResourceStream("round.glyphs")!;
        using var reader = new StreamReader(stream);
        return new(reader);
    }
}
