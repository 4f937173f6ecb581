/*
 * Offers more moves once a level has run out of them. Init asks the MovesOffer for a deal, wires
 * the buttons and decides whether the video button stays. Paying in Buy and a watched video in
 * OnAdEventCallBack both end in OnAdd5Moves, which hands the moves to the level and closes the
 * window. Decline, GoBack and the close events lead to GiveUp, the first two after a warning or a
 * question where there is one, and that leaves the level.
 */
namespace OrvelCore;

/// <summary>Out of moves: what is still missing, and more moves for coins or a video.</summary>
public sealed class PopUp_AddFiveStep : UI_WindowBase
{
    public const string NAME = "PopUp_AddFiveStep";

    /// <summary>Who has done more than this share of the targets gets no moves for a video.</summary>
    private const float NearlyDone = 0.8f;

    private AddMovesData? _addMovesData;
    private int _curLevel;

    public Button VideoAdsButton { get; set; } = null!;

    public MovesOffer offer { get; set; } = null!;

    public Button CloseButton { get; set; } = null!;

    private static LevelController Play => LevelController.Current!;

    private static GameManager Game => GameManager.Instance;

    public override void Init()
    {
        _curLevel = Game.currLevel;
        CloseButton.Clicked += Decline;
        foreach (var warned in AddFiveStep.CloseEvents) Subscriptions.Of(this).On(warned, GiveUp);
        offer.PlayButton.Clicked += Buy;
        VideoAdsButton.Clicked += () => IPublisherServices.Current?.ShowVideo(FreeVideo, OnAdEventCallBack);
        _addMovesData = offer.Show(Play);
        VideoAdsButton.IsInteractable = _addMovesData != null;
        if (_addMovesData == null) ShowLog($"No moves are on offer after {Play.levelLog.failedCount} failures.");
        SoundManager.Instance?.PlayAdd5MovesBGM();
        checkShowFreeVideo(Play.level.targets.Sum(target => target.numElim), Play.level.targets.Sum(target => target.numReq));
    }

    /// <summary>The key is pressed by habit, so it never gives a level up without a question.</summary>
    public override bool GoBack()
    {
        if (UIBoxOverlay.HasBox() || IsLeaving) return true;
        // One below the boxes, so that the warning or the question is drawn over this window and
        // not behind it.
        GetComponent<Canvas>()!.Order = UIOrder.Boxes - 1;
        if (!AddFiveStep.TryShowToastBeforeClose()) PopupPanelManager.Current?.ShowQuitConfirmBox(GiveUp);
        return true;
    }

    private void checkShowFreeVideo(int achive, int total)
    {
        // The cast keeps the share from being cut to a whole number: 17 of 20 gives 0.85 and hides
        // the video, 15 of 20 gives 0.75 and does not. With no targets 0 / 0 is NaN, which is not
        // greater than anything. A video already watched for this level status hides the button as
        // well.
        var needsNoHelp = achive / (float)total > NearlyDone || Game.CurrLevelStatus is { FreeVideoCount: > 0 };
        if (!needsNoHelp && IPublisherServices.Current?.HasVideo(FreeVideo) == true) return;
        VideoAdsButton.Object.SetActive(false);
        offer.PlayButton.Object.LocalPosition = offer.PlayButton.Object.LocalPosition with { X = 0 };
    }

    /// <summary>A live event may have a warning first. That is a box, which the window would cover.</summary>
    private void Decline()
    {
        if (UIBoxOverlay.HasBox()) return;
        if (AddFiveStep.TryShowToastBeforeClose()) GetComponent<Canvas>()!.Order = UIOrder.Boxes - 1;
        else GiveUp();
    }

    private void GiveUp()
    {
        StatisticsManager.Instance.startUploadLevelFailedVer(_curLevel);
        Play.GiveUp();
        Game.LeaveLevel();
        Leave();
    }

    private void Buy()
    {
        // Having exactly the price is enough. With less, the shop opens and this window stays, so
        // the player can press again afterwards.
        if (Game.User!.Cash < _addMovesData!.Cost)
        {
            PopUp_Shop.OpenForMoreCoins();
            return;
        }

        Game.User.ReduceCash(_addMovesData.Cost, UseCashSourceType.AddFiveMoves);
        OnAdd5Moves(_addMovesData);
    }

    private void OnAdEventCallBack(ServiceAnswer answer)
    {
        // The answer may come long after the press. Without the check on IsLeaving, a player who
        // bought moves in the meantime would get them a second time.
        if (answer != ServiceAnswer.Success || !this.Exists() || _addMovesData == null || IsLeaving) return;
        OnAdd5Moves(_addMovesData);
        Game.CurrLevelStatus!.FreeVideoCount++;
    }

    private void OnAdd5Moves(AddMovesData bought)
    {
        StatisticsManager.Instance.startUploadLevelRestartVer(_curLevel);
        SoundManager.Instance?.AddFiveStep();
        SoundManager.Instance?.PlayLevelContinue();
        PlayAdd5Animation(bought);
        Leave();
    }

    /// <summary>
    /// Takes the icon's position as the start of the animation, so OnAdd5Moves calls it before
    /// Leave.
    /// </summary>
    private void PlayAdd5Animation(AddMovesData bought)
    {
        Play.OnConfirmAddFive(bought);
        LevelTopBar.Current?.ShowNoMoves();
        LevelTopBar.Current?.PlayAdd5Animation(bought.AddMove, offer.Add5Icon.Position);
        Play.OnAddFiveLevelHide(bought);
    }
}
