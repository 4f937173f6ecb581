/*
 * Hands RowTables the names of the beach party's four tables; Current is the world's single
 * instance.
 */
namespace orvel.game;

/// <summary>The beach party.</summary>
public sealed class BeachActivityConfig() : RowTables("BeachActivityCommonConf", "BeachActivityLevels", "BeachActivityAwards", "BeachLunettaStandPoint")
{
    public static BeachActivityConfig Current => World.Current.Single<BeachActivityConfig>();
}
