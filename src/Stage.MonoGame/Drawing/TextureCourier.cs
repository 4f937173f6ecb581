using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework.Graphics;

namespace Stage.MonoGame;

/// <summary>
/// Brings textures to the device on another thread, one after the other: all at once, a whole map would be in memory twice. Where
/// no graphics card helps, the machine's own memory holds them, and to set that aside takes longer than a frame may.
/// </summary>
internal sealed class TextureCourier : IDisposable
{
    private readonly GraphicsDevice _device;
    private readonly SharedContext _context;
    private Parcel? _underway;

    private TextureCourier(GraphicsDevice device, SharedContext context)
    {
        _device = device;
        _context = context;
    }

    /// <summary>None where the device can't be used from two threads.</summary>
    public static TextureCourier? TryHire(GraphicsDevice device) =>
        SharedContext.TryCreate() is { } context ? new(device, context) : null;

    public void Dispose()
    {
        if (_underway != null) Task.WaitAny(_underway.Levels);
        _underway?.Picture.Dispose();
        _context.Dispose();
    }

    /// <summary>To be called once a frame. Takes from the set what has arrived, and sends out the next.</summary>
    /// <param name="expected">What the device shall have.</param>
    /// <param name="tryOut">Called with what has arrived.</param>
    public void Step(HashSet<Texture> expected, Action<Texture2D> tryOut)
    {
        if (_underway is { Levels.IsCompleted: true } parcel)
        {
            HandOver(parcel);
            if (expected.Contains(parcel.Texture)) tryOut(parcel.Picture);
            else parcel.Texture.Forget();
        }

        expected.RemoveWhere(static texture => texture.Device != null);
        if (_underway != null || expected.Count == 0) return;
        var next = expected.First();
        next.Prepare();
        if (next.IsPrepared) Send(next);
    }

    /// <summary>Waits for a texture that is on its way, since it is drawn now.</summary>
    public void Await(Texture texture)
    {
        if (_underway is { } parcel && parcel.Texture == texture) HandOver(parcel);
    }

    private void Send(Texture texture)
    {
        // The device's wrapper is made here, tiny, and its content there.
        var picture = new Texture2D(_device, 1, 1, false, SurfaceFormat.Color);
        var id = IdOf(picture);
        var pixels = texture.Pixels;

        // The texture may be let go of on the way.
        var hold = pixels.Pin();
        var levels = Task.Run(() =>
        {
            using (hold) return _context.Fill(id, pixels.Span, texture.Width, texture.Height);
        });
        _underway = new(texture, texture.Version, picture, levels);
    }

    /// <summary>What went wrong on the way is thrown here, as if there were only one thread.</summary>
    private void HandOver(Parcel parcel)
    {
        _underway = null;
        var picture = parcel.Picture;
        LevelsOf(picture) = parcel.Levels.GetAwaiter().GetResult();
        WidthOf(picture) = parcel.Texture.Width;
        HeightOf(picture) = parcel.Texture.Height;
        TextureUpload.Keep(parcel.Texture, picture, parcel.Version);
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "glTexture")]
    private static extern ref int IdOf(Microsoft.Xna.Framework.Graphics.Texture picture);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_levelCount")]
    private static extern ref int LevelsOf(Microsoft.Xna.Framework.Graphics.Texture picture);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "width")]
    private static extern ref int WidthOf(Texture2D picture);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "height")]
    private static extern ref int HeightOf(Texture2D picture);

    /// <param name="Texture">What is on its way.</param>
    /// <param name="Version">Which pixels it had when it was sent.</param>
    /// <param name="Picture">What the device shall keep for it.</param>
    /// <param name="Levels">Done with the number of versions, each half as large as the one before.</param>
    private sealed record Parcel(Texture Texture, int Version, Texture2D Picture, Task<int> Levels);
}
