/*
 * Turns calls for a class of box into wishes. Openers go through Show, which completes the wish
 * and gives it to ShowBox, where it may have to queue. Closers go through Hide, which skips the
 * queue and acts at once on the box passed in.
 */
namespace orvel.game;

/// <content>
/// A pair of calls for every class of boxes. Features add theirs beside their boxes, in a part of this class of their own.
/// </content>
public sealed partial class PopupPanelManager
{
    public void ShowQuitGameConfirmBox(Action<PopupPanel>? onLoadDone = null) =>
        Show<GameQuitComfirmBox>(onLoadDone: onLoadDone);

    public void HideQuitGameConfirmBox(PopupPanel popup, PopupPanelCloseType closeType) =>
        Hide<GameQuitComfirmBox>(popup, closeType);

    public void ShowConfirmBox(ConfirmBoxInfo confirmInfo) => Show<ConfirmBox>(confirmInfo);

    public void HideConfirmBox(PopupPanel popup) => Hide<ConfirmBox>(popup);

    public void ShowLanguageSettingBox() => Show<LanguageSettingBox>();

    public void HideLanguageSettingBox(PopupPanel popup) => Hide<LanguageSettingBox>(popup);

    public void ShowLanguageSettingComfirmBox(string curLangCode) => Show<LanguageSettingComfirmBox>(curLangCode);

    public void HideLanguageSettingComfirmBox(PopupPanel popup) => Hide<LanguageSettingComfirmBox>(popup);

    public void ShowNotiPromptBox(NoticeBoxInfo data) => Show<NoticeBox>(data);

    /// <summary>
    /// The exit callback runs here, before the box starts to leave, and its answer picks the
    /// effect: true gives Recover, which fades. False, no callback or no data gives Normal.
    /// </summary>
    public void HideNotiPromptBox(PopupPanel popup, NoticeBoxInfo? data, PopupPanelCloseType closeType) =>
        Hide<NoticeBox>(popup, closeType, WayOut(data?.exitEvent, data?.parameter));

    public void ShowNotEnoughStorageBox() => Show<NotEnoughStorageBox>();

    public void HideNotEnoughStorageBox(PopupPanel popup) => Hide<NotEnoughStorageBox>(popup);

    /// <summary>Whoever opened a box may let it leave quietly.</summary>
    private static PopupPanelWayType WayOut(Func<object?, bool>? exitEvent, object? parameter) =>
        exitEvent?.Invoke(parameter) == true ? PopupPanelWayType.Recover : PopupPanelWayType.Normal;

    /// <summary>Opens a box of this class. The guest is somebody whose portrait it shows.</summary>
    private void Show<T>(
        object? data = null, PopupPanelWayType wayType = PopupPanelWayType.Normal, string trackV4 = "",
        Action<PopupPanel>? onLoadDone = null, Action? onLoadFailed = null, string? guest = null)
        where T : PopupPanel
    {
        var info = CreateDefaultPopupPanelAnimInfo<T>();
        info.data = data;
        // Adding the portraits to the wish makes the box wait until they can be lent, as it does
        // for its own art.
        if (guest != null) info.Art = Closeup.PortraitsOf(guest);
        info.wayType = wayType;
        info.trackV4 = trackV4;
        info.onLoadDone = onLoadDone;
        info.onLoadFailed = onLoadFailed;
        // Comes last, because a kept box may show inside this call and read the wish at once.
        ShowBox(info);
    }

    /// <summary>Closes this box.</summary>
    private static void Hide<T>(
        PopupPanel popup, PopupPanelCloseType closeType = PopupPanelCloseType.Close,
        PopupPanelWayType wayType = PopupPanelWayType.Normal, string trackV4 = "")
        where T : PopupPanel
    {
        // T must be the class of the box passed in. Once the box has gone, this type is looked up
        // among the kept boxes to decide whether it waits for another opening or is destroyed.
        var info = CreateDefaultPopupPanelAnimInfo<T>();
        info.trackV3 = closeType;
        info.wayType = wayType;
        info.trackV4 = trackV4;
        popup.HidePopupPanel(info);
    }
}
