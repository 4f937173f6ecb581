namespace orvel.game;

/// <summary>Tells that a task costs more stars than the player has, and offers the level that Play would.</summary>
[Box("Popup/AddStarBox", PopupPanelType.AddStarBox)]
public sealed class AddStarBox : PopupPanel
{
    public required Label missing { get; init; }

    public void OnClose() => PopupPanelManager.Current?.HideAddStarBox(this, PopupPanelCloseType.Close);

    public void OnLevelButtonClick()
    {
        if (IsHiding() || PopupPanelManager.Current is not { } boxes) return;
        boxes.HideAddStarBox(this, PopupPanelCloseType.OK);
        boxes.ShowStartBox(MapUINormal.GetPlayLevelID(), PopupPanelWayType.Normal, ShowStartBoxReason.fromTask);
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        missing.Text = LangConfig.Current.GetLangByKey("addStar.missing", AnimInfo?.data ?? 1);
    }

    protected override void OnEscape() => OnClose();
}
