namespace orvel.game;

/// <summary>The products sold for real money.</summary>
public sealed class IAPConfig() : RowTables("IAP")
{
    public static IAPConfig Current => World.Current.Single<IAPConfig>();
}
