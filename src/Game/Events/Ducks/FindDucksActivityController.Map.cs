/*
 * Runs the duck hunt on the home map: it hides the ducks anew when the local day changes, credits
 * the ones that are found, and starts the opening and closing scenes. A find goes into ducksCache
 * first; UpdateDucksCountAndCheckSendAwards later moves it into the count and pays, once a flying
 * duck lands or the map is entered. UpdateMapDucks works out from the run, the day and the home's
 * status who is visible, so it is called after a change to any of them. The manager and the side
 * button can both be absent, hence the null checks.
 */
namespace orvel.game;

/// <content>At home: the hidden ducks, the buttons, the scenes and the boxes.</content>
public sealed partial class FindDucksActivityController
{
    private const string CutsceneOpen = "E_DailyEvent_FoundDucks_Start";
    private const string CutsceneClose = "E_DailyEvent_FoundDucks_End";

    /// <summary>The ducklings hide on the player's newest map, wherever the player is.</summary>
    public static bool HidesOnTheIsland => GameManager.Instance.User?.CurrentTopMap == MapType.Island;

    protected override string CutsceneFolder => DuckTemplates.Folder + "Cutscenes/";

    private static FindDucksActivityMapDucksManager? Ducks => FindDucksActivityMapDucksManager.instance;

    private static FindDucksActivityEntry? Entry => FindDucksActivityEntry.Instance;

    /// <summary>
    /// The order matters. UpdateBtnStatus shows the counted ducks, AddOneDuck then starts the step
    /// for a cached one, and the cache is emptied last. With 3 counted and 1 cached, the button
    /// starts at 3/5 and moves to 4/5; counting first would show 4/5 and then add one too many.
    /// </summary>
    public override void OnEnteredMapScene()
    {
        base.OnEnteredMapScene();
        _needShowLevelRewardUI = false;
        UpdateBtnStatus();
        UpdateMapDucks();
        if (_userModel.ducksCache > 0) Entry?.AddOneDuck(true);
        UpdateDucksCountAndCheckSendAwards();
    }

    public override bool Refresh(float delta)
    {
        if (!base.Refresh(delta)) return false;
        // Without a manager the day is not stamped, so the new draw waits until there is one to
        // make it.
        if (Ducks == null || !TimeManager.Instance.IsCrossDayLocal(_userModel.lastPutDucksTime, false)) return true;
        _userModel.lastPutDucksTime = TimeUtil.GetUTCTimestamp(true);
        HideDucksAnew();

        // The draw is in the preferences already; without its day in the document, a restart would bring another one.
        GameManager.Instance.SaveData();
        return true;
    }

    /// <summary>Begins a day of ducks.</summary>
    public void HideDucksAnew()
    {
        // The day's count is cleared before UpdateMapDucks, which would hide the ducklings again
        // on a full day.
        _userModel.ducksCountOneDay = 0;
        _userModel.hasAlertedMaxDuckCount = false;
        Ducks?.Refresh();
        UpdateMapDucks();
    }

    public void FoundADuckInMap(Vector3 screenPosition)
    {
        if (_userModel.IsDayFull) return;
        _userModel.ducksCache++;
        _userModel.ducksCountOneDay++;
        // Saved before the flight, so a duck whose flight is cut short stays in the cache and is
        // counted at the next entry to the map.
        GameManager.Instance.SaveData();
        FindDucksActivityMapDuckFly.Create()?.Play(screenPosition, OnMapDuckFlyComplete);
        if (_userModel.IsDayFull) UpdateMapDucks();
    }

    public void OnMapDuckFlyComplete()
    {
        // This empties the whole cache. With two ducks in the air the first landing counts both,
        // yet each landing still moves the button by one.
        UpdateDucksCountAndCheckSendAwards();
        Entry?.AddOneDuck(false);
    }

    public void UpdateMapDucks()
    {
        if (_userModel.isClosed)
        {
            Ducks?.HideDucks(true);

            // A run that the clock says is still to come is opened again then, and they hide where they hid.
            if (_userModel.lastRefreshTime >= GetConfig().OpenTime) Ducks?.Reset();
        }

        if (GetActivityStatus() != ActivityStatus.Started || BrumeEnvController.Current is not { } home) return;
        // The manager is made on first need, as a child of the home, and only once the resources
        // are ready.
        if (Ducks == null && IsResReady) AssetUtility.LoadAsset(DuckTemplates.Manager)?.Copy(home.Object);
        var isAway = home.Status == BrumeEnvStatus.Visit || !GameManager.Instance.User!.CurrentMap.IsHome();
        if (isAway || !_userModel.isOpenCutsceneTriggered) Ducks?.HideDucks(true);
        else Ducks?.ShowDucks();

        // The mother stays on a full day, and in a scene, where people may talk about the missing ones.
        if (_userModel.IsDayFull || home.Status == BrumeEnvStatus.Cutscene) Ducks?.HideDucks(false);
    }

    public void UpdateBtnStatus()
    {
        Entry?.UpdateView();
        UpdateLvBtnDecoStatus();
    }

    /// <summary>
    /// Starts at most one scene or box that claims the map, in order of urgency: opening, hearts,
    /// closing. The alert about a full day does not end the call, so a closing scene that is due
    /// can still follow it.
    /// </summary>
    public override bool CheckMapSceneAutoShow(MapType mapType)
    {
        if (!mapType.IsHome() || !IsResReady) return false;
        if (IsOpeningDue)
        {
            // A player in the house whose newest map is the island gets
            // E_DailyEvent_FoundDucks_Start_Away, since the ducks hide elsewhere.
            PlayOpening(CutsceneOpen + (mapType == MapType.House && HidesOnTheIsland ? "_Away" : ""), OnOpened);
            return true;
        }

        // The hearts wait until the side button has finished counting up.
        if (_delayInfoEnergys.Count > 0 && Entry is { isPlayingAnim: false })
        {
            PopupPanelManager.Current?.ShowFindDucksActivityMapEnegyUI();
            return true;
        }

        if (_userModel is { IsDayFull: true, hasAlertedMaxDuckCount: false, ducksCache: 0 } && _delayInfoEnergys.Count == 0)
        {
            ShowMaxDuckCountAlert();
        }

        if (!IsClosingDue || !_userModel.isOpenCutsceneFinished) return false;
        Ducks?.Object.DestroyNow();
        PlayClosing(CutsceneClose, () =>
        {
            UpdateBtnStatus();
            CheckNextActivity();
        });
        return true;
    }

    public void ShowMaxDuckCountAlert()
    {
        PopupPanelManager.Current?.ShowAlert(
            PopupPanelType.Alert_BeachActivityClose,
            new() { content = LangConfig.Current.GetLangByKey("DailyEvent_Ducks_tippop"), escapeEvent = static () => { } },
            AlertType.OK);
        // Keeps the alert from coming back until HideDucksAnew clears the flag.
        _userModel.hasAlertedMaxDuckCount = true;
    }

    protected override void OnRunLoaded(long serverTime)
    {
        if (!_userModel.isClosed) UpdateBtnStatus();
    }

    protected override void OnABDownloadComplete()
    {
        base.OnABDownloadComplete();
        UpdateBtnStatus();
        UpdateMapDucks();
    }

    private void OnBrumeEnvStatusChanged(BrumeEnvStatus status) => UpdateMapDucks();

    private void OnOpened()
    {
        UpdateBtnStatus();
        UpdateMapDucks();
        // The run may have closed while the scene was playing; then the pond stays shut.
        if (!_userModel.isClosed) PopupPanelManager.Current?.ShowFindDucksActivityMainUI(true);
    }
}
