/*
 * Names the table whose rows LevelSetConfig.Init reads.
 */
namespace orvel.game;

public static class LevelSetConfEnums
{
    public static IReadOnlyList<string> fileNames { get; } = ["LevelSetConf"];
}
