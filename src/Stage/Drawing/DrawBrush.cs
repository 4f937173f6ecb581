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

    private readonly List<DrawBatch> _batches = [];
    private readonly List<Texture> _textures = [];
    private readonly List<Renderer> _askers = [];
    private Renderer _renderer = null!;
    private Vertex[] _vertices = new Vertex[4096];
    private ushort[] _indices = new ushort[6144];
    private Vertex[] _aside = [];
    private int _vertexCount, _indexCount;
    private int _batchTexture, _batchVertex, _batchIndex;
    private StencilUse _stencil;
    private bool _isForLarge;

    private Rect _view;
    private Rect? _clip;
    private Color _tint;
    private uint _packedTint;
    private bool _additive;
    private float _grey, _highlight;

    internal DrawBrush()
    {
    }

    /// <summary>How many pixels of the screen one world unit takes.</summary>
    public float PixelsPerUnit { get; private set; } = 100;

    internal int TexturesPerBatch { get; set; } = MostTextures;

    internal List<DrawBatch> Batches => _batches;

    internal List<Texture> Textures => _textures;

    /// <summary>Who was the first to need each of the textures.</summary>
    internal List<Renderer> Askers => _askers;

    internal ArraySegment<Vertex> Vertices => new(_vertices, 0, _vertexCount);

    internal ArraySegment<ushort> Indices => new(_indices, 0, _indexCount);

    /// <summary>A sprite stretched over a rectangle in the units of the matrix.</summary>
    public void Quad(Sprite sprite, Rect place, in Matrix4x4 toWorld, Color color) =>
        Quad(sprite.Texture, sprite.Pixels, sprite.Inner(place), toWorld, color);

    /// <summary>
    /// A part of a texture, in pixels from its lower left corner, stretched over a rectangle in the units of the matrix.
    /// With a softness above 0 the texture's alpha holds distances, and its shape ends where they pass the edge. With a lower
    /// colour it runs from the colour at the top to that one at the bottom.
    /// </summary>
    public void Quad(
        Texture texture, Rect pixels, Rect place, in Matrix4x4 toWorld,
        Color color, float edge = 0, float softness = 0, Color? lower = null)
    {
        var across = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13);
        var up = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23);
        var corner = toWorld.Translation + (across * place.X) + (up * place.Y);
        across *= place.Width;
        up *= place.Height;
        var low = Vector3.Min(corner, corner + across) + Vector3.Min(default, up);
        var high = Vector3.Max(corner, corner + across) + Vector3.Max(default, up);
        if (IsOutside(low, high)) return;

        var isLarge = (high.X - low.X) * (high.Y - low.Y) > _view.Width * _view.Height * LargeShare;
        var effect = new Vector4((Slot(texture, 4, isLarge) * 2) + _grey, _highlight, edge, softness);
        var packed = (color * _tint).Pack(_additive);
        var packedLower = lower is { } end ? (end * _tint).Pack(_additive) : packed;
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

    /// <summary>The strips of a sprite's outline. It must stand upright, or light may show between them.</summary>
    internal void Outlined(Sprite sprite, Rect whole, in Matrix4x4 toWorld)
    {
        var place = sprite.Inner(whole);
        var pixels = sprite.Pixels;
        var texture = sprite.Texture;
        var corner = Vector3.Transform(new(place.X, place.Y, 0), toWorld);
        var size = new Vector3(place.Width * toWorld.M11, place.Height * toWorld.M22, 0);
        Vector3 low = Vector3.Min(corner, corner + size), high = Vector3.Max(corner, corner + size);
        if (IsOutside(low, high)) return;

        var isLarge = Math.Abs(size.X * size.Y) > _view.Width * _view.Height * LargeShare;
        var packed = _tint.Pack(_additive);
        foreach (var strip in sprite.Outline!)
        {
            var effect = new Vector4((Slot(texture, 4, isLarge) * 2) + _grey, _highlight, 0, 0);
            ReadOnlySpan<Vector2> shares =
                [new(strip.Left, strip.LowLeft), new(strip.Left, strip.HighLeft),
                    new(strip.Right, strip.HighRight), new(strip.Right, strip.LowRight)];
            var to = MakeRoom(4, 12);
            for (var i = 0; i < shares.Length; i++)
            {
                var pixel = new Vector2(pixels.X, pixels.Y) + (shares[i] * pixels.Size);
                Set(ref to[i], corner + (size * new Vector3(shares[i], 0)),
                    pixel.X / texture.Width, 1 - (pixel.Y / texture.Height), packed, effect);
            }

            if (IsCut(low, high)) AddCut(to[..4]);
            else AddFan(4);
        }
    }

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
            vertex.Effect.X = slot + Math.Max(vertex.Effect.X, _grey);
            vertex.Effect.Y = Math.Max(vertex.Effect.Y, _highlight);
            low = Vector3.Min(low, vertex.Position);
            high = Vector3.Max(high, vertex.Position);
        }

        if (IsOutside(low, high)) return;
        if (!IsCut(low, high))
        {
            var first = _vertexCount - _batchVertex;
            foreach (var index in order) _indices[_indexCount++] = (ushort)(first + index);
            _vertexCount += corners.Length;
            return;
        }

        // The corners stand where the cut triangles will go, so they move aside first.
        if (_aside.Length < corners.Length) _aside = new Vertex[corners.Length * 2];
        to[..corners.Length].CopyTo(_aside);
        Span<Vertex> triangle = stackalloc Vertex[3];
        for (var i = 0; i + 2 < order.Length; i += 3)
        {
            triangle[0] = _aside[order[i]];
            triangle[1] = _aside[order[i + 1]];
            triangle[2] = _aside[order[i + 2]];
            if (_vertexCount - _batchVertex + 8 > ushort.MaxValue) return;
            AddCut(triangle);
        }
    }

    internal void Clear()
    {
        _batches.Clear();
        _textures.Clear();
        _askers.Clear();
        _vertexCount = _indexCount = _batchTexture = _batchVertex = _batchIndex = 0;
        _stencil = default;
        _isForLarge = false;
    }

    internal void Begin(Rect seen, float pixelsPerUnit)
    {
        _view = seen;
        PixelsPerUnit = pixelsPerUnit;
    }

    internal void Take(Renderer renderer)
    {
        _renderer = renderer;
        if (renderer.Stencil != _stencil)
        {
            EndBatch();
            _stencil = renderer.Stencil;
        }

        _clip = renderer.Clip;
        _tint = renderer.Tint;
        if (renderer.IsOnCanvas)
        {
            var around = Surroundings.Of(renderer.Object);
            _tint = _tint.WithAlpha(_tint.A * around.Alpha);
            if (around.Clip is { } mask) _clip = _clip?.Cut(mask) ?? mask;
        }

        _packedTint = _tint.Pack();
        _additive = renderer.Additive;
        _grey = Math.Clamp(renderer.Grey, 0, 1);
        _highlight = Math.Clamp(Math.Max(renderer.Highlight, renderer.MouseLight), 0, 1);
    }

    internal void EndBatch()
    {
        if (_indexCount > _batchIndex)
        {
            _batches.Add(new(
                _stencil, _batchTexture, _textures.Count - _batchTexture, _batchVertex,
                _vertexCount - _batchVertex, _batchIndex, _indexCount - _batchIndex));
        }

        _batchTexture = _textures.Count;
        _batchVertex = _vertexCount;
        _batchIndex = _indexCount;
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
        if (high.X <= _view.X || low.X >= _view.Right || high.Y <= _view.Y || low.Y >= _view.Top) return true;
        return _clip is { } rect && (high.X <= rect.X || low.X >= rect.Right || high.Y <= rect.Y || low.Y >= rect.Top);
    }

    private bool IsCut(Vector3 low, Vector3 high) =>
        _clip is { } rect && (low.X < rect.X || high.X > rect.Right || low.Y < rect.Y || high.Y > rect.Top);

    /// <summary>
    /// The texture's place in the batch; begins another batch where it is full. A batch may cost time for each of its textures
    /// at every point, so large pictures have batches of their own, with one texture.
    /// </summary>
    private int Slot(Texture texture, int newVertices, bool isLarge = false)
    {
        if (isLarge != _isForLarge) EndBatch();
        _isForLarge = isLarge;

        // A cut polygon of four corners can grow to eight.
        if (_vertexCount - _batchVertex + newVertices + 8 > ushort.MaxValue) EndBatch();
        var batch = CollectionsMarshal.AsSpan(_textures)[_batchTexture..];
        for (var i = batch.Length - 1; i >= 0; i--)
        {
            if (ReferenceEquals(batch[i], texture)) return i;
        }

        if (batch.Length >= (isLarge ? 1 : TexturesPerBatch)) EndBatch();
        _textures.Add(texture);
        _askers.Add(_renderer);
        return _textures.Count - 1 - _batchTexture;
    }

    private Span<Vertex> MakeRoom(int newVertices, int newIndices)
    {
        if (_vertexCount + newVertices + 8 > _vertices.Length)
        {
            Array.Resize(ref _vertices, Math.Max(_vertices.Length * 2, _vertexCount + newVertices + 8));
        }
        if (_indexCount + newIndices + 18 > _indices.Length)
        {
            Array.Resize(ref _indices, Math.Max(_indices.Length * 2, _indexCount + newIndices + 18));
        }
        return _vertices.AsSpan(_vertexCount);
    }

    /// <summary>Adds a polygon whose corners stand behind the last vertex.</summary>
    private void AddFan(int corners)
    {
        var first = _vertexCount - _batchVertex;
        for (var i = 2; i < corners; i++)
        {
            _indices[_indexCount++] = (ushort)first;
            _indices[_indexCount++] = (ushort)(first + i - 1);
            _indices[_indexCount++] = (ushort)(first + i);
        }

        _vertexCount += corners;
    }

    private void AddCut(ReadOnlySpan<Vertex> polygon)
    {
        Span<Vertex> cut = stackalloc Vertex[8];
        var corners = PolygonCut.Cut(polygon, _clip!.Value, cut);
        if (corners < 3) return;
        cut[..corners].CopyTo(MakeRoom(corners, (corners - 2) * 3));
        AddFan(corners);
    }

    private uint Tinted(uint color)
    {
        if (_packedTint != uint.MaxValue)
        {
            static uint Part(uint one, uint other, int shift) =>
                (((((one >> shift) & 255) * ((other >> shift) & 255)) + 127) / 255) << shift;
            color = Part(color, _packedTint, 0) | Part(color, _packedTint, 8)
                | Part(color, _packedTint, 16) | Part(color, _packedTint, 24);
        }

        return _additive ? color & 0xFFFFFF : color;
    }
}
