/*
 * Keeps the home map in step with the streak: the carriage, the opening and closing scenes and the
 * side button follow from State and the activity status. Entering the map, a loaded run, a
 * finished download, the end of the run and a new BrumeEnvStatus lead to UpdateMapCar, which
 * parks, shows, hides or removes the carriage. Both scenes need a parked carriage before they can
 * start. The side button compares State with _streakCountBeforeLevel, which the level callbacks
 * set, to find out whether a rise is still to be shown.
 */
namespace orvel.game;

/// <content>At home: the carriage, its two scenes and the side button.</content>
public sealed partial class LuckyStreakActivityController
{
    private LuckyStreakCarriage? _mapCar;
    private bool _isInited;

    protected override string CutsceneFolder => LuckyStreakEvent.Folder + "Cutscenes/";

    public override void Init()
    {
        // A second registration would run the handler twice. OnEnded unregisters it and clears the
        // flag, so that Init can register again.
        if (_isInited) return;
        _isInited = true;
        EventManager.RegisterEvent<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged);
    }

    /// <summary>The carriage stands there already when the curtain opens.</summary>
    public override void OnReadyToEnterMapScene() => UpdateMapCar();

    public override void OnEnteredMapScene()
    {
        base.OnEnteredMapScene();
        CheckNextActivity();
        UpdateMapCar();
    }

    public override bool CheckMapSceneAutoShow(MapType mapType) =>
        mapType.IsHome() && (CheckStartCutscenePlay() || CheckCloseCutscenePlay());

    public override void CheckNoBlockMapSceneAutoShow(MapType mapType)
    {
        if (!mapType.IsHome()) return;
        UpdateBtnStatus();

        // Whoever comes home once more without a level has seen the count go up.
        _streakCountBeforeLevel = -1;
    }

    public override bool IsEntryPlayingAnim() => LuckyStreakActivityEntry.Instance?.isPlayingAnim == true;

    public override void Close(bool byServer)
    {
        // Once the opening has been triggered, closing waits for the resources: the closing scene
        // needs the carriage, which is parked only when IsResReady is true.
        if (IsResReady || !State.isOpenCutsceneTriggered) base.Close(byServer);
    }

    public void UpdateBtnStatus()
    {
        if (LuckyStreakActivityEntry.Instance is { } entry)
        {
            // UpdateView comes first, because it finds the label that ShowStreakCount writes to.
            // From 0 to 1 it gets true and keeps the sprout for the entry animation; from 2 to 3
            // it gets false and only the number steps up.
            entry.UpdateView(_streakCountBeforeLevel == 0 && State.streakCount >= 1);
            entry.ShowStreakCount(_streakCountBeforeLevel >= 0 && _streakCountBeforeLevel < State.streakCount && IsUnderWay);
        }

        UpdateLvBtnDecoStatus();
    }

    /// <summary>The carriage belongs to its map, and is made anew with it.</summary>
    public void UpdateMapCar()
    {
        if (!GameManager.Instance.isMapScene) return;
        if (GetActivityStatus() == ActivityStatus.Started || State is { isClosed: true, isCloseCutsceneFinished: false })
        {
            if (!_mapCar.Exists() && IsResReady) _mapCar = LuckyStreakCarriage.Park(OnMapCarClicked);
            _mapCar?.Object.SetActive(
                BrumeEnvController.Current?.Status != BrumeEnvStatus.Visit && State.isOpenCutsceneTriggered);
        }
        else if (State.isCloseCutsceneFinished && !IsPlayingCutScene)
        {
            _mapCar?.Object.DestroyNow();
            _mapCar = null;
        }
    }

    public void OnMapCarClicked()
    {
        // Without a map the comparison is null != false, which is true, so the click is dropped as
        // on a paused map.
        if (IsPlayingCutScene || MapManager.Current?.IsPause() != false) return;
        _mapCar?.PlayClickAnim(null);
        PopupPanelManager.Current?.ShowLuckyStreakActivityMainUI("2");
    }

    protected override void OnRunLoaded(long serverTime)
    {
        _streakCountBeforeLevel = -1;
        if (!State.isClosed) UpdateViews();
    }

    protected override void OnABDownloadComplete()
    {
        base.OnABDownloadComplete();
        UpdateViews();
    }

    protected override void OnEnded()
    {
        _isInited = false;
        EventManager.UnregisterEvent<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged);
        UpdateViews();
    }

    private void OnBrumeEnvStatusChanged(BrumeEnvStatus status) => UpdateMapCar();

    private void UpdateViews()
    {
        UpdateBtnStatus();
        UpdateMapCar();
    }

    private bool CheckStartCutscenePlay()
    {
        // Without a carriage the scene stays due and a later check can start it.
        if (!IsOpeningDue || !_mapCar.Exists()) return false;
        _mapCar.Object.SetActive(true);
        PlayOpening("E_LuckyStreak_Intro", () =>
        {
            _mapCar?.PlayStillAnim();
            UpdateBtnStatus();
            if (!State.isClosed) PopupPanelManager.Current?.ShowLuckyStreakActivityMainUI("0");
        });
        return true;
    }

    private bool CheckCloseCutscenePlay()
    {
        if (!IsClosingDue || !_mapCar.Exists()) return false;
        PlayClosing("E_LuckyStreak_End", () =>
        {
            UpdateViews();
            CheckNextActivity();
        });
        return true;
    }
}
