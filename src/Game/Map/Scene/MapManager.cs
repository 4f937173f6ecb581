namespace orvel.game;

/// <summary>The loaded map: its areas and everything that lives in them, stepped a frame at a time.</summary>
public sealed partial class MapManager : Component
{
    public const string MAP_OBJECT_ON_CLICK = "MAP_OBJECT_ON_CLICK";

    /// <summary>
    /// Told with the pixel of every tap on the map, whatever lies there: for what hides in it, such as eggs and ducks.
    /// </summary>
    public const string ShootingMapEvent = "MapManagerShootingMap";

    private HashSet<string> _pasusExceptKeys = [];
    private bool _init;
    private bool _pause;
    private long _pauseDirtyFrameCount = -1;

    public static MapManager? Current => World.Current.TryGetSingle<MapManager>(out var map) ? map : null;

    public MapCamera.ViewSize viewSize { get; init; }

    /// <summary>The lawn or the sea: whatever no picture covers.</summary>
    public Color GroundColor { get; init; }

    public required MapCameraViewPoint visitMapCameraViewPoint { get; init; }

    public MapCamera mapCamera
    {
        get;
        set
        {
            field = value;
            value.SetViewSize(viewSize);
            value.camera.ClearColor = GroundColor;
        }
    } = null!;

    /// <summary>The player whose home is shown.</summary>
    public UserModel User
    {
        get => field ??= UserModel.Create(false);
        set
        {
            if (field == value) return;
            field = value;
            UpdateViews();
            RefreshMapWishingTree();
            ShowPeopleOnlyAtHome();
        }
    }

    public Dictionary<string, MapArea> mapArea { get; private set; } = [];

    public OrderedDictionary<string, MapObject> MapObjects { get; private set; } = [];

    public Dictionary<string, MapIndicatorObject> Indicators { get; private set; } = [];

    /// <summary>Plays in the next frame in which nothing else does.</summary>
    public string NextCutsceneId { get; set; } = "";

    public bool IsSelfMap() => User == GameManager.Instance.User;

    public bool IsPause() => _pause;

    public MapEnviromentObject? GetMapEnviromentObject(string id) => MapObjects.GetValueOrDefault(id) as MapEnviromentObject;

    public static void ShootingMap(Vector2 screenPos)
    {
        if (!CutsceneManager.IsBlocking) EventManager.ExecuteEvent(ShootingMapEvent, screenPos);
    }

    /// <summary>All colliders under a pixel, the foremost first; also those that take no fingers.</summary>
    public List<Collider> HitsAt(Vector2 screenPos)
    {
        var seen = mapCamera.camera.ScreenToWorld(screenPos);
        return [.. World.Picking.All(new(seen.X, seen.Y))];
    }

    /// <summary>Opens the areas that are due, and lets everything show what the tasks have made of it.</summary>
    public void UpdateViews()
    {
        foreach (var area in mapArea.Values) area.LoadResource(true);
        foreach (var thing in MapObjects.Values) thing.RecoverSkin();
        UpdateWays();
        BringArt();
        UpdateAnimalAreas();
    }

    /// <summary>Fetches the pictures that the map will show soon, little by little.</summary>
    public void BringArt()
    {
        _artOnItsWay?.Stop();
        _artOnItsWay = StartRoutine(SendArt());
    }

    /// <summary>The same with the next frame, which waits for it: where a developer jumps ahead in time.</summary>
    public void BringArtAtOnce() => MapArt.SendAtOnce(this);

    /// <summary>Brings the map to life, once.</summary>
    public void Init()
    {
        if (_init) return;
        UpdateViews();
        RefreshMapWishingTree();
        InitCharactorPositions();
        if (GetMapCharactorObject(MapCharactorObject.Heroine) is { } heroine)
            mapCamera.ViewPosition(MiddleOfCompany(heroine) + mapCamera.AboveInTallWindow, 0);
        else mapCamera.ViewPosition(visitMapCameraViewPoint.TargetView, 0);
        OrderActionManager.RegisterAction(new OrderActionBuildingCutscene());
        OrderActionManager.RegisterAction(new OrderActionBonusLevel());
        _init = true;
    }

    /// <summary>The objects follow in a later frame.</summary>
    public void SetPause(bool value)
    {
        _pause = value;
        _pauseDirtyFrameCount = World.Clock.Frame;
    }

    public void UpdateObjectsPauseOrResume(bool value)
    {
        if (!_init) return;
        CutsceneManager.Current?.Get(CutsceneStartType.Feedback)?.Skip();
        _pauseDirtyFrameCount = -1;
        foreach (var (id, thing) in MapObjects)
        {
            if (_pasusExceptKeys.Contains(id)) continue;
            if (!value && thing is MapCharactorObject { Object.ActiveSelf: false } person) FindFreeSight(person);
            thing.PauseOrResume(value);
        }

        foreach (var area in _mapAnimalAreas) area.PauseOrResume(value);
    }

    /// <summary>Puts every building site back as its first scene left it. Returns the last of those scenes.</summary>
    public Cutscene? ReplayBuildingCutscene()
    {
        Cutscene? last = null;
        foreach (var id in User.GetTasks(TaskStatus.Build))
        {
            if (TaskConfig.Current.GetItem(id) is not { } task
                || mapArea.GetValueOrDefault(task.areaId) is not { IsUnlock: true })
            {
                continue;
            }

            var scene = CutsceneManager.Current?.Play(task.GetStartBuildCutsceneIdPath(), CutsceneStartType.Task, false);
            scene?.Replay();
            last = scene ?? last;
        }

        return last;
    }

    /// <summary>Keeps the rooms for the next time that this map is shown.</summary>
    public void CashAreas()
    {
        CutsceneManager.Current?.StopAllCutScene();
        foreach (var area in mapArea.Values) area.CashGameObject();
    }

    protected override void OnCreated()
    {
        if (Current != null)
        {
            GameDebug.LogError("[MapManager] Awake Curr has exist!");
            Object.Destroy();
            return;
        }

        World.SetSingle(this);
        Subscriptions.Of(this)
            .On<Cutscene, CutsceneStartType>(CutsceneManager.CutsceneStartEvent, OnCutsceneStarted)
            .On<Cutscene, CutsceneStartType>(CutsceneManager.CutsceneFinishEvent, OnCutsceneFinished)
            .On<IReadOnlySet<string>>(MapObjectConfig.ITEMS_SPECIAL_ACTIVCE_COUNT_CHANGE, OnItemsSpecialActiveCountChange)
            .On<string>(TaskInfo.FinishTaskEvent, _ => LoadUnlockCharactors())
            .On<string>(TutorialManager.TutorialStartEvent, _ => Hush())
            .On<SceneObject>(Cutscene.TransformItemLoadedGO, LoadDataOfGameObject)
            .Until(World.RemoveSingle<MapManager>);
    }

    protected override void OnCopied()
    {
        mapArea = [];
        MapObjects = [];
        Indicators = [];
        _charactors = [];
        _mapPoints = [];
        _lockMapPoints = [];
        _sites = [];
        _pasusExceptKeys = [];
    }

    protected override void OnUpdate(float delta)
    {
        if (!_init) return;
        var isBlocked = CutsceneManager.IsBlocking;
        if (_pauseDirtyFrameCount > 0 && _pauseDirtyFrameCount < World.Clock.Frame && !isBlocked)
        {
            UpdateObjectsPauseOrResume(_pause);
        }

        for (var i = 0; i < MapObjects.Count; i++)
        {
            if (MapObjects.GetAt(i).Value is { Object.ActiveSelf: true } thing) thing.Step();
        }

        if (_pause || CutsceneManager.IsBlocking) return;
        StepClicks(delta);
        if (NextCutsceneId is { Length: > 0 } next)
        {
            NextCutsceneId = "";
            if (FeedbackConfig.Current.CanPlayFeedback()) CutsceneManager.Current?.Play(next, CutsceneStartType.MapNext, false);
        }

        StepPeople();
    }

    private void OnItemsSpecialActiveCountChange(IReadOnlySet<string> ids)
    {
        foreach (var id in ids) MapObjects.GetValueOrDefault(id)?.RecoverSkin();
    }

    private void OnCutsceneStarted(Cutscene cutscene, CutsceneStartType startType)
    {
        var isBlocking = startType.IsBlocking();
        if (isBlocking) ResetClickInfo();
        CastCharactors(cutscene, startType);
        if (isBlocking) UpdateObjectsPauseOrResume(_pause);
    }

    private void OnCutsceneFinished(Cutscene cutscene, CutsceneStartType startType)
    {
        NextCutsceneId = FeedbackConfig.Current.GetCutsceneFinishMapCutsceneId(cutscene.Object.Name);
        if (cutscene.resetMapCameraOrthographicByMoveAction) mapCamera.SetOrthographicSizeToDefaultByMoveToAction(-1);
        if (startType.IsBlocking())
        {
            _pasusExceptKeys.Clear();
            _pauseDirtyFrameCount = World.Clock.Frame;
        }
        else
        {
            ReleaseCharactors(cutscene, startType);
        }
    }
}
