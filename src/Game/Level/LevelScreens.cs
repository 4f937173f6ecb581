namespace orvel.game;

/// <summary>The boxes and windows that a level opens. One that can't be opened never holds the level up.</summary>
public static class LevelScreens
{
    private static LevelController Play => LevelController.Current!;

    /// <summary>The targets, before play begins.</summary>
    public static void ShowTargets()
    {
        Play.OnLevelPreviewMoveOut();
        Play.LevelDoStart();
    }

    public static void Congratulate() => Play.OnHideCongratulationTip();

    public static void ShowWin(int coins)
    {
        if (UI_Manager.Instance.OpenPopUp<PopUp_LevelWin>(PopUp_LevelWin.NAME) is { } win) win.InitByRewardCoinCount(coins);
        else GameManager.Instance.ReturnFromLevel();
    }

    /// <summary>More moves for coins. Every second failure of an attempt is a moment for an advert.</summary>
    public static void OfferMoves()
    {
        if (Play.levelLog.failedCount % 2 == 0) IPublisherServices.Current?.ShowInterstitial("passlevel");
        if (UI_Manager.Instance.OpenPopUp<PopUp_AddFiveStep>(PopUp_AddFiveStep.NAME) == null) Play.OnAddFiveLevelHide(null);
    }

    /// <summary>Another try after a lost attempt.</summary>
    public static void OfferAgain(LevelConfig level) => LoadingTips.Instance.Show(true, GameManager.Instance.ReturnFromLevel);

    public static void OfferBoosters(PropBuyInfo offer) => Play.OnMorePropBuyBoxHide();

    public static void AskBeforeQuitting() => Play.ComfirmQuitGame();

    public static void BuyBooster(PropBuyInfo wanted) => PropBuyBox.Offer(wanted);
}
