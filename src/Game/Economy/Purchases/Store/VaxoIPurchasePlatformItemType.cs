namespace orvel.game;

/// <summary>How often the store sells a product to one player.</summary>
public enum VaxoIPurchasePlatformItemType
{
    Consumable,
    NonConsumable,
    Subscription,
}
