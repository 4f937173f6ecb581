/*
 * Plans one step for each curve file, which checks its curves and then copies the file unchanged.
 * Names are judged while planning, before there are any steps: a stray or missing file throws, and
 * no curve is built in that run. What a file holds is judged as its step runs, so a broken one
 * doesn't hold up the others.
 */
using ContentBuilder.Building;
using orvel.game;
using Stage;

namespace ContentBuilder.Curves;

/// <summary>Checks the curves and passes them on.</summary>
public sealed class CurveKind : SourceKind
{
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

        // Cuts the path off the full path: /w/content/curves/a.json less curves/a.json leaves
        // /w/content/. A missing file has no full path to complain with.
        var root = files.FirstOrDefault() is { } any ? any.FullPath[..^any.Path.Length] : "";
        if (Needed.Except(files.Select(file => file.Name)).ToList() is [var gone, ..])
        {
            throw new ContentException($"{root}{Folder}/{gone}.json", 1,
                $"The game moves things by {missing}, and can't without. Bring back what was deleted or renamed.");
        }

        return files.Select(file => new BuildStep(file.Path, [file], results =>
        {
            var bytes = file.Read();
            var root = DataNode.Parse(bytes, file.FullPath).Only(CurveFiles.CurvesOf(file.Name));
            var curves = CurveSet.Read(root);
            var names = root.Members.Select(member => member.Key).ToList();
            var lacking = string.Join(", ", CurveFiles.MissingIn(file.Name, names));
            if (lacking.Length > 0) throw root.Error($"The other curves need {lacking}. Write one number for what rests.");
            // Curves may be shorter than 1 but not longer, and x and y must be exactly 1 there.
            // They are looked up without a test, so the search for lacking curves comes first.
            if (file.Name.StartsWith("shared/", StringComparison.Ordinal)
                && (names.Exists(name => curves[name].Length > 1) || curves["x"].At(1) != 1 || curves["y"].At(1) != 1))
                throw root.Error("Shared flights end at the time 1, and with 1 for x and y: there the target is.");
            results.Write(file.Path, bytes);
        }));
    }
}
