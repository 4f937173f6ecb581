namespace orvel.game;

/// <summary>Offers the bonus levels. Closed without an answer, it comes back.</summary>
[Box("Popup/GameBonusBox", PopupPanelType.GameBonusBox)]
public sealed class GameBonusBox : PopupPanel
{
    public void ConfirmEnter()
    {
        if (IsHiding()) return;
        BonusDataManager.CutsceneEnterBonus();
        Close();
    }

    public void Close() => PopupPanelManager.Current?.HideGameBonusBoxUI(this, PopupPanelCloseType.Close);

    protected override void OnEscape() => Close();
}
