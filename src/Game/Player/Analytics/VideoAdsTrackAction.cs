namespace orvel.game;

/// <summary>What happened to the offer of a video.</summary>
public enum VideoAdsTrackAction
{
    ShowEntry,
    HideEntry,
    ClickEntry,
    BeginPlay,
    PlayFailed,
    PlayComplete,
    ClaimReward,
}
