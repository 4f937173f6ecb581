namespace orvel.game;

/// <summary>Where a video is offered.</summary>
public enum VideoAdsTrackSource
{
    Task,
    TaskReward,
    BuildingSpeedUp,
    AddFive,
    LevelWin,
    EnergyBox,
}
