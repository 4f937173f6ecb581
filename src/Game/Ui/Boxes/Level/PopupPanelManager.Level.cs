/*
 * Opens and closes the boxes around a level in pairs: a Show method passes the box type and its
 * data to the generic Show or to ShowBox, and the matching Hide method passes the popup and the
 * way it closes to the generic Hide. The start box first goes through checks on the level number,
 * a waiting bonus and the level's configuration, and each of these can put something else on
 * screen instead. The reason for the start box is remembered between calls, so that it can be
 * asked for later.
 */
namespace orvel.game;

/// <content>Boxes before, in and after a level.</content>
public sealed partial class PopupPanelManager
{
    private const double BeforeCongratulation = 1.2;

    private ShowStartBoxReason _lastStartReason = ShowStartBoxReason.otherReason;

    /// <summary>What led to the start box that was opened last.</summary>
    public ShowStartBoxReason GetShowStartBoxReason() => _lastStartReason;

    /// <summary>Offers a level, or says that there is no such level yet.</summary>
    public void ShowStartBox(
        int level, PopupPanelWayType wayType, ShowStartBoxReason reason,
        Action<PopupPanel>? onLoadDone = null, Action? onLoadFailed = null)
    {
        // Levels of an event and the current bonus level may have numbers beyond the released
        // ones. With 500 as the last released level, 501 is refused unless it is one of these.
        var isOfEvent = ActivityManager.Instance.GetLevelStatus(level) != null;
        if (level > GameConfig.Instance.LastReleasedLevel && level != BonusDataManager.GetBonusLevel() && !isOfEvent)
        {
            TellLevelLocked(LangConfig.Current.GetLangByKey("CommingSoon.textMiddle"), onLoadFailed);
            return;
        }

        // Its birds arrive at home.
        if (BonusDataManager.IsOffering && GameManager.Instance.isMapScene && !isOfEvent)
        {
            ShowGameBonusBoxUI();
            // The start box will not come, so the caller hears of a failure although another box
            // opens.
            onLoadFailed?.Invoke();
            return;
        }

        // keepSameReason leaves the earlier reason in place and is never stored itself. A level
        // that is refused above does not change the reason, but one without a configuration below
        // does.
        if (reason != ShowStartBoxReason.keepSameReason) _lastStartReason = reason;
        if (GameConfig.Instance.GetLevel(level) is not { } conf)
        {
            TellLevelLocked($"Is not opened！(Lv.{level})", onLoadFailed);
            return;
        }

        // The reason passed in is compared, not the stored one, so keepSameReason after a failed
        // level does not count as a retry. IsRetry is static and has to be set for every start
        // box, to false as well, or the last retry would linger.
        var isRetry = reason == ShowStartBoxReason.fromCurrentFailedLevel;
        LevelStart.IsRetry = isRetry;
        var info = CreateDefaultPopupPanelAnimInfo<LevelStart>();
        info.trackV1 = isRetry ? PopupPanelType.Endbox : PopupPanelType.StartBox;
        info.data = conf;
        info.wayType = wayType;
        info.onLoadDone = onLoadDone;
        info.onLoadFailed = onLoadFailed;
        ShowBox(info);
    }

    public void HideStartBox(PopupPanel popup, PopupPanelWayType wayType, PopupPanelCloseType closeType, string trackV4 = "") =>
        Hide<LevelStart>(popup, closeType, wayType, trackV4);

    public void ShowLevelRequirePreviewBox(Action? onLoadFailed = null) => Show<LevelRequirePreview>(onLoadFailed: onLoadFailed);

    public void HideLevelRequirePreviewBox(PopupPanel popup) => Hide<LevelRequirePreview>(popup);

    /// <summary>Comes a moment after the last piece has arrived, unless the level has been left by then.</summary>
    public void ShowCongratulationTip(LevelController won) => UIManager.Instance.After(BeforeCongratulation, () =>
    {
        if (LevelController.Current != won) return;
        // If the tip cannot be loaded, the level gets the call that belongs to its hiding, so it
        // does not wait for a box that never came.
        Show<CongratulationTip>(won, onLoadFailed: won.OnHideCongratulationTip);
        SoundManager.Instance?.YouDidIt();
    });

    public void HideCongratulationTip(PopupPanel popup) => Hide<CongratulationTip>(popup);

    public void ShowAdd5Box(bool showFromLevelFaile, Action? onLoadFailed = null) =>
        Show<AddFiveStep>(showFromLevelFaile, onLoadFailed: onLoadFailed);

    public void HideAdd5Box(PopupPanel popup, PopupPanelCloseType closeType) => Hide<AddFiveStep>(popup, closeType);

    /// <param name="giveUp">What a yes does, where that is not simply to leave the level.</param>
    public void ShowQuitConfirmBox(Action? giveUp = null) => Show<LevelQuit>(giveUp);

    public void HideQuitConfirmBox(PopupPanel popup, PopupPanelCloseType closeType) => Hide<LevelQuit>(popup, closeType);

    public void ShowMorePropBuyBox(PropBuyInfo data, PopupPanelWayType wayType, Action? onLoadFailed = null) =>
        Show<MorePropBuyPanel>(data, wayType, ItemKeyOf(data.id, data.type), onLoadFailed: onLoadFailed);

    public void HideMorePropBuyBox(
        PopupPanel popup, PropBuyInfo data, PopupPanelWayType wayType, PopupPanelCloseType closeType) =>
            Hide<MorePropBuyPanel>(popup, closeType, wayType, ItemKeyOf(data.id, data.type));

    public void ShowPropClaimBox(PropClaimInfo data, PopupPanelWayType wayType) =>
        Show<PropClaimBox>(data, wayType, ItemKeyOf(data.id, data.type));

    public void HidePropClaimBox(
        PopupPanel popup, PropClaimInfo data, PopupPanelWayType wayType, PopupPanelCloseType closeType) =>
            Hide<PropClaimBox>(popup, closeType, wayType, ItemKeyOf(data.id, data.type));

    /// <summary>
    /// The same number can stand for different boosters in the two enums, so the type decides which
    /// one the id is read as; anything but PropBuyInfo.Start is taken as a PropsType. Showing and
    /// hiding both use this, which keeps their keys equal.
    /// </summary>
    private static string ItemKeyOf(int id, int type) => type == PropBuyInfo.Start
        ? UserModel.GetSystemId(SysteItemType.StartProp, (StartPropType)id)
        : UserModel.GetSystemId(SysteItemType.Prop, (PropsType)id);

    /// <summary>
    /// The callback serves both for closing and for the back key. Without one, the back key gets an
    /// empty action instead of null.
    /// </summary>
    private void TellLevelLocked(string text, Action? closed) =>
        ShowAlert(PopupPanelType.Alert_LevelLocked,
            new() { content = text, onClose = closed, escapeEvent = closed ?? (static () => { }) }, AlertType.Close);
}
