namespace orvel.game;

/// <summary>
/// The files of content/curves that the game asks for, and what their curves are called. The content build refuses other names:
/// nothing would move by them.
/// </summary>
public static class CurveFiles
{
    private static readonly string[] PartsOfAFlight = ["x", "y", "z", "scaleX", "scaleY", "rotation", "path", "dir"];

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

    /// <summary>A flight may do without any of its curves.</summary>
    public static bool IsFlight(string file) => CurvesOf(file) == PartsOfAFlight;
}
