/*
 * Runs the content build from the command line, or one of the smaller jobs chosen by the first
 * argument. The special modes are matched first and return at once; what remains must be a source
 * and a target, with --progress allowed before them. Faults of a build or a write-back go through
 * Report, which prints them and gives the exit code: 0 for none, 1 for some. Wrong usage returns
 * 2.
 */
using System.Diagnostics;
using ContentBuilder.Art;
using ContentBuilder.Building;
using ContentBuilder.Levels;
using ContentBuilder.Sound;

if (args is ["--sounds", var built])
{
    SoundTable.Print(built, Console.Out);
    return 0;
}

if (args is ["--icon", var content, var sprite, var icon])
{
    IconFile.Write(content, sprite, icon);
    return 0;
}

var players = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Kestrand");
// The list pattern allows at most one more argument, the data folder; without it the player's own
// folder is used.
if (args is ["--write-back", var sources, .. { Length: <= 1 } data])
    return Report(WriteBack.Run(sources, data.FirstOrDefault(players), Console.Out));
if (args is ["--as-built", var number, .. { Length: <= 1 } folder] && int.TryParse(number, out var level))
    return Report(WriteBack.Forget(level, folder.FirstOrDefault(players), Console.Out));

var showsProgress = args is ["--progress", ..];
if (args[(showsProgress ? 1 : 0)..] is not [var source, var target])
{
    Console.Error.WriteLine("Usage: ContentBuilder [--progress] SOURCE TARGET, or --sounds TARGET to measure the sounds there,");
    Console.Error.WriteLine("or --icon SOURCE SPRITE FILE to paint a program's icon as .ico or .icns,");
    Console.Error.WriteLine(
        "or --write-back SOURCE [DATA] to bring what the level editor saved among the player's files into the sources,");
    Console.Error.WriteLine("or --as-built LEVEL [DATA] to throw away what it saved of one level");
    return 2;
}

// A missing source folder counts as an empty one.
if (!Directory.Exists(source)) Directory.CreateDirectory(source);
var watch = Stopwatch.StartNew();
var build = new ContentBuild(Path.GetFullPath(source), Path.GetFullPath(target), ResultCache.OfUser(), ContentBuild.AllKinds());
// Has to be attached before Run, which does all the work.
if (showsProgress) build.Progressed += ShowProgress;
IReadOnlyList<Stage.ContentException> faults;
try
{
    faults = build.Run();
}
catch (IOException problem)
{
    // Such as a full disk, which is nobody's slip in a source.
    return Report([new(target, 1, problem.Message)]);
}

if (build.StepsRun > 0)
{
    Console.WriteLine($"Content: {build.StepsRun} steps in {watch.Elapsed.TotalSeconds:0.0} s, the longest {build.Slowest.Name}");
}
// Warnings are shown only after a build without faults, and they leave the exit code at 0.
foreach (var warnings in faults.Count == 0 ? Directory.GetFiles(target, $"*{ContentBuild.WarningsFile}") : [])
    Console.Error.WriteLine(File.ReadAllText(warnings));
return Report(faults);

// A terminal gets one line that changes, a log a line for every tenth.
static void ShowProgress(int done, int all, string next)
{
    var line = $"  {done} of {all}  {next[..Math.Min(next.Length, 50)]}";
    // The padding to 70 characters covers what a longer line before it left on the terminal. In a
    // log, a line appears when a new tenth begins: of 25 steps, the third is the first to be
    // shown, as 30 / 25 is 1 and 20 / 25 is 0.
    if (!Console.IsErrorRedirected) Console.Error.Write($"\r{line,-70}{(done == all ? "\n" : "")}");
    else if (done * 10 / all > (done - 1) * 10 / all) Console.Error.WriteLine(line);
}

static int Report(IReadOnlyList<Stage.ContentException> faults)
{
    // MSBuild recognizes lines of this shape as errors with a file and a line.
    foreach (var fault in faults) Console.Error.WriteLine($"{fault.File}({fault.Line}): error CONTENT: {fault.Problem}");
    return faults.Count == 0 ? 0 : 1;
}
