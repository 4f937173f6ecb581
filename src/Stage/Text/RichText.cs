/*
 * Splits a tagged text into the plain characters to show and a list of looks, each with the index
 * in the plain text where it begins. Read walks the source once and offers whatever stands between
 * "<" and ">" to TakeTag, which either changes the look or refuses, and then the "<" is kept as
 * text. Open tags lie on a stack with the look from before them, so closing one restores that
 * look. Looks starts with a plain entry at 0, on which the other methods rely when they read the
 * last one.
 */
using System.Globalization;
using System.Numerics;
using System.Text;

namespace Stage;

/// <summary>
/// Takes the tags out of a text: &lt;b&gt;, &lt;size=40&gt;, &lt;color=#ff8a7a&gt;, &lt;outline=#5d1f74,6&gt; and
/// &lt;shadow=#3a1046,0,-5&gt;, each until its closing tag. Whatever is no tag stays.
/// </summary>
internal sealed class RichText
{
    /// <summary>
    /// Added to half the stroke's width, so a bold stroke grows by 3.2 in all.
    /// </summary>
    private const float BoldPen = 1.6f;

    /// <summary>A sign without width. Behind a "&lt;" it says that no tag begins there.</summary>
    private const char Mark = '\u2060';

    private static readonly Dictionary<string, Color> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Color.White, ["black"] = Color.Black, ["red"] = new(1, 0, 0),
        ["green"] = new(0, 0.5f, 0), ["lime"] = new(0, 1, 0),
        ["blue"] = new(0, 0, 1), ["yellow"] = new(1, 0.92f, 0.016f),
        ["orange"] = new(1, 0.65f, 0), ["purple"] = new(0.5f, 0, 0.5f),
        ["cyan"] = new(0, 1, 1), ["magenta"] = new(1, 0, 1), ["grey"] = new(0.5f, 0.5f, 0.5f), ["gray"] = new(0.5f, 0.5f, 0.5f),
        ["brown"] = Color.Hex("#a52a2a"),
    };

    private readonly StringBuilder _clean = new();
    private readonly Stack<(string Tag, TextLook Before)> _open = new();

    public string Text { get; private set; } = "";

    /// <summary>From which character on each look holds.</summary>
    public List<(int First, TextLook Look)> Looks { get; } = [];

    /// <summary>
    /// The mark becomes the first character of the would-be tag, so its name matches none; Read
    /// drops the mark again, with or without tags.
    /// </summary>
    public static string Literal(string text) => text.Replace("<", $"<{Mark}");

    public void Read(string source, bool hasTags, float size)
    {
        Looks.Clear();
        Looks.Add((0, TextLook.Plain));
        if (!hasTags || !source.Contains('<'))
        {
            Text = source.Contains(Mark) ? source.Replace($"{Mark}", "") : source;
            return;
        }

        _clean.Clear();
        _open.Clear();
        for (var i = 0; i < source.Length; i++)
        {
            var end = source[i] == '<' ? source.IndexOf('>', i) : -1;
            // After a refusal only the "<" is copied and the search goes on behind it, so "<<b>"
            // shows one "<" and still turns bold.
            if (end > 0 && TakeTag(source[(i + 1)..end], size)) i = end;
            else if (source[i] != Mark) _clean.Append(source[i]);
        }

        Text = _clean.ToString();
    }

    private bool TakeTag(string tag, float size)
    {
        var look = Looks[^1].Look;
        if (tag.StartsWith('/'))
        {
            // Only the innermost open tag can be closed: in "<b><i></b>" the last tag stays as
            // text. Names are compared without values, so "</size>" closes "<size=40>".
            if (!_open.TryPeek(out var last) || last.Tag != tag[1..]) return false;
            Change(_open.Pop().Before);
            return true;
        }

        var equals = tag.IndexOf('=');
        var name = equals < 0 ? tag : tag[..equals];
        var values = equals < 0 ? [] : tag[(equals + 1)..].Trim('"').Split(',');
        TextLook next;
        switch (name)
        {
            case "b":
                next = look with { Heavier = BoldPen };
                break;
            case "i":
                // Changes nothing, but is taken as a tag so that it and its closing tag vanish
                // from the text.
                next = look;
                break;
            case "size" when values.Length == 1 && Number(values[0]) is { } wanted && wanted > 0:
                // Kept as a share of the label's size: 40 in a label of 50 gives 0.8.
                next = look with { Scale = wanted / size };
                break;
            case "color" when values.Length == 1 && ReadColor(values[0]) is { } color:
                next = look with { Color = color };
                break;
            case "outline" when values.Length is 1 or 2 && ReadColor(values[0]) is { } color:
                // A width that is missing or unreadable becomes 6.5, while an unreadable colour
                // makes the whole tag plain text.
                next = look with { Outline = new(color, values.Length > 1 ? Number(values[1]) ?? 6.5f : 6.5f) };
                break;
            case "shadow" when values.Length == 3
                && ReadColor(values[0]) is { } color
                && Number(values[1]) is { } x
                && Number(values[2]) is { } y:
                next = look with { Shadow = new(color, new Vector2(x, y)) };
                break;
            default:
                return false;
        }

        _open.Push((name, look));
        Change(next);
        return true;
    }

    private void Change(TextLook look)
    {
        // Tags without a character between them share one entry, so no look covers an empty
        // stretch: "<b><color=red>x" leaves a single bold red look at 0.
        if (Looks[^1].First == _clean.Length) Looks[^1] = (_clean.Length, look);
        else Looks.Add((_clean.Length, look));
    }

    private static float? Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    private static Color? ReadColor(string text)
    {
        if (Names.TryGetValue(text, out var known)) return known;
        // Lets through "#" with three, six or eight hexadecimal digits; null makes TakeTag refuse
        // the tag.
        if (!text.StartsWith('#') || text.Length is not (4 or 7 or 9) || !text.Skip(1).All(char.IsAsciiHexDigit)) return null;
        return Color.Hex(text);
    }
}
