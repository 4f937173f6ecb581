namespace orvel.game;

/// <content>Out of moves: the offer of more, and the end where it is declined.</content>
public sealed partial class LevelController
{
    private const double BeforeOffer = 0.5;
    private const double ClocksRunOut = 1;
    private const int BoosterOfferEvery = 4;

    /// <summary>Moves were bought in this attempt.</summary>
    public bool trackAddFiveDetail { get; private set; }

    /// <summary>A robot that decides what follows goes on with moves alone.</summary>
    public bool clocksRunOut => !(DevTools.Current.IsDeveloper && DevTools.Current.RobotDecidesWhatFollows());

    public void OnClockTimeUp() => LevelFailState = LevelFailReason.ClockTimeUp;

    /// <summary>The player has paid for an offer of more moves.</summary>
    public void OnConfirmAddFive(AddMovesData addMovesData)
    {
        levelLog.addFiveStep++;
        level.moves += addMovesData.AddMove;
        trackAddFiveDetail = true;
        LevelFailState = LevelFailReason.None;
    }

    /// <summary>The offer has closed: play goes on where it was bought, otherwise the attempt is lost.</summary>
    /// <param name="addData">What was bought; nothing where the player declined.</param>
    public void OnAddFiveLevelHide(AddMovesData? addData)
    {
        if (addData == null || MeetGameOverCondition())
        {
            LevelEndWithFailure();
            var delay = 0.0;
            if (LevelFailState == LevelFailReason.ClockTimeUp)
            {
                foreach (var cell in Grid.AllActiveCells())
                {
                    if (cell.element is { type: ElementType.Clock, subType: <= 0 } clock)
                        (currGridView?.GetElement(clock) as ElementClock)?.ShowClockElimAnim("Over_over");
                }

                delay = ClocksRunOut;
            }

            After(delay, ShowFailedBox);
            return;
        }

        PlayStep = LevelPlayStep.Playing;
        engine.TryTriggerClockCountUp(addData.AddMove);
        GiveAddFiveAwards(addData.AddBoosters);
        AddElementFromBufferToBoard();
        if (engine.isStable) StartGuideActions();
    }

    /// <summary>
    /// The player wants no more moves and leaves: the attempt is lost. The offer had its tune; another would break off as the
    /// garden path begins.
    /// </summary>
    public void GiveUp()
    {
        LevelEndWithFailure();
        End(GameResult.Fail);
    }

    /// <summary>The offer of boosters after a lost attempt has closed.</summary>
    public void OnMorePropBuyBoxHide() => EndLevelThenShowStartBox();

    /// <summary>The last screen of a lost attempt: the level is offered again.</summary>
    public void EndLevelThenShowStartBox()
    {
        End(Game.GameResult);
        if (board == null) return;
        Sound.PlayLevelFailBGM();
        if (ActivityManager.Instance.EndsWithoutAnotherTry(Game.CurrLevelStatus)) Game.ReturnFromLevel();
        else LevelScreens.OfferAgain(conf);
    }

    private void OnLevelFail()
    {
        PlayStep = LevelPlayStep.Ended;
        levelLog.failedCount++;
        TellScripts(GameResult.Fail);
        if (board == null) OnAddFiveLevelHide(null);
        else After(BeforeOffer, LevelScreens.OfferMoves);
    }

    private void GiveAddFiveAwards(IEnumerable<SystemAwardItem> awards)
    {
        foreach (var award in awards)
        {
            if (award.type == SysteItemType.Prop)
            {
                if (award.subType is PropsType.Spoon) Game.User?.GetAward(award, TrackGotSource.AddMoves);
                continue;
            }

            if (award is not { type: SysteItemType.StartProp, subType: StartPropType booster }) continue;
            for (var i = 0; i < award.num; i++)
            {
                foreach (var piece in StartPieces.Of(booster)) AddElementToBuffer(piece);
            }
        }
    }

    /// <summary>After every fourth attempt at a level the player is offered boosters before the next.</summary>
    private void ShowFailedBox()
    {
        var isDue = Game.CurrLevelStatus is { } status && status.IsMainOrBonusLevel()
            && status.PlayCount % BoosterOfferEvery == 0;
        if (isDue && board != null && Game.User?.EnergyStatus.Energy >= 1) TriggerMorePropBuy();
        else EndLevelThenShowStartBox();
    }

    private void TriggerMorePropBuy() => LevelScreens.OfferBoosters(World.Chance.Value < 0.5
        ? new((int)StartPropType.Stripe + World.Chance.Int(0, 3), PropBuyInfo.Start)
        : new((int)PropsType.Spoon, PropBuyInfo.InLevel));
}
