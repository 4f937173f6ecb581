/*
 * Holds the state of the egg hunt: its clock, its status, the eggs of the current set and the
 * lives won but not yet handed over. Init subscribes to the map events, and SetUserModelData loads
 * the saved state and has CheckOpen work out the time left. Refresh then counts that time down and
 * calls Close at zero, which undoes the subscriptions. Eggs come from finds on the map and from
 * won levels, both through AddEgg. A win also sets a flag that is used up by whichever reward
 * display asks first.
 */
namespace orvel.game;

/// <summary>
/// Counts eggs in sets of five, each worth an hour of lives. It runs for the whole of its window, by a clock of its own.
/// </summary>
public sealed partial class EasterDayActivityController : IActivityController
{
    public const int MAX_EGG = HuntParts.Set;
    public const int ENEGY_TIME = 3600;

    public static readonly IReadOnlyList<string> EGG_SKINS = ["1", "2", "3", "4", "5"];

    /// <summary>
    /// AddEgg puts the lives of a full set in here, and ClearEnergy lets them go when the heart
    /// arrives or a scene is entered.
    /// </summary>
    private readonly HeldGains _delayInfoEnergy = new();
    /// <summary>
    /// Time passed but not yet counted, less than a second once Refresh has run.
    /// </summary>
    private float _deltaBuff;
    private bool _needShowLevelRewardUI;
    /// <summary>
    /// Guards against subscribing twice; Close resets it, so that a later Init subscribes again.
    /// </summary>
    private bool _isInited;

    public static SystemAwardItem ENEGY_AWARD_ITEM => new(SysteItemType.UnlimitEnergy, 0, ENEGY_TIME);

    public static EasterDayActivityController? Current =>
        ActivityManager.Instance.GetController<EasterDayActivityController>(ActivityType.EasterDay);

    public ActivityConfig config { get; } = new();
    public EasterDayActivityUserModel userModel { get; } = new();
    public bool IsResReady { get; private set; }
    public bool HasMapEntry => true;
    public bool HasLvBtnDeco => true;

    private static long Now => TimeUtil.GetUTCTimestamp(true);

    /// <summary>
    /// The opening scene must have finished too, so button, decoration and level awards stay away
    /// until the player has seen it.
    /// </summary>
    private bool IsUnderWay => GetActivityStatus() == ActivityStatus.Started && userModel.isOpenCutsceneFinished && IsResReady;

    public ActivityType GetActivityType() => ActivityType.EasterDay;

    public ActivityConfig GetConfig() => config;

    public ActivityUserModel GetUserModel() => userModel;

    public ActivityStatus GetActivityStatus()
    {
        if (userModel.isClosed) return ActivityStatus.Closed;
        // Opened means just that no time is left and the hunt is not closed, which also covers one
        // that has yet to begin.
        return userModel.timeLeft > 0 ? ActivityStatus.Started : ActivityStatus.Opened;
    }

    public bool GetIsCanShowMapEntry() => IsUnderWay;

    public bool GetIsCanShowLvBtnDeco() => IsUnderWay;

    public bool GetIsShowAwardsInLevel() => IsUnderWay && GameManager.Instance.CurrLevelStatus?.IsMainOrBonusLevel() == true;

    public void Init()
    {
        if (_isInited) return;
        _isInited = IsResReady = true;
        EventManager.RegisterEvent<Vector3, string>(MapEggManager.FoundAnEggInMapEvent, FoundAnEggInMap);
        EventManager.RegisterEvent<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged);
    }

    public void SetConfigData(CustomJSONObject? data)
    {
        config.DeserializeFromJson(data);
        if (GameManager.Instance.IsActiveMapScene()) InitMapEggs();
    }

    public void SetUserModelData(CustomJSONObject? data, long serverTime)
    {
        userModel.DeserializeFromJson(data);
        // Must come before UpdateMapEggs, which does nothing unless the time left worked out here
        // makes the status Started.
        CheckOpen();
        UpdateMapEggs();
    }

    public void CheckOpen()
    {
        // Taking the later of the two keeps time from running backwards when the clock is set
        // back.
        if (!userModel.isClosed) userModel.lastRefreshTime = Math.Max(userModel.lastRefreshTime, Now);
        // One that has begun goes on even if the player no longer meets the conditions of the
        // config.
        var mayRun = userModel.startTime > 0 || config.IsOpenTo(GameManager.Instance.User);
        // Past CloseTime the difference is negative, which the tests against zero read as no time
        // left.
        userModel.timeLeft = userModel.isClosed || userModel.lastRefreshTime < config.OpenTime || !mayRun
            ? 0
            : config.CloseTime - userModel.lastRefreshTime;

        // By this a restart knows that it has begun, and owes its closing scene.
        if (userModel is { startTime: 0, timeLeft: > 0 }) userModel.startTime = Now;
    }

    public bool Refresh(float delta)
    {
        if (userModel.timeLeft <= 0)
        {
            // One that has not begun is checked at each call, so it can start while the game is
            // running.
            if (userModel is { startTime: 0, isClosed: false }) CheckOpen();
            return false;
        }

        _deltaBuff += delta;
        if (_deltaBuff < 1) return false;
        // Counts whole seconds and keeps the rest: 2.3 takes off 2 and leaves 0.3 for the next
        // call.
        var seconds = (long)_deltaBuff;
        _deltaBuff -= seconds;
        var counted = userModel.lastRefreshTime == 0 ? Now : userModel.lastRefreshTime + seconds;
        // Catches up when the clock is more than a second ahead, as after a pause. From 1000 with
        // one second counted, 1001 against a clock of 1010 gives 9 behind, so 10 seconds go in
        // all. A clock that is behind gives 0, and the count runs on by delta alone.
        var behind = Now - counted > 1 ? Now - counted : 0;
        userModel.lastRefreshTime = counted + behind;
        userModel.timeLeft -= seconds + behind;
        if (userModel.timeLeft <= 0) Close(false);
        if (userModel.isClosed || !IsResReady || !GameManager.Instance.IsActiveMapScene()) return false;
        UpdateBtnStatus();
        // Eggs are hidden anew once a day, and only here on the active map. The time is stored
        // first and saved after, so a restart on the same day does not repeat it.
        if (!TimeManager.Instance.IsCrossDayLocal(userModel.lastPutEggsTime, false)) return true;
        userModel.lastPutEggsTime = Now;
        HideEggsAnew();
        GameManager.Instance.SaveData();
        return true;
    }

    public void AddEgg(string skin)
    {
        // The old count is kept for the reward panel. On the fifth egg it goes from 4 to 5, as
        // ClearEggs copies the count before setting it to 0. The skins stay in the array, so the
        // full set can still be drawn.
        userModel.lastEggsCount = userModel.eggsCount;
        userModel.eggsSkin[userModel.eggsCount++] = skin;
        if (userModel.eggsCount < MAX_EGG) return;
        ClearEggs();
        _delayInfoEnergy.Grant(ENEGY_AWARD_ITEM, TrackGotSource.EventEasterDayActivity);
    }

    public void AddOneAgg() => AddEgg(EGG_SKINS[World.Current.Chance.Int(0, EGG_SKINS.Count)]);

    /// <summary>
    /// The right side is read in full before either is set, so the last count gets the old value
    /// and not 0.
    /// </summary>
    public void ClearEggs() => (userModel.lastEggsCount, userModel.eggsCount) = (userModel.eggsCount, 0);

    public void ClearEnergy() => _delayInfoEnergy.Release();

    public void OnEnteredLevelScene() => ClearEnergy();

    public void OnLevelWin()
    {
        if (!GetIsShowAwardsInLevel()) return;
        AddOneAgg();
        // Remembers the win until the reward display asks, which may be after the count has
        // already gone back to 0.
        _needShowLevelRewardUI = true;
    }

    public bool ShowLevelReward()
    {
        // Reading the flag clears it, so one win is shown once, either by JoinRewardPanel or by
        // TakeLevelGain.
        var isDue = _needShowLevelRewardUI;
        _needShowLevelRewardUI = false;
        return isDue;
    }

    public ILevelRewardGuest? JoinRewardPanel(UILevelReward panel) =>
        ShowLevelReward() ? EasterDayActivityLvRewardUI.Join(panel, userModel) : null;

    public LevelGain? TakeLevelGain()
    {
        if (!ShowLevelReward()) return null;
        // Right after a win a count of 0 can only mean a set just filled, so it is shown as 5/5
        // with its lives and not as 0/5.
        var isFull = userModel.eggsCount == 0;
        return new(EventParts.LoadPicture(EggTemplates.LevelIcon), $"{(isFull ? MAX_EGG : userModel.eggsCount)}/{MAX_EGG}",
            isFull ? [ENEGY_AWARD_ITEM] : []);
    }

    public int RewardPanelRank => 3;

    public void Close(bool byServer)
    {
        if (userModel.isClosed) return;
        // The state is changed before the buttons are updated and the event goes out, so that
        // listeners already find the hunt closed.
        userModel.timeLeft = 0;
        userModel.isClosed = true;

        // One that the clock says is still to come is opened again then, and its eggs lie where they lay.
        userModel.lastRefreshTime = Math.Min(userModel.lastRefreshTime, Now);
        _isInited = false;
        MapEggManager.instance?.HideEggs();
        if (userModel.lastRefreshTime >= config.OpenTime) MapEggManager.instance?.Reset();
        EventManager.UnregisterEvent<Vector3, string>(MapEggManager.FoundAnEggInMapEvent, FoundAnEggInMap);
        EventManager.UnregisterEvent<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged);
        UpdateBtnStatus();
        EventManager.ExecuteEvent(ActivityManager.EVT_ACTIVITY_CLOSE, ActivityType.EasterDay);
    }

    public void Kill()
    {
        if (userModel.isClosed) return;
        Close(false);
        // Marks the closing scene and the mail as done, so CheckMapSceneAutoShow does not play the
        // ending. A hunt that was closed before keeps its own flags.
        userModel.isCloseCutsceneFinished = userModel.hasSentMail = true;
    }
}
