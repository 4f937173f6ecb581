namespace orvel.game;

/// <summary>The daily bonuses of the first days and of every later week.</summary>
public sealed class BrumeDailyBonusConfig() : RowTables("DailyBonusFixed", "DailyBonusCycle")
{
    public static BrumeDailyBonusConfig Current => World.Current.Single<BrumeDailyBonusConfig>();
}
