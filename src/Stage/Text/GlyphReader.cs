using System.Globalization;
using System.Numerics;

namespace Stage;

/// <summary>
/// Reads a file of letters. A line holds a sign and its path; or a sign, "=", another sign and marks to put on it. Marks are
/// lines of a word and a path round x = 0: "above" counts y from the letter's top, "below" from the baseline.
/// </summary>
internal sealed class GlyphReader
{
    private readonly Dictionary<string, (bool IsAbove, Vector2[][] Lines, float[] Thinner)> _marks = [];

    public GlyphReader(TextReader source)
    {
        var number = 0;
        while (source.ReadLine() is { } line)
        {
            number++;
            if (line.Length == 0 || line.StartsWith("// ")) continue;
            try
            {
                ReadLine(line);
            }
            catch (Exception error) when (error is FormatException or KeyNotFoundException or ArgumentOutOfRangeException)
            {
                throw new FormatException($"Line {number} of the letters, \"{line}\": {error.Message}", error);
            }
        }
    }

    public Dictionary<char, Glyph> Glyphs { get; } = [];

    /// <summary>The widths of signs without ink.</summary>
    public Dictionary<char, float> Spaces { get; } = [];

    private void ReadLine(string line)
    {
        var blank = line.IndexOf(' ');
        var name = line[..blank];
        var rest = line[blank..].Trim();
        if (name is "above" or "below")
        {
            blank = rest.IndexOf(' ');
            var (lines, thinner) = GlyphPath.Read(rest[blank..]);
            _marks.Add(rest[..blank], (name == "above", lines, thinner));
            return;
        }

        if (name.StartsWith("space"))
        {
            var sign = name.Length > 5 ? (char)int.Parse(name[5..], NumberStyles.HexNumber) : ' ';
            Glyphs.Add(sign, new(static () => ([], [])));
            Spaces.Add(sign, float.Parse(rest, CultureInfo.InvariantCulture));
            return;
        }

        if (name.Length != 1) throw new FormatException($"\"{name}\" is not a single sign.");
        if (rest.StartsWith("= "))
        {
            Glyphs.Add(name[0], Compose(rest[2..].Split(' ', StringSplitOptions.RemoveEmptyEntries)));
            return;
        }

        var path = GlyphPath.Read(rest);
        Glyphs.Add(name[0], new(() => path));
    }

    /// <summary>A letter with marks on it, each pushed sideways where a number follows its name.</summary>
    private Glyph Compose(string[] parts)
    {
        var letter = Glyphs[parts[0][0]];
        var lines = letter.Lines.ToList();
        var thinner = letter.Thinner.ToList();
        for (var i = 1; i < parts.Length; i++)
        {
            var (isAbove, markLines, markThinner) = _marks[parts[i]];
            var at = new Vector2(letter.Bounds.Center.X, isAbove ? letter.Bounds.Top : 0);
            if (i + 1 < parts.Length && float.TryParse(parts[i + 1], CultureInfo.InvariantCulture, out var aside))
            {
                at.X += aside;
                i++;
            }

            lines.AddRange(markLines.Select(line => Array.ConvertAll(line, point => point + at)));
            thinner.AddRange(markThinner);
        }

        return new(() => ([.. lines], [.. thinner]));
    }
}
