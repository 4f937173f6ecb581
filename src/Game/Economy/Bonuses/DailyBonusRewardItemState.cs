namespace orvel.game;

/// <summary>Where a day of the cycle stands.</summary>
public enum DailyBonusRewardItemState
{
    /// <summary>It has passed.</summary>
    Unlock,
    Active,
    Lock,
}
