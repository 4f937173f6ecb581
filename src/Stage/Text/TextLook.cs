namespace Stage;

/// <summary>How a stretch of a text is drawn.</summary>
/// <param name="Color">Null for the label's own colour.</param>
/// <param name="Scale">Its size, as a multiple of the label's.</param>
/// <param name="Heavier">By how much the pen is wider than the label's.</param>
/// <param name="Outline">Null for the label's own.</param>
/// <param name="Shadow">Null for the label's own.</param>
internal readonly record struct TextLook(Color? Color, float Scale, float Heavier, TextOutline? Outline, TextShadow? Shadow)
{
    public static TextLook Plain => new(null, 1, 0, null, null);
}
