/*
 * Keeps the truck on the home map in step with the run. Entering the map, a change of the home's
 * status, a finished download or a loaded run leads to UpdateMapCar, which makes, shows, hides or
 * removes the truck. CheckMapSceneAutoShow offers one scene at a time: the opening, the closing,
 * or the camera move to a queue that has grown. Two flags carry news between these steps: AddFood
 * asks for a new queue, and UpdateMapCar makes it and may ask for the camera.
 */
namespace orvel.game;

/// <content>At home: the truck, the buttons and the scenes.</content>
public sealed partial class FoodTruckActivityController
{
    private const string CameraMove = "E_IceCreamTruck_CameraMove";

    /// <summary>The counts from which one more customer queues.</summary>
    private static readonly int[] QueueSteps = [1, 3, 6, 9, 12];

    private IcecreamCar? _mapCar;
    private bool _shouldRefreshCustomers;
    private bool _shouldMoveCamera;

    protected override string CutsceneFolder => TruckTemplates.Folder + "Cutscenes/";

    private static MapType CurrentMap => GameManager.Instance.User!.CurrentMap;

    public override void OnEnteredMapScene()
    {
        base.OnEnteredMapScene();
        CheckNextActivity();
        // Gifts still held from the last level are released here.
        ForgetAwards();
        UpdateViews();
    }

    public void UpdateBtnStatus()
    {
        FoodTruckActivityEntry.Instance?.UpdateView();
        UpdateLvBtnDecoStatus();
    }

    public void UpdateMapCar()
    {
        if (!GameManager.Instance.IsActiveMapScene() || BrumeEnvController.Current is not { } home) return;
        // A run that is over keeps its truck until the closing scene has finished, since that
        // scene cannot play without it.
        var owesClosing = _userModel is { isCloseCutsceneFinished: false } and ({ isClosed: true } or { isCompleted: true });
        if (GetActivityStatus() != ActivityStatus.Started && !owesClosing)
        {
            if (_userModel.isCloseCutsceneFinished && !IsPlayingCutScene) _mapCar.OrNull()?.Object.DestroyNow();
            return;
        }

        if (!_mapCar.Exists() && IsResReady && AssetUtility.LoadAsset(TruckTemplates.Truck)?.Copy(home.Object) is { } truck)
        {
            truck.Name = "DailyEventFoodTruck";
            _mapCar = truck.GetComponent<IcecreamCar>();
            EventTriggerListener.Get(truck).onClick += OnFoodTruckClicked;
        }

        if (!_mapCar.Exists()) return;
        var isAway = home.Status == BrumeEnvStatus.Visit || !CurrentMap.IsHome();
        _mapCar.Object.SetActive(!isAway && _userModel.isOpenCutsceneTriggered);
        // While the player is away the flag stays set, so the queue is made on a later call at
        // home.
        if (isAway || !_shouldRefreshCustomers) return;
        _shouldRefreshCustomers = false;
        var count = _userModel.foodCount;
        if (count is > 0 and < MAX_FOOD_COUNT) FillQueue();
        // The sixth scoop is a step and moves the camera, while the seventh only rebuilds a queue
        // of the same length.
        _shouldMoveCamera |= QueueSteps.Contains(count) && CurrentMap == MapType.House;
    }

    public override bool CheckMapSceneAutoShow(MapType mapType)
    {
        if (!mapType.IsHome()) return false;
        // Opening and closing come first; a camera move still wanted waits for a later call,
        // unless the closing cancels it.
        if (CheckStartCutscenePlay() || CheckCloseCutscenePlay()) return true;
        if (!_shouldMoveCamera) return false;
        if (CurrentMap == MapType.House)
        {
            // A scene that came first, such as that of a new bird, may have outlasted the queue.
            if (_mapCar.Exists() && _mapCar.GetWaitCuststom() == null) FillQueue();
            CutsceneManager.Current?.Play(CutsceneFolder + CameraMove, CutsceneStartType.OtherNoBlock, true);
        }

        _shouldMoveCamera = false;
        return true;
    }

    public bool CheckStartCutscenePlay()
    {
        if (!IsOpeningDue || !_mapCar.Exists()) return false;
        // UpdateMapCar hides the truck until the opening has been triggered, so it must be shown
        // before the scene starts.
        _mapCar.Object.SetActive(true);
        PlayOpening("E_IceCreamTruck_Start", () =>
        {
            UpdateBtnStatus();
            if (!_userModel.isClosed) PopupPanelManager.Current?.ShowFoodTruckActivityMainUI(true);
        });
        return true;
    }

    public bool CheckCloseCutscenePlay()
    {
        if (!IsClosingDue || !_mapCar.Exists()) return false;
        _mapCar.RefreshCustomer(0);
        _shouldMoveCamera = false;
        PlayClosing(_userModel.isCompleted ? "E_IceCreamTruck_Complete" : "E_IceCreamTruck_End", () =>
        {
            UpdateViews();
            CheckNextActivity();
        });
        return true;
    }

    public void OnFoodTruckClicked(SceneObject go)
    {
        if (!IsPlayingCutScene && _mapCar.Exists() && IcecreamCar.IsCanClick())
        {
            PopupPanelManager.Current?.ShowFoodTruckActivityMainUI(false);
        }
    }

    public static void LoadHouseMap() => LoadingTips.Instance.Show(true, GotoHouseMap, LoadingAnimType.MapSwitchAnim);

    public static void GotoHouseMap() => BrumeEnvController.Current?.ChangeMap(nameof(MapType.House), null);

    protected override void OnRunLoaded(long serverTime)
    {
        if (!_userModel.isClosed) UpdateViews();
    }

    protected override void OnABDownloadComplete()
    {
        base.OnABDownloadComplete();
        // The truck can be made only once its art is ready, so an earlier UpdateMapCar may have
        // gone without it.
        UpdateViews();
    }

    private void OnBrumeEnvStatusChanged(BrumeEnvStatus status) => UpdateMapCar();

    /// <summary>
    /// Counts the steps reached: 7 scoops have passed 1, 3 and 6, so three customers are asked for.
    /// The truck must exist.
    /// </summary>
    private void FillQueue() => _mapCar!.RefreshCustomer(QueueSteps.Count(step => step <= _userModel.foodCount));

    private void UpdateViews()
    {
        UpdateBtnStatus();
        UpdateMapCar();
    }
}
