/*
 * Hands the names of the balloon race's five tables to RowTables; Current gives the world's single
 * instance.
 */
namespace orvel.game;

/// <summary>The balloon race.</summary>
public sealed class BalloonActivityConfig() : RowTables("BalloonActivityCommonConf", "BalloonActivityPlayerGroup", "BalloonActivityNPCGroup", "BalloonActivityBaseAwardsB", "BalloonActivityRankAwards")
{
    public static BalloonActivityConfig Current => World.Current.Single<BalloonActivityConfig>();
}
