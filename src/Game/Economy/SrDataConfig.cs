namespace orvel.game;

/// <summary>The products of the dynamic prices.</summary>
public sealed class SrDataConfig() : RowTables("SRIAP")
{
    public static SrDataConfig Instance => World.Current.Single<SrDataConfig>();
}
