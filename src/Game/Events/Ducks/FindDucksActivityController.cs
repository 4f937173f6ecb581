namespace orvel.game;

/// <summary>Counts the ducks of won levels and of the map, and pays an hour of lives for every five.</summary>
public sealed partial class FindDucksActivityController : StagedActivityController
{
    public const int REWARD_DUCK_COUNT = HuntParts.Set;
    public const int ENEGY_TIME = 3600;
    public const int MAX_DUCK_COUNT_ONE_DAY = 120;
    public const string LV_BTN_IMG = DuckTemplates.Folder + "MapDuckLevelIcon.png";

    private readonly FindDucksActivityUserModel _userModel = new();
    private readonly HeldGains _delayInfoEnergys = new();
    private bool _needShowLevelRewardUI;
    private bool _isInited;

    public static SystemAwardItem ENEGY_AWARD_ITEM => new(SysteItemType.UnlimitEnergy, 0, ENEGY_TIME);

    public static FindDucksActivityController? Current =>
        ActivityManager.Instance.GetController<FindDucksActivityController>(ActivityType.DailyEvent_Ducks);

    protected override bool IsReplaceable => OwesNoScene;

    private bool CountsThisLevel =>
        GetActivityStatusInLevel() == ActivityStatus.Started && _userModel.isOpenCutsceneFinished && IsLevelCounted;

    public override ActivityType GetActivityType() => ActivityType.DailyEvent_Ducks;

    public override string GetActivityName() => "找鸭子活动";

    public override FindDucksActivityUserModel GetUserModel() => _userModel;

    public override bool GetIsShowAwardsInLevel() => _needShowLevelRewardUI && IsResReady;

    public override bool GetIsCanShowMapEntry() =>
        GetActivityStatus() is ActivityStatus.Started or ActivityStatus.TimeUp && _userModel.isOpenCutsceneFinished && IsResReady;

    public override bool GetIsCanShowLvBtnDeco() => IsUnderWay;

    public override void Init()
    {
        if (_isInited) return;
        _isInited = true;
        EventManager.RegisterEvent<Vector3>(FindDucksActivityMapDucksManager.FoundADuckInMapEvent, FoundADuckInMap);
        EventManager.RegisterEvent<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged);
    }

    /// <summary>
    /// Counts what has been won. The lives are paid at once, and kept from their counter until the heart has flown.
    /// </summary>
    public void UpdateDucksCountAndCheckSendAwards()
    {
        var paid = _userModel.awardReceivedCount;
        while (_userModel.ducksCache > 0)
        {
            _userModel.ducksCache--;
            _userModel.ducksCount++;
            if (_userModel.ducksCount / REWARD_DUCK_COUNT <= _userModel.awardReceivedCount) continue;
            _userModel.awardReceivedCount++;
            _delayInfoEnergys.Grant(ENEGY_AWARD_ITEM, TrackGotSource.FindDucksActivity);
        }

        // Else a program that is killed would begin the same hour anew at its next start.
        if (_userModel.awardReceivedCount > paid) GameManager.Instance.SaveData();
    }

    public int GetDelayInfoEnergyCount() => _delayInfoEnergys.Count;

    public void ClearDelayInfos() => _delayInfoEnergys.Release();

    public override void OnEnteredLevelScene()
    {
        UpdateDucksCountAndCheckSendAwards();
        ClearDelayInfos();
    }

    public override void OnLevelStart()
    {
        _userModel.isOncePlayedLevel |= CountsThisLevel;
        _needShowLevelRewardUI = false;
    }

    public override void OnLevelWin()
    {
        if (!CountsThisLevel || _userModel.IsDayFull || !IsResReady) return;
        _needShowLevelRewardUI = true;
        _userModel.ducksCache++;
        _userModel.ducksCountOneDay++;
    }

    public override ILevelRewardGuest? JoinRewardPanel(UILevelReward panel) => FindDucksActivityLvRewardUI.Join(panel);

    /// <summary>The duck comes with the win.</summary>
    public override LevelStanding? GetLevelStanding() => CountsThisLevel && !_userModel.IsDayFull && IsResReady
        ? new(EventParts.LoadPicture(LV_BTN_IMG), _userModel.Progress, REWARD_DUCK_COUNT, static () => 0)
        : null;

    public override LevelGain? TakeLevelGain() => new(EventParts.LoadPicture(LV_BTN_IMG), "+1", []);

    public override int RewardPanelRank => 4;

    /// <summary>A run that still owes its closing scene is saved as running; next time it closes at its first tick.</summary>
    public override void OnPrepareQuitGame()
    {
        UpdateDucksCountAndCheckSendAwards();
        if (!_userModel.isCloseCutsceneFinished) _userModel.isClosed = false;
    }

    public override void Close(bool byServer)
    {
        if (_userModel.isClosed) return;

        // After an opening that was broken off no closing scene comes, and the next run must not wait for one.
        if (!_userModel.isOpenCutsceneFinished && !IsPlayingCutScene) _userModel.isCloseCutsceneFinished = true;
        base.Close(byServer);
        UpdateDucksCountAndCheckSendAwards();
        LeaveMap();
    }

    public override void Kill()
    {
        if (_userModel.isClosed) return;
        base.Kill();
        LeaveMap();
    }

    protected override IReadOnlyList<string> GetABNames() => ["dailyeventfindingducks.ab"];

    private void LeaveMap()
    {
        EventManager.UnregisterEvent<Vector3>(FindDucksActivityMapDucksManager.FoundADuckInMapEvent, FoundADuckInMap);
        EventManager.UnregisterEvent<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged);
        _isInited = false;
        UpdateBtnStatus();
        UpdateMapDucks();
    }
}
