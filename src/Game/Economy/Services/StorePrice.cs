namespace Velkit.Purchase;

/// <summary>What a store asks for a product.</summary>
/// <param name="Text">As the player reads it.</param>
/// <param name="Currency">Such as "USD".</param>
public sealed record StorePrice(string Text, int Cents, string Currency);
