/*
 * Opens and closes the avatar box through the manager's generic Show and Hide.
 */
namespace orvel.game;

/// <content>The choice of an avatar.</content>
public sealed partial class PopupPanelManager
{
    public void ShowChooseAvatarBox() => Show<ChooseAvatarBox>();

    public void HideChooseAvatarBox(PopupPanel popup, PopupPanelCloseType closeType) => Hide<ChooseAvatarBox>(popup, closeType);
}
