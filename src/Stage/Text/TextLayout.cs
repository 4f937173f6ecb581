using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Sets a shaped text in lines. All results are in the units of the label, with y growing upward from its top.</summary>
internal sealed class TextLayout
{
    private readonly List<Piece> _pieces = [];
    private readonly List<Line> _lines = [];
    private readonly List<Letter> _letters = [];
    private readonly List<int> _order = [];

    /// <summary>Words that begin a line in any case.</summary>
    private int[] _starts = [];

    public Vector2 Size { get; private set; }

    /// <summary>True where a word had to be torn apart.</summary>
    public bool TearsWords { get; private set; }

    public Span<Letter> Letters => CollectionsMarshal.AsSpan(_letters);

    public Span<Line> Lines => CollectionsMarshal.AsSpan(_lines);

    /// <param name="text">What to set.</param>
    /// <param name="size">How large.</param>
    /// <param name="width">Where lines end; infinity where they don't.</param>
    public void Break(ShapedText text, float size, float width)
    {
        _pieces.Clear();
        _lines.Clear();
        TearsWords = false;
        var unit = size / 100;
        var room = (width / unit) + 0.01f;
        var words = text.Words;
        var line = new Line { Scale = 1 };
        var at = 0f;
        for (var i = 0; i < words.Length; i++)
        {
            ref readonly var word = ref words[i];
            if (word.What == TextWord.Kind.LineEnd)
            {
                EndLine(ref line, ref at);
                line.FirstSign = word.FirstSign + word.Signs;
                continue;
            }

            if (word.What == TextWord.Kind.Letters)
            {
                if (word.MayBegin && line.Pieces > 0 && (at + WidthWithFollowers(words, i) > room || _starts.Contains(i)))
                    EndLine(ref line, ref at, word.FirstSign);
                if (word.Direction != TextWord.Way.Left && at + word.Width > room)
                {
                    Tear(text, i, room, ref line, ref at);
                    continue;
                }
            }

            var whole = new Piece { Word = i, FirstGlyph = word.FirstGlyph, Glyphs = word.Glyphs, Width = word.Width };
            Add(ref line, ref at, whole, word.Scale);
        }

        EndLine(ref line, ref at);
        float height = 0, widest = 0;
        foreach (ref var one in Lines)
        {
            one.Height = one.Scale * size * (Typeface.Ascent + Typeface.Descent) / 100;
            one.Width *= unit;
            height += one.Height;
            widest = Math.Max(widest, one.Width);
        }

        Size = new(widest, height);
    }

    /// <summary>
    /// Sets a broken text anew in as many lines, which are then about as long as each other: a centred one always, others where a
    /// word would stand alone on the last line.
    /// </summary>
    public void EvenOut(ShapedText text, float size, float width, bool isCentred)
    {
        if (_lines.Count == 1 || TearsWords || (!isCentred && _lines[^1].Width > Size.X / 2)) return;
        _starts = LineBreaks.Find(text, (width / size * 100) + 0.01f, _lines.Count);
        if (_starts.Length > 0) Break(text, size, float.PositiveInfinity);
        _starts = [];
    }

    /// <summary>
    /// Gives every letter its place in a box of this size. Lines from right to left begin below each other even at the left edge.
    /// </summary>
    public void Place(ShapedText text, float size, Vector2 box, Alignment alignment)
    {
        _letters.Clear();
        var unit = size / 100;
        var share = alignment.FromUpperLeft();
        var y = -(box.Y - Size.Y) * share.Y;
        foreach (ref var line in Lines)
        {
            var extra = line.Height - (line.Scale * size * (Typeface.Ascent + Typeface.Descent) / 100);
            line.Baseline = y - (extra / 2) - (line.Scale * size * Typeface.Ascent / 100);
            line.Left = text.IsRightToLeft && share.X == 0 ? Size.X - line.Width : (box.X - line.Width) * share.X;
            Sort(text, line);
            var x = line.Left;
            foreach (var index in _order)
            {
                var piece = _pieces[index];
                foreach (ref readonly var glyph in text.Glyphs.Slice(piece.FirstGlyph, piece.Glyphs))
                {
                    _letters.Add(new()
                    {
                        Shape = glyph.Shape, Sign = glyph.Sign, Look = glyph.Look, Unit = unit * glyph.Scale,
                        Place = new(x + ((glyph.X - piece.Start) * unit), line.Baseline + (glyph.Y * unit)),
                        End = x + ((glyph.End - piece.Start) * unit),
                    });
                }

                x += piece.Width * unit;
            }

            y -= line.Height;
        }
    }

    private static float WidthWithFollowers(Span<TextWord> words, int index)
    {
        var width = words[index].Width;
        while (++index < words.Length && words[index] is { What: TextWord.Kind.Letters, MayBegin: false })
        {
            width += words[index].Width;
        }
        return width;
    }

    private void Add(ref Line line, ref float at, Piece piece, float scale)
    {
        if (line.Pieces++ == 0) line.Scale = scale;
        else line.Scale = Math.Max(line.Scale, scale);
        _pieces.Add(piece);
        at += piece.Width;
    }

    /// <summary>Sets a word that is longer than a whole line.</summary>
    private void Tear(ShapedText text, int index, float room, ref Line line, ref float at)
    {
        var word = text.Words[index];
        var glyphs = text.Glyphs.Slice(word.FirstGlyph, word.Glyphs);
        var piece = new Piece { Word = index, FirstGlyph = word.FirstGlyph };
        for (var i = 0; i < glyphs.Length; i++)
        {
            if (at + glyphs[i].End - piece.Start > room && (piece.Glyphs > 0 || line.Pieces > 0))
            {
                TearsWords = true;
                if (piece.Glyphs > 0) Add(ref line, ref at, piece, word.Scale);
                EndLine(ref line, ref at, glyphs[i].Sign);
                piece = new() { Word = index, FirstGlyph = word.FirstGlyph + i, Start = i > 0 ? glyphs[i - 1].End : 0 };
            }

            piece.Glyphs++;
            piece.Width = glyphs[i].End - piece.Start;
        }

        Add(ref line, ref at, piece, word.Scale);
    }

    private void EndLine(ref Line line, ref float at, int nextSign = 0)
    {
        // Blanks at the end take no room.
        line.FirstPiece = _pieces.Count - line.Pieces;
        line.Width = at;
        line.Blanks = 0;
        for (var i = _pieces.Count - 1; i >= line.FirstPiece && _pieces[i].Glyphs == 0; i--)
        {
            line.Width -= _pieces[i].Width;
            line.Blanks++;
        }

        _lines.Add(line);
        line = new() { Scale = line.Scale, FirstSign = nextSign };
        at = 0;
    }

    /// <summary>Puts the pieces of a line in the order in which they are seen.</summary>
    private void Sort(ShapedText text, in Line line)
    {
        _order.Clear();
        var count = line.Pieces - line.Blanks;
        for (var i = 0; i < count; i++) _order.Add(line.FirstPiece + i);
        var against = text.IsRightToLeft ? TextWord.Way.Right : TextWord.Way.Left;
        var isMixed = text.IsRightToLeft;
        for (var i = 0; i < count && !isMixed; i++) isMixed = Way(text, line, i) == against;
        if (!isMixed) return;

        // Words against the line's direction keep their own order among themselves, with what stands between them.
        if (text.IsRightToLeft) _order.Reverse();
        for (var i = 0; i < count; i++)
        {
            if (Way(text, line, i) != against) continue;
            var last = i;
            for (var j = i + 1; j < count; j++)
            {
                var way = Way(text, line, j);
                if (way == against) last = j;
                else if (way != TextWord.Way.Any) break;
            }

            _order.Reverse(text.IsRightToLeft ? count - 1 - last : i, last - i + 1);
            i = last;
        }
    }

    private TextWord.Way Way(ShapedText text, in Line line, int index) =>
        text.Words[_pieces[line.FirstPiece + index].Word].Direction;

    /// <summary>A word or a part of it on one line.</summary>
    private struct Piece
    {
        public int Word, FirstGlyph, Glyphs;
        public float Start, Width;
    }

    internal struct Line
    {
        public int FirstSign, FirstPiece, Pieces, Blanks;
        public float Scale, Width, Height, Left, Baseline;
    }

    internal struct Letter
    {
        public Glyph Shape;
        public int Sign, Look;

        /// <summary>A hundredth of its text size.</summary>
        public float Unit;
        public Vector2 Place;
        public float End;
        public GlyphAtlas.Cell? Cell;
    }
}
