/*
 * Opens and closes the sea chart through the manager's generic Show and Hide.
 */
namespace orvel.game;

public sealed partial class PopupPanelManager
{
    public void ShowWorldMap() => Show<WorldMapBox>();

    public void HideWorldMap(PopupPanel popup, PopupPanelCloseType closeType) => Hide<WorldMapBox>(popup, closeType);
}
