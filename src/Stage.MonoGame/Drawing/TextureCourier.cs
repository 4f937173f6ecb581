using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework.Graphics;

namespace Stage.MonoGame;

/// <summary>
/// Brings textures to the device on another thread, one after the other: all at once, a whole map would be in memory twice. Where
/// no graphics card helps, the machine's own memory holds them, and to set that aside takes longer than a frame may.
/// </summary>
internal sealed class TextureCourier : IDisposable
{
    /// <summary>
    /// So many may wait in line behind a curtain, and the other thread needn't wait for the next frame. In sight, the frames
    /// would wait for it.
    /// </summary>
    private const int LongestLine = 8;

    private readonly GraphicsDevice _device;
    private readonly SharedContext _context;
    private readonly List<Parcel> _line = [];
    private Task _last = Task.CompletedTask;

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
        Task.WaitAny(_last);
        foreach (var parcel in _line) parcel.Picture.Dispose();
        _context.Dispose();
    }

    /// <summary>To be called once a frame. Takes from what is expected what has arrived, and sends out others.</summary>
    /// <param name="list">Expects them.</param>
    /// <param name="tryOut">Called with what has arrived.</param>
    public void Step(DrawList list, Action<Texture2D> tryOut)
    {
        var expected = list.Expected;
        while (_line is [{ Levels.IsCompleted: true } parcel, ..])
        {
            HandOver(parcel);
            if (expected.Contains(parcel.Texture)) tryOut(parcel.Picture);
            else parcel.Texture.Forget();
        }

        expected.RemoveWhere(static texture => texture.Device != null);
        foreach (var next in expected)
        {
            if (_line.Count >= (list.IsCovered() ? LongestLine : 1)) return;
            if (Find(next) != null) continue;
            next.Prepare();
            if (!next.IsPrepared) return;
            Send(next);
        }
    }

    /// <summary>Waits for a texture that is on its way, since it is drawn now.</summary>
    public void Await(Texture texture)
    {
        if (Find(texture) is { } parcel) HandOver(parcel);
    }

    private Parcel? Find(Texture texture)
    {
        foreach (var parcel in _line)
        {
            if (parcel.Texture == texture) return parcel;
        }

        return null;
    }

    private void Send(Texture texture)
    {
        // The device's wrapper is made here, tiny, and its content there.
        var picture = new Texture2D(_device, 1, 1, false, SurfaceFormat.Color);
        var id = IdOf(picture);
        var pixels = texture.Pixels;

        // The texture may be let go of on the way.
        var hold = pixels.Pin();
        var levels = _last.ContinueWith(
            _ =>
            {
                using (hold) return _context.Fill(id, pixels.Span, texture.Width, texture.Height);
            }, TaskScheduler.Default);
        _line.Add(new(texture, texture.Version, picture, levels));
        _last = levels;
    }

    /// <summary>What went wrong on the way is thrown here, as if there were only one thread.</summary>
    private void HandOver(Parcel parcel)
    {
        _line.Remove(parcel);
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
