namespace orvel.game;

/// <summary>Asks whether the player really gives the level up.</summary>
[Box("Popup/QuitConfirm", PopupPanelType.QuitConfirm)]
public sealed class LevelQuit : PopupPanel
{
    public void OnContinueClick() => PopupPanelManager.Current?.HideQuitConfirmBox(this, PopupPanelCloseType.Close);

    public void OnQuitClick()
    {
        if (IsHiding()) return;
        PopupPanelManager.Current?.HideQuitConfirmBox(this, PopupPanelCloseType.OK);
        LevelController.Current?.ComfirmQuitGame();
    }

    public override bool CanEscape()
    {
        if (!base.CanEscape()) return false;
        OnContinueClick();
        return true;
    }
}
