namespace orvel.game;

/// <content>The offer of the bonus levels.</content>
public sealed partial class PopupPanelManager
{
    public void ShowGameBonusBoxUI() => Show<GameBonusBox>();

    public void HideGameBonusBoxUI(PopupPanel popup, PopupPanelCloseType closeType) => Hide<GameBonusBox>(popup, closeType);
}
