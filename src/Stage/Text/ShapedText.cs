/*
 * Cuts a text into words, gaps and line ends and gives each letter a place counted from its word's
 * start, so that TextLayout can break lines at different widths from one result. Shape reads the
 * rich text, settles the direction, then hands stretch after stretch to AddGap or AddLetters.
 * AddLetters splits by direction and passes each part to AddRuns or AddRightToLeft, which lead to
 * AddOwn or AddForeign. These append to the shared glyph list, widen the word and note in _follows
 * and _followsForeign what it ends with. Each call of Shape replaces the earlier result.
 */
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>A text cut into words whose letters have found their shapes and distances. It fits every size and width.</summary>
internal sealed class ShapedText
{
    /// <summary>
    /// In hundredths of the text size, for neighbours inside a word whose distance no typeface
    /// knows.
    /// </summary>
    private const float GapBetweenScripts = 12;

    private readonly RichText _rich = new();
    private readonly List<TextWord> _words = [];
    private readonly List<TextGlyph> _glyphs = [];
    private readonly List<ShapedGlyph> _shaped = [];
    private float _pen;

    /// <summary>The letter of ours that the word ends with so far, or -1: the next one keeps the right distance to it.</summary>
    private int _follows = -1;

    /// <summary>True where the word ends so far with letters of another font, which bring their own distances.</summary>
    private bool _followsForeign;

    public string Text => _rich.Text;

    /// <summary>
    /// A view into the list itself, so it must not be kept across a call of Shape, which clears and
    /// refills the list.
    /// </summary>
    public Span<TextWord> Words => CollectionsMarshal.AsSpan(_words);

    public Span<TextGlyph> Glyphs => CollectionsMarshal.AsSpan(_glyphs);

    /// <summary>
    /// Takes the number stored in TextGlyph.Look, not a position in the text.
    /// </summary>
    public TextLook Look(int index) => _rich.Looks[index].Look;

    public bool IsRightToLeft { get; private set; }

    public void Shape(string source, bool hasTags, float size, float usedPen)
    {
        _pen = usedPen;
        _rich.Read(source, hasTags, size);
        _words.Clear();
        _glyphs.Clear();
        var text = _rich.Text;
        // The first letter decides for the whole text, and digits and signs before it don't count.
        // Without any letter it stays left to right. This must be settled before words are cut, as
        // gaps and words are measured by it.
        IsRightToLeft = false;
        foreach (var sign in text)
        {
            if (!char.IsLetter(sign)) continue;
            IsRightToLeft = Scripts.IsRightToLeft(sign);
            break;
        }

        var isJapanese = Scripts.IsJapanese(text);
        for (var i = 0; i < text.Length;)
        {
            var end = EndOfWord(text, i, isJapanese, out var what);
            if (what == TextWord.Kind.Letters) AddLetters(text, i, end);
            else AddGap(text, i, end, what);
            i = end;
        }
    }

    private static int EndOfWord(string text, int first, bool isJapanese, out TextWord.Kind what)
    {
        var sign = text[first];
        if (sign is '\n' or '\r')
        {
            what = TextWord.Kind.LineEnd;
            // A \r\n pair is one line end of two characters; otherwise it would make an empty
            // line.
            return sign == '\r' && first + 1 < text.Length && text[first + 1] == '\n' ? first + 2 : first + 1;
        }

        // The first character is taken unasked, so a word is never empty and the loop in Shape
        // moves on.
        var end = first + 1;
        if (IsBlank(sign))
        {
            what = TextWord.Kind.Space;
            while (end < text.Length && IsBlank(text[end])) end++;
            return end;
        }

        what = TextWord.Kind.Letters;
        while (end < text.Length && HoldsTogether(text, end, isJapanese)) end++;
        return end;
    }

    private static bool HoldsTogether(string text, int index, bool isJapanese) =>
        !IsBlank(text[index]) && text[index] is not ('\n' or '\r') && !Scripts.MayBreakBefore(text, index, isJapanese);

    private static bool IsBlank(char sign) => sign is ' ' or '\t' or '\u3000' or '\u200B';

    private static TextWord.Way WayOf(char sign)
    {
        if (Scripts.IsRightToLeft(sign)) return TextWord.Way.Left;
        return char.IsLetter(sign) ? TextWord.Way.Right : TextWord.Way.Any;
    }

    /// <summary>
    /// A gap gets no glyphs, by which TextLayout knows the blanks that take no room at a line's
    /// end. The look of its first character sets the scale for all of it.
    /// </summary>
    private void AddGap(string text, int first, int end, TextWord.Kind what)
    {
        var look = LookAt(first);
        var scale = _rich.Looks[look].Look.Scale;
        var word = new TextWord
        {
            What = what,
            FirstSign = first,
            Signs = end - first,
            FirstGlyph = _glyphs.Count,
            Scale = scale,
        };
        for (var i = first; i < end && what == TextWord.Kind.Space; i++) word.Width += Typeface.Own.Blank(text[i]) * scale;

        // Upright neighbours want a wider blank than round ones to look the same.
        if (what == TextWord.Kind.Space && first > 0 && end < text.Length)
            word.Width += (Side(text[first - 1], !IsRightToLeft) + Side(text[end], IsRightToLeft) - 7) * scale;

        _words.Add(word);
    }

    /// <summary>The room a letter keeps towards a blank on its right or left. Letters of other fonts bring their own.</summary>
    private static float Side(char sign, bool isRight)
    {
        var number = Typeface.Own.Number(sign);
        // Neutral: two such neighbours give 3.5 + 3.5 - 7 = 0 and leave the blank as it is.
        if (number < 0) return 3.5f;
        var (left, right) = Typeface.Own.Sides(number);
        return isRight ? right : left;
    }

    /// <summary>Adds a word; where its direction changes inside, several that hold together.</summary>
    private void AddLetters(string text, int first, int end)
    {
        for (var at = first; at < end;)
        {
            // The first letter with a direction sets it for the part, signs and digits join in,
            // and a letter of the other direction ends it. From left to right, "abc12" followed by
            // Hebrew gives "abc12" and then the Hebrew part.
            var way = TextWord.Way.Any;
            var stop = at;
            for (; stop < end; stop++)
            {
                var next = WayOf(text[stop]);
                if (next == TextWord.Way.Any || next == way) continue;
                if (way != TextWord.Way.Any) break;
                way = next;
            }

            // In a line from right to left, "abc!" becomes "abc" and "!", and the sign left over
            // is then given the line's direction.
            if (IsRightToLeft && way == TextWord.Way.Right) stop = BeforeSigns(text, at, stop);
            else if (IsRightToLeft && at > first && way == TextWord.Way.Any) way = TextWord.Way.Left;
            // Only the first part may begin a line, which holds the parts together. Scale starts
            // at 0 because Begin raises it to the largest used.
            var word = new TextWord
            {
                MayBegin = at == first, Direction = way, FirstSign = at, Signs = stop - at, FirstGlyph = _glyphs.Count, Scale = 0,
            };
            _follows = -1;
            _followsForeign = false;
            var isRightToLeft =
                way == TextWord.Way.Left || (way == TextWord.Way.Any && IsRightToLeft && !IsAmongForeign(text, at, stop));
            if (isRightToLeft) AddRightToLeft(text, at, stop, ref word);
            else AddRuns(text, at, stop, ref word);
            word.Glyphs = _glyphs.Count - word.FirstGlyph;

            // A line may break after a hyphen; where it doesn't, the next letter keeps its distance.
            if (IsRightToLeft) word.Width += at > first ? GapBetweenScripts * word.Scale : 0;
            else if (_follows >= 0
                && stop < text.Length
                && Typeface.Own.Number(text[stop]) is >= 0 and var next
                && !IsBlank(text[stop]))
                word.Width +=
                    (Typeface.Own.Step(_follows, next) - Typeface.Own.Ink(_follows).Right + Typeface.Own.Ink(next).Left)
                        * word.Scale;
            // The list keeps a copy of the struct, so width and glyph count must be final here.
            _words.Add(word);
            at = stop;
        }
    }

    /// <summary>
    /// What closes a foreign word in a line from right to left belongs to that line, unless more foreign words follow.
    /// </summary>
    private static int BeforeSigns(string text, int first, int end)
    {
        // The search runs on past the word, over blanks and line ends, to the next letter of
        // either direction.
        for (var i = end; i < text.Length; i++)
        {
            if (WayOf(text[i]) == TextWord.Way.Right) return end;
            if (WayOf(text[i]) == TextWord.Way.Left) break;
        }

        var stop = end;
        while (stop > first && text[stop - 1] is '.' or ',' or ':' or ';' or '!' or '?' or '…') stop--;
        return stop;
    }

    /// <summary>A number between two foreign words reads as they do, with its signs.</summary>
    private static bool IsAmongForeign(string text, int first, int end)
    {
        while (first > 0 && WayOf(text[first - 1]) == TextWord.Way.Any) first--;
        while (end < text.Length && WayOf(text[end]) == TextWord.Way.Any) end++;
        return first > 0
            && end < text.Length
            && WayOf(text[first - 1]) == TextWord.Way.Right
            && WayOf(text[end]) == TextWord.Way.Right;
    }

    private void AddRuns(string text, int first, int end, ref TextWord word)
    {
        for (var at = first; at < end;)
        {
            var look = LookAt(at);
            // A run stays within one look; the last look reaches to the end.
            var lookEnd = look + 1 < _rich.Looks.Count ? Math.Min(end, _rich.Looks[look + 1].First) : end;
            var isOwn = Typeface.Own.Has(text[at]);
            var stop = at + 1;
            while (stop < lookEnd && Typeface.Own.Has(text[stop]) == isOwn) stop++;
            if (isOwn) AddOwn(text, at, stop, look, ref word, mirrored: false);
            else AddForeign(text[at..stop], at, false, look, ref word);
            at = stop;
        }
    }

    /// <summary>
    /// Such words are laid out from their end, so that every letter stands where it is seen. Only numbers run the other way.
    /// </summary>
    private void AddRightToLeft(string text, int first, int end, ref TextWord word)
    {
        // Goes from the last character to the first while places grow rightward, so the last
        // letter read stands leftmost. Numbers go through AddRuns whole, which keeps their digits
        // in order.
        for (var at = end; at > first;)
        {
            var look = LookAt(at - 1);
            var lookStart = Math.Max(first, _rich.Looks[look].First);
            var start = Scripts.StartOfNumber(text, first, at);
            if (start < at)
            {
                AddRuns(text, start, at, ref word);
            }
            else if (IsOwnInRightToLeft(text[at - 1]))
            {
                start = at - 1;
                AddOwn(text, start, at, look, ref word, mirrored: true);
            }
            else
            {
                while (start > lookStart && !IsOwnInRightToLeft(text[start - 1]) && !char.IsDigit(text[start - 1])) start--;
                AddForeign(text[start..at], start, true, look, ref word);
            }

            at = start;
        }
    }

    /// <summary>
    /// Letters go to the shaper even where our typeface has them.
    /// </summary>
    private static bool IsOwnInRightToLeft(char sign) => Typeface.Own.Has(sign) && !char.IsLetter(sign);

    private void AddOwn(string text, int first, int end, int look, ref TextWord word, bool mirrored)
    {
        var face = Typeface.Own;
        var style = _rich.Looks[look].Look;
        // A pen wider than usual by 1 adds 2 between letters; a thinner one takes nothing away.
        var tracking = 2 * Math.Max(0, _pen + style.Heavier - Glyph.UsualPen);
        var at = Begin(ref word, style.Scale);
        var before = -1;
        for (var i = first; i < end; i++)
        {
            var number = face.Number(mirrored ? Scripts.Mirror(text[i]) : text[i]);
            var ink = face.Ink(number);
            // Inside a run, steps go from origin to origin. A first letter with none of ours
            // before it is shifted so that its ink, not its origin, begins at the place. After a
            // run of ours the old origin is found from the word's end: width 100, ink right 50 and
            // step 60 put the new origin at 110, without tracking and at scale 1.
            if (before >= 0) at += (face.Step(before, number) + tracking) * style.Scale;
            else if (_follows < 0) at -= ink.Left * style.Scale;
            else at = word.Width + ((face.Step(_follows, number) - face.Ink(_follows).Right + tracking) * style.Scale);
            var inkEnd = at + (ink.Right * style.Scale);
            _glyphs.Add(new() { Shape = face[number], Sign = i, Look = look, X = at, End = inkEnd, Scale = style.Scale });
            // A letter may end before the one it follows, and the word must not shrink then.
            word.Width = Math.Max(word.Width, inkEnd);
            before = number;
        }

        _follows = before;
        _followsForeign = false;
    }

    private void AddForeign(string piece, int first, bool isRightToLeft, int look, ref TextWord word)
    {
        _shaped.Clear();
        Lettering.Current.Shaper.Shape(piece, isRightToLeft, _shaped);
        var style = _rich.Looks[look].Look;
        var end = word.Width;
        var next = Begin(ref word, style.Scale);
        // At width 40 and scale 1, this starts at 52 after our letters but at 40 after foreign
        // ones, whose advances already hold the distance. Begin is needed in both cases, as it
        // also raises the word's scale.
        var at = _followsForeign ? end : next;
        _follows = -1;
        _followsForeign = true;
        foreach (var letter in _shaped)
        {
            // The shaper counts characters within the piece, so first is added to get the position
            // in the whole text.
            _glyphs.Add(new()
            {
                Shape = letter.Glyph, Sign = first + letter.Index, Look = look, Scale = style.Scale,
                X = at + (letter.Offset.X * style.Scale), Y = letter.Offset.Y * style.Scale,
                End = at + (letter.Advance * style.Scale),
            });
            at += letter.Advance * style.Scale;
        }

        word.Width = at;
    }

    private static float Begin(ref TextWord word, float scale)
    {
        word.Scale = Math.Max(word.Scale, scale);
        // Width 0 means that nothing stands in the word yet, so no gap is due.
        return word.Width == 0 ? 0 : word.Width + (GapBetweenScripts * scale);
    }

    /// <summary>
    /// Finds the last look that begins at or before the character: with looks from 0 and 5,
    /// character 4 gets the first and 5 the second. It relies on looks sorted by First, with one
    /// that covers the text's start; otherwise the index would fall below 0.
    /// </summary>
    private int LookAt(int sign)
    {
        var look = _rich.Looks.Count - 1;
        while (_rich.Looks[look].First > sign) look--;
        return look;
    }
}
