using System.Globalization;
using Reason = orvel.game.VideoAdsTrackHideEntryReason;

namespace orvel.game;

/// <summary>
/// Offers one video in one place, and pays that place's reward. In this build a button starts no video and does not show
/// itself: templates keep theirs switched off.
/// </summary>
public abstract class AdsButton : Component
{
    private const int FirstPaidMark = 50;

    /// <summary>What the last <see cref="CheckVisible"/> found.</summary>
    public Reason hideReason { get; private set; }

    /// <summary>Every group of players has placements of its own.</summary>
    public string placement => Counts.adsConfigIndex == 0 ? PlacementBase : $"{PlacementBase}{Counts.adsConfigIndex}";

    protected static UserModel User => GameManager.Instance.User!;

    protected static VideoAdsModel Counts => User.videoAdsModel;

    protected static VideoAdsConfig Rules => VideoAdsConfig.Current;

    protected abstract string PlacementBase { get; }

    public virtual void ShowAds()
    {
    }

    /// <summary>The video has ended, with its reward or without.</summary>
    public virtual void ShowOver(bool succ)
    {
        SoundManager.Instance?.ResumeBGMusic();
        ConnectingServerCanvas.instance?.Hide();
        if (succ)
        {
            Counts.remainCountTotal--;
            Pay();
            GameManager.Instance.SaveData();
        }
        else
        {
            PopupPanelManager.Current?.ShowNoVideoAdsBox();
        }

        CheckVisibleAndSetActive(false);
    }

    public virtual void CheckVisibleAndSetActive(bool sendTrack) => GameDebug.Log("I removed ads CheckVisibleAndSetActive");

    public virtual bool CheckVisible() => (hideReason = FindReason()) == Reason.None;

    /// <summary>The reward for statistics, such as "Diamond-None.50".</summary>
    public abstract string GetAward();

    public abstract VideoAdsTrackSource GetTrackSource();

    protected static string Award(SysteItemType type, object? subType, float amount) =>
        string.Create(CultureInfo.InvariantCulture, $"{UserModel.GetSystemId(type, subType)}.{amount}");

    /// <summary>Counts the video and gives its reward.</summary>
    protected abstract void Pay();

    protected abstract int GetUnlockLevel();

    protected abstract bool CheckClosed();

    /// <summary>This place has shown all the videos that it may.</summary>
    protected virtual bool CheckCountEnough() => false;

    protected virtual bool CheckColdDown() => false;

    protected virtual bool AllTaskComplete() => false;

    protected virtual bool CheckTaskAnimationBlock() => false;

    protected virtual bool CheckAddFiveNotFirstTime() => false;

    protected override void OnCreated() => GetComponent<Button>()!.Clicked += ShowAds;

    private bool CheckPaid()
    {
        if (Counts.adsConfigIndex != 0) return Rules.neadRecordPay && User.UserPaidBeforeLevel(GetUnlockLevel());
        return GetUnlockLevel() == FirstPaidMark ? User.adsPaid : User.adsPaid1;
    }

    private Reason FindReason()
    {
        if (Rules.totalShowCountMax == 0) return Reason.AdsNotOpen;
        if (BrumeVideoAds.Instance.isLowMemoryDevice) return Reason.IsLowMemoryDevice;
        if (!NetworkStatus.Instance.IsConnectivity) return Reason.NetworkNotReachable;
        if (!BrumeVideoAds.Instance.IsCached()) return Reason.NotReady;
        if (User.CurrMaxLevel + 1 < GetUnlockLevel()) return Reason.LevelNotEnough;
        if (CheckClosed()) return Reason.Closed;
        if (CheckPaid()) return Reason.HasPaid;
        if (Counts.CheckUnlockLimit()) return Reason.InstallDayLimit;
        if (Counts.remainCountTotal < 1) return Reason.GlobalCountEnough;
        if (CheckCountEnough()) return Reason.CountEnough;
        if (CheckColdDown()) return Reason.Countdown;
        if (AllTaskComplete()) return Reason.AllTaskComplete;
        if (CheckTaskAnimationBlock()) return Reason.TaskAnimationBlock;
        return CheckAddFiveNotFirstTime() ? Reason.AddFiveNotFirstTime : Reason.None;
    }
}
