using System.Numerics;

namespace Stage;

/// <summary>A second picture of letters and rim behind them.</summary>
/// <param name="Color">Its colour.</param>
/// <param name="Offset">How far it is pushed, in hundredths of the text size; y grows upward.</param>
/// <param name="Blur">How soft its edge is, in the same unit.</param>
public readonly record struct TextShadow(Color Color, Vector2 Offset, float Blur = 0);
