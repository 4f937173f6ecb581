namespace orvel.game;

/// <summary>
/// The files of content/curves that the game asks for, and what their curves are called. The content build refuses other names:
/// nothing would move by them.
/// </summary>
public static class CurveFiles
{
    private static readonly string[] PartsOfAFlight = ["x", "y", "z", "scaleX", "scaleY", "rotation", "path", "dir"];

    /// <summary>Curves of a flight that move nothing alone, or move it amiss.</summary>
    private static readonly string[][] Together = [["x", "y"], ["x", "path", "dir"], ["scaleX", "scaleY"]];

    private static readonly Dictionary<string, string[]> Others = new()
    {
        ["gardenPath"] = ["x", "y", "size"],
        ["sideBar"] = ["in", "up", "expand"],
        ["tallGardenPath"] = ["x", "y", "size"],
        ["title"] = ["hop"],
        ["toBar"] = PartsOfAFlight,
    };

    public static IReadOnlyCollection<string> All { get; } = [.. Others.Keys, .. FlightTemplates.Files];

    public static string[] CurvesOf(string file) => Others.GetValueOrDefault(file, PartsOfAFlight);

    /// <summary>What has to stand beside the curves that a file has.</summary>
    public static IEnumerable<string> MissingIn(string file, IReadOnlyCollection<string> curves)
    {
        string[][] sets = CurvesOf(file) == PartsOfAFlight ? Together : [CurvesOf(file)];
        return curves.Select(curve => sets.Where(set => set.Contains(curve)).ToList())
            .Where(with => with.Count > 0 && !with.Exists(set => set.All(curves.Contains)))
            .SelectMany(with => with[0].Except(curves)).Distinct();
    }
}
