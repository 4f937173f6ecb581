/*
 * Runs the life of one race: loading, start, closing or killing, and the payment of what is owed.
 * State that must outlast the program lives in _userModel, which Init and OnRunLoaded settle
 * through PayLeftovers. Close brings the rivals up to date and decides the race; the closing show
 * at home then pays and presents the result. Changes that affect the side button, the Play buttons
 * or the track end in UpdateBtnStatus and UpdateMapCar.
 */
using static orvel.game.ToyCarRacingActivityUserModel;

namespace orvel.game;

/// <summary>
/// The toy-car race: red sweets of won levels drive the player's car past three presents, and perhaps past four rivals.
/// </summary>
public sealed partial class ToyCarRacingActivityController : RaceController
{
    public const string Folder = "Other/Addon/Activity/DailyEventToyCar/";
    public const string CUTSCENE_FULL_PATH = Folder + "Cutscenes/";
    public const string EVT_PERIOD_CHANGED = "ToyCarRacingActivityController.EVT_PERIOD_CHANGED";
    public const int NPC_GROUP_COUNT = 4;
    /// <summary>
    /// Has to stay one below ToyCarRacingActivityUserModel.Cars: GetFinish pairs the rivals with
    /// the cars the player did not take, and Zip drops whatever finds no partner.
    /// </summary>
    public const int NPC_COUNT = 4;

    private readonly ToyCarRacingActivityUserModel _userModel;

    public ToyCarRacingActivityController()
        : base(TrackGotSource.ToyCarActivity, RewardBoxSourceType.ToyCarActivity) => _userModel = new() { config = GetConfig() };

    public static ToyCarRacingActivityController? Current =>
        ActivityManager.Instance.GetController<ToyCarRacingActivityController>(ActivityType.ToyCarEvent);

    protected override string CutsceneFolder => CUTSCENE_FULL_PATH;

    /// <summary>
    /// A new run may not take the place of this one while a scene is owed or a prize still waits to
    /// be shown, since lastPrize is kept in the run's model.
    /// </summary>
    protected override bool IsReplaceable => OwesNoScene && _userModel.lastPrize.Length == 0;

    public override ActivityType GetActivityType() => ActivityType.ToyCarEvent;

    public override string GetActivityName() => "赛车活动";

    public override ToyCarRacingActivityUserModel GetUserModel() => _userModel;

    public override bool GetIsCanShowMapEntry() =>
        GetActivityStatus() is ActivityStatus.Started or ActivityStatus.TimeUp
            && _userModel is { isOpenCutsceneFinished: true, isCloseCutsceneFinished: false } && IsResReady;

    public override bool GetIsCanShowLvBtnDeco() => IsUnderWay && _userModel.HasJoined;

    public override void Init()
    {
        base.Init();
        // Removed first, so that a repeated Init does not leave this handler registered twice.
        EventManager.UnregisterEvent(EVT_PERIOD_CHANGED, UpdateBtnStatus);
        EventManager.RegisterEvent(EVT_PERIOD_CHANGED, UpdateBtnStatus);
        EventManager.RegisterEvent<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, OnPresentSeen);
        _flyPillowComplete = true;

        // The next run is about to be read over this one.
        PayLeftovers();
    }

    /// <summary>Hands out the pictures for rivals, as far as there are any. None comes twice while another is left.</summary>
    public override void Start()
    {
        base.Start();
        List<string> pictures = [.. FB_HEAD_PIC_PATHES];
        // Without this the remainder below would divide by zero.
        if (pictures.Count == 0) return;
        World.Current.Chance.Shuffle(pictures);
        // Rivals that already have a picture keep it. The index counts just those without one:
        // with three pictures and four such rivals, the fourth gets picture 3 % 3 = 0, the first
        // again.
        foreach (var (i, npc) in _userModel.npcs.FindAll(npc => npc.headPicPath.Length == 0).Index())
        {
            npc.headPicPath = pictures[i % pictures.Count];
        }
    }

    public override void Close(bool byServer)
    {
        if (_userModel.isClosed) return;
        base.Close(byServer);
        // The order matters: UpdateTeamAwardLog compares the player with the rivals' scores, which
        // are out of date until RefreshNPCs has played their steps up to the race's clock.
        _userModel.RefreshNPCs();
        _userModel.UpdateTeamAwardLog();
        OnClosed();
    }

    public override void Kill()
    {
        // Unlike Close, this neither refreshes the rivals nor decides the race; it settles what is
        // already owed.
        if (_userModel.isClosed) return;
        base.Kill();
        PayLeftovers();
        OnClosed();
    }

    public override void OnPrepareQuitGame()
    {
        if (!_userModel.isClosed) return;
        if (_userModel.isCloseCutsceneFinished)
        {
            CheckSendAwards(AllMilestones, null);
            CheckSendAwards(TeamAward, null);
        }
        else
        {
            // The closing show has not run yet. Close returns at once on a closed run, so the run
            // is marked open again to let it be closed anew.
            _userModel.isClosed = false;
        }
    }

    public void UpdateBtnStatus()
    {
        ToyCarRacingActivityEntry.Instance?.UpdateView();
        ActivityManager.Instance.UpdateDecorations();
    }

    protected override IReadOnlyList<string> GetABNames() => ["dailyeventtoycar.ab", FB_HEAD_PORTRAIT_AB_NAME];

    protected override void OnRunLoaded(long serverTime)
    {
        PayLeftovers();
        if (_userModel.isClosed) return;
        // Carries the player's best day over from the last race, because RefreshNPCs picks the
        // rivals by the greater of this number and the recent daily wins.
        if (serverTime > 0
            && ActivityManager.Instance.GetLastCloseUserModel<ToyCarRacingActivityUserModel>(GetActivityType()) is { } last)
            _userModel.lastDayPassedLevelCount = last.lastDayPassedLevelCount;
        UpdateBtnStatus();
    }

    protected override void OnABDownloadComplete()
    {
        // Both the side button and the track hold back until IsResReady, so they are asked again
        // once the download is done.
        base.OnABDownloadComplete();
        UpdateBtnStatus();
        UpdateMapCar();
    }

    private void OnClosed()
    {
        EventManager.UnregisterEvent(EVT_PERIOD_CHANGED, UpdateBtnStatus);
        EventManager.UnregisterEvent<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, OnPresentSeen);
        UpdateBtnStatus();
        UpdateMapCar();
    }
}
