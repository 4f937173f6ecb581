/*
 * Names the five row tables of the toy-car race and reaches them through the current world's
 * single instance.
 */
namespace orvel.game;

/// <summary>The toy-car race.</summary>
public sealed class ToyCarActivityConfig() : RowTables("ToyCarActivityCommonConf", "ToyCarActivityPlayerGroup", "ToyCarActivityNPCGroup", "ToyCarActivityPersonalAwards", "ToyCarActivityTeamAwards")
{
    public static ToyCarActivityConfig Current => World.Current.Single<ToyCarActivityConfig>();
}
