using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Stage.MonoGame;

/// <summary>The program's window: it runs the world frame by frame, shows it, and passes on what the player does.</summary>
public sealed class StageWindow : Game
{
    private const double FrameSeconds = 1 / 60.0;

    private readonly World world;
    private readonly WindowOptions options;
    private readonly Stopwatch watch = new();
    private readonly PosixSignalRegistration[] signals;
    private readonly Speaker speaker = new();
    private WindowInput? input;
    private Painter? painter;
    private RenderTarget2D? sheet;
    private volatile bool isTerminated;

    public StageWindow(World world, WindowOptions options)
    {
        this.world = world;
        this.options = options;
        signals = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(signal =>
            PosixSignalRegistration.Create(signal, context =>
            {
                context.Cancel = true;
                isTerminated = true;
            }))];

        _ = new GraphicsDeviceManager(this)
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
        world.Screen.Resize(options.Width, options.Height);
        if (world.Audio is SilentAudio) world.Audio = speaker;
    }

    /// <summary>Raised at the end of each frame, before it is shown.</summary>
    public event Action? FrameEnded;

    /// <summary>False where the window library found no screen and goes on without one, unless it was told to.</summary>
    public bool CanBeSeen => Environment.GetEnvironmentVariable("SDL_VIDEODRIVER") is { Length: > 0 } || Sdl.VideoDriver() is not ("offscreen" or "dummy" or "evdev" or "");

    /// <summary>The picture of the program beside its title and in the task bar, set before the window opens.</summary>
    public Sprite? Icon { get; set; }

    /// <summary>
    /// Must run before anything else of the graphics library: the window library reads its settings once. Returns false
    /// where there is no screen to open a window on.
    /// </summary>
    public static bool Prepare(bool offscreen)
    {
        if (!offscreen)
        {
            return !OperatingSystem.IsLinux()
                || new[] { "DISPLAY", "WAYLAND_DISPLAY", "SDL_VIDEODRIVER" }.Any(name => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name)));
        }

        NativeEnvironment.SetDefault("SDL_VIDEODRIVER", "offscreen");
        NativeEnvironment.SetDefault("ALSOFT_DRIVERS", "null");
        return true;
    }

    /// <summary>What the window shows. To be called at the end of a frame.</summary>
    public Picture Capture()
    {
        // Without a screen only the frames that somebody wants to see are drawn.
        if (sheet != null) Paint();
        int width = world.Screen.Width, height = world.Screen.Height;
        var pixels = new byte[width * height * 4];
        if (sheet == null) GraphicsDevice.GetBackBufferData(pixels);
        else sheet.GetData(pixels);
        return new(width, height, pixels);
    }

    protected override void Initialize()
    {
        base.Initialize();
        painter = new Painter(GraphicsDevice);
        if (painter.IsSoftware) world.Drawing.TexturesPerBatch = Painter.TexturesInSoftware;
        input = new WindowInput(world, Window);
        // Without a screen the window keeps the size it was born with, so the picture is drawn beside it.
        if (options.Offscreen)
            sheet = new RenderTarget2D(GraphicsDevice, options.Width, options.Height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8);
        if (Icon != null) ShowIcon(Icon);
        watch.Start();
    }

    protected override void Update(GameTime gameTime)
    {
        if (isTerminated) world.Quit();
        if (world.IsQuitting)
        {
            Exit();
            return;
        }

        var size = GraphicsDevice.PresentationParameters;
        if (!options.Offscreen) world.Screen.Resize(size.BackBufferWidth, size.BackBufferHeight);
        world.SetPaused(input!.IsMinimized);
        var seconds = WaitForFrame();
        speaker.Update(seconds, world.IsPaused);
        if (world.IsPaused) return;

        var steps = Math.Max(1, (int)Math.Ceiling(options.Speed));
        for (var i = 0; i < steps && !world.IsQuitting; i++) world.Step(seconds * options.Speed / steps);
    }

    protected override void Draw(GameTime gameTime)
    {
        if (world.IsPaused) return;
        if (sheet == null) Paint();
        FrameEnded?.Invoke();
    }

    protected override void OnExiting(object sender, ExitingEventArgs args)
    {
        world.Quit();
        base.OnExiting(sender, args);
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            foreach (var signal in signals) signal.Dispose();
            speaker.Dispose();
            input?.Dispose();
            painter?.Dispose();
            sheet?.Dispose();
        }

        base.Dispose(disposing);
    }

    private void ShowIcon(Sprite icon)
    {
        var (texture, place) = (icon.Texture, icon.Pixels);
        int width = (int)place.Width, height = (int)place.Height;
        var pixels = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
            Array.Copy(texture.Pixels, (((texture.Height - (int)place.Top + y) * texture.Width) + (int)place.X) * 4, pixels, y * width * 4, width * 4);

        // Window systems want colours that are not darkened by their transparency.
        for (var i = 0; i < pixels.Length; i++)
        {
            if (i % 4 != 3 && pixels[i | 3] is > 0 and var alpha) pixels[i] = (byte)Math.Min(255, pixels[i] * 255 / alpha);
        }

        Sdl.SetIcon(Window.Handle, pixels, width, height);
    }

    private void Paint()
    {
        world.Drawing.Collect();
        GraphicsDevice.SetRenderTarget(sheet);
        painter!.Paint(world.Drawing, world.Screen.Width, world.Screen.Height);
        GraphicsDevice.SetRenderTarget(null);
    }

    /// <summary>
    /// Returns how long the last frame took. The screen holds the frames back; where it doesn't, this waits until 1/60 s has
    /// passed. A pause belongs to no frame. Without a screen frames follow each other as fast as they can.
    /// </summary>
    private double WaitForFrame()
    {
        const double FastestScreen = 1 / 170.0;
        if (world.IsPaused)
        {
            Thread.Sleep(50);
            watch.Restart();
            return 0;
        }

        if (options.Offscreen) return FrameSeconds;
        var left = FrameSeconds - watch.Elapsed.TotalSeconds;
        if (left > FrameSeconds - FastestScreen) Thread.Sleep((int)Math.Round(left * 1000));
        var seconds = watch.Elapsed.TotalSeconds;
        watch.Restart();
        return seconds;
    }
}
