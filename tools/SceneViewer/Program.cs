/*
 * Opens a demo in a world and saves one moment or a sheet of moments, or shows it in a window when
 * neither is asked for. Size, language and the snapshot painter are set before the demo opens, and
 * the camera is adjusted after it. Returns 2 for bad input or no screen, otherwise 1 if an error
 * was logged.
 */
using System.Numerics;
using orvel.game;
using SceneViewer;
using Stage;
using Stage.MonoGame;

const double Frame = 1 / 60.0;

Options options;
try
{
    options = Options.Parse(args);
}
catch (Exception fault) when (fault is ArgumentException or FormatException)
{
    Console.Error.WriteLine(fault.Message);
    Console.Error.WriteLine(Options.Help);
    return 2;
}

if (options.Lists || options.Demo == null)
{
    Console.WriteLine(options.Lists ? string.Join('\n', DemoSet.Names) : Options.Help);
    return options.Lists ? 0 : 2;
}

var failed = false;
using var world = new World();
world.Log.Written += (level, text) =>
{
    failed |= level == LogLevel.Error;
    Console.Error.WriteLine($"{level}: {text}");
};

using var letters = new SystemShaper();
Lettering.Current.Shaper = letters;
var isPicture = options.Shot != null || options.Strip != null;
var (width, height) = options.Size ?? (options.Strip != null ? (320, 180) : (1280, 720));
world.Screen.Resize(width, height);
world.DeviceLanguage = options.Language;
world.Single<Snapshots>().Paint = (_, _) => Picture.Of(world).Pixels;
try
{
    DemoSet.Open(options.Demo, world, FileAssetStore.Find());
}
catch (ArgumentException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 2;
}

if (Camera.Main is { } camera)
{
    // A zoom of 2 halves the camera's size, so the middle shows twice as large.
    camera.Size /= options.Zoom;
    camera.Object.Position += new Vector3(options.Look.X, options.Look.Y, 0);
}

if (options.Shot != null)
{
    RunTo(options.At);
    Picture.Of(world).Save(options.Shot);
}

if (options.Strip != null)
{
    var sheet = new ContactSheet(width, height);
    // The margin keeps the last moment when adding up the steps has rounded slightly past the end.
    for (var at = options.From; at <= options.To + 1e-6; at += options.Step)
    {
        RunTo(at);
        sheet.Add(Picture.Of(world));
    }

    sheet.Join().Save(options.Strip);
}

if (!isPicture)
{
    if (!StageWindow.Prepare(offscreen: false))
    {
        Console.Error.WriteLine("There is no screen to open a window on. --shot and --strip need none.");
        return 2;
    }

    using var window = new StageWindow(world, new() { Title = options.Demo, Width = width, Height = height });
    world.Single<Photographer>().Save = (wide, high, file) => window.Capture(wide, high).Save(file);
    window.Left += () => ProcessEnd.AtOnce(failed ? 1 : 0);
    window.Run();
}

return failed ? 1 : 0;

// Steps the one world forward and never back, so moments must be asked for in rising order. Even
// time 0 is reached only once the clock counts 2 frames.
void RunTo(double seconds)
{
    while (world.Clock.Now < seconds - 1e-6 || world.Clock.Frame < 2) world.Step(Frame);
}
