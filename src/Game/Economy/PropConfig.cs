namespace orvel.game;

/// <summary>The boosters: packs, prices, unlock levels and first stock.</summary>
public sealed class PropConfig() : RowTables("PropConf")
{
    public static PropConfig Current => World.Current.Single<PropConfig>();
}
