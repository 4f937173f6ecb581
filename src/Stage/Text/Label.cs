using System.Numerics;

namespace Stage;

/// <summary>
/// A text in a rectangle, in our own letters and, where those end, in the fonts of the system. Tags change parts of it:
/// b, size, color, outline and shadow.
/// </summary>
public sealed class Label : Graphic, ILayoutContent
{
    private ShapedText _shaped = new();
    private TextLayout _layout = new();
    private string _text = "";
    private float _size = 36, _fitMin = 12, _weight = 11.5f;
    private bool _fits, _wraps = true, _hasTags = true;
    private Alignment _alignment = Alignment.MiddleCenter;
    private bool _isShaped, _isPlaced;
    private int _placedShape = -1;
    private float _shownSize;

    public Label()
    {
        CatchesPointer = false;
    }

    public string Text
    {
        get => _text;
        set => Change(ref _text, value ?? "");
    }

    /// <summary>The height of a line's letters with room for accents, in canvas units: capitals are 0.72 of it.</summary>
    public float Size
    {
        get => _size;
        set => Change(ref _size, Math.Max(1, value));
    }

    /// <summary>
    /// True makes the text as large as its rectangle allows, between <see cref="FitMin"/> and <see cref="Size"/>.
    /// </summary>
    public bool Fits
    {
        get => _fits;
        set => Change(ref _fits, value);
    }

    public float FitMin
    {
        get => _fitMin;
        set => Change(ref _fitMin, value);
    }

    public Alignment Alignment
    {
        get => _alignment;
        set => Change(ref _alignment, value);
    }

    /// <summary>True breaks lines at the width of the rectangle.</summary>
    public bool Wraps
    {
        get => _wraps;
        set => Change(ref _wraps, value);
    }

    /// <summary>False shows tags as they are written.</summary>
    public bool HasTags
    {
        get => _hasTags;
        set => Change(ref _hasTags, value);
    }

    /// <summary>Somebody's own words, such as a name, to put into a text: what looks like a tag in them shows as typed.</summary>
    public static string AsTyped(string words) => RichText.Literal(words);

    /// <summary>The width of the pen in hundredths of the size: 11 for running text, 13 on buttons, 15 in titles.</summary>
    public float Weight
    {
        get => _weight;
        set => Change(ref _weight, value);
    }

    /// <summary>True while somebody writes the text: words then stay where they were typed.</summary>
    internal bool IsTyped { get; set; }

    public Color Color { get; set; } = Color.Hex("#4a2a12");

    /// <summary>Where given, the letters run from the colour at their top to this one at the baseline.</summary>
    public Color? LowerColor { get; set; }

    public TextOutline? Outline { get; set; }

    public TextShadow? Shadow { get; set; }

    /// <summary>The size it is shown in: smaller than its own where it had to fit.</summary>
    public float ShownSize
    {
        get
        {
            Place();
            return _shownSize;
        }
    }

    /// <summary>How wide its longest line is.</summary>
    public float ShownWidth
    {
        get
        {
            Place();
            return _layout.Size.X;
        }
    }

    /// <summary>How wide it would be in one line.</summary>
    public float PreferredWidth
    {
        get
        {
            Shape();
            _layout.Break(_shaped, _size, float.PositiveInfinity);
            _isPlaced = false;
            return _layout.Size.X;
        }
    }

    /// <summary>How high it is at its own size, in lines as wide as its rectangle.</summary>
    public float PreferredHeight
    {
        get
        {
            Shape();
            _layout.Break(_shaped, _size, WrapWidth);
            _isPlaced = false;
            return _layout.Size.Y;
        }
    }

    public int LineCount
    {
        get
        {
            Place();
            return _layout.Lines.Length;
        }
    }

    /// <summary>The text as it is shown, without tags.</summary>
    public string ShownText
    {
        get
        {
            Shape();
            return _shaped.Text;
        }
    }

    private float WrapWidth => _wraps ? Rect.Width : float.PositiveInfinity;

    public LayoutSize Measure(int axis) => new(0, axis == 0 ? PreferredWidth : PreferredHeight);

    /// <summary>
    /// Where a caret before this character stands, in the units of the label: x, the baseline's y, and the text size.
    /// </summary>
    public (Vector2 Place, float Size) CaretAt(int index)
    {
        Place();
        var lines = _layout.Lines;
        var line = lines.Length - 1;
        while (line > 0 && lines[line].FirstSign > index) line--;
        var way = _shaped.IsRightToLeft ? -1 : 1;
        var at = lines[line].Left + (way < 0 ? lines[line].Width : 0);
        foreach (ref readonly var letter in _layout.Letters)
        {
            if (letter.Sign < lines[line].FirstSign || letter.Sign >= index) continue;
            at = way < 0 ? Math.Min(at, letter.Place.X - (3 * letter.Unit)) : Math.Max(at, letter.End + (3 * letter.Unit));
        }

        // Blanks have no letters of their own.
        for (var i = index - 1; i >= lines[line].FirstSign && i < _shaped.Text.Length && _shaped.Text[i] == ' '; i--)
            at += way * 0.34f * _shownSize;
        return (Corner + new Vector2(at, lines[line].Baseline), _shownSize);
    }

    /// <summary>The character before which a caret stands nearest to a point of the label.</summary>
    public int IndexAt(Vector2 point)
    {
        var best = 0;
        var nearest = float.MaxValue;
        for (var i = 0; i <= ShownText.Length; i++)
        {
            var caret = CaretAt(i).Place + new Vector2(0, _shownSize * 0.3f);
            var distance = Math.Abs(caret.X - point.X) + (Math.Abs(caret.Y - point.Y) * 10);
            if (distance >= nearest) continue;
            nearest = distance;
            best = i;
        }

        return best;
    }

    public override void Draw(DrawBrush brush)
    {
        if (_text.Length == 0) return;
        Place();
        LetterPainter.Draw(brush, this, _shaped, _layout.Letters, Corner);
    }

    protected override void OnCopied()
    {
        _shaped = new();
        _layout = new();
        _isShaped = _isPlaced = false;
    }

    /// <summary>The upper left corner.</summary>
    private Vector2 Corner
    {
        get
        {
            var rect = Rect.Rect;
            return new(rect.X, rect.Top);
        }
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        _isShaped = _isPlaced = false;
        AskForLayout();
    }

    private void Shape()
    {
        if (_isShaped) return;
        _isShaped = true;
        _isPlaced = false;
        _shaped.Shape(_text, _hasTags, _size, _weight / 2);
    }

    private void Place()
    {
        Shape();
        var rect = Rect;
        if (_isPlaced && _placedShape == rect.ShapeVersion) return;
        _isPlaced = true;
        _placedShape = rect.ShapeVersion;
        _shownSize = _fits ? FindSize(rect.Size) : _size;
        _layout.Break(_shaped, _shownSize, WrapWidth);
        if (!IsTyped)
        {
            _layout.EvenOut(_shaped, _shownSize, rect.Width, isCentred: _alignment.FromUpperLeft().X == 0.5f);
        }
        _layout.Place(_shaped, _shownSize, rect.Size, _alignment);
    }

    private float FindSize(Vector2 room)
    {
        float high = _size, low = Math.Min(_fitMin, high);
        if (FitsAt(high, room)) return high;
        while (high - low > 0.5f)
        {
            var middle = (low + high) / 2;
            if (FitsAt(middle, room)) low = middle;
            else high = middle;
        }

        return low;
    }

    private bool FitsAt(float tried, Vector2 room)
    {
        _layout.Break(_shaped, tried, WrapWidth);
        return !_layout.TearsWords && _layout.Size.X <= room.X + 0.01f && _layout.Size.Y <= room.Y + 0.01f;
    }
}
