/*
 * Starts the desktop game and sees it to its end. After the options are read, the program prints
 * the help, lets the robot play, or locks the data folder, sets up the world, opens the window and
 * runs until it is left. What a run depends on, such as seed, clock and audio, is put in place
 * before WorkshopStart begins the game. Finish closes everything and picks the exit code: 2 is
 * kept for wrong options and unusable files, 1 for other failures.
 */
using Kestrand;
using Microsoft.Xna.Framework.Graphics;
using orvel.game;
using Stage;
using Stage.MonoGame;
using Velkit;

Options options;
// Stays empty without --script and --shot, and then no Script is made further down.
var steps = "";
try
{
    options = Options.Parse(args);
    if (options.Script != null) steps = File.ReadAllText(options.Script);
    // Has to come before the steps of --shot are added, which would make a script of blank lines
    // and remarks look full.
    if (options.Script != null && steps.Split('\n').All(static line => line.Trim() is "" or ['#', ..]))
        throw new FormatException($"{options.Script} has no steps. Write one a line.");
    // The picture is taken by three more steps, so it waits for the script to end: --shot a.png
    // --at 2.5 adds "wait 2.5", the shot and "quit". The invariant format keeps the decimal point
    // in any language, and the leading line break parts them from a last line without one.
    if (options.Shot != null) steps += FormattableString.Invariant($"\nwait {options.ShotAt}\nshot \"{options.Shot}\"\nquit");
    if (options.Heard != null)
    {
        // Better to fail now than after the whole run.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(options.Heard))!);
        File.WriteAllText(options.Heard, "");
    }
}
catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error is FormatException ? $"{error.Message}\n--help lists the options." : error.Message);
    return 2;
}

if (options.AsksForHelp)
{
    Console.WriteLine(Options.Help);
    return 0;
}

var seed = options.Seed ?? (ulong)Random.Shared.NextInt64();
if (options.RobotLevels is { } levels)
{
    // The robot returns from here, before any window is prepared or the data folder locked.
    using var folders = new AppFolders();
    var isFine = RobotRun.Play(
        levels, options.RobotTimes, seed, folders.Content, Console.Out, options.RobotSkill, options.NamedData);
    return isFine ? 0 : 1;
}

AppDomain.CurrentDomain.UnhandledException += Refusal.SayUnexpected;
var hasScreen = StageWindow.Prepare(options.Offscreen);
using var world = new World();
// Both are needed. Language, calendar, time zone and battery differ between machines and days, so
// such a run leaves them as the world has them.
var isRepeated = options is { Offscreen: true, Seed: not null };
if (!isRepeated) world.DeviceLanguage = OperatingSystem.IsMacOS() ? StageWindow.ReadLanguage() : SystemLanguage.Read();
try
{
    world.Folders.Data = options.Data;
}
catch (Exception error) when (error is IOException or UnauthorizedAccessException)
{
    Refusal.Say(error.Message, StartProblemTexts.CannotSave, options.Data);
    return 2;
}

// Taken before the calendar and the game touch the files in this folder, so that two programs
// don't write there at once. Null means that the lock was not to be had.
using var dataLock = FolderLock.TryTake(options.Data);
if (dataLock == null)
{
    Refusal.Say(
        $"Kestrand is running already with the files in {options.Data}. Close it first, or name another folder with --data.",
        StartProblemTexts.RunsAlready);
    return 1;
}

if (!hasScreen)
{
    Console.Error.WriteLine("There is no screen to open a window on. With --offscreen the game runs without one.");
    return 1;
}

world.Log.Written += static (level, text) => Terminal.Tell(level == LogLevel.Info ? Console.Out : Console.Error, text);
var hasErrors = false;
// Only errors logged from here on are noted; Finish turns them into exit code 1 under --strict.
world.Log.Written += (level, _) => hasErrors |= level == LogLevel.Error;
world.Chance.Seed(seed);
if (!options.Offscreen) world.Clock.Stopwatch = static () => System.Diagnostics.Stopwatch.GetElapsedTime(0);
// Reads its file at once and moves the clock on, so it needs the folder's lock and a world that is
// still open.
using var ownCalendar = isRepeated ? new OwnCalendar(world.Clock, options.Data) : null;
if (!isRepeated)
{
    world.Clock.Calendar = static () => DateTime.UtcNow;
    world.Clock.Zone = TimeZoneInfo.Local;
    Battery.Current.Read = SystemBattery.Read;
}

using var letters = new SystemShaper();
Lettering.Current.Shaper = letters;

// Made in any case, since Finish refers to it, but it takes the place of the world's audio only
// with --heard.
var heard = new RecordingAudio(world);
if (options.Heard != null) world.Audio = heard;

var (width, height) = options.Size ?? (1280, 720);
using var window = new StageWindow(world, new()
{
    Width = width,
    Height = height,
    RemembersSize = options.Size == null && !options.Offscreen,
    Offscreen = options.Offscreen,
    Rehearses = options.IsStrict,
    Speed = options.Speed,
});
if (!options.Offscreen && !window.CanBeSeen)
{
    Console.Error.WriteLine("The screen can't be reached. With --offscreen the game runs without one.");
    return 1;
}

if (options.SlowFrames is { } limit)
{
    SlowFrames.Current.Watch(limit);
    SlowFrames.Current.Found += Console.WriteLine;
}

var script = steps.Length == 0 ? null : new Script(world, options.Script ?? "--shot", steps);
// Only a script file turns this off; --shot alone leaves it on.
EventCalendar.Current.IsFollowed = options.Script == null;
if (script != null)
{
    script.Printed += Console.WriteLine;
    script.TakePicture = picture => window.Capture().Save(picture);
    // The script moves on once after each frame. A failure ends the game with or without a screen,
    // while a script that is merely over leaves an open window to the player.
    window.FrameEnded += () =>
    {
        script.Step();

        // Without a screen nobody could go on playing.
        if (script.Failure != null || (script.IsOver && options.Offscreen)) world.Quit();
    };
}

LateArt.Current.Watch(world.Drawing, isError: options.IsStrict);
WorkshopStart.Run(world, FileAssetStore.Find(), !options.OnlyLevels);
DeepLink.Instance.OpenURL(options.Link);
window.Icon = AssetStore.Current.Sprite("window/icon");
// The argument is worked out first, so Finish has written and closed everything before the process
// ends. This way does not come back to the return below.
window.Left += () => ProcessEnd.AtOnce(Finish());
try
{
    window.Run();
}
catch (NoSuitableGraphicsDeviceException)
{
    dataLock.Dispose();
    Refusal.Say("There is no OpenGL to draw with, or too old a one.", StartProblemTexts.CannotDraw);
    ProcessEnd.AtOnce(1);
}

return Finish();

// The calendar is written while the world and its clock are still open, and the lock goes last,
// when both are done with the folder. After a normal return the using declarations dispose of all
// three again, so their Dispose has to bear a second call. A failed script gives 1 whatever the
// options; logged errors do so only with --strict.
int Finish()
{
    if (options.Heard != null)
    {
        File.WriteAllLines(
            options.Heard, heard.Voices.Select(voice => FormattableString.Invariant($"{voice.Start,8:0.00}  {voice.Clip.Path}")));
    }
    ownCalendar?.Dispose();
    world.Dispose();
    dataLock.Dispose();
    if (script?.Failure is not { } failure) return options.IsStrict && hasErrors ? 1 : 0;
    Console.Error.WriteLine(failure);
    return 1;
}
