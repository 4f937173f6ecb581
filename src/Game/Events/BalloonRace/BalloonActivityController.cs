/*
 * Carries the race from a won level to its close. A win leaves its pieces in the model's
 * bombCache; CheckBombCache, called on entering a level or the map and on quitting, has the model
 * take them in and turns Collecting into BaseAwardDue once the goal is reached. The first chest
 * then leads on to RankRace. Pause and Resume bracket the time in which a gain or a chest is
 * shown, and Close will not end the race meanwhile. UpdateBtnStatus and UpdateMapBalloon redraw
 * the button and the balloon from the model.
 */
using static orvel.game.BalloonActivityUserModel;

namespace orvel.game;

/// <summary>
/// The balloon race: special pieces of won levels first fill a chest, then lift the player through a list of rivals.
/// </summary>
public sealed partial class BalloonActivityController : RaceController
{
    public const string Folder = "Other/Addon/Activity/DailyEventBalloon/";

    private readonly BalloonActivityUserModel _userModel;
    /// <summary>
    /// Set by a counted win and cleared by the first ShowLevelReward, so one win is announced once.
    /// </summary>
    private bool _needShowLevelRewardUI;
    /// <summary>
    /// The bombCache as it stood on entering the map, copied before CheckBombCache runs; the button
    /// shows it as the gain.
    /// </summary>
    private int _bombsGotInLevel;

    public BalloonActivityController()
        : base(TrackGotSource.BalloonActivity, RewardBoxSourceType.BalloonActivity) =>
            _userModel = new() { config = GetConfig() };

    public static BalloonActivityController? Current =>
        ActivityManager.Instance.GetController<BalloonActivityController>(ActivityType.DailyEvent_Balloon_A);

    protected override string CutsceneFolder => Folder + "Cutscenes/";

    /// <summary>
    /// A filled lastPrize is a rank chest the player has yet to open; OnGiftViewClosed empties it
    /// and so lets the race be replaced.
    /// </summary>
    protected override bool IsReplaceable => OwesNoScene && _userModel.lastPrize.Length == 0;

    /// <summary>
    /// Only as fresh as the last RefreshRankList, which writes the ranks.
    /// </summary>
    private int Rank => _userModel.selfRankListItemData.rank;

    public override ActivityType GetActivityType() => ActivityType.DailyEvent_Balloon_A;

    public override string GetActivityName() => "热气球活动";

    public override BalloonActivityUserModel GetUserModel() => _userModel;

    public override bool GetIsShowAwardsInLevel() => IsUnderWay && IsLevelCounted;

    public override bool GetIsCanShowLvBtnDeco() => IsUnderWay;

    /// <summary>
    /// After the end the button stays until the closing scene is due to play, as
    /// isCloseCutsceneFinished is set just before that scene starts.
    /// </summary>
    public override bool GetIsCanShowMapEntry() => IsResReady && GetActivityStatus() switch
    {
        ActivityStatus.Closed or ActivityStatus.TimeUp => !_userModel.isCloseCutsceneFinished,
        ActivityStatus.Started => _userModel.isOpenCutsceneFinished,
        _ => false,
    };

    public override void UpdateLvBtnDecoStatus()
    {
        if (IsResReady) base.UpdateLvBtnDecoStatus();
    }

    /// <summary>The next win overwrites the cache, and the player need not have been home since the last.</summary>
    public override void OnEnteredLevelScene()
    {
        // A pause begun at home, for a chest or a gain, must not last into the level.
        Resume();
        CheckBombCache();
    }

    /// <summary>
    /// The operator runs CountLevel even if the flag is already set, so the cache is filled at
    /// every win.
    /// </summary>
    public override void OnLevelWin() => _needShowLevelRewardUI |= CountLevel();

    /// <summary>Counts again, with the special pieces of the bonus.</summary>
    public override void OnLevelComplete() => CountLevel();

    public override bool ShowLevelReward()
    {
        // Reading uses the flag up: a second call for the same win returns false, and so does one
        // after TakeLevelGain.
        var wasCounted = _needShowLevelRewardUI;
        _needShowLevelRewardUI = false;
        return wasCounted;
    }

    public override LevelGain? TakeLevelGain()
    {
        if (!ShowLevelReward() || _userModel.bombCache == 0) return null;
        // The cache is not yet part of bombCount here. With 12 held, 5 won and a goal of 30 the
        // text is "17/30" while collecting, but "+5" in the rank race.
        var total = _userModel.bombCount + _userModel.bombCache;
        return new(
            EventParts.LoadPicture(BalloonActivityLvBtnDeco.Picture),
            _userModel.period == RankRace
                ? $"+{_userModel.bombCache}"
                : $"{total}/{BalloonActivityConfig.Current.baseAwawrdBombCount}",
            []);
    }

    /// <summary>
    /// The goal is a total, not a remainder: with 40 pieces and the nearest rival ahead at 43,
    /// BombsForNextRank gives 44. The pieces of the running level are read when the callback is
    /// called, 0 without a level.
    /// </summary>
    public override LevelStanding? GetLevelStanding() => GetIsShowAwardsInLevel()
        ? new(
            EventParts.LoadPicture(BalloonActivityLvBtnDeco.Picture),
            _userModel.bombCount,
            _userModel.period == Collecting ? BalloonActivityConfig.Current.baseAwawrdBombCount : _userModel.BombsForNextRank,
            static () => LevelController.Current?.levelLog.bombGenerateCountForEventC ?? 0)
        : null;

    public override string? TellPriceOfClosing() =>
        LevelController.Current?.levelLog.bombGenerateCountForEventC is > 0 and var pieces
            ? LangConfig.Current.GetLangByKey("DailyEvent_Balloon_Closing", pieces)
            : null;

    public override bool WarnBeforeDecliningMoves()
    {
        PopupPanelManager.Current?.ShowBalloomPromptAddFive();
        return true;
    }

    /// <summary>It closes only when nothing is on its way to the player. The countdown tries again at every tick.</summary>
    public override void Close(bool byServer)
    {
        if (_userModel.isClosed) return;
        if (byServer)
        {
            // The server only runs the clock out; the closing itself is left to a later call with
            // byServer false, which has to pass the checks below.
            _userModel.timeLeft = 0;
            return;
        }

        if ((!IsResReady && _userModel.isOpenCutsceneTriggered) || IsPaused()
            || _userModel is not { period: not BaseAwardDue, bombCache: 0, periodOneAwardsCache: [] }) return;
        base.Close(byServer);
        UpdateBtnStatus(0);
    }

    public override void Kill()
    {
        // Unlike Close, this waits for no pause, cache or chest; only a race that is closed
        // already is left alone.
        if (_userModel.isClosed) return;
        base.Kill();
        StopFollowingMapMode();
        UpdateBtnStatus(0);
        UpdateMapBalloon();
    }

    public override void OnPrepareQuitGame()
    {
        // Must come first, as these pieces may be the ones that make the first chest due.
        CheckBombCache();
        if (_userModel.period == BaseAwardDue)
        {
            // Does nothing if the chest is paid already. The prize stays in periodOneAwardsCache,
            // by which CheckBaseAwards knows to show it later.
            PayBaseAwards(false);
            BeginRankRace();
        }

        // Until the closing scene has been marked, the race counts as open again, so that Close
        // does not return at its first check.
        if (!_userModel.isCloseCutsceneFinished) _userModel.isClosed = false;
    }

    public void UpdateBtnStatus(int bombAdd)
    {
        if (IsResReady && BalloonActivityEntry.Instance is { } entry)
        {
            // UpdateView goes first: it fetches the model and builds the icon whose labels
            // ShowBombCount then fills.
            entry.UpdateView();
            entry.ShowBombCount(bombAdd);
        }

        UpdateLvBtnDecoStatus();
    }

    public void OnGetEventCRobotsInfoResult(IEnumerable<CustomJSONObject?> users)
    {
        // This sets the flag that UpdateStatus waits for, even if the answer holds no users; in
        // the other order the status would not move.
        _userModel.SetNPCHeadIconsAndNames(users);
        UpdateStatus();
        if (!_userModel.isClosed) UpdateViews();
    }

    protected override IReadOnlyList<string> GetABNames() => ["dailyeventballoon.ab", FB_HEAD_PORTRAIT_AB_NAME];

    /// <summary>The race can't begin before its rivals have their names.</summary>
    protected override void UpdateStatus()
    {
        if (_userModel.hasGotNPCHeadIconsAndNames) base.UpdateStatus();
    }

    protected override void OnRunLoaded(long serverTime)
    {
        // Also makes missing rivals, so it has to precede the request, which is sized by their
        // number. A share of 0.5 of 49 rivals asks for 24, as the cast drops the fraction; rivals
        // left without an answer keep their made-up faces.
        _userModel.RefreshRankList();
        if (!_userModel.isClosed) UpdateViews();
        if (!_userModel.hasGotNPCHeadIconsAndNames)
            GameServerHelper.Instance.GetEventCRobotsInfo(
                (int)(_userModel.npcs.Count * World.Current.Chance.Float(0.5f, 0.8f)), OnGetEventCRobotsInfoResult);
    }

    protected override void OnABDownloadComplete()
    {
        base.OnABDownloadComplete();
        UpdateViews();
    }

    private bool CountLevel()
    {
        if (!GetIsShowAwardsInLevel() || LevelController.Current is not { } level) return false;
        // Assigned, not added, so the second count at the level's completion replaces the first
        // instead of doubling it.
        _userModel.bombCache = level.PiecesForRace;
        return true;
    }

    private void CheckBombCache()
    {
        if (_userModel.bombCache == 0) return;
        _userModel.OnBombCountChanged();
        // Exactly the goal is enough: with a goal of 30, a total of 29 stays in Collecting and 30
        // moves on. Later periods are never set back.
        if (_userModel.period == Collecting && _userModel.bombCount >= BalloonActivityConfig.Current.baseAwawrdBombCount)
        {
            _userModel.period = BaseAwardDue;
        }
    }

    private void UpdateViews()
    {
        UpdateBtnStatus(0);
        UpdateMapBalloon();
    }
}
