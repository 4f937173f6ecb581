using System.Numerics;

namespace Stage;

/// <summary>A letter where a shaper wants it.</summary>
/// <param name="Glyph">Its shape.</param>
/// <param name="Index">The first character it stands for, in the shaped piece.</param>
/// <param name="Advance">How far the next letter stands away, in hundredths of the text size.</param>
/// <param name="Offset">How far it is pushed from its place, as marks are.</param>
public readonly record struct ShapedGlyph(Glyph Glyph, int Index, float Advance, Vector2 Offset);
