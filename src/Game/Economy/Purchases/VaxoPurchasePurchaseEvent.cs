namespace orvel.game;

/// <summary>What the store reports of a purchase.</summary>
public enum VaxoPurchasePurchaseEvent
{
    Start,
    Succ,
    Cancel,
    Error,
}
