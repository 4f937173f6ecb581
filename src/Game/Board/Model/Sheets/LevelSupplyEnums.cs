/*
 * Names the table whose rows LevelSupplyConfig.Init reads.
 */
namespace orvel.game;

public static class LevelSupplyEnums
{
    public static IReadOnlyList<string> fileNames { get; } = ["LevelSupply"];
}
