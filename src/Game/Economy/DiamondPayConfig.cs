namespace orvel.game;

/// <summary>What coins can be sold for, by kind of sale.</summary>
public sealed class DiamondPayConfig() : RowTables("DiamondPay")
{
    public static DiamondPayConfig Current => World.Current.Single<DiamondPayConfig>();
}
