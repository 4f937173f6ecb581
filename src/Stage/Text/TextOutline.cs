namespace Stage;

/// <summary>A rim round letters.</summary>
/// <param name="Color">Usually the darkest tone of the letters' own colour.</param>
/// <param name="Width">How far it reaches beyond the letters, in hundredths of the text size; at most 12.</param>
public readonly record struct TextOutline(Color Color, float Width = 6.5f);
