namespace orvel.game;

/// <summary>
/// The box whose tabs hold the tasks, the neighbours and the album. It is there exactly while the map is in the mode of one of
/// them.
/// </summary>
public sealed class MapUIInfo : PopupPanel, UICacheInfo
{
    public const string NeighboursTask = "T_EntranceMeettheNeighbors";

    private HashSet<BrumeEnvStatus> _mapUIStatus = [];
    private int _activeIndex = -1;

    public static MapUIInfo? Current => UIManager.IsInstantiated ? UIManager.Instance.GetCacheGameObject<MapUIInfo>() : null;

    public required UIElementEffect backButton { get; init; }

    /// <summary>One for each panel. A tab whose panel lies outside the box is a way out of it.</summary>
    public required Toggle[] toggles { get; init; }

    public required MapUIBase[] mapUIs { get; init; }

    /// <summary>Lies unseen over the box while nothing may be clicked.</summary>
    public required Image _uiEventBlocker { get; init; }

    /// <summary>A task has been paid and its scene is about to begin, or a gift is being opened.</summary>
    public bool IsHeld { get; private set; }

    public UIHolderType HolderType => UIHolderType.Box;

    public bool GlobalCache => false;

    public SceneObject CacheGameObject => Object;

    public void Hide(BrumeEnvStatus status, string cutscene, CutsceneStartType type)
    {
        SetUIEventState(false);
        SetUserInfo(false);
        var seconds = backButton.HideAnim();
        foreach (var toggle in toggles) toggle.GetComponent<UIElementEffect>()!.HideAnim();
        mapUIs[Math.Max(0, _activeIndex)].Hide(seconds, status, cutscene, type);
    }

    /// <summary>
    /// The back button comes in where the button that opens the box was, and must not take the second half of a double click.
    /// </summary>
    public void OnBackClick()
    {
        if (!IsHeld && !backButton.IsShowAction) Hide(BrumeEnvStatus.Normal, "", CutsceneStartType.None);
    }

    public void OnButtonsValueChange(bool value)
    {
        var index = Array.FindLastIndex(toggles, toggle => toggle.IsOn);
        if (!value || index == _activeIndex) return;
        var mode = mapUIs[index].brumeEnvStatus;
        if (!_mapUIStatus.Contains(mode))
        {
            Hide(mode, "", CutsceneStartType.None);
            return;
        }

        mapUIs[_activeIndex].Hide(mode, "", CutsceneStartType.None);
        _activeIndex = index;
    }

    /// <summary>False keeps clicks and the back key away.</summary>
    public void SetUIEventState(bool active) => _uiEventBlocker.CatchesPointer = IsHeld = !active;

    /// <summary>Ends what is being shown of the tasks. Returns whether there was anything.</summary>
    public bool Hurry() => mapUIs.OfType<MapUITask>().Any(tasks => tasks.Hurry());

    protected override void OnEscape() => OnBackClick();

    protected override void BoxOverlayClick()
    {
        if (!Hurry()) OnBackClick();
    }

    /// <summary>The box is built with the home's canvas, and wakes when that is handed to the interface.</summary>
    protected override void OnCreated()
    {
        Object.SetActive(false);
        if (!UIManager.Instance.AddCacheGameObject(this)) return;
        base.OnCreated();
        _mapUIStatus = [.. Object.GetComponentsInChildren<MapUIBase>(true).Select(panel => panel.brumeEnvStatus)];
        Subscriptions.Of(this).On<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged);
    }

    private void OnBrumeEnvStatusChanged(BrumeEnvStatus status)
    {
        var isWanted = _mapUIStatus.Contains(status);
        if (isWanted == Object.ActiveSelf)
        {
            if (isWanted) SelectTab(status);
            return;
        }

        SetUIEventState(true);
        SetUserInfo(isWanted);
        if (isWanted) Object.SiblingIndex = int.MaxValue;
        Object.SetActive(isWanted);
        if (isWanted) Show(status);
    }

    private void Show(BrumeEnvStatus status)
    {
        GameServerHelper.Instance.GetVisitCount();
        backButton.ShowAnim();
        SelectTab(status);
        foreach (var toggle in toggles) toggle.GetComponent<UIElementEffect>()!.ShowAnim();

        // The first time its panels come to life with it, too late to have heard of the mode.
        foreach (var panel in mapUIs) panel.OnBrumeEnvStatusChanged(status);
    }

    private void SelectTab(BrumeEnvStatus status)
    {
        _activeIndex = Array.FindIndex(mapUIs, panel => panel.brumeEnvStatus == status);
        for (var i = 0; i < toggles.Length; i++)
        {
            toggles[i].Object.SetActive(i == _activeIndex
                || mapUIs[i].brumeEnvStatus != BrumeEnvStatus.Social
                || GameManager.Instance.User!.IsActive(NeighboursTask));
        }

        toggles[_activeIndex].SetSilently(true);
    }
}
