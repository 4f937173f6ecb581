namespace orvel.game;

/// <summary>
/// The mark over a piece of furniture: in the edit mode where its style can be changed, on a visit where the player lacks that
/// style.
/// </summary>
public sealed class MapIndicatorObject : MapMarker
{
    /// <summary>Half the height of the picture while a small piece is chosen.</summary>
    private const float NearestView = 4.5f;

    private SceneObject? _activeView;
    private NoticeBubble? _noticeBubble;

    public required SceneObject editorViewObj { get; init; }

    /// <summary>For a style that can be found here.</summary>
    public required SceneObject noticeViewObj { get; init; }

    /// <summary>For a style that is had in some other way.</summary>
    public required SceneObject unlockNoticeViewObj { get; init; }

    public required UIElementEffect effect { get; init; }

    public required SpriteRenderer editorIconSpr { get; init; }

    /// <summary>Shown in place of the icon while there is a style that the player has not seen.</summary>
    public required SpriteRenderer editorNoticeSpr { get; init; }

    /// <summary>What the player sees of the piece, in the world.</summary>
    public required Rect Body { get; init; }

    /// <summary>People stand on it, and belong in the picture.</summary>
    public bool IsFloor { get; init; }

    /// <summary>Where the camera goes while the style is chosen.</summary>
    private MapCameraViewPoint _cameraViewPoint
    {
        get
        {
            var map = MapManager.Current!;
            return map.mapCamera.ViewOf(IsFloor ? map.WithPeople(Body) : Body, SkinCustomizePanel.FreePart, NearestView);
        }
    }

    /// <summary>What is free to be seen of the map then.</summary>
    public Rect View => MapManager.Current!.mapCamera.SeenFrom(_cameraViewPoint, SkinCustomizePanel.FreePart);

    private SkinItem? ShownStyle => SkinConfig.Current.GetItem(id, MapManager.Current!.User.GetSkinStatus(id).CurrSkin);

    /// <summary>Its piece stands here, and has a style that the player has not looked at.</summary>
    public bool HasNews => MapManager.Current!.User.GetSkinStatus(id).HasNewSkins && IsActive();

    public void Reset() => effect.Reset();

    /// <summary>Whether there is anything to choose here now.</summary>
    public bool IsActive()
    {
        if (MapManager.Current is not { } map || !SkinConfig.Current.IsActive(id, map.User)) return false;
        if (_activeView == noticeViewObj || _activeView == unlockNoticeViewObj) return map.User.IsNoticeSkin(id);
        if (!SkinConfig.Current.CanEdit(id)) return false;
        var status = map.User.GetSkinStatus(id);
        var bodies = (SkinConfig.Current.GetItem(id, status.CurrSkin)?.objs ?? []).Select(map.GetMapEnviromentObject);
        if (!bodies.Any(
            body => body is { CurrSkin: not null, MapObjectItem.isNoumenonObj: true } && body.MapObjectItem.IsShow(map.User)))
        {
            return false;
        }

        editorIconSpr.Sprite ??= AssetUtility.CreateEditorViewIcon(SkinConfig.Current.GetItems(id)[0].editorIcon);
        editorIconSpr.Object.SetActive(!status.HasNewSkins);
        editorNoticeSpr.Object.SetActive(status.HasNewSkins);
        return true;
    }

    /// <summary>It shows a style of a neighbour's that the player can take home, and hasn't yet.</summary>
    public bool IsToBeFound => _activeView == noticeViewObj && IsActive()
        && GameManager.Instance.User!.IsLockSkin(id, MapManager.Current!.User.GetSkinStatus(id).CurrSkin);

    public bool IsShown => effect.IsShowAction || effect.effectView!.ActiveSelf;

    protected override void OnClick()
    {
        if (effect.IsHideAction) return;
        if (_activeView == editorViewObj)
        {
            EventManager.ExecuteEvent(SkinCustomizePanel.UpdateEditerSkinEvent, id, SkinCustomizePanelEntry.Edit);
            return;
        }

        if (_activeView == noticeViewObj) EventManager.ExecuteEvent(MapUIVisit.FoundUnlockSkinEvent, id);
        else
        {
            (_noticeBubble = Object.Bubble<NoticeBubble>())
                ?.Speak(0, LangConfig.Current.GetLangByKey($"skin.got.failed.visit.{ShownStyle?.unlockByVisit}"), true, false);
        }

        effect.HideAnim();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscriptions.Of(this)
            .On<bool>(MapUIEditer.ActiveUpdateEvent, OnActiveChanged)
            .On<bool>(MapUIVisit.ActiveUpdateEvent, OnActiveChanged)
            .On(BrumeEnvController.MapChangeFinishedEvent, OnMapChanged)
            .On<string, SkinCustomizePanelEntry>(SkinCustomizePanel.UpdateEditerSkinEvent, UpdateEditerSkin);
    }

    private void OnMapChanged()
    {
        if (BrumeEnvController.Current?.Status == BrumeEnvStatus.Visit) OnActiveChanged(true);
    }

    private void OnActiveChanged(bool active)
    {
        if (!Object.IsActive) return;
        if (BrumeEnvController.Current?.Status != BrumeEnvStatus.Visit) _activeView = editorViewObj;
        else _activeView = ShownStyle?.CanUnlockByVisit() != false ? noticeViewObj : unlockNoticeViewObj;
        if (_noticeBubble.Exists() && _noticeBubble.target == Object) _noticeBubble.Stop();
        _noticeBubble = null;
        if (!IsActive()) return;
        foreach (var view in (SceneObject[])[editorViewObj, noticeViewObj, unlockNoticeViewObj])
        {
            view.SetActive(view == _activeView);
        }

        if (active) effect.ShowAnim();
        else effect.HideAnim();
    }

    private void UpdateEditerSkin(string value, SkinCustomizePanelEntry entry)
    {
        if (value == id) MapManager.Current?.mapCamera.ViewViewPoint(_cameraViewPoint);
    }
}
