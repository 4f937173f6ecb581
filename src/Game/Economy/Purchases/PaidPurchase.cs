namespace orvel.game;

/// <summary>A purchase that the store has been paid for.</summary>
/// <param name="Receipt">Tells it from every other. The player's document keeps it together with the awards.</param>
/// <param name="IapId">The store's id of the product.</param>
public sealed record PaidPurchase(string Receipt, string IapId);
