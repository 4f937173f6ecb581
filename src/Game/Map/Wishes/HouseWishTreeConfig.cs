namespace orvel.game;

/// <summary>The wishing tree of the house.</summary>
public sealed class HouseWishTreeConfig() : WishingTreeConfig("WishingTreeConf")
{
    public static HouseWishTreeConfig Current => World.Current.Single<HouseWishTreeConfig>();
}
