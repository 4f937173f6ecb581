namespace orvel.game;

/// <summary>
/// Chooses the offers for each player. A real one makes itself known with <c>World.SetSingle&lt;IPricingService&gt;</c> before
/// the session starts; else <see cref="LocalPricing"/> stands in. Walls are known by their placement keys.
/// </summary>
public interface IPricingService
{
    event Action<IReadOnlyList<string>>? WallsChanged;

    void Start(PricingSession session);

    void EndSession();

    /// <summary>Something that happened to the player, such as "Increase" with currency, amount and reason.</summary>
    void Tell(string notice, params object[] details);

    /// <summary>None while it does not know them.</summary>
    IReadOnlyList<string>? GetWalls();

    IReadOnlyList<PaymentWallSlot> GetSlots(string adKey);
}
