namespace orvel.game;

/// <summary>The box that holds the task list. It is there exactly while the map is in the mode of one of its panels.</summary>
public sealed class MapUIInfo : PopupPanel
{
    private bool _blockEscape;

    public static MapUIInfo? Current => World.Current.Scenes.FindComponent<MapUIInfo>(true);

    public required UIElementEffect backButton { get; init; }

    public required MapUIBase[] mapUIs { get; init; }

    /// <summary>Lies unseen over the box while nothing may be clicked.</summary>
    public required Image _uiEventBlocker { get; init; }

    public void Hide(BrumeEnvStatus status, string cutscene, CutsceneStartType type)
    {
        SetUIEventState(false);
        SetUserInfo(false);
        var seconds = backButton.HideAnim();
        (Array.Find(mapUIs, panel => panel.Object.ActiveSelf) ?? mapUIs[0]).Hide(seconds, status, cutscene, type);
    }

    public void OnBackClick()
    {
        if (!_blockEscape) Hide(BrumeEnvStatus.Normal, "", CutsceneStartType.None);
    }

    /// <summary>False keeps clicks and the back key away.</summary>
    public void SetUIEventState(bool active) => _uiEventBlocker.CatchesPointer = _blockEscape = !active;

    protected override void OnEscape() => OnBackClick();

    protected override void BoxOverlayClick() => OnBackClick();

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscriptions.Of(this).On<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnBrumeEnvStatusChanged);
        Object.SetActive(false);
    }

    private void OnBrumeEnvStatusChanged(BrumeEnvStatus status)
    {
        var isWanted = Array.Exists(mapUIs, panel => panel.brumeEnvStatus == status);
        if (isWanted == Object.ActiveSelf) return;
        SetUIEventState(true);
        SetUserInfo(isWanted);
        if (isWanted) UIManager.Instance.AddToHolder(UIHolderType.Box, Object);
        Object.SetActive(isWanted);
        if (!isWanted) return;
        backButton.ShowAnim();

        // Its panels come to life with it, too late to have heard of the mode.
        foreach (var panel in mapUIs) panel.OnBrumeEnvStatusChanged(status);
    }
}
