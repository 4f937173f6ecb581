namespace Stage;

/// <summary>A letter of a word, before lines are made of it.</summary>
internal struct TextGlyph
{
    public Glyph Shape;

    /// <summary>The character it stands for.</summary>
    public int Sign;

    public int Look;

    /// <summary>Its place from the word's start, and how far the room it takes reaches.</summary>
    public float X, Y, End;

    public float Scale;
}
