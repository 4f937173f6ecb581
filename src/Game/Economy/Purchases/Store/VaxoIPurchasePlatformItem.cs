namespace orvel.game;

/// <summary>A product as the store is told of it.</summary>
/// <param name="key">The store's id.</param>
/// <param name="defautPrice">In cents.</param>
public sealed record VaxoIPurchasePlatformItem(string key, float defautPrice, VaxoIPurchasePlatformItemType type);
