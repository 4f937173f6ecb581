namespace orvel.game;

/// <summary>The root of the home's scene: it loads the map, switches between maps, and keeps the screen's mode.</summary>
public sealed partial class BrumeEnvController : Component
{
    public const string StatusUpdateEvent = "BrumeEnvControllerStatusUpdateEvent";
    public const string InitFinishedEvent = "BrumeEnvControllerInitFinishedEvent";
    public const string MapChangeStartEvent = "MapChangeStartEvent";
    public const string MapChangeFinishedEvent = "MapChangeFinishedEvent";
    public const string BeforeEnterMapAnimEvent = "BeforeEnterMapAnimEvent";
    public const string AfterEnterMapAnimEvent = "AfterEnterMapAnimEvent";

    /// <summary>The record of a map that the player has found on the sea chart is this and its name.</summary>
    private const string OnChart = "Chart";

    private readonly UserInfoParams _userInfoParams = new(true);
    private readonly UserInfoParams _activityUserInfoParams = new(true, true, true, true, false);
    private string _editerSkinId = "";
    private Routine? _nextMode;

    public static BrumeEnvController? Current => SingleObject.Get<BrumeEnvController>();

    public required MapCamera mapCamera { get; init; }

    public required Canvas uiRoot { get; init; }

    /// <summary>Lies over the boxes.</summary>
    public required Canvas uiOverlayRoot { get; init; }

    /// <summary>The map whose entrance a task has opened, until the sea chart has shown it; empty for none.</summary>
    public static string newOpenMap =>
        AreaConfig.Current.mapEntrance.Values.FirstOrDefault(
            area => area.activeTask.Length > 0 && area.IsActive(Game.User!) && !Game.User!.IsEventPlayed(OnChart + area.MapType))
                ?.MapType ?? "";

    public BrumeEnvStatus LastStatus { get; private set; }

    /// <summary>Setting it tells everybody, also where it stays the same.</summary>
    public BrumeEnvStatus Status
    {
        get;
        set
        {
            (LastStatus, field) = (field, value);
            ShowCounters();
            UpdateOperable();
            EventManager.ExecuteEvent(StatusUpdateEvent, value);
        }
    }

    /// <summary>The player just looks at the map.</summary>
    public bool IsAtRest => Status is BrumeEnvStatus.Normal or BrumeEnvStatus.BeachPartyMap;

    /// <summary>A panel is on its way out, and the next mode comes when it has gone.</summary>
    public bool IsChangingMode => _nextMode is { IsOver: false };

    private static GameManager Game => GameManager.Instance;

    public static void FoundOnChart(string map) => Game.User!.SetEventIsPlayed(OnChart + map);

    public Routine ChangeModeAfter(double seconds, Action change) => _nextMode = After(seconds, change);

    /// <summary>Decides whether the camera follows the finger, and whether life on the map goes on.</summary>
    public void UpdateOperable()
    {
        var hasBox = UIBoxOverlay.HasBox();
        mapCamera.Operable = !hasBox && !CutsceneManager.IsBlocking && TutorialManager.Current?.Tutorial == null
            && (IsAtRest || Status == BrumeEnvStatus.Visit || (Status == BrumeEnvStatus.Editer && _editerSkinId.Length == 0));
        MapManager.Current?.SetPause(!IsAtRest || hasBox);
    }

    /// <summary>Shows the map with its interface, or keeps both out of sight while the title is still there.</summary>
    public void InitScene(bool show)
    {
        mapCamera.camera.Enabled = show || !Game.isLauncherScene;
        if (show) UIManager.Instance.SetCanvas(uiRoot);
        uiRoot.Object.SetActive(show);
        uiOverlayRoot.Object.SetActive(show);
        if (!show) return;

        Status = RestingStatus;
        DevTools.Current.StretchBegins?.Invoke(nameof(SceneType.AreaScene));
        BubbleExtension.SetBubbleParent(uiRoot.Object.Find("Bubbles"));
        SoundManager.Instance?.PlayMapBGM(Game.User!.CurrentMap);
        MapManager.Current?.Init();
        EventManager.ExecuteEvent(InitFinishedEvent);
        OrderActionManager.RegisterAction(ActivityManager.Instance);
        OrderActionManager.RegisterAction(PromotionManager.Instance);
        OrderActionManager.RegisterAction(new OrderActionPurchaseNotice());
        OrderActionManager.RegisterAction(new OrderActionUnlockProp());
        OrderActionManager.RegisterAction(new OrderActionTaskUpdateShow());
        OrderActionManager.RegisterAction(new OrderActionEvaluationBox());
        OrderActionManager.RegisterAction(new OrderActionVersonUpdateMailBox());
        OrderActionManager.RegisterAction(new OrderActionDailyBonus());
        OrderActionManager.RegisterAction(new OrderActionUserSyncChoose());
        OrderActionManager.RegisterAction(new OrderActionDeepLinkAward());
    }

    protected override void OnCreated()
    {
        Subscriptions.Of(this)
            .On<CustomJSONObject?>(GameServerHelper.VisitFinishedEvent, OnVisitInitEnd)
            .On(UIBoxOverlay.UIBoxOverlayInfoChangedEvent, OnUIBoxOverlayInfoChangedEvent)
            .On<string, SkinCustomizePanelEntry>(SkinCustomizePanel.UpdateEditerSkinEvent, UpdateEditerSkin)
            .On<string>(TutorialManager.TutorialStartEvent, _ => UpdateOperable())
            .On<string>(TutorialManager.TutorialFinishEvent, _ => UpdateOperable());
        StartRoutine(LoadMap(true, OnMapLoadFinished));
        InitScene(false);
    }

    /// <summary>Behind the title all mails are asked for, and later only what is new.</summary>
    private void OnMapLoadFinished()
    {
        var isShown = !Game.isLauncherScene;
        InitScene(isShown);
        if (isShown) GameServerHelper.Instance.GetFriendList(false);
        MailManager.current.RequestMailList(!isShown);
    }

    private void UpdateEditerSkin(string id, SkinCustomizePanelEntry entry)
    {
        _editerSkinId = id;
        UpdateOperable();
    }

    private void OnUIBoxOverlayInfoChangedEvent()
    {
        if (Game.isMapScene) UpdateOperable();
    }
}
