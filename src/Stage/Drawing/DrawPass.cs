using System.Numerics;

namespace Stage;

/// <summary>What one camera draws: some batches of the draw list.</summary>
/// <param name="Viewport">In shares of the screen, from its lower left corner.</param>
/// <param name="ViewProjection">Takes the world to the square from -1 to 1.</param>
/// <param name="Clear">What to paint the viewport with first.</param>
public readonly record struct DrawPass(Rect Viewport, Matrix4x4 ViewProjection, Color? Clear, int FirstBatch, int BatchCount);
