/*
 * Renders draw lists into memory through a queue that one background thread empties. Take collects
 * the world's draw list on the caller's thread, queues a request and blocks until its answer is
 * set. The worker creates the Canvas, which owns the game, the device and the painters, and uses
 * it for one request after the other. An error while painting travels back through the answer to
 * the caller, and the worker goes on.
 */
using System.Collections.Concurrent;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Stage.MonoGame;

/// <summary>
/// Takes pictures of worlds that have no window. A process can have one graphics device, used from one thread: this one
/// has a thread of its own, so that any thread may ask.
/// </summary>
public sealed class OffscreenStage
{
    private static readonly Lazy<OffscreenStage> Only = new(() => new OffscreenStage());

    private readonly BlockingCollection<Request> _requests = [];

    private OffscreenStage()
    {
        // Set before the thread starts, since the native libraries read them when the worker
        // creates the game.
        NativeEnvironment.SetDefault("SDL_VIDEODRIVER", "offscreen");
        NativeEnvironment.SetDefault("ALSOFT_DRIVERS", "null");
        new Thread(Work) { IsBackground = true, Name = "Offscreen pictures" }.Start();
    }

    public static OffscreenStage Shared => Only.Value;

    /// <summary>
    /// Draws the world in the size of its screen. Who takes many pictures may hand in the pixels of the last one.
    /// </summary>
    public Picture Take(World world, byte[]? pixels = null)
    {
        world.MakeCurrent();
        // Comes before Collect, so that the batches are gathered with this limit.
        world.Drawing.TexturesPerBatch = Painter.TexturesInSoftware;
        world.Drawing.Collect();
        int width = world.Screen.Width, height = world.Screen.Height;
        // Four bytes for each pixel: 640 by 360 takes 921,600.
        var request = new Request(world.Drawing, width, height, pixels ?? new byte[width * height * 4]);
        _requests.Add(request);
        // Blocking also keeps the caller from changing the draw list while the worker paints it.
        // GetResult throws the worker's exception itself, not wrapped in an AggregateException.
        return request.Answer.Task.GetAwaiter().GetResult();
    }

    private void Work()
    {
        Canvas? canvas = null;
        foreach (var request in _requests.GetConsumingEnumerable())
        {
            try
            {
                // Created here so that the device belongs to this thread, and inside the try so
                // that a failure reaches who asked. The field stays null then, and the next
                // request tries again.
                canvas ??= new Canvas();
                request.Answer.SetResult(canvas.Paint(request));
            }
            catch (Exception error)
            {
                request.Answer.SetException(error);
            }
        }

        canvas?.Dispose();
    }

    private sealed record Request(DrawList List, int Width, int Height, byte[] Pixels)
    {
        public TaskCompletionSource<Picture> Answer { get; } = new();
    }

    private sealed class Canvas : IDisposable
    {
        private readonly Game _game = new();
        private readonly Painter _painter;
        private Painter? _patientPainter;
        private RenderTarget2D? _target;

        public Canvas()
        {
            // The manager registers itself with the game, so no reference is kept. It must exist
            // before the first frame, which brings up the device that Painter needs. The back
            // buffer can be tiny because pictures go to the target.
            _ = new GraphicsDeviceManager(_game) { PreferredBackBufferWidth = 16, PreferredBackBufferHeight = 16 };
            _game.RunOneFrame();
            _painter = new Painter(_game.GraphicsDevice);
        }

        public void Dispose()
        {
            // The game goes last, since the others hold resources of its device.
            _target?.Dispose();
            _painter.Dispose();
            _patientPainter?.Dispose();
            _game.Dispose();
        }

        public Picture Paint(Request request)
        {
            // Without a target the first comparison is already true, so Height is not read from
            // null. Pictures of one size share a target.
            if (_target?.Width != request.Width || _target.Height != request.Height)
            {
                _target?.Dispose();
                _target = new RenderTarget2D(
                    _game.GraphicsDevice, request.Width, request.Height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8);
            }

            _game.GraphicsDevice.SetRenderTarget(_target);
            var painter = _painter;
            // Whether a painter is watched is settled when it is constructed, so such lists get a
            // second one, made at first need.
            if (request.List.IsWatched) painter = _patientPainter ??= new Painter(_game.GraphicsDevice, isWatched: true);
            painter.Paint(request.List, request.Width, request.Height);
            // Has to read while the target is still set.
            Sdl.ReadPicture(request.Pixels, request.Width, request.Height);
            _game.GraphicsDevice.SetRenderTarget(null);
            return new(request.Width, request.Height, request.Pixels);
        }
    }
}
