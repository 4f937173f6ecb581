namespace orvel.game;

/// <summary>What the pricing service is told of a player when it starts.</summary>
/// <param name="LifetimeValue">All the money that the player has spent, in whole units.</param>
public sealed record PricingSession(string AdvertisingId, bool IsNewUser, string Locale, float LifetimeValue);
