namespace orvel.game;

/// <summary>The pictures that show how far a level is.</summary>
public sealed class LevelSupplyConfig() : RowTables("LevelSupply")
{
    public static LevelSupplyConfig Current => World.Current.Single<LevelSupplyConfig>();
}
