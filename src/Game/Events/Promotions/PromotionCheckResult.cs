namespace orvel.game;

/// <summary>Whether an offer is open after a check, and whether the check has shown its box.</summary>
public readonly record struct PromotionCheckResult(bool IsOpen, bool HasPopup);
