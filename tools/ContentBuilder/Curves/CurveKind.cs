using ContentBuilder.Building;
using orvel.game;
using Stage;

namespace ContentBuilder.Curves;

/// <summary>Checks the curves and passes them on.</summary>
public sealed class CurveKind : SourceKind
{
    /// <summary>Curves that take no time of their own.</summary>
    private static readonly string[] Aside = ["path", "dir"];

    public override string Folder => "curves";

    public override string Code => CodeOf(GetType(), typeof(DataNode), typeof(CurveFiles));

    /// <summary>The files without which the build stops.</summary>
    public IReadOnlyCollection<string> Needed { get; init; } = CurveFiles.All;

    public override IEnumerable<BuildStep> Plan(SourceTree sources)
    {
        var files = sources.Below(Folder).ToList();
        var missing = string.Join(", ", CurveFiles.All.Except(files.Select(file => file.Name)));
        if (files.Find(file => !CurveFiles.All.Contains(file.Name)) is { } stray)
        {
            throw new ContentException(stray.FullPath, 1, missing.Length > 0
                ? $"Nothing moves by {stray.Name}, but the game lacks {missing}. Give the file that name."
                : $"Nothing moves by {stray.Name} yet. Write a line for it in FlightTemplates.");
        }

        var root = files.FirstOrDefault() is { } any ? any.FullPath[..^any.Path.Length] : "";
        if (Needed.Except(files.Select(file => file.Name)).ToList() is [var gone, ..])
        {
            throw new ContentException($"{root}{Folder}/{gone}.json", 1,
                $"The game moves things by {missing}, and can't without. Bring back what was deleted or renamed.");
        }

        return files.Select(file => new BuildStep(file.Path, [file], results =>
        {
            var bytes = file.Read();
            var names = CurveFiles.CurvesOf(file.Name);
            var root = DataNode.Parse(bytes, file.FullPath).Only(names);
            var curves = CurveSet.Read(root);
            if (!CurveFiles.IsFlight(file.Name) && Array.Find(names, name => !curves[name].HasKeys) is { } missing)
                throw root.Error($"There is no curve \"{missing}\". Write one, or a number for what rests.");
            var end = names.Except(Aside).Max(name => curves[name].Length);
            if (Aside.Any(name => curves[name].Length > end))
                throw root.Error($"The flight is over at {end}, before path and dir are. Let x go on as long as they do.");
            if (file.Name.StartsWith("shared/", StringComparison.Ordinal) && (end > 1 || !IsThere("x") || !IsThere("y")))
                throw root.Error("Shared flights end at the time 1, and with 1 for x and y: there the target is.");
            results.Write(file.Path, bytes);

            // What fades out may do so a little before.
            bool IsThere(string way) => MathF.Abs(curves[way].At(1) - 1) < 0.2f;
        }));
    }
}
