namespace orvel.game;

/// <summary>The boxes and windows that a level opens. One that can't be opened never holds the level up.</summary>
public static class LevelScreens
{
    private static LevelController Play => LevelController.Current!;

    private static PopupPanelManager Boxes => PopupPanelManager.Current!;

    /// <summary>A box or a window lies over the level.</summary>
    public static bool IsAnyOpen => UIBoxOverlay.HasBox() || (UI_Manager.IsInstantiated && UI_Manager.Instance.TopPopUp != null);

    /// <summary>The targets, before play begins.</summary>
    public static void ShowTargets() => Boxes.ShowLevelRequirePreviewBox(static () =>
    {
        Play.OnLevelPreviewMoveOut();
        Play.LevelDoStart();
    });

    public static void Congratulate() => Boxes.ShowCongratulationTip(Play);

    public static void ShowWin(int coins)
    {
        if (GameManager.Instance.IsLevelFromHome)
        {
            Play.ShowRewardPanels(coins);
            return;
        }

        GameDebug.Log("will popUp PopUp_LevelWin");
        if (UI_Manager.Instance.OpenPopUp<PopUp_LevelWin>(PopUp_LevelWin.NAME) is { } win)
        {
            win.InitByRewardCoinCount(coins);
            return;
        }

        GameDebug.Log("PopUp_LevelWin create failed");
        GameManager.Instance.ReturnFromLevel();
    }

    /// <summary>
    /// More moves for coins. Every second failure of an attempt is a moment for an advert. Practice has neither, and may begin
    /// again at once.
    /// </summary>
    public static void OfferMoves()
    {
        Window_Playing.CloseQuestion();
        if (GameManager.Instance.IsPractice)
        {
            Play.OnAddFiveLevelHide(null);
            return;
        }

        if (Play.levelLog.failedCount % 2 == 0) IPublisherServices.Current?.ShowInterstitial("passlevel");
        if (GameManager.Instance.IsLevelFromHome) Boxes.ShowAdd5Box(true, static () => Play.OnAddFiveLevelHide(null));
        else if (UI_Manager.Instance.OpenPopUp<PopUp_AddFiveStep>(PopUp_AddFiveStep.NAME) == null) Play.OnAddFiveLevelHide(null);
    }

    /// <summary>Another try after a lost attempt.</summary>
    public static void OfferAgain(LevelConfig level) => Boxes.ShowStartBox(
        level.id, PopupPanelWayType.Normal, ShowStartBoxReason.fromCurrentFailedLevel,
        onLoadFailed: Window_Playing.ExitGameAndBack);

    public static void OfferBoosters(PropBuyInfo offer) =>
        Boxes.ShowMorePropBuyBox(offer, PopupPanelWayType.Normal, static () => Play.OnMorePropBuyBoxHide());

    /// <summary>Folds the menu of the level out, or in again.</summary>
    public static void FoldMenu()
    {
        if (SettingsBar.Current is { } bar) bar.btSetting.IsOn = !bar.btSetting.IsOn;
        else if (UI_Manager.Instance.GetWindow<Window_Playing>(Window_Playing.NAME, WindowLayer.Scene) is { } window)
            window.CB_Setting.isChecked = !window.CB_Setting.isChecked;
    }

    public static void AskBeforeQuitting() => Boxes.ShowQuitConfirmBox();

    public static void BuyBooster(PropBuyInfo wanted) => PropBuyBox.Offer(wanted);
}
