namespace orvel.game;

public static class MapTaskConfEnums
{
    /// <summary>The table of the tasks and that of the story's events.</summary>
    public static IReadOnlyList<string> fileNames { get; } = ["TaskConfig", "EventConfig"];
}
