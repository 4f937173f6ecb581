using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework.Graphics;

namespace Stage.MonoGame;

/// <summary>
/// Brings textures to the device on a thread of its own. Where no graphics card helps, the machine's own memory holds them, and
/// to set that aside takes longer than a frame may.
/// </summary>
internal sealed class TextureCourier : IDisposable
{
    private readonly GraphicsDevice _device;
    private readonly SharedContext _context;
    private readonly BlockingCollection<Parcel> _parcels = [];
    private readonly Dictionary<Texture, Parcel> _underway = [];
    private readonly Thread _thread;

    private TextureCourier(GraphicsDevice device, SharedContext context)
    {
        _device = device;
        _context = context;
        _thread = new Thread(Work) { IsBackground = true, Name = "Textures" };
        _thread.Start();
    }

    /// <summary>None where the device can't be used from two threads.</summary>
    public static TextureCourier? TryHire(GraphicsDevice device) =>
        SharedContext.TryCreate() is { } context ? new(device, context) : null;

    public void Dispose()
    {
        _parcels.CompleteAdding();
        _thread.Join();
        _parcels.Dispose();
        _context.Dispose();
    }

    /// <summary>To be called once a frame. Takes from the set what has arrived, and sends out the next.</summary>
    /// <param name="expected">What the device shall have.</param>
    /// <param name="tryOut">Called with what has arrived.</param>
    public void Step(HashSet<Texture> expected, Action<Texture2D> tryOut)
    {
        foreach (var (texture, parcel) in _underway)
        {
            if (!parcel.Sent.Task.IsCompleted) continue;
            if (expected.Contains(texture))
            {
                HandOver(parcel);
                tryOut(parcel.Picture);
            }
            else
            {
                Return(parcel);
            }
        }

        expected.RemoveWhere(static texture => texture.Device != null);

        // One after the other: all at once, a whole map would be in memory twice.
        if (_underway.Count > 0 || expected.Count == 0) return;
        var next = expected.First();
        next.Prepare();
        if (next.IsPrepared) Send(next);
    }

    /// <summary>Waits for a texture that is on its way, since it is drawn now.</summary>
    public void Await(Texture texture)
    {
        if (_underway.Count > 0 && _underway.TryGetValue(texture, out var parcel)) HandOver(parcel);
    }

    private void Send(Texture texture)
    {
        // The device's wrapper is made here, tiny, and its content there.
        var picture = new Texture2D(_device, 1, 1, false, SurfaceFormat.Color);
        var parcel = new Parcel(texture, texture.Version, texture.Pixels, picture, IdOf(picture));
        _underway[texture] = parcel;
        _parcels.Add(parcel);
    }

    private void HandOver(Parcel parcel)
    {
        var (texture, picture) = (parcel.Texture, parcel.Picture);
        parcel.Sent.Task.Wait();
        _underway.Remove(texture);
        WidthOf(picture) = texture.Width;
        HeightOf(picture) = texture.Height;
        LevelsOf(picture) = parcel.Sent.Task.Result;
        TextureUpload.Keep(texture, picture, parcel.Version);
    }

    /// <summary>Nobody wants it any more.</summary>
    private void Return(Parcel parcel)
    {
        _underway.Remove(parcel.Texture);
        parcel.Picture.Dispose();
    }

    private void Work()
    {
        _context.Enter();
        foreach (var parcel in _parcels.GetConsumingEnumerable())
        {
            var texture = parcel.Texture;
            var levels = 0;
            _context.Open(parcel.Id);
            TextureUpload.Shrink(
                parcel.Pixels,
                texture.Width,
                texture.Height,
                (pixels, width, height) => _context.Fill(levels++, width, height, pixels));
            _context.Close();
            parcel.Sent.SetResult(levels);
        }

        _context.Leave();
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "glTexture")]
    private static extern ref int IdOf(Microsoft.Xna.Framework.Graphics.Texture picture);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_levelCount")]
    private static extern ref int LevelsOf(Microsoft.Xna.Framework.Graphics.Texture picture);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "width")]
    private static extern ref int WidthOf(Texture2D picture);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "height")]
    private static extern ref int HeightOf(Texture2D picture);

    private sealed record Parcel(Texture Texture, int Version, byte[] Pixels, Texture2D Picture, int Id)
    {
        /// <summary>Done with the number of versions, each half as large as the one before.</summary>
        public TaskCompletionSource<int> Sent { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);
    }
}
