namespace orvel.game;

/// <summary>In the edit mode, the mark over a piece of furniture whose style can be changed.</summary>
public sealed class MapIndicatorObject : MapMarker
{
    public required UIElementEffect effect { get; init; }

    public required SpriteRenderer editorIconSpr { get; init; }

    /// <summary>Shown in place of the icon while there is a style that the player has not seen.</summary>
    public required SpriteRenderer editorNoticeSpr { get; init; }

    /// <summary>Where the camera goes while the style is chosen.</summary>
    public required MapCameraViewPoint _cameraViewPoint { get; init; }

    public void Reset() => effect.Reset();

    /// <summary>Whether there is anything to choose here now.</summary>
    public bool IsActive()
    {
        if (MapManager.Current is not { } map || !SkinConfig.Current.IsActive(id, map.User) || !SkinConfig.Current.CanEdit(id)) return false;
        var status = map.User.GetSkinStatus(id);
        var bodies = (SkinConfig.Current.GetItem(id, status.CurrSkin)?.objs ?? []).Select(map.GetMapEnviromentObject);
        if (!bodies.Any(body => body is { CurrSkin: not null, MapObjectItem.isNoumenonObj: true } && body.MapObjectItem.IsShow(map.User))) return false;
        editorIconSpr.Sprite ??= AssetUtility.CreateEditorViewIcon(SkinConfig.Current.GetItems(id)[0].editorIcon);
        editorIconSpr.Object.SetActive(!status.HasNewSkins);
        editorNoticeSpr.Object.SetActive(status.HasNewSkins);
        return true;
    }

    protected override void OnClick()
    {
        if (!effect.IsHideAction) EventManager.ExecuteEvent(SkinCustomizePanel.UpdateEditerSkinEvent, id, SkinCustomizePanelEntry.Edit);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscriptions.Of(this)
            .On<bool>(MapUIEditer.ActiveUpdateEvent, OnActiveChanged)
            .On<string, SkinCustomizePanelEntry>(SkinCustomizePanel.UpdateEditerSkinEvent, UpdateEditerSkin);
    }

    private void OnActiveChanged(bool active)
    {
        if (!Object.IsActive || !IsActive()) return;
        if (active) effect.ShowAnim();
        else effect.HideAnim();
    }

    private void UpdateEditerSkin(string value, SkinCustomizePanelEntry entry)
    {
        if (value == id) MapManager.Current?.mapCamera.ViewViewPoint(_cameraViewPoint);
    }
}
