namespace orvel.game;

/// <summary>Asks whether the player really wants to leave the game.</summary>
[Box("Popup/GameQuitComfirmBox", PopupPanelType.GameQuitComfirmBox)]
public sealed class GameQuitComfirmBox : PopupPanel
{
    public void OnContinueClick() => PopupPanelManager.Current?.HideQuitGameConfirmBox(this, PopupPanelCloseType.Close);

    public void OnQuitClick() => GameManager.QuitGame();

    protected override void OnEscape() => OnContinueClick();
}
