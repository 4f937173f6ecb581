namespace orvel.game;

/// <summary>The wishing tree of the island.</summary>
public sealed class IslandWishTreeConfig() : WishingTreeConfig("IslandWishingTreeConf")
{
    public static IslandWishTreeConfig Current => World.Current.Single<IslandWishTreeConfig>();
}
