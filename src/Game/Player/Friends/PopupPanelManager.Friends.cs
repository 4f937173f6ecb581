/*
 * Opens and closes the box for sending or asking for lives; closing first shows the box named in
 * backType again, if there is one, with its old data, and then hides this one.
 */
namespace orvel.game;

/// <content>Friends.</content>
public sealed partial class PopupPanelManager
{
    public void ShowSendMessageBox(SendMessageInfo info) => Show<SendMessageBox>(info, trackV4: info.type);

    /// <summary>The box that it came from comes back.</summary>
    public void HideSendMessageBox(PopupPanel popup, SendMessageInfo info, PopupPanelCloseType closeType)
    {
        if (info.backType != null)
        {
            var back = CreateDefaultPopupPanelAnimInfo(info.backType);
            back.data = info.data;
            back.wayType = PopupPanelWayType.Recover;
            ShowBox(back);
        }

        Hide<SendMessageBox>(popup, closeType, WayOut(info.exitEvent, info.data), info.type);
    }
}
