namespace orvel.game;

/// <summary>The edit mode: marks over all furniture and a way back, or the choice of styles for one piece.</summary>
public sealed class MapUIEditer() : MapUIBase(BrumeEnvStatus.Editer), IEscape
{
    /// <summary>Told with true when the marks are to come, and with false when they are to go.</summary>
    public const string ActiveUpdateEvent = "MapUIEditerActiveUpdate";

    private const float SecondsToNews = 0.8f;

    private string _currId = "";
    private SkinCustomizePanelEntry _currEntry;
    private BrumeEnvStatus _backStatus = BrumeEnvStatus.Editer;

    public required UIElementEffect backButton { get; init; }

    /// <summary>Says what the mode is for while there is nothing yet to choose a style for.</summary>
    public required SceneObject hint { get; init; }

    public override void Show()
    {
        base.Show();
        UpdateView();

        // Whoever held a piece wants to see that one.
        if (_currId.Length == 0) LookAtNews();
    }

    public override void Hide(BrumeEnvStatus status, string cutscene, CutsceneStartType type)
    {
        var seconds = backButton.HideAnim();
        EventManager.ExecuteEvent(ActiveUpdateEvent, false);
        Hide(seconds, status, cutscene, type);
    }

    public void OnBackClick()
    {
        if (IsActive() && _currId.Length == 0) Hide(BrumeEnvStatus.Normal, "", CutsceneStartType.None);
    }

    public bool CanEscape()
    {
        if (_currId.Length > 0) return false;
        OnBackClick();
        return true;
    }

    protected override void OnCreated()
    {
        backButton.actionFinishCallback += interrupted =>
        {
            if (!interrupted && (backButton.IsShowAction || backButton.IsHideAction)) UpdateView();
        };
        Subscriptions.Of(this).On<string, SkinCustomizePanelEntry>(SkinCustomizePanel.UpdateEditerSkinEvent, UpdateEditerSkin);
        base.OnCreated();
    }

    /// <summary>Leads the player to the nearest piece with a style that he has not looked at yet.</summary>
    private static void LookAtNews()
    {
        if (MapManager.Current is not { } map) return;
        var news = map.Object.GetComponentsInChildren<MapIndicatorObject>().Where(mark => mark.HasNews)
            .Select(mark => mark.Body.Center).ToArray();
        if (news.Length == 0) return;
        map.mapCamera.MoveToLocalPosition(
            news.MinBy(place => Vector2.Distance(place, map.mapCamera.Place)), SecondsToNews);
    }

    private void UpdateEditerSkin(string id, SkinCustomizePanelEntry entry)
    {
        // A scene opens the choice by itself.
        if (entry == SkinCustomizePanelEntry.Task) return;
        if (id.Length > 0) _backStatus = BrumeEnvController.Current!.Status;
        _currId = id;
        _currEntry = entry;
        if (!backButton.IsShowAction && !backButton.IsHideAction) UpdateView();
    }

    private void UpdateView()
    {
        if (!IsActive()) return;
        var isBackShown = backButton.effectView!.ActiveSelf;
        if (isBackShown && _currId.Length == 0)
        {
            EventManager.ExecuteEvent(PopupPanel.UI_VIEW_SHOW_FINISHED, Object.Name);
        }
        else if (!isBackShown && _currId.Length > 0)
        {
            SkinCustomizePanel.Current?.Show(_currId, true, _currEntry);
        }
        else if (isBackShown || _backStatus == BrumeEnvStatus.Editer)
        {
            backButton.TriggerAction(isBackShown ? backButton.hideAction : backButton.showAction);
            EventManager.ExecuteEvent(ActiveUpdateEvent, !isBackShown);
            hint.SetActive(
                MapManager.Current?.Object.GetComponentsInChildren<MapIndicatorObject>().Any(mark => mark.IsShown) != true);
        }
        else
        {
            (BrumeEnvController.Current!.Status, _backStatus) = (_backStatus, BrumeEnvStatus.Editer);
        }
    }
}
