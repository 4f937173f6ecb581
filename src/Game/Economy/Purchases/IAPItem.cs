namespace orvel.game;

/// <summary>A product that is sold for real money.</summary>
/// <param name="iapKey">The game's own key.</param>
/// <param name="iapID">The store's id.</param>
/// <param name="defaultPrice">In cents.</param>
public sealed record IAPItem(string iapKey, string iapID, float defaultPrice);
