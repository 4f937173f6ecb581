using System.Numerics;

namespace Stage;

/// <summary>
/// A text in a rectangle, in our own letters and, where those end, in the fonts of the system. Tags change parts of it:
/// b, size, color, outline and shadow.
/// </summary>
public sealed class Label : Graphic, ILayoutContent
{
    private ShapedText shaped = new();
    private TextLayout layout = new();
    private string text = "";
    private float size = 36, fitMin = 12, fitMax, weight = 11.5f, lineSpacing = 1;
    private bool fits, wraps = true, hasTags = true;
    private Alignment alignment = Alignment.MiddleCenter;
    private bool isShaped, isPlaced;
    private int placedShape = -1;
    private float shownSize;

    public Label()
    {
        CatchesPointer = false;
    }

    public string Text
    {
        get => text;
        set => Change(ref text, value ?? "");
    }

    /// <summary>The height of a line's letters with room for accents, in canvas units: capitals are 0.72 of it.</summary>
    public float Size
    {
        get => size;
        set => Change(ref size, Math.Max(1, value));
    }

    /// <summary>True makes the text as large as its rectangle allows, between <see cref="FitMin"/> and <see cref="FitMax"/>.</summary>
    public bool Fits
    {
        get => fits;
        set => Change(ref fits, value);
    }

    public float FitMin
    {
        get => fitMin;
        set => Change(ref fitMin, value);
    }

    /// <summary>0 for the text's own size.</summary>
    public float FitMax
    {
        get => fitMax;
        set => Change(ref fitMax, value);
    }

    public Alignment Alignment
    {
        get => alignment;
        set => Change(ref alignment, value);
    }

    /// <summary>True breaks lines at the width of the rectangle.</summary>
    public bool Wraps
    {
        get => wraps;
        set => Change(ref wraps, value);
    }

    /// <summary>The distance of lines, as a multiple of the usual one.</summary>
    public float LineSpacing
    {
        get => lineSpacing;
        set => Change(ref lineSpacing, value);
    }

    /// <summary>False shows tags as they are written.</summary>
    public bool HasTags
    {
        get => hasTags;
        set => Change(ref hasTags, value);
    }

    /// <summary>The width of the pen in hundredths of the size: 11 for running text, 13 on buttons, 15 in titles.</summary>
    public float Weight
    {
        get => weight;
        set => Change(ref weight, value);
    }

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
            return shownSize;
        }
    }

    /// <summary>How wide it would be in one line.</summary>
    public float PreferredWidth
    {
        get
        {
            Shape();
            layout.Break(shaped, size, float.PositiveInfinity, lineSpacing);
            isPlaced = false;
            return layout.Size.X;
        }
    }

    /// <summary>How high it is at its own size, in lines as wide as its rectangle.</summary>
    public float PreferredHeight
    {
        get
        {
            Shape();
            layout.Break(shaped, size, WrapWidth, lineSpacing);
            isPlaced = false;
            return layout.Size.Y;
        }
    }

    public int LineCount
    {
        get
        {
            Place();
            return layout.Lines.Length;
        }
    }

    /// <summary>The text as it is shown, without tags.</summary>
    public string ShownText
    {
        get
        {
            Shape();
            return shaped.Text;
        }
    }

    private float WrapWidth => wraps ? Rect.Width : float.PositiveInfinity;

    public LayoutSize Measure(int axis) => new(0, axis == 0 ? PreferredWidth : PreferredHeight);

    /// <summary>Where a caret before this character stands, in the units of the label: x, the baseline's y, and the text size.</summary>
    public (Vector2 Place, float Size) CaretAt(int index)
    {
        Place();
        var lines = layout.Lines;
        var line = lines.Length - 1;
        while (line > 0 && lines[line].FirstSign > index) line--;
        var at = lines[line].Left;
        foreach (ref readonly var letter in layout.Letters)
        {
            if (letter.Sign < lines[line].FirstSign || letter.Sign >= index) continue;
            at = Math.Max(at, letter.End + (3 * letter.Unit));
        }

        // Blanks have no letters of their own.
        for (var i = index - 1; i >= lines[line].FirstSign && i < shaped.Text.Length && shaped.Text[i] == ' '; i--) at += 0.34f * shownSize;
        return (Corner + new Vector2(at, lines[line].Baseline), shownSize);
    }

    /// <summary>The character before which a caret stands nearest to a point of the label.</summary>
    public int IndexAt(Vector2 point)
    {
        var best = 0;
        var nearest = float.MaxValue;
        for (var i = 0; i <= ShownText.Length; i++)
        {
            var caret = CaretAt(i).Place + new Vector2(0, shownSize * 0.3f);
            var distance = Math.Abs(caret.X - point.X) + (Math.Abs(caret.Y - point.Y) * 10);
            if (distance >= nearest) continue;
            nearest = distance;
            best = i;
        }

        return best;
    }

    public override void Draw(DrawBrush brush)
    {
        if (text.Length == 0) return;
        Place();
        LetterPainter.Draw(brush, this, shaped, layout.Letters, Corner);
    }

    protected override void OnCopied()
    {
        shaped = new();
        layout = new();
        isShaped = isPlaced = false;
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
        isShaped = isPlaced = false;
        AskForLayout();
    }

    private void Shape()
    {
        if (isShaped) return;
        isShaped = true;
        isPlaced = false;
        shaped.Shape(text, hasTags, size, weight / 2);
    }

    private void Place()
    {
        Shape();
        var rect = Rect;
        if (isPlaced && placedShape == rect.ShapeVersion) return;
        isPlaced = true;
        placedShape = rect.ShapeVersion;
        shownSize = fits ? FindSize(rect.Size) : size;
        layout.Break(shaped, shownSize, WrapWidth, lineSpacing);
        layout.Place(shaped, shownSize, rect.Size, alignment);
    }

    private float FindSize(Vector2 room)
    {
        float high = fitMax > 0 ? fitMax : size, low = Math.Min(fitMin, high);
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
        layout.Break(shaped, tried, WrapWidth, lineSpacing);
        return !layout.TearsWords && layout.Size.X <= room.X + 0.01f && layout.Size.Y <= room.Y + 0.01f;
    }
}
