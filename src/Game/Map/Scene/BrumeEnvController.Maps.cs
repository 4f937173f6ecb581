namespace orvel.game;

/// <content>Loading a map, and going from one to another.</content>
public sealed partial class BrumeEnvController
{
    private float _loadMapProcess;

    /// <summary>The beach is there only for its party.</summary>
    public static bool IsPartyOn => ActivityManager.Instance.GetActivityStatus(ActivityType.Summer_Event_A)
        is ActivityStatus.Started or ActivityStatus.Completed or ActivityStatus.TimeUp;

    /// <summary>None for a player who is not invited yet.</summary>
    public static int? DaysToParty =>
        LocalServer.Instance.IsOn ? EventCalendar.Current.DaysTo(ActivityType.Summer_Event_A, Game.User!) : null;

    /// <summary>From the start of a switch until the next map has come to life.</summary>
    public bool IsChangingMap { get; private set; }

    private static BrumeEnvStatus RestingStatus =>
        Game.User!.CurrentMap == MapType.BeachParty ? BrumeEnvStatus.BeachPartyMap : BrumeEnvStatus.Normal;

    public static string TemplateOf(string map) => $"Other/Addon/environment/Default/{map}Default/BrumeEnv";

    public static bool IsMapAreaUnlock(string mapType) =>
        AreaConfig.Current.mapEntrance.GetValueOrDefault(mapType)?.IsActive(Game.User!) == true
            && (mapType != nameof(MapType.BeachParty) || IsPartyOn);

    public static bool CanEnterMap(string mapType, bool popUpAlert, Action? lockTipCallBack)
    {
        var isOpen = IsMapAreaUnlock(mapType);
        if (isOpen && !AreaConfig.Current.mapEntrance[mapType].HasUnlockMissingAsset()) return true;
        if (popUpAlert && isOpen) PopupPanelManager.Current?.ShowResourcesDownloadBox();
        else if (popUpAlert) lockTipCallBack?.Invoke();
        return false;
    }

    /// <summary>The curtain has opened over the map.</summary>
    public static void OnLoadingFinished() => EventManager.ExecuteEvent(AfterEnterMapAnimEvent);

    /// <summary>The curtain begins to open.</summary>
    public void OnLoadingFinishedBeforeAnim(bool isChangeMap)
    {
        GameServerHelper.Instance.GetVisitInfo();
        EventManager.ExecuteEvent(BeforeEnterMapAnimEvent);
        if (isChangeMap) EventManager.ExecuteEvent(MapChangeFinishedEvent);
        UpdateOperable();
    }

    /// <summary>
    /// Any name that is no map's means the house. Whoever calls has closed the curtain, and asked whether the map is open.
    /// </summary>
    public void ChangeMap(string mapName, Action? callBack) => GotoMap(callBack, mapName switch
    {
        nameof(MapType.Island) => MapType.Island,
        nameof(MapType.BeachParty) => MapType.BeachParty,
        _ => MapType.House,
    });

    public void GotoMap(Action? callBack, MapType mapType)
    {
        if (IsChangingMap)
        {
            GameDebug.Log($"[BrumeEnvController] A map is being loaded already, so the way to {mapType} is not taken.");
            return;
        }

        IsChangingMap = true;
        EventManager.ExecuteEvent(MapChangeStartEvent);
        _loadMapProcess = 0;
        StartRoutine(OnProcess(callBack));
        UnLoadMap(mapType);
        Game.User!.CurrentMap = mapType;
        StartRoutine(LoadMap(false, null));
    }

    private static MapType OpenOrHouse(MapType map) => CanEnterMap(map.ToString(), false, null) ? map : MapType.House;

    private static void UnLoadMap(MapType next)
    {
        if (MapManager.Current is { } map)
        {
            if (next == MapType.BeachParty) map.CashAreas();
            CutsceneManager.Current?.StopAllCutScene();
            map.mapCamera.ResetFollowInfo();
            map.mapCamera.FinishViewInfo();
            map.Object.DestroyNow();
            MapArt.Drop();
        }

        SoundManager.Instance?.StopBGMusic();
    }

    private IEnumerator<Wait?> LoadMap(bool isLaunch, Action? onLoaded)
    {
        // The first wait ends in the frame that has made the scene, which was work enough for one.
        yield return null;
        yield return null;
        var user = Game.User!;
        if (isLaunch && Game.LastSceneType == SceneType.None) user.CurrentMap = OpenOrHouse(user.LastMap);
        if (user.CurrentMap == MapType.BeachParty && !IsPartyOn) user.CurrentMap = OpenOrHouse(user.CurrentTopMap);
        DrawMap(false);

        // Without its template a map is left for the house.
        var made = AssetUtility.InstantiatePrefab(TemplateOf(user.CurrentMap.ToString()));
        if (made == null) user.CurrentMap = MapType.House;
        made ??= AssetUtility.InstantiatePrefab(TemplateOf(nameof(MapType.House)))!;
        made.Name = "BrumeEnv";
        made.SetParent(Object, false);
        if (!isLaunch) SoundManager.Instance?.PlayMapBGM(user.CurrentMap);
        var map = made.GetComponent<MapManager>()!;
        map.User = user;
        map.mapCamera = mapCamera;

        // Who has come here by another way finds nothing new on the chart.
        if (newOpenMap == user.CurrentMap.ToString()) FoundOnChart(newOpenMap);
        yield return null;
        for (var steps = map.LoadResouce(SetProcess, onLoaded); steps.MoveNext();) yield return steps.Current;
        DrawMap(true);
    }

    /// <summary>
    /// Behind the curtain nobody sees the map, and to draw it would mean to wait for pictures that are still on their way.
    /// </summary>
    private void DrawMap(bool isDrawn) =>
        mapCamera.camera.Layers = isDrawn ? null : ["UI", TutorialedObj.Layer, UILoadingOverlay.Layer];

    private void SetProcess(float progress)
    {
        const float Start = ProgressScene.mapSceneActiveProgress;
        if (Game.HasProgressScene) LoadingTips.Instance.SetProgress(Start + ((1 - Start) * progress));
        else _loadMapProcess = progress;
    }

    private IEnumerator<Wait?> OnProcess(Action? callBack)
    {
        GameDebug.Log("[zud]BrumeEnvController OnProcess set Start");
        while (_loadMapProcess < 1)
        {
            if (LoadingTips.IsLoading) LoadingTips.Instance.SetProgress(_loadMapProcess);
            yield return null;
        }

        GameDebug.Log("[zud]BrumeEnvController OnProcess set 1");
        var hasCurtain = LoadingTips.IsLoading;
        if (hasCurtain)
        {
            LoadingTips.Instance.SetProgress(1);
            LoadingTips.Instance.Hide(Finish);
        }

        IsChangingMap = false;
        MapManager.Current?.Init();

        // Whoever came by a portal, or was sent home from a beach without a party, has not set the mode of this map.
        if (IsAtRest && Status != RestingStatus) Status = RestingStatus;
        OnLoadingFinishedBeforeAnim(true);
        if (!hasCurtain) Finish();

        void Finish()
        {
            callBack?.Invoke();
            OnLoadingFinished();
        }
    }
}
