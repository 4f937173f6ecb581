/*
 * Runs the rules of the truck's event. A won level goes through OnLevelWin to AddFood, which
 * raises the saved count, draws the gifts for it and puts them into _heldGains, while currAwards
 * lists them for display. ClearDelayInfos releases what is held: from the reward panel, after a
 * win from the level select, at a level start or on arrival home. The fifteenth scoop marks the
 * run completed, and Refresh then asks to close it. Init registers for the home's status, and
 * LeaveMap undoes that.
 */
namespace orvel.game;

/// <summary>Counts a scoop for every won level and pays the gifts on the way. The fifteenth ends the run.</summary>
public sealed partial class FoodTruckActivityController : StagedActivityController
{
    /// <summary>
    /// The main box looks up the height of its bar by the count, in a table of 16 entries for 0 to
    /// 15, so a higher maximum needs a longer table.
    /// </summary>
    public const int MAX_FOOD_COUNT = 15;
    public const string ICON_IMG = TruckTemplates.Folder + "FoodTruckIcon.png";
    public const string LV_BTN_IMG = TruckTemplates.Folder + "FoodTruckLevelIcon.png";

    /// <summary>The counts that bring a gift.</summary>
    public static readonly IReadOnlyList<int> Milestones = [2, 5, 9, MAX_FOOD_COUNT];

    private const int Hour = 3600;

    private readonly FoodTruckActivityUserModel _userModel = new();
    private readonly HeldGains _heldGains = new();
    private bool _needShowLevelRewardUI;
    private bool _isInited;

    public static FoodTruckActivityController? Current =>
        ActivityManager.Instance.GetController<FoodTruckActivityController>(ActivityType.DailyEvent_FoodTruck_A);

    /// <summary>What this level's win has paid, for its reward panel to show.</summary>
    public List<SystemAwardItem> currAwards { get; } = [];

    /// <summary>
    /// Wins before the opening scene has finished bring no scoop.
    /// </summary>
    private bool CountsThisLevel => _userModel.isOpenCutsceneFinished && IsLevelCounted;

    public override ActivityType GetActivityType() => ActivityType.DailyEvent_FoodTruck_A;

    public override string GetActivityName() => "冰淇淋卡车活动";

    public override FoodTruckActivityUserModel GetUserModel() => _userModel;

    public override bool GetIsCanShowMapEntry() => IsUnderWay;

    public override bool GetIsCanShowLvBtnDeco() => IsUnderWay;

    /// <summary>
    /// Completed passes too, since the win that brings the fifteenth scoop completes the run and
    /// still has a reward to show.
    /// </summary>
    public override bool GetIsShowAwardsInLevel() =>
        GetActivityStatusInLevel() is ActivityStatus.Started or ActivityStatus.Completed && IsResReady && CountsThisLevel;

    public override void Init()
    {
        // A second call would register the handler twice. LeaveMap clears the flag, so that Init
        // can register again.
        if (_isInited) return;
        _isInited = true;
        EventManager.RegisterEvent<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged);
    }

    /// <summary>From the level select a player goes from level to level without coming home.</summary>
    public override void OnLevelStart() => ForgetAwards();

    public override void OnLevelWin()
    {
        if (GetActivityStatus() != ActivityStatus.Started || !CountsThisLevel) return;
        AddFood();
        _needShowLevelRewardUI = true;

        // The level select has no reward panel to hand the gifts over.
        if (!GameManager.Instance.IsLevelFromHome) ClearDelayInfos();
    }

    public override bool ShowLevelReward()
    {
        var isDue = _needShowLevelRewardUI;
        // Asking uses the flag up, so of JoinRewardPanel and TakeLevelGain only the first to ask
        // after a win gets to show the scoop.
        _needShowLevelRewardUI = false;
        return isDue;
    }

    public override ILevelRewardGuest? JoinRewardPanel(UILevelReward panel) =>
        ShowLevelReward() ? FoodTruckActivityLvRewardUI.Join(panel) : null;

    public override LevelGain? TakeLevelGain() => ShowLevelReward()
        ? new(EventParts.LoadPicture(LV_BTN_IMG), $"{_userModel.foodCount}/{MAX_FOOD_COUNT}", currAwards)
        : null;

    public override int RewardPanelRank => 2;

    public void AddFood()
    {
        if (_userModel.foodCount >= MAX_FOOD_COUNT) return;
        _shouldRefreshCustomers = true;
        _userModel.AddFood();
        // The count has already risen here, so the second scoop draws the gifts for 2.
        foreach (var award in Draw(GiftsAt(_userModel.foodCount)))
        {
            currAwards.Add(award);
            _heldGains.Grant(award, TrackGotSource.FoodTruckActivity);
        }

        if (_userModel.foodCount == MAX_FOOD_COUNT) _userModel.isCompleted = true;
    }

    public void ClearDelayInfos() => _heldGains.Release();

    public override bool Refresh(float delta)
    {
        if (!base.Refresh(delta)) return false;
        if (_userModel.isCompleted) Close(false);
        return !_userModel.isCompleted;
    }

    public override void Close(bool byServer)
    {
        // Without its art a run whose opening was triggered stays open, as the truck for its
        // closing scene could not be made; a later call can close it.
        if (_userModel.isClosed || (!IsResReady && _userModel.isOpenCutsceneTriggered)) return;
        base.Close(byServer);
        LeaveMap();
    }

    public override void Kill()
    {
        if (_userModel.isClosed) return;
        base.Kill();
        // Unlike Close, this also drops a reward and a new queue that are still waiting to be
        // shown.
        _needShowLevelRewardUI = _shouldRefreshCustomers = false;
        LeaveMap();
    }

    protected override IReadOnlyList<string> GetABNames() => ["dailyeventfoodtruck.ab"];

    /// <summary>The gifts that a count can bring; it brings one of them.</summary>
    public static SystemAwardItem[][] GiftsAt(int count)
    {
        SystemAwardItem[] allThree =
            [Booster(StartPropType.Stripe), Booster(StartPropType.Square), Booster(StartPropType.ColorBomb)];
        SystemAwardItem spoon = new(SysteItemType.Prop, PropsType.Spoon, 1);
        // The outer array holds the alternatives, the inner one the gifts that come together. At 2
        // there are three alternatives, each a booster with an hour of lives; at 9 there is one,
        // of five gifts. The counts must match Milestones, by which the main box shows its
        // presents.
        return count switch
        {
            2 => [.. allThree.Select(booster => (SystemAwardItem[])[booster, Lives(Hour)])],
            5 => [[spoon, Lives(Hour)]],
            9 => [[.. allThree, spoon, Lives(Hour)]],
            MAX_FOOD_COUNT => [[new(SysteItemType.Diamond, 0, 500), .. allThree, Lives(2 * Hour)]],
            _ => [],
        };

        static SystemAwardItem Booster(StartPropType type) => new(SysteItemType.StartProp, type, 1);
        static SystemAwardItem Lives(int seconds) => new(SysteItemType.UnlimitEnergy, 0, seconds);
    }

    private static SystemAwardItem[] Draw(SystemAwardItem[][] gifts) => gifts.Length switch
    {
        0 => [],
        1 => gifts[0],
        var count => gifts[World.Current.Chance.Int(0, count)],
    };

    private void ForgetAwards()
    {
        _needShowLevelRewardUI = false;
        currAwards.Clear();
        ClearDelayInfos();
    }

    private void LeaveMap()
    {
        _isInited = false;
        EventManager.UnregisterEvent<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged);
        UpdateViews();
    }
}
