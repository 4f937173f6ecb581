using Kestrand;
using orvel.game;
using Stage;
using Stage.MonoGame;

Options options;
try
{
    options = Options.Parse(args);
}
catch (FormatException error)
{
    Console.Error.WriteLine(error.Message);
    Console.Error.WriteLine(Options.Help);
    return 2;
}

if (options.AsksForHelp)
{
    Console.WriteLine(Options.Help);
    return 0;
}

if (!StageWindow.Prepare(options.Offscreen))
{
    Console.Error.WriteLine("There is no screen to open a window on. With --offscreen the game runs without one.");
    return 1;
}

using var world = new World();
world.Log.Written += static (level, text) => (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(text);
world.Folders.Data = options.Data;
world.Clock.Calendar = static () => DateTime.UtcNow;
world.Clock.Zone = TimeZoneInfo.Local;
if (options.Seed is { } seed) world.Chance.Seed(seed);

using var window = new StageWindow(world, new()
{
    Width = options.Size.Width,
    Height = options.Size.Height,
    Offscreen = options.Offscreen,
    Speed = options.Speed,
});
if (options.Shot is { } file)
{
    window.FrameDrawn += () =>
    {
        if (world.IsQuitting || world.Clock.Unscaled < options.ShotAt) return;
        window.Capture().Save(file);
        world.Quit();
    };
}

AssetStore.Use(FileAssetStore.Find());
GameScenes.Register(world);
world.Scenes.Load(0);
window.Run();
return 0;
