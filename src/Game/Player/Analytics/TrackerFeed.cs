/*
 * Listens to the wallet, levels, tasks, purchases, downloads and cutscenes and turns what they
 * announce into calls on the Tracker. Begin creates a lasting object with this component;
 * OnCreated then adds the tracker, subscribes and greets the player, who must therefore be loaded
 * already. After that the handlers drive it: an arrival sets _arrived, from which OnLeaving
 * measures, and the start of a cutscene sets the time and empties the list that its end reports.
 */
namespace orvel.game;

/// <summary>Makes the tracker, and records what the game announces anyway, so that features need not know of it.</summary>
public sealed class TrackerFeed : Component
{
    private const int ByLaunch = 0, ByReturn = 1;

    /// <summary>
    /// Seconds into the running scene at each click on skip.
    /// </summary>
    private readonly List<float> _skipTimes = [];
    private Tracker _tracker = null!;
    private double _sceneStarted;
    private double _arrived;

    private static UserModel User => GameManager.Instance.User!;

    private float SecondsInScene => (float)Math.Round(World.Clock.Now - _sceneStarted, 2);

    /// <summary>Once there is a player.</summary>
    public static void Begin()
    {
        if (Tracker.Instance == null)
        {
            World.Current.Scenes.CreateLasting(nameof(Tracker), static thing => thing.AddComponent<TrackerFeed>());
        }
    }

    protected override void OnCreated()
    {
        // This comes first because subscriptions such as _tracker.TrackTaskActive bind the tracker
        // at the moment they are made.
        _tracker = Object.AddComponent<Tracker>();
        // Must precede Greet, whose events are stamped with this version.
        _tracker.confVersion = GameConfig.Instance.confVersion;
        WalletLedger.Current.Gained += OnGained;
        WalletLedger.Current.Spent += OnSpent;
        World.PauseChanged += OnPauseChanged;
        Subscriptions.Of(this)
            .On(UserModel.UIDChangeEvent, () => _tracker.UpdateUser(User.fbId))
            .On(GameManager.EVENT_ON_PREPARE_QUIT_GAME, OnLeaving)
            .On(LevelController.LEVEL_DOSTART_EVENT, OnLevelStarted)
            .On<string>(TaskInfo.NewTaskEvent, _tracker.TrackTaskActive)
            .On<string>(TaskInfo.FinishTaskEvent, id => _tracker.TrackTaskFinish(User.GetTaskInfo(id)))
            .On<VaxoPurchaseInitEvent, string>(VaxoPurchaseManager.InitEvent, _tracker.TrackPurchaseInitEvent)
            .On<VaxoPurchasePurchaseEvent, string, string>(VaxoPurchaseManager.PurchaseEvent, _tracker.TrackPurchasePurchaseEvent)
            .On<string, VaxoPurchaseResult, string>(VaxoPurchaseManager.PurchaseFinished, OnPurchaseFinished)
            .On<AssetInfo>(AssetBundleManager.AssetCompleteEvent, asset => _tracker.TrackADDownloadResult(0, asset, ""))
            .On<AssetDownloader.ErrorType, AssetInfo?, string>(
                AssetBundleManager.AssetFailedEvent,
                (error, asset, message) => _tracker.TrackADDownloadResult((int)error, asset, message))
            .On<Cutscene, CutsceneStartType>(CutsceneManager.CutsceneStartEvent, OnSceneStarted)
            .On<Cutscene, CutsceneStartType>(CutsceneManager.CutsceneFinishEvent, OnSceneFinished)
            .On(SkipButton.ClickedEvent, () => _skipTimes.Add(SecondsInScene))
            .Until(() => World.PauseChanged -= OnPauseChanged);
        Greet();
    }

    private void Greet()
    {
        _tracker.UpdateUser(User.fbId);
        if (GameManager.Instance.NewInstallUser)
        {
            _tracker.TrackInstall();
            _tracker.TrackDeviceInfo();
            _tracker.TrackUserProfile();
        }

        _tracker.CheckTrackChangeId();
        OnArriving(ByLaunch);
    }

    private void OnArriving(int how)
    {
        // Starts afresh at each return, so time spent paused is not counted as play.
        _arrived = TimeUtil.GetUTCTimestamp();
        _tracker.TrackLogin(how);
    }

    private void OnPauseChanged(bool paused)
    {
        if (paused) OnLeaving();
        else OnArriving(ByReturn);
    }

    private void OnLeaving()
    {
        var now = TimeUtil.GetUTCTimestamp();
        // Max keeps a clock that was set back from giving negative times. With 600 seconds stored
        // for today and a login 90 seconds ago, the second value is 690.
        _tracker.TrackBackground(Math.Max(0, now - _arrived), User.TodayOnlineTime + Math.Max(0, now - User.LastLoginTime));
        // Needed after the event: the tracker's own pause handler was subscribed earlier and can
        // have saved before this event was recorded.
        _tracker.SaveQueue();
    }

    private void OnLevelStarted()
    {
        if (LevelController.Current is { } running)
        {
            _tracker.TrackLevelStart(running.mode.GetLevelModeType(), running.levelLog.seedId);
        }
    }

    private void OnSceneStarted(Cutscene scene, CutsceneStartType type)
    {
        // The start and the finish filter alike, so a scene that is not reported cannot overwrite
        // the start time of one that is.
        if (!scene.trackable || !type.IsBlocking()) return;
        _sceneStarted = World.Clock.Now;
        _skipTimes.Clear();
        _tracker.TrackStartCutscene(scene.Object.Name);
    }

    private void OnSceneFinished(Cutscene scene, CutsceneStartType type)
    {
        if (scene.trackable && type.IsBlocking()) _tracker.TrackEndCutscene(scene.Object.Name, _skipTimes, SecondsInScene);
    }

    private void OnGained(string item, int num, string reason)
    {
        // Parse throws for a word that names no TrackGotSource, so the wallet's reasons for gains
        // must match those names, capitals included.
        var source = Enum.Parse<TrackGotSource>(reason);
        if (item == "Coins") _tracker.TrackGotCash(num, source, User.Cash);
        else if (item == "Stars") _tracker.TrackGotStar(num, source, User.StarInfo.Star);
        else if (item == "Energys") _tracker.TrackGetEnergy(num, source);
        else _tracker.TrackGotProp(item, num, source, User.GetProp(item));
    }

    private void OnSpent(string item, int num, string reason)
    {
        // Spent energy goes unrecorded, and a prop is recorded with its stock but without the
        // amount or the reason.
        if (item == "Coins") _tracker.TrackUseCash(num, reason, "", User.Cash);
        else if (item == "Stars") _tracker.TrackUseStar(num, reason, User.StarInfo.Star);
        else if (item != "Energys") _tracker.TrackUseProp(item, User.GetProp(item));
    }

    private void OnPurchaseFinished(string key, VaxoPurchaseResult result, string message)
    {
        if (result == VaxoPurchaseResult.Succ) return;
        // The second value is the key after its last dot: "shop.coins.small" gives "small".
        // Without a dot LastIndexOf is -1, so the cut starts at 0 and the whole key stays.
        _tracker.TrackPayFailed(
            VaxoPurchaseManager.Instance?.PurchaseSourceVia(key) ?? "", key[(key.LastIndexOf('.') + 1)..], key, result, message);
    }
}
