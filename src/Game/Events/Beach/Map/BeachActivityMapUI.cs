/*
 * Runs the controls that lie over the beach map. Create makes the panel once, and OnCreated
 * registers it as the single instance, sets the range of each bar and listens for boxes and map
 * changes; a map change destroys it. InitView then fills in the period, the wins and the level's
 * name. Taps pass through IsReady, which needs an active panel, no box and no loading. The field
 * _hasBox follows the overlay, and each flip of it slides the controls out or in.
 */
namespace orvel.game;

/// <summary>
/// What the player has before him on the beach: how far the castle is, Play, the rules and the way home. It makes way for every
/// box.
/// </summary>
public sealed class BeachActivityMapUI() : MapUIBase(BrumeEnvStatus.BeachPartyMap)
{
    public const string Path = BeachPartyEvent.Folder + "MapUIBeachParty_Normal";

    private bool _hasBox;

    public static BeachActivityMapUI? Instance => World.Current.TryGetSingle<BeachActivityMapUI>(out var panel) ? panel : null;

    /// <summary>One for each period.</summary>
    public required MaskedProgressBar[] progress { get; init; }

    public required Label levelLabel { get; init; }

    public required SceneObject levelBtn { get; init; }

    public required UIElementEffect[] effects { get; init; }

    private bool IsReady => IsActive() && !_hasBox && !LoadingTips.IsLoading;

    public static BeachActivityMapUI? Create()
    {
        // A second call returns the panel that is there already, and a prefab that can't be made
        // gives null.
        if (Instance != null || AssetUtility.InstantiatePrefab(Path) is not { } made) return Instance;
        made.Name = "MapUIBeachParty_Normal";
        UIManager.Instance.AddToHolder(UIHolderType.HUD, made, false);
        // The new panel has missed earlier changes of status, so it is told the present one.
        Instance?.OnBrumeEnvStatusChanged(BrumeEnvController.Current?.Status ?? BrumeEnvStatus.BeachPartyMap);
        return Instance;
    }

    public void InitView(int period, int winCount)
    {
        // One bar shows at a time. The period must be a valid index of progress, or the next line
        // throws.
        foreach (var (i, bar) in progress.Index()) bar.Object.SetActive(i == period);
        progress[period].SetValueImmedia(winCount);
        if (BeachPartyEvent.State is { } state) levelLabel.Text = state.LevelName;
        levelBtn.SetActive(BeachPartyEvent.IsStarted);
    }

    public void OnLevelWin()
    {
        // Takes the bar from the state's present period, so it has to run before the period moves
        // on.
        if (BeachPartyEvent.State is { } state) progress[state.period].SetValueTween(state.winCount);
    }

    public override void Show()
    {
        base.Show();
        foreach (var effect in effects) effect.ShowAnim();
    }

    public override void Hide(BrumeEnvStatus status, string cutscene, CutsceneStartType type) =>
        Hide(SlideOut(), status, cutscene, type);

    public void OnIntroBtnClicked()
    {
        if (IsReady) PopupPanelManager.Current?.ShowBeachActivityIntroUI();
    }

    public void OnSettingBtnClicked()
    {
        if (!IsReady) return;
        SoundManager.Instance?.MapLevelButtonOn();
        PopupPanelManager.Current?.ShowSettingBox();
    }

    public void OnHomeBtnClocked()
    {
        if (IsReady) EventManager.ExecuteEvent(BeachActivityController.LEAVE_ACTIVITY_MAP);
    }

    public void OnProgressBarClicked()
    {
        if (IsReady && BeachPartyEvent.State != null) PopupPanelManager.Current?.ShowBeachActivityStatusUI();
    }

    public void OnPlayBtnClicked()
    {
        if (!IsReady || !BeachPartyEvent.IsStarted) return;
        // Without shovels Play offers new ones instead of a level, and returns before the tutorial
        // is marked as done.
        if (BeachPartyEvent.State!.energyLeft == 0)
        {
            PopupPanelManager.Current?.ShowBeachActivityBuyEnergyUI();
            return;
        }

        TutorManager.Instance.TutoDone();
        SoundManager.Instance?.MapLevelButtonOn();
        PopupPanelManager.Current?.ShowStartBox(
            ActivityManager.Instance.GetLevelId(LevelGroupType.BeachActivity),
            PopupPanelWayType.Normal, ShowStartBoxReason.fromBeachActivity);
    }

    protected override void OnCreated()
    {
        World.SetSingle(this);
        // Read at the start because a box may be open already; later overlay events are compared
        // with this value.
        _hasBox = UIBoxOverlay.HasBox();
        foreach (var (period, bar) in progress.Index()) bar.MaxValue = BeachActivityConfig.Current.GetLevels(period).Count;
        Subscriptions.Of(this)
            .On(UIBoxOverlay.UIBoxOverlayInfoChangedEvent, OnUIBoxOverlayInfoChangedEvent)
            .On(BrumeEnvController.MapChangeStartEvent, () => Object.Destroy())
            .Until(World.RemoveSingle<BeachActivityMapUI>);
        base.OnCreated();
    }

    /// <summary>
    /// Max visits each effect, so this one call starts all the slides and also gives the longest
    /// result, which Hide hands to the base class. There must be at least one effect, as Max throws
    /// on none.
    /// </summary>
    private float SlideOut() => effects.Max(effect => effect.HideAnim());

    private void OnUIBoxOverlayInfoChangedEvent()
    {
        // Only the flip between no box and some box matters, so a box that opens over another
        // moves nothing.
        if (UIBoxOverlay.HasBox() == _hasBox) return;
        _hasBox = !_hasBox;
        // An inactive panel still keeps _hasBox up to date, so that IsReady is right when it comes
        // back; only the slide is left out.
        if (!IsActive()) return;
        if (_hasBox && !Array.Exists(effects, static effect => effect.IsHideAction)) SlideOut();
        else if (!_hasBox && !Array.Exists(effects, static effect => effect.IsShowAction)) Show();
    }
}
