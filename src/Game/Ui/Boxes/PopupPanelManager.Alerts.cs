/*
 * Builds wishes for message boxes by hand, since one class, Alert, is made from several templates
 * and the kind of message picks among them. ShowBox then opens or queues the wish.
 */
namespace orvel.game;

/// <content>Messages.</content>
public sealed partial class PopupPanelManager
{
    /// <summary>
    /// The path must match a registered template: AlertType.OK gives "Popup/Alert_OK".
    /// </summary>
    public void ShowAlert(
        PopupPanelType type, AlertInfo data, AlertType alertType, Action<PopupPanel>? onLoadDone = null) => ShowBox(new()
        {
            popupPanelType = typeof(Alert),
            url = "Popup/Alert_" + alertType,
            trackV1 = type,
            data = data,
            onLoadDone = onLoadDone,
        });

    /// <summary>
    /// Needs no template path, because closing works on the box passed in.
    /// </summary>
    public void HideAlert(PopupPanel popup, PopupPanelType type, PopupPanelCloseType closeType) =>
        popup.HidePopupPanel(new() { popupPanelType = typeof(Alert), trackV1 = type, trackV3 = closeType });

    /// <summary>Tells of a present that has arrived.</summary>
    public void ShowAlertOKItemAward() => ShowBox(new()
    {
        popupPanelType = typeof(Alert),
        url = "Popup/Alert_OK_ItemAward",
        trackV1 = PopupPanelType.Alert_FeatureGiftTip,
        data = new AlertInfo { content = LangConfig.Current.GetLangByKey("Feature_Promotion_Newbie_Mail_Content") },
    });
}
