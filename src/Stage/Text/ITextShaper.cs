namespace Stage;

/// <summary>Finds letters in the fonts of the system for the scripts that our own typeface does not cover.</summary>
public interface ITextShaper
{
    /// <summary>
    /// The code of the language that is shown, such as "ja", "ko", "zh-Hans" or "zh-Hant": one sign can look different in each.
    /// </summary>
    string Language { get; set; }

    /// <summary>
    /// Adds the letters of a piece of text that has one direction, in the order they stand from left to right. The text
    /// holds no blanks.
    /// </summary>
    void Shape(string text, bool isRightToLeft, List<ShapedGlyph> into);

    /// <summary>Whether there is a letter for every sign.</summary>
    bool CanWrite(string text);
}
