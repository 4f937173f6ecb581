namespace orvel.game;

/// <summary>Says that a room has arrived, and offers to load the map anew.</summary>
[Box("Popup/AreaResourcesReadyBox", PopupPanelType.Alert_DownloadFinishReloadMapScene)]
public sealed class AreaResourcesReadyBox : PopupPanel
{
    public void OnClose() => PopupPanelManager.Current?.HideAreaResourcesReadyBox(this);

    public void OnOk()
    {
        if (IsHiding()) return;
        OnClose();
        GameManager.Instance.GotoMapScene();
    }

    protected override void OnEscape() => OnClose();
}
