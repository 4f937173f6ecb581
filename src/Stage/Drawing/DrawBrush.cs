using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// What renderers draw with. It applies the renderer's tint, effect numbers and clip rectangle, and collects triangles
/// in world coordinates into as few batches as the order allows.
/// </summary>
public sealed class DrawBrush
{
    /// <summary>More textures can't share a batch.</summary>
    public const int MostTextures = 8;

    /// <summary>A picture is large from this share of the view on.</summary>
    private const float LargeShare = 0.125f;

    private readonly List<DrawBatch> batches = [];
    private readonly List<Texture> textures = [];
    private Vertex[] vertices = new Vertex[4096];
    private ushort[] indices = new ushort[6144];
    private Vertex[] aside = [];
    private int vertexCount, indexCount;
    private int batchTexture, batchVertex, batchIndex;
    private StencilUse stencil;
    private bool isForLarge;

    private Rect view;
    private Rect? clip;
    private Color tint;
    private uint packedTint;
    private bool additive;
    private float grey, highlight;

    internal DrawBrush()
    {
    }

    /// <summary>How many pixels of the screen one world unit takes.</summary>
    public float PixelsPerUnit { get; private set; } = 100;

    internal int TexturesPerBatch { get; set; } = MostTextures;

    internal List<DrawBatch> Batches => batches;

    internal List<Texture> Textures => textures;

    internal ArraySegment<Vertex> Vertices => new(vertices, 0, vertexCount);

    internal ArraySegment<ushort> Indices => new(indices, 0, indexCount);

    /// <summary>A sprite stretched over a rectangle in the units of the matrix.</summary>
    public void Quad(Sprite sprite, Rect place, in Matrix4x4 toWorld, Color color) =>
        Quad(sprite.Texture, sprite.Pixels, sprite.Inner(place), toWorld, color);

    /// <summary>
    /// A part of a texture, in pixels from its lower left corner, stretched over a rectangle in the units of the matrix.
    /// With a softness above 0 the texture's alpha holds distances, and its shape ends where they pass the edge. With a lower
    /// colour it runs from the colour at the top to that one at the bottom.
    /// </summary>
    public void Quad(
        Texture texture, Rect pixels, Rect place, in Matrix4x4 toWorld, Color color, float edge = 0, float softness = 0, Color? lower = null)
    {
        var across = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13);
        var up = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23);
        var corner = toWorld.Translation + (across * place.X) + (up * place.Y);
        across *= place.Width;
        up *= place.Height;
        var low = Vector3.Min(corner, corner + across) + Vector3.Min(default, up);
        var high = Vector3.Max(corner, corner + across) + Vector3.Max(default, up);
        if (IsOutside(low, high)) return;

        var isLarge = (high.X - low.X) * (high.Y - low.Y) > view.Width * view.Height * LargeShare;
        var effect = new Vector4((Slot(texture, 4, isLarge) * 2) + grey, highlight, edge, softness);
        var packed = (color * tint).Pack(additive);
        var packedLower = lower is { } end ? (end * tint).Pack(additive) : packed;
        float left = pixels.X / texture.Width, right = pixels.Right / texture.Width;
        float bottom = 1 - (pixels.Y / texture.Height), top = 1 - (pixels.Top / texture.Height);

        var to = MakeRoom(4, 12);
        Set(ref to[0], corner, left, bottom, packedLower, effect);
        Set(ref to[1], corner + up, left, top, packed, effect);
        Set(ref to[2], corner + across + up, right, top, packed, effect);
        Set(ref to[3], corner + across, right, bottom, packedLower, effect);
        if (IsCut(low, high)) AddCut(to[..4]);
        else AddFan(4);
    }

    /// <summary>Any triangles. Colours are packed, positions are in the world.</summary>
    public void Triangles(Texture texture, ReadOnlySpan<Vertex> corners, ReadOnlySpan<ushort> order) =>
        Triangles(texture, corners, order, Matrix4x4.Identity);

    /// <summary>Any triangles. Colours are packed, positions are in the units of the matrix.</summary>
    public void Triangles(Texture texture, ReadOnlySpan<Vertex> corners, ReadOnlySpan<ushort> order, in Matrix4x4 toWorld)
    {
        if (corners.Length == 0 || order.Length == 0) return;
        var slot = Slot(texture, corners.Length) * 2;
        var to = MakeRoom(corners.Length, order.Length);
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        var isMoved = !toWorld.IsIdentity;
        for (var i = 0; i < corners.Length; i++)
        {
            ref var vertex = ref to[i];
            vertex = corners[i];
            if (isMoved) vertex.Position = Vector3.Transform(vertex.Position, toWorld);
            vertex.Color = Tinted(vertex.Color);
            vertex.Effect.X = slot + Math.Max(vertex.Effect.X, grey);
            vertex.Effect.Y = Math.Max(vertex.Effect.Y, highlight);
            low = Vector3.Min(low, vertex.Position);
            high = Vector3.Max(high, vertex.Position);
        }

        if (IsOutside(low, high)) return;
        if (!IsCut(low, high))
        {
            var first = vertexCount - batchVertex;
            foreach (var index in order) indices[indexCount++] = (ushort)(first + index);
            vertexCount += corners.Length;
            return;
        }

        // The corners stand where the cut triangles will go, so they move aside first.
        if (aside.Length < corners.Length) aside = new Vertex[corners.Length * 2];
        to[..corners.Length].CopyTo(aside);
        Span<Vertex> triangle = stackalloc Vertex[3];
        for (var i = 0; i + 2 < order.Length; i += 3)
        {
            triangle[0] = aside[order[i]];
            triangle[1] = aside[order[i + 1]];
            triangle[2] = aside[order[i + 2]];
            if (vertexCount - batchVertex + 8 > ushort.MaxValue) return;
            AddCut(triangle);
        }
    }

    internal void Clear()
    {
        batches.Clear();
        textures.Clear();
        vertexCount = indexCount = batchTexture = batchVertex = batchIndex = 0;
        stencil = default;
        isForLarge = false;
    }

    internal void Begin(Rect seen, float pixelsPerUnit)
    {
        view = seen;
        PixelsPerUnit = pixelsPerUnit;
    }

    internal void Take(Renderer renderer)
    {
        if (renderer.Stencil != stencil)
        {
            EndBatch();
            stencil = renderer.Stencil;
        }

        clip = renderer.Clip;
        tint = renderer.Tint;
        if (renderer.IsOnCanvas)
        {
            var around = Surroundings.Of(renderer.Object);
            tint = tint.WithAlpha(tint.A * around.Alpha);
            if (around.Clip is { } mask) clip = clip?.Cut(mask) ?? mask;
        }

        packedTint = tint.Pack();
        additive = renderer.Additive;
        grey = Math.Clamp(renderer.Grey, 0, 1);
        highlight = Math.Clamp(renderer.Highlight, 0, 1);
    }

    internal void EndBatch()
    {
        if (indexCount > batchIndex)
        {
            batches.Add(new(
                stencil, batchTexture, textures.Count - batchTexture, batchVertex, vertexCount - batchVertex, batchIndex, indexCount - batchIndex));
        }

        batchTexture = textures.Count;
        batchVertex = vertexCount;
        batchIndex = indexCount;
    }

    private static void Set(ref Vertex vertex, Vector3 position, float u, float v, uint color, Vector4 effect)
    {
        vertex.Position = position;
        vertex.Texture = new(u, v);
        vertex.Color = color;
        vertex.Effect = effect;
    }

    private bool IsOutside(Vector3 low, Vector3 high)
    {
        if (high.X <= view.X || low.X >= view.Right || high.Y <= view.Y || low.Y >= view.Top) return true;
        return clip is { } rect && (high.X <= rect.X || low.X >= rect.Right || high.Y <= rect.Y || low.Y >= rect.Top);
    }

    private bool IsCut(Vector3 low, Vector3 high) =>
        clip is { } rect && (low.X < rect.X || high.X > rect.Right || low.Y < rect.Y || high.Y > rect.Top);

    /// <summary>
    /// The texture's place in the batch; begins another batch where it is full. A batch may cost time for each of its textures
    /// at every point, so large pictures have batches of their own, with one texture.
    /// </summary>
    private int Slot(Texture texture, int newVertices, bool isLarge = false)
    {
        if (isLarge != isForLarge) EndBatch();
        isForLarge = isLarge;

        // A cut polygon of four corners can grow to eight.
        if (vertexCount - batchVertex + newVertices + 8 > ushort.MaxValue) EndBatch();
        var batch = CollectionsMarshal.AsSpan(textures)[batchTexture..];
        for (var i = batch.Length - 1; i >= 0; i--)
        {
            if (ReferenceEquals(batch[i], texture)) return i;
        }

        if (batch.Length >= (isLarge ? 1 : TexturesPerBatch)) EndBatch();
        textures.Add(texture);
        return textures.Count - 1 - batchTexture;
    }

    private Span<Vertex> MakeRoom(int newVertices, int newIndices)
    {
        if (vertexCount + newVertices + 8 > vertices.Length) Array.Resize(ref vertices, Math.Max(vertices.Length * 2, vertexCount + newVertices + 8));
        if (indexCount + newIndices + 18 > indices.Length) Array.Resize(ref indices, Math.Max(indices.Length * 2, indexCount + newIndices + 18));
        return vertices.AsSpan(vertexCount);
    }

    /// <summary>Adds a polygon whose corners stand behind the last vertex.</summary>
    private void AddFan(int corners)
    {
        var first = vertexCount - batchVertex;
        for (var i = 2; i < corners; i++)
        {
            indices[indexCount++] = (ushort)first;
            indices[indexCount++] = (ushort)(first + i - 1);
            indices[indexCount++] = (ushort)(first + i);
        }

        vertexCount += corners;
    }

    private void AddCut(ReadOnlySpan<Vertex> polygon)
    {
        Span<Vertex> cut = stackalloc Vertex[8];
        var corners = PolygonCut.Cut(polygon, clip!.Value, cut);
        if (corners < 3) return;
        cut[..corners].CopyTo(MakeRoom(corners, (corners - 2) * 3));
        AddFan(corners);
    }

    private uint Tinted(uint color)
    {
        if (packedTint != uint.MaxValue)
        {
            static uint Part(uint one, uint other, int shift) =>
                (((((one >> shift) & 255) * ((other >> shift) & 255)) + 127) / 255) << shift;
            color = Part(color, packedTint, 0) | Part(color, packedTint, 8) | Part(color, packedTint, 16) | Part(color, packedTint, 24);
        }

        return additive ? color & 0xFFFFFF : color;
    }
}
