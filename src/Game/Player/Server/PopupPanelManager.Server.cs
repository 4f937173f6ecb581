/*
 * Opens and closes the boxes about the server and about links through the generic Show and Hide.
 * What is passed to Show for the two sync boxes comes back to them as AnimInfo.data, which they
 * cast, so the argument's type here and the cast there must change together.
 */
namespace orvel.game;

/// <content>What the server, or the lack of one, has to say.</content>
public sealed partial class PopupPanelManager
{
    public void ShowNetworkDisconnectivityBox() => Show<NetworkDisconnectivityBox>();

    public void HideNetworkDisconnectivityBox(PopupPanel popup) => Hide<NetworkDisconnectivityBox>(popup);

    public void ShowUserSyncChooseBox(UserSyncChooseBoxData data) => Show<UserSyncChooseBox>(data);

    public void HideUserSyncChooseBox(PopupPanel popup) => Hide<UserSyncChooseBox>(popup);

    public void ShowUserSyncConfirmBox(UserSyncChooseBox chooseBox) => Show<UserSyncConfirmBox>(chooseBox);

    public void HideUserSyncConfirmBox(PopupPanel popup) => Hide<UserSyncConfirmBox>(popup);

    public void ShowDeepLinkAwardErrorBox(string msgId) => Show<DeepLinkAwardErrorBox>(msgId);

    public void HideDeepLinkAwardErrorBox(PopupPanel popup) => Hide<DeepLinkAwardErrorBox>(popup);
}
