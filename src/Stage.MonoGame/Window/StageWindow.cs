using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Stage.MonoGame;

/// <summary>The program's window: it runs the world frame by frame, shows it, and passes on what the player does.</summary>
public sealed class StageWindow : Game
{
    private const double FrameSeconds = 1 / 60.0, LongestFrame = 0.1;

    /// <summary>While the player does something else, the game leaves the machine to that.</summary>
    private const double FrameInBackground = 1 / 15.0;

    private readonly World _world;
    private readonly WindowOptions _options;
    private readonly Stopwatch _watch = new();
    private readonly PosixSignalRegistration[] _signals;
    private readonly Speaker _speaker = new();
    private readonly WindowSize _size;
    private WindowInput? _input;
    private Painter? _painter;
    private RenderTarget2D? _sheet;
    private volatile bool _isTerminated;

    public StageWindow(World world, WindowOptions options)
    {
        _world = world;
        _options = options;
        world.SetSingle<IPictureReader>(new PictureReader());
        _signals = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(signal =>
            PosixSignalRegistration.Create(signal, context =>
            {
                // Before the first frame there is nothing to save, and nobody who would hear of it.
                context.Cancel = _watch.IsRunning;
                _isTerminated = true;
            }))];

        var graphics = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = options.Width,
            PreferredBackBufferHeight = options.Height,
            PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
            SynchronizeWithVerticalRetrace = !options.Offscreen,
            HardwareModeSwitch = false,
        };
        IsFixedTimeStep = false;
        IsMouseVisible = true;
        InactiveSleepTime = TimeSpan.Zero;
        Window.AllowUserResizing = true;
        Window.Title = options.Title;
        _size = new WindowSize(graphics, options.RemembersSize);
        _size.Restore();

        // Not every setting is saved as it changes.
        if (options.RemembersSize) world.Quitting += Preferences.Current.Save;
        world.Screen.Resize(graphics.PreferredBackBufferWidth, graphics.PreferredBackBufferHeight);
        if (world.Audio is SilentAudio) world.Audio = _speaker;
    }

    /// <summary>Raised at the end of each frame, before it is shown.</summary>
    public event Action? FrameEnded;

    /// <summary>
    /// Raised once the world has quit, while the graphics driver still has everything to clean up. A program that has nothing
    /// more to do should end here, by <see cref="ProcessEnd.AtOnce"/>.
    /// </summary>
    public event Action? Left;

    /// <summary>False where the window library found no screen and goes on without one, unless it was told to.</summary>
    public bool CanBeSeen =>
        Environment.GetEnvironmentVariable("SDL_VIDEODRIVER") is { Length: > 0 }
            || Sdl.VideoDriver() is not ("offscreen" or "dummy" or "evdev" or "");

    /// <summary>The picture of the program beside its title and in the task bar, set before the window opens.</summary>
    public Sprite? Icon { get; set; }

    /// <summary>
    /// Must run before anything else of the graphics library: the window library reads its settings once. Returns false
    /// where there is no screen to open a window on.
    /// </summary>
    public static bool Prepare(bool offscreen)
    {
        NativeEnvironment.GiveMemoryBack();
        if (!offscreen)
        {
            NativeEnvironment.SurviveFaultsOfScreen();

            // Whoever comes back by a click on a button wants it pressed. Macs have another custom.
            if (!OperatingSystem.IsMacOS()) NativeEnvironment.SetDefault("SDL_MOUSE_FOCUS_CLICKTHROUGH", "1");

            // Else Windows would stretch a small picture over a screen of fine dots.
            NativeEnvironment.SetDefault("SDL_WINDOWS_DPI_AWARENESS", "permonitorv2");
            return !OperatingSystem.IsLinux()
                || new[] { "DISPLAY", "WAYLAND_DISPLAY",
                    "SDL_VIDEODRIVER" }.Any(name => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name)));
        }

        NativeEnvironment.SetDefault("SDL_VIDEODRIVER", "offscreen");
        NativeEnvironment.SetDefault("ALSOFT_DRIVERS", "null");
        return true;
    }

    /// <summary>
    /// The machine's language as the window system knows it. A Mac tells it no other way to a program that was opened by a click.
    /// </summary>
    public static string ReadLanguage() => Sdl.Language() is { Length: > 0 } known ? known : SystemLanguage.Read();

    /// <summary>What the window shows. To be called at the end of a frame.</summary>
    public Picture Capture()
    {
        // Without a screen only the frames that somebody wants to see are drawn.
        if (_sheet != null) Paint();
        int width = _world.Screen.Width, height = _world.Screen.Height;
        var pixels = new byte[width * height * 4];
        if (_sheet == null) GraphicsDevice.GetBackBufferData(pixels);
        else _sheet.GetData(pixels);
        return new(width, height, pixels);
    }

    /// <summary>Draws the world once more, in another size than the window's.</summary>
    public Picture Capture(int width, int height)
    {
        using var sheet =
            new RenderTarget2D(GraphicsDevice, width, height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8);
        var pixels = new byte[width * height * 4];
        _world.Drawing.Collect();
        GraphicsDevice.SetRenderTarget(sheet);
        _painter!.Paint(_world.Drawing, width, height);
        GraphicsDevice.SetRenderTarget(null);
        sheet.GetData(pixels);
        return new(width, height, pixels);
    }

    protected override void Initialize()
    {
        base.Initialize();
        _painter = new Painter(GraphicsDevice, isWatched: !_options.Offscreen);
        _world.Drawing.IsWatched = !_options.Offscreen;
        _world.Drawing.IsRehearsed = _options is { Offscreen: true, Rehearses: true };
        if (_painter.IsSoftware) _world.Drawing.TexturesPerBatch = Painter.TexturesInSoftware;
        _world.Single<Snapshots>().Paint = (_, _) => PaintAhead();
        _input = new WindowInput(_world, Window);
        // Without a screen the window keeps the size it was born with, so the picture is drawn beside it.
        if (_options.Offscreen)
            _sheet = new RenderTarget2D(
                GraphicsDevice, _options.Width, _options.Height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8);
        if (Icon != null) ShowIcon(Icon);
        _watch.Start();

        // What comes in after a long frame, as a new scene has, would otherwise stand there at once.
        _world.Clock.LongestFrame = LongestFrame;
    }

    protected override void Update(GameTime gameTime)
    {
        if (_isTerminated) _world.Quit();
        if (_world.IsQuitting)
        {
            Exit();
            return;
        }

        if (!_options.Offscreen)
        {
            var size = GraphicsDevice.PresentationParameters;
            _world.Screen.Resize(size.BackBufferWidth, size.BackBufferHeight);
            if (_input!.TakeWishForFullScreen()) _size.Toggle();
            _size.Note(size.BackBufferWidth, size.BackBufferHeight);
        }

        _world.SetPaused(_input!.IsMinimized);
        var seconds = WaitForFrame();
        _speaker.Update(seconds, _world.IsPaused);
        if (_world.IsPaused) return;

        var steps = Math.Max(1, (int)Math.Ceiling(_options.Speed));
        for (var i = 0; i < steps && !_world.IsQuitting; i++) _world.Step(seconds * _options.Speed / steps);
    }

    protected override void Draw(GameTime gameTime)
    {
        if (_world.IsPaused) return;
        _world.Times?.Enter(FrameTimes.Drawing);
        if (_sheet == null) Paint();
        else if (_options.Rehearses) _world.Drawing.Rehearse();
        _world.Times?.Enter(null);
        FrameEnded?.Invoke();
    }

    protected override void OnExiting(object sender, ExitingEventArgs args)
    {
        args.Cancel = !_world.IsQuitting && !_world.MayQuit();
        if (args.Cancel) return;
        _world.Quit();
        Left?.Invoke();
        base.OnExiting(sender, args);
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            foreach (var signal in _signals) signal.Dispose();
            _speaker.Dispose();
            _input?.Dispose();
            _painter?.Dispose();
            _sheet?.Dispose();
        }

        base.Dispose(disposing);
    }

    private void ShowIcon(Sprite icon)
    {
        var texture = icon.Texture;
        var place = icon.Pixels;
        int width = (int)place.Width, height = (int)place.Height;
        var pixels = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
        {
            var first = ((texture.Height - (int)place.Top + y) * texture.Width) + (int)place.X;
            texture.Pixels.Span.Slice(first * 4, width * 4).CopyTo(pixels.AsSpan(y * width * 4));
        }

        // Window systems want colours that are not darkened by their transparency.
        for (var i = 0; i < pixels.Length; i++)
        {
            if (i % 4 != 3 && pixels[i | 3] is > 0 and var alpha) pixels[i] = (byte)Math.Min(255, pixels[i] * 255 / alpha);
        }

        Sdl.SetIcon(Window.Handle, pixels, width, height);
    }

    /// <summary>
    /// What this frame will show. To paint it beside the window would mean to set memory aside for it, which takes longer than a
    /// frame may.
    /// </summary>
    private byte[] PaintAhead()
    {
        if (_sheet == null) Paint();
        return Capture().Pixels;
    }

    private void Paint()
    {
        _world.Drawing.Collect();
        GraphicsDevice.SetRenderTarget(_sheet);
        _painter!.Paint(_world.Drawing, _world.Screen.Width, _world.Screen.Height);
        GraphicsDevice.SetRenderTarget(null);
    }

    /// <summary>
    /// Returns how long the last frame took. The screen holds the frames back; where it doesn't, this waits until 1/60 s has
    /// passed. A pause belongs to no frame. Without a screen frames follow each other as fast as they can.
    /// </summary>
    private double WaitForFrame()
    {
        const double FastestScreen = 1 / 170.0;
        if (_world.IsPaused)
        {
            Thread.Sleep(50);
            _watch.Restart();
            return 0;
        }

        if (_options.Offscreen) return FrameSeconds;
        var isInBackground = _input!.IsInBackground;
        var left = (isInBackground ? FrameInBackground : FrameSeconds) - _watch.Elapsed.TotalSeconds;

        // Drawing in software, a frame takes as long as on a fast screen, but no screen holds it back.
        var isHeldBack = !isInBackground && !_painter!.IsSoftware;
        if (left > (isHeldBack ? FrameSeconds - FastestScreen : 0)) Thread.Sleep((int)Math.Round(left * 1000));
        var seconds = _watch.Elapsed.TotalSeconds;
        _watch.Restart();
        return seconds;
    }
}
