using System.Numerics;

namespace Stage;

/// <summary>
/// What renderers draw with. It applies the renderer's tint, effect numbers and clip rectangle, and collects triangles
/// in world coordinates for the draw list.
/// </summary>
public abstract class DrawBrush
{
    /// <summary>A sprite stretched over a rectangle in the units of the matrix.</summary>
    public abstract void Quad(Sprite sprite, Rect place, in Matrix4x4 toWorld, Color color);

    /// <summary>Any triangles. Colours are packed, positions are in the world.</summary>
    public abstract void Triangles(Texture texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices);
}
