/*
 * Opens and closes the home's popups by handing each call to the generic Show and Hide of this
 * partial class, with the popup's type as type argument. What the popup needs travels along as its
 * data, and callbacks go through to Show. Some Hide methods let the caller choose the close type,
 * while others fix it or leave it to Hide.
 */
namespace orvel.game;

/// <content>The boxes of the home.</content>
public sealed partial class PopupPanelManager
{
    public void ShowAddStarBox(int missing = 1) => Show<AddStarBox>(missing);

    public void HideAddStarBox(PopupPanel popup, PopupPanelCloseType closeType) => Hide<AddStarBox>(popup, closeType);

    /// <summary>
    /// The guest is the part of the task's buildIcon before the first underscore, so "a_b" gives
    /// "a". For an unknown task the whole chain yields null.
    /// </summary>
    public void ShowTimeSpeedUpBox(
        string taskId, PopupPanelWayType wayType, Action<PopupPanel>? onLoadDone = null, Action? onLoadFailed = null) =>
            Show<TimeSpeedUpBox>(taskId, wayType, onLoadDone: onLoadDone, onLoadFailed: onLoadFailed,
                guest: TaskConfig.Current.GetItem(taskId)?.buildIcon.Split('_')[0]);

    public void HideTimeSpeedUpBox(PopupPanel popup, PopupPanelCloseType closeType) => Hide<TimeSpeedUpBox>(popup, closeType);

    /// <summary>The box frees the picture when it closes.</summary>
    public void ShowRoomCompeleteBox(string areaNameKey, Sprite? screenShot, Action? onLoadFailed = null) =>
        Show<RoomCompeleteBox>((areaNameKey, screenShot), onLoadFailed: onLoadFailed);

    public void HideRoomCompeleteBox(PopupPanel popup) => Hide<RoomCompeleteBox>(popup);

    public void ShowTaskUpdateUI() => Show<TaskUpdateUI>();

    public void HideTaskUpdateUI(PopupPanel popup) => Hide<TaskUpdateUI>(popup, PopupPanelCloseType.Close);

    public void ShowInputNameBox(string objName, Action<PopupPanel>? onLoadDone = null, Action? onLoadFailed = null) =>
        Show<InputNameBox>(objName, onLoadDone: onLoadDone, onLoadFailed: onLoadFailed, guest: InputNameBox.GuestFor(objName));

    public void HideInputNameBox(PopupPanel popup) => Hide<InputNameBox>(popup);

    /// <summary>
    /// If the view fails to load, the data's own ClearDelayInfo runs.
    /// </summary>
    public void ShowOpenGiftView(OpenGiftView.Data data) => Show<OpenGiftView>(data, onLoadFailed: data.ClearDelayInfo);

    public void HideOpenGiftView(PopupPanel popup) => Hide<OpenGiftView>(popup, PopupPanelCloseType.OK);
}
