namespace orvel.game;

/// <summary>What happened to the daily bonus.</summary>
public enum DailyBonusTrackAction
{
    ShowBox,
    ClaimReward,
    HideBox,
}
