namespace orvel.game;

/// <summary>How a purchase ended.</summary>
public enum VaxoPurchaseResult
{
    Succ,
    Failed,
    Cancel,
    ServerError,
    Invalid,
}
