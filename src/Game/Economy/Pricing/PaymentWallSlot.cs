namespace orvel.game;

/// <summary>One offer that the pricing service has chosen.</summary>
/// <param name="Sku">The store's id of the product.</param>
/// <param name="Badge">"1" for hot, "2" for the best value.</param>
public sealed record PaymentWallSlot(string Sku, int Position, string Badge = "", string PreDiscountPrice = "");
