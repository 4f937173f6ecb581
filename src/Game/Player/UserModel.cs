namespace orvel.game;

/// <summary>
/// Everything that a player owns and has done. One document belongs to the running player and announces its changes;
/// others, such as those of visited homes, keep quiet.
/// </summary>
public sealed partial class UserModel
{
    /// <summary>The version of the written form.</summary>
    public const int dataVersion = 8;

    public const string UIDChangeEvent = "UserModelUIDChangeEvent";
    public const string ServerOverriderEvent = "UserModel_ServerOverriderEvent";
    public const string DEVIDChangeEvent = "UserModelDEVIDChangeEvent";
    public const string FRIEND_LIST_CHANGE_EVENT = "FRIEND_LIST_CHANGE_EVENT";
    public const string USER_MODEL_RESET_EVENT = "USER_MODEL_RESET_EVENT";
    public const string FACEBOOK_TAG_CHANGED = "FACEBOOK_TAG_CHANGED";
    public const string OBJECT_NAME_CHANGED = "OBJECT_NAME_CHANGED";
    public const string USER_MODEL_LANGUAGE_CODE_CHANGED = "USER_MODEL_LANGUAGE_CODE_CHANGED";
    public const string UpdateGiftSendEvent = "UserModelUpdateGiftSendEvent";
    public const string UpdateGiftAskedEvent = "UserModelUpdateGiftAskedEvent";

    /// <summary>Seconds after which the list of friends is fetched whole again.</summary>
    public const int FORCE_RESET_FRIEND_LIST_GAP_TIME = 43200;

    private readonly HashSet<string> _changeDevIds = [];
    private readonly Dictionary<string, FriendModel> _friendModels = [];
    private CustomJSONObject _dirtyPayload = CustomJSONObject.CreateDict();
    private int _avatarId;

    private UserModel(bool currUser)
    {
        CurrUser = currUser;
        EnergyStatus = new(this);
        LevelStatus = new(this, 1, LevelGroupType.Main);
        BonusLevels = new(this);
        StarInfo = new(this);
        taskLastAndNewState = new(this);
        dailybonus = new(this);
        videoAdsModel = new(this);
    }

    /// <summary>This is the running player's own document.</summary>
    public bool CurrUser { get; }

    /// <summary>UTC seconds of the player's first start.</summary>
    public int InstallTime { get; set; }

    /// <summary>The version of the configuration that the progress was made with.</summary>
    public int ConfigVersion { get; private set; }

    public int SyncNum { get; set; } = -1;

    /// <summary>Changed since a server last had it.</summary>
    public bool SyncIsDirty { get; set; }

    public PlatformType LoginPlatform { get; set; }

    public EnergyStatus EnergyStatus { get; }

    public LevelStatus LevelStatus { get; }

    public StarInfo StarInfo { get; }

    public TaskLastAndNewState taskLastAndNewState { get; }

    public BrumeDailyBonusModel dailybonus { get; }

    public VideoAdsModel videoAdsModel { get; }

    public PlayerRateStatus RateStatus { get; } = new();

    public LoadingTipsSkinStatus loadingTipsStatus { get; } = new();

    public BonusLevelState BonusLevels { get; }

    public int FriendCount => _friendModels.Count;

    /// <summary>Stars that changed tasks give back.</summary>
    public TaskUpdateShow TaskUpdate { get; } = new();

    /// <summary>The log of a level that was left by closing the game.</summary>
    public LevelLog? OfflinelevelLog { get; set; }

    public OpenWin? OpenWin { get; set; }

    /// <summary>Makes a document: a new player's, or the one that was written.</summary>
    public static UserModel Create(
        bool currUser, CustomJSONObject? curJson = null, UserDataDeserializeType type = UserDataDeserializeType.Local)
    {
        var user = new UserModel(currUser);
        user.Reset();
        user.DeserializeFromJson(curJson, type);
        if (user.InstallTime == 0) user.InstallTime = (int)TimeUtil.GetUTCTimestamp();
        return user;
    }

    /// <summary>Notes that a server would have to hear of a change.</summary>
    public void MarkSync()
    {
        if (!CurrUser) return;
        SyncIsDirty = true;
        GameManager.Instance?.MarkSyncUserData();
    }

    /// <summary>Back to a new player. The records stay the same objects.</summary>
    public void Reset()
    {
        SyncNum = -1;
        SyncIsDirty = false;
        ConfigVersion = GameConfig.Instance.confVersion;
        _dirtyPayload = CustomJSONObject.CreateDict();
        _devId = _fbId = FbName = "";
        _changeDevIds.Clear();
        LoginPlatform = PlatformType.None;
        _friendModels.Clear();
        sortedFriend = [];
        ResetProgress();
        foreach (var record in Records()) record.Reset();
        StarInfo.Base = CommonConfig.initStar;
        CashBase = CommonConfig.initCash;
        ResetSettings();
        ResetProps();
        _purchaseRecords.Clear();
        adsPaid = adsPaid1 = false;
        got1stConnGiftServer = Got1stConnGiftState.Unknow;
        OfflinelevelLog = null;
        OpenWin = null;
        TaskUpdate.ClearData();
        ResetDataModels();
        if (CurrUser)
        {
            PurchaseDataManager.Current.Reset();
            MailManager.current.Clear();
            GameManager.Instance?.CurrLevelStatus = null;
            PromotionDaily.Instance.Reset();
            AnnounceTasks();
        }

        EventManager.ExecuteEvent(USER_MODEL_RESET_EVENT, this);
    }

    /// <summary>Call it at the start, and when the clock is set back.</summary>
    public void ForgetFuture()
    {
        var now = TimeUtil.GetUTCTimestamp(true);
        InstallTime = (int)Math.Min(InstallTime, now);
        foreach (var task in _tasks.Values) task.SBuildTime = Math.Min(task.SBuildTime, now);
        foreach (var record in Records().Concat(_dataModels)) record.ForgetFuture(now);
        if (!CurrUser) return;
        MailManager.current.ForgetFuture(now);
        PromotionDaily.Instance.ForgetFuture(now);
    }

    private IEnumerable<IUserRecord> Records() =>
    [
        LevelStatus, EnergyStatus, dailybonus, loadingTipsStatus, RateStatus, videoAdsModel, taskLastAndNewState, StarInfo,
        BonusLevels,
    ];

    private void ResetSettings()
    {
        TodayOnlineTime = LastLoginTime = LoginTime = LastDailyRewardTime = 0;
        LastAutoShowFacebookConnnectBoxTime = LastAutoShowSendFriendEnergyBoxTime = 0;
        MusicEnabled = SoundEnabled = true;
        UiTutorIndex = 0;
        TutorIndex = 1;
        NewTaskAvailable = false;
        getFriendListLastAccectTime = "-1";
        currentVisitCount = visitOtherCount = Ad_viewCount = 0;
        lastVisitCount = -1;
        _avatarId = CurrUser ? KKRandom.GetRandomInt(1, GameConfig.AVATAR_COUNT) : 0;
        VersionRewardsList.Clear();
    }

    private void AnnounceTasks() => ModelBinder.OnPropChanged(nameof(ModelPropKey.UserTask), "");
}
