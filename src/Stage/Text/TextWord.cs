namespace Stage;

/// <summary>A stretch of text that lines don't break, in hundredths of the text size.</summary>
internal struct TextWord
{
    public Kind What;

    /// <summary>True where a line may begin with it.</summary>
    public bool MayBegin;

    public Way Direction;

    public int FirstSign, Signs;

    public int FirstGlyph, Glyphs;

    public float Width;

    /// <summary>The largest text in it, as a multiple of the label's size.</summary>
    public float Scale;

    public enum Kind
    {
        Letters,
        Space,
        LineEnd,
    }

    public enum Way
    {
        /// <summary>Numbers and signs follow what stands round them.</summary>
        Any,
        Right,
        Left,
    }
}
