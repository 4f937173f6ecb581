namespace orvel.game;

/// <summary>Asks whether the player really gives the level up.</summary>
[Box("Popup/QuitConfirm", PopupPanelType.QuitConfirm)]
public sealed class LevelQuit : PopupPanel
{
    public void OnContinueClick() => PopupPanelManager.Current?.HideQuitConfirmBox(this, PopupPanelCloseType.Close);

    public void OnQuitClick()
    {
        if (IsHiding()) return;
        var giveUp = AnimInfo?.data as Action;
        if (giveUp == null && TryShowToastBeforeQuit())
        {
            OnContinueClick();
            return;
        }

        if (giveUp != null) giveUp();
        else LevelController.Current?.ComfirmQuitGame();
        PopupPanelManager.Current?.HideQuitConfirmBox(this, PopupPanelCloseType.OK);
    }

    /// <summary>
    /// Whether a live event has a last warning of its own, which then takes the leaving over. A won level loses nothing.
    /// </summary>
    public static bool TryShowToastBeforeQuit() =>
        LevelController.Current is not { IsWon: true } && ActivityManager.Instance.WarnBeforeGivingUp();

    protected override void OnEscape() => OnContinueClick();
}
