/*
 * Opens and closes AreaResourcesReadyBox through the generic Show and Hide.
 */
namespace orvel.game;

public sealed partial class PopupPanelManager
{
    public void ShowAreaResourcesReadyBox() => Show<AreaResourcesReadyBox>();

    public void HideAreaResourcesReadyBox(PopupPanel popup) => Hide<AreaResourcesReadyBox>(popup);
}
