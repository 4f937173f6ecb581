namespace orvel.game;

/// <summary>The bonus levels and what the birds bring.</summary>
public sealed class BonusDataManager() : RowTables("LevelEndBonus", "BirdsWeights")
{
    public static BonusDataManager Instance => World.Current.Single<BonusDataManager>();
}
