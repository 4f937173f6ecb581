namespace Stage;

/// <summary>What all texts of a world share.</summary>
public sealed class Lettering
{
    private ITextShaper _shaper = new BoxShaper();

    public static Lettering Current => World.Current.Single<Lettering>();

    /// <summary>
    /// Who draws the scripts that our typeface does not have. Without one they are measured by rule and drawn as boxes.
    /// </summary>
    public ITextShaper Shaper
    {
        get => _shaper;
        set
        {
            value.Language = _shaper.Language;
            _shaper = value;
        }
    }

    /// <summary>Makes letters ready while something is loaded, so that no picture waits for them later.</summary>
    public void Prepare(string signs)
    {
        var text = new ShapedText();
        text.Shape(signs, hasTags: false, 100, Glyph.UsualPen);
        var layout = new TextLayout();
        layout.Break(text, 100, float.PositiveInfinity);
        layout.Place(text, 100, default, Alignment.UpperLeft);
        Atlas.Find(layout.Letters);
    }

    /// <summary>The letters on textures.</summary>
    internal GlyphAtlas Atlas { get; } = new();
}
