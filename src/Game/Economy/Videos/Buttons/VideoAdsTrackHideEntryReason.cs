/*
 * Carries the answer of AdsButton.FindReason, where the order of the checks, not the order here,
 * decides which reason wins.
 */
namespace orvel.game;

/// <summary>Why a video is not offered.</summary>
public enum VideoAdsTrackHideEntryReason
{
    None,
    AdsNotOpen,
    NetworkNotReachable,
    LevelNotEnough,
    NotReady,
    Closed,
    HasPaid,
    GlobalCountEnough,
    CountEnough,
    Countdown,
    AllTaskComplete,
    TaskAnimationBlock,
    AddFiveNotFirstTime,
    InstallDayLimit,
    IsLowMemoryDevice,
}
