using static orvel.game.BalloonActivityUserModel;

namespace orvel.game;

/// <content>The two chests. An award is marked as paid before it is, so that no save can hold it twice.</content>
public sealed partial class BalloonActivityController
{
    public const string TreasureBoxTemplate = Folder + "TreasureBox";

    private SceneObject? _treasureBox;

    /// <summary>The first chest holds one of these.</summary>
    public static IEnumerable<SystemAwardItem[]> ChestPrizes =>
        PrizeStyles.Tell(ActivityType.DailyEvent_Balloon_A, BalloonActivityConfig.Current.BaseAwards);

    /// <summary>None for a rank below all tiers.</summary>
    public static IEnumerable<SystemAwardItem[]> PrizeOf(int rank) =>
        PrizeStyles.Tell(
            ActivityType.DailyEvent_Balloon_A, BalloonActivityConfig.Current.GetRankAwards(rank) is { } prize ? [prize] : []);

    public override bool IsEntryPlayingAnim() =>
        BalloonActivityEntry.Instance is { isPlayingAnim: true } || _treasureBox.OrNull() is { IsActive: true };

    protected override void OnGiftViewClosed()
    {
        if (_userModel.periodOneAwardsCache.Length > 0)
        {
            _userModel.periodOneAwardsCache = [];
            ShowRaceBox();
            BeginRankRace();
        }
        else
        {
            _userModel.lastPrize = [];
            if (_userModel.isClosed) ShowRaceBox();
        }

        Resume();
    }

    /// <summary>
    /// The first chest rattles on the side button and then flies to its view. Without that button it is paid unseen. One that
    /// was paid when the player left comes again, to tell what it held.
    /// </summary>
    private bool CheckBaseAwards()
    {
        // Once the curtain is open the last win is counted up, and the counters are freed.
        if (LoadingTips.IsInSight) return false;
        var isUntold = _userModel.periodOneAwardsCache.Length > 0 && !_treasureBox.Exists();
        if (!isUntold && _userModel is not { period: BaseAwardDue, hasGotBaseAwards: false }) return false;
        UpdateBtnStatus(0);
        var box = BalloonActivityEntry.Instance?.GetContent() is { IsActive: true } content
            ? MakeTreasureBox(content, 0.17f)
            : null;
        PayBaseAwards(box != null);
        if (box == null || _userModel.periodOneAwardsCache.Length == 0)
        {
            box?.Object.DestroyNow();
            ClearDelayInfos();
            _userModel.periodOneAwardsCache = [];
            BeginRankRace();
            return false;
        }

        box.Object.LocalPosition = new(47, -47, 0);
        box.anim.Play("strike").Completed += _ => box.StartRoutine(OpenWhenFree(box));

        // Else a medal would begin now, and the view would cut it short.
        BalloonActivityEntry.Instance?.isPlayingAnim = true;
        Pause();
        return true;
    }

    /// <summary>Whoever has opened something else while it rattled, or sailed to the other map, looks at that first.</summary>
    private IEnumerator<Wait?> OpenWhenFree(RewardBoxConfig box)
    {
        yield return Wait.Until(static () => GameManager.Instance.CanShowNoticeBox() && !LoadingTips.IsInSight);
        ShowGiftView(_userModel.periodOneAwardsCache, box);
    }

    private bool CheckRankAwards()
    {
        if (IsPlayingCutScene
            || _userModel is not { isClosed: true, isCloseCutsceneFinished: true, lastPrize.Length: > 0 })
            return false;
        StopFollowingMapMode();
        if (MakeTreasureBox(UIManager.Instance.GetHolderByType(UIHolderType.Effect), 0.45f) is not { } box)
        {
            ClearDelayInfos();
            OnGiftViewClosed();
            return true;
        }

        box.curve = null;
        box.anim.Skin = $"bao_{Math.Min(Rank, 4)}";
        var result = RaceParts.TellResult(Rank, Rank <= BalloonActivityRankUIItem.LastRankWithChest);
        box.Object.AddHeadline("Standing", result, 0, 548, 1000, 90, 60);
        ShowGiftView(_userModel.lastPrize, box);
        Pause();
        return true;
    }

    /// <summary>The chest is drawn only now, so that a restart has nothing to forget.</summary>
    private void PayBaseAwards(bool isShownLater)
    {
        if (_userModel.hasGotBaseAwards) return;
        _userModel.hasGotBaseAwards = true;
        _userModel.periodOneAwardsCache = AddAwardsToUser(BalloonActivityConfig.Current.GetBaseAwards(), isShownLater);
    }

    private void PayRankAwards()
    {
        _userModel.RefreshRankList();
        _userModel.hasGotRankAwards = true;
        _userModel.lastPrize = AddAwardsToUser(BalloonActivityConfig.Current.GetRankAwards(Rank) ?? [], true);
    }

    private void BeginRankRace()
    {
        _userModel.period = RankRace;
        UpdateBtnStatus(0);
    }

    private RewardBoxConfig? MakeTreasureBox(SceneObject? parent, float scale)
    {
        _treasureBox = parent?.AddCopy(TreasureBoxTemplate);
        _treasureBox?.LocalScale = new(scale, scale, 1);
        return _treasureBox?.GetComponent<RewardBoxConfig>();
    }
}
