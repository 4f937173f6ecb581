using System.Numerics;

namespace Stage;

/// <summary>
/// Collects quads with colours and blending of their own on the stack, and hands them to the brush some at a time.
/// </summary>
internal ref struct QuadWriter(DrawBrush brush, Matrix4x4 toWorld, Span<Vertex> room)
{
    /// <summary>Room for so many corners is enough.</summary>
    public const int Corners = 64;

    private static readonly ushort[] Order = [.. Enumerable.Range(0, Corners / 4)
        .SelectMany(quad => new[] { 0, 1, 2, 0, 2, 3 }.Select(corner => (ushort)((quad * 4) + corner)))];

    private readonly Span<Vertex> _room = room;
    private Texture? _texture;
    private int _count;

    /// <summary>A sprite's pixels over a parallelogram.</summary>
    public void Add(Sprite sprite, Vector2 low, Vector2 across, Vector2 up, uint color)
    {
        var (from, to) = TextureCorners(sprite);
        Add(sprite.Texture, low, low + up, low + up + across, low + across, from, to, color);
    }

    /// <summary>A part of a texture over any four corners: low left, high left, high right, low right.</summary>
    public void Add(
        Texture from, Vector2 a, Vector2 b, Vector2 c, Vector2 d,
        Vector2 textureLow, Vector2 textureHigh, uint color, uint? highColor = null)
    {
        if (!ReferenceEquals(from, _texture) || _count == _room.Length) Flush();
        _texture = from;
        Set(a, textureLow, color);
        Set(b, new(textureLow.X, textureHigh.Y), highColor ?? color);
        Set(c, textureHigh, highColor ?? color);
        Set(d, new(textureHigh.X, textureLow.Y), color);
    }

    /// <summary>Where the lower left and the upper right corner of a sprite stand on its texture.</summary>
    public static (Vector2 Low, Vector2 High) TextureCorners(Sprite sprite)
    {
        float width = sprite.Texture.Width, height = sprite.Texture.Height;
        var area = sprite.Pixels;
        return (new(area.X / width, 1 - (area.Y / height)), new(area.Right / width, 1 - (area.Top / height)));
    }

    public void Flush()
    {
        if (_count > 0) brush.Triangles(_texture!, _room[.._count], Order.AsSpan(0, _count / 4 * 6), toWorld);
        _count = 0;
    }

    private void Set(Vector2 place, Vector2 onTexture, uint color)
    {
        ref var vertex = ref _room[_count++];
        vertex.Position = new(place, 0);
        vertex.Texture = onTexture;
        vertex.Color = color;
        vertex.Effect = default;
    }
}
