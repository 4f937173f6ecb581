namespace orvel.game;

/// <summary>Where a gift comes from.</summary>
public enum RewardBoxSourceType
{
    None,
    DailyBonus,
    Gift,
    BonusGift,
    BalloonActivity,
    BeachActivity,
    DeepLink,
    ToyCarActivity,
}
