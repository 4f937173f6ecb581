namespace orvel.game;

/// <summary>Asks whether the player really wants to leave the game.</summary>
[Box("Popup/GameQuitComfirmBox", PopupPanelType.GameQuitComfirmBox)]
public sealed class GameQuitComfirmBox : PopupPanel
{
    public required UITextLanguage Price { get; init; }

    /// <summary>
    /// The window is being closed in the middle of a level: the question comes first, over lessons too. Who closes the window
    /// once more means it.
    /// </summary>
    public static bool AsksForLife()
    {
        if (LevelController.Current is not { IsLifeAtStake: true } || PopupPanelManager.Current is not { } boxes) return false;
        if (World.Current.Scenes.FindComponent<GameQuitComfirmBox>() != null) return false;
        boxes.ShowQuitGameConfirmBox(
            static box => box.Object.AddComponent(new Canvas { StandsAlone = true, Order = UIOrder.Notices }));
        return true;
    }

    public void OnContinueClick() => PopupPanelManager.Current?.HideQuitGameConfirmBox(this, PopupPanelCloseType.Close);

    public void OnQuitClick() => GameManager.QuitGame();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        if (LevelController.Current is not { IsLifeAtStake: true }) return;
        Price.langKey = "level.quitCostsLife";
        Price.Refresh(false);
    }

    protected override void OnEscape() => OnContinueClick();
}
