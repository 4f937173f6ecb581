using System.Collections;
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;
using Vector4 = Microsoft.Xna.Framework.Vector4;

namespace Stage.MonoGame;

/// <summary>Draws a collected draw list with the graphics device, on whatever target is set.</summary>
public sealed class Painter : IDisposable
{
    /// <summary>How many textures should share a batch where no graphics card helps.</summary>
    public const int TexturesInSoftware = 2;

    private static readonly VertexDeclaration Layout = new(
        new VertexElement(0, VertexElementFormat.Vector3, VertexElementUsage.Position, 0),
        new VertexElement(12, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0),
        new VertexElement(20, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(24, VertexElementFormat.Vector4, VertexElementUsage.TextureCoordinate, 1));

    private readonly GraphicsDevice _device;
    private readonly BatchShader _shader;
    private readonly TextureCourier? _courier;
    private readonly SamplerState _filter;
    private readonly Dictionary<StencilUse, DepthStencilState> _stencils = [];
    private readonly RasterizerState _bothSides = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    private readonly BlendState _unseen = new() { ColorWriteChannels = ColorWriteChannels.None };
    private readonly IEnumerator? _ways;
    private DynamicVertexBuffer? _vertices;
    private DynamicIndexBuffer? _indices;

    /// <param name="device">What it draws with.</param>
    /// <param name="isWatched">Somebody would notice a frame that has to wait for textures.</param>
    public Painter(GraphicsDevice device, bool isWatched = false)
    {
        _device = device;
        _shader = new BatchShader(device);
        IsSoftware =
            Sdl.RendererName() is var name && (name.Contains("llvmpipe") || name.Contains("softpipe") || name.Contains("swrast"));
        if (isWatched && IsSoftware && OperatingSystem.IsLinux()) _courier = TextureCourier.TryHire(device);
        if (isWatched && IsSoftware) _ways = TryOutWays();
        _filter = new SamplerState
        {
            // Pictures are drawn somewhat larger than most windows show them; without the bias they would look soft.
            Filter = IsSoftware ? TextureFilter.LinearMipPoint : TextureFilter.Linear,
            MipMapLevelOfDetailBias = -0.5f,
            AddressU = TextureAddressMode.Clamp,
            AddressV = TextureAddressMode.Clamp,
        };
    }

    /// <summary>True where no graphics card helps. Every texture of a batch then costs time for each point.</summary>
    public bool IsSoftware { get; }

    public void Dispose()
    {
        _courier?.Dispose();
        _shader.Dispose();
        _filter.Dispose();
        _vertices?.Dispose();
        _indices?.Dispose();
        _bothSides.Dispose();
        _unseen.Dispose();
        foreach (var state in _stencils.Values) state.Dispose();
    }

    public void Paint(DrawList list, int width, int height)
    {
        _device.RasterizerState = _bothSides;
        _device.Viewport = new Viewport(0, 0, width, height);

        if (list.Vertices.Count > 0) Upload(list);
        foreach (var texture in list.Unwanted) texture.Forget();
        list.Unwanted.Clear();
        SendExpected(list);
        if (_vertices != null) _ways?.MoveNext();
        _device.ScissorRectangle = new Rectangle(0, 0, width, height);

        // Without a graphics card each clearing is a walk over the whole picture.
        if (list.Passes is not [{ Clear: not null, Viewport: { X: 0, Y: 0, Width: 1, Height: 1 } }, ..])
            _device.Clear(ClearOptions.Target, new Vector4(0, 0, 0, 1), 1, 0);

        for (var index = 0; index < list.Passes.Count; index++)
        {
            var pass = list.Passes[index];
            Open(pass, width, height);
            if (UsesStencil(list, pass)) _device.Clear(ClearOptions.Stencil | ClearOptions.DepthBuffer, Vector4.Zero, 1, 0);
            for (var i = 0; i < pass.BatchCount; i++) Draw(list, list.Batches[pass.FirstBatch + i]);
        }
    }

    private static StencilOperation Writes(StencilUse use) =>
        use.How == StencilUse.Mode.OnlyWhereEqual ? StencilOperation.Keep : StencilOperation.Replace;

    private static bool UsesStencil(DrawList list, in DrawPass pass)
    {
        for (var i = 0; i < pass.BatchCount; i++)
        {
            if (list.Batches[pass.FirstBatch + i].Stencil.How != StencilUse.Mode.None) return true;
        }

        return false;
    }

    private void SendExpected(DrawList list)
    {
        if (_courier != null)
        {
            _courier.Step(list, TryOut);
            return;
        }

        if (list.Expected.Count > 0) TextureUpload.SendAll(_device, [.. list.Expected]);
        list.Expected.Clear();
    }

    /// <summary>
    /// The device gets to know a texture when it first draws with it, which takes some milliseconds. Here it draws a single
    /// point, which is then wiped away.
    /// </summary>
    private void TryOut(Texture2D picture)
    {
        if (_vertices != null) DrawPoint(default, picture);
    }

    /// <summary>
    /// Without a graphics card, each way of drawing is compiled when it first occurs, for some 30 ms. Here that happens to one in
    /// each of the first frames, while the game loads. Ways differ in the stencil, and in which sides of the textures are powers
    /// of two.
    /// </summary>
    private IEnumerator TryOutWays()
    {
        Texture2D[] kinds = [Blank(2, 2), Blank(2, 3), Blank(3, 3), Blank(3, 2)];
        foreach (var how in (StencilUse.Mode[])[StencilUse.Mode.None, StencilUse.Mode.WriteOnly, StencilUse.Mode.OnlyWhereEqual])
        {
            // What masks, and what is masked, shares wide pages with others.
            var likely = how == StencilUse.Mode.None ? kinds : kinds[..2];
            foreach (var first in likely)
            {
                foreach (var second in (Texture2D?[])[null, .. likely])
                {
                    DrawPoint(new(how, 1), second == null ? [first] : [first, second]);
                    yield return null;
                }
            }
        }

        foreach (var kind in kinds) kind.Dispose();

        Texture2D Blank(int width, int height) => new(_device, width, height, true, SurfaceFormat.Color);
    }

    private void DrawPoint(StencilUse stencil, params ReadOnlySpan<Texture2D> pictures)
    {
        _device.ScissorRectangle = new Rectangle(0, 0, 1, 1);
        Apply(stencil, pictures.Length);
        for (var i = 0; i < pictures.Length; i++)
        {
            _device.Textures[i] = pictures[i];
            _device.SamplerStates[i] = _filter;
        }

        _device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, 0, 1);
    }

    private void Apply(StencilUse stencil, int textures)
    {
        _device.BlendState = stencil.How == StencilUse.Mode.WriteOnly ? _unseen : BlendState.AlphaBlend;
        _device.DepthStencilState = StateOf(stencil);
        _shader.Apply(textures, stencil.How is StencilUse.Mode.Write or StencilUse.Mode.WriteOnly);
    }

    private void Open(in DrawPass pass, int width, int height)
    {
        int left = (int)MathF.Round(pass.Viewport.X * width), right = (int)MathF.Round(pass.Viewport.Right * width);
        int bottom = (int)MathF.Round(pass.Viewport.Y * height), top = (int)MathF.Round(pass.Viewport.Top * height);
        var place = new Rectangle(left, height - top, right - left, top - bottom);
        _device.Viewport = new Viewport(place);
        _device.ScissorRectangle = place;
        if (pass.Clear is { } color)
            _device.Clear(
                ClearOptions.Target, new Vector4(color.R * color.A, color.G * color.A, color.B * color.A, color.A), 1, 0);

        _shader.LookThrough(pass.ViewProjection);
    }

    private void Draw(DrawList list, in DrawBatch batch)
    {
        Apply(batch.Stencil, batch.TextureCount);
        for (var i = 0; i < batch.TextureCount; i++)
        {
            var texture = list.Textures[batch.FirstTexture + i];
            _courier?.Await(texture);
            list.Needs(texture);
            _device.Textures[i] = TextureUpload.Get(_device, texture);
            _device.SamplerStates[i] = _filter;
        }

        _device.DrawIndexedPrimitives(PrimitiveType.TriangleList, batch.FirstVertex, batch.FirstIndex, batch.IndexCount / 3);
    }

    private void Upload(DrawList list)
    {
        if (_vertices == null || _vertices.VertexCount < list.Vertices.Count)
        {
            _vertices?.Dispose();
            _vertices = new DynamicVertexBuffer(_device, Layout, list.Vertices.Array!.Length, BufferUsage.WriteOnly);
        }

        if (_indices == null || _indices.IndexCount < list.Indices.Count)
        {
            _indices?.Dispose();
            _indices = new DynamicIndexBuffer(
                _device, IndexElementSize.SixteenBits, list.Indices.Array!.Length, BufferUsage.WriteOnly);
        }

        _vertices.SetData(list.Vertices.Array, 0, list.Vertices.Count, SetDataOptions.Discard);
        _indices.SetData(list.Indices.Array, 0, list.Indices.Count, SetDataOptions.Discard);
        _device.SetVertexBuffer(_vertices);
        _device.Indices = _indices;
    }

    private DepthStencilState StateOf(StencilUse use)
    {
        if (_stencils.TryGetValue(use, out var known)) return known;
        return _stencils[use] = new DepthStencilState
        {
            DepthBufferEnable = false,
            DepthBufferWriteEnable = false,
            StencilEnable = use.How != StencilUse.Mode.None,
            StencilFunction = use.How == StencilUse.Mode.OnlyWhereEqual ? CompareFunction.Equal : CompareFunction.Always,
            StencilPass = Writes(use),
            ReferenceStencil = use.Reference,
        };
    }
}
