/*
 * Opens and hides the download box through the manager's generic Show and Hide.
 */
namespace orvel.game;

/// <content>Downloads.</content>
public sealed partial class PopupPanelManager
{
    public void ShowResourcesDownloadBox() => Show<ResourcesDownloadBox>();

    public void HideResourcesDownloadBox(PopupPanel popup) => Hide<ResourcesDownloadBox>(popup);
}
