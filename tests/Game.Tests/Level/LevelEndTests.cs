/*
 * Plays small text boards to their end and checks the result, the log, lives, star, coins and the
 * saved file. A TextLevel is built, its user or status is changed where a case needs it, and the
 * level is then driven by swaps, taps or direct touches. LevelEnds tells that an end has been
 * reported, LevelDiary the order of the notices, and UserDataFile what has reached the file. A
 * swap's outcome can be read straight after Swap, but the bonus phase and the windows need the
 * world to run on.
 */
namespace Game.Tests.Level;

/// <summary>How attempts end, what is written when, and which notice comes first.</summary>
public sealed class LevelEndTests
{
    /// <summary>The lower left piece goes up and matches the reds.</summary>
    private const string Board = """
        g b g b g
        b r r g b
        r g b b g
        """;

    /// <summary>
    /// One swap on this board clears three reds, so a target of ninety keeps the level from being
    /// won while a test looks at something else.
    /// </summary>
    private const string Endless = """{ "r": 90 }""";

    [Fact]
    public void A_win_is_kept_at_once_and_the_coins_after_the_bonus_phase()
    {
        using var level = new TextLevel(Board, "g b y p", moves: 2);
        // The life is taken before the diary notes its baseline, so the one that the win gives
        // back shows as "+1 life".
        level.User.EnergyStatus.ReduceEnergy(1);
        var diary = new LevelDiary(level.User);
        level.Open();
        level.Swap(0, 0, 1, 0);
        var saved = Saved();
        var purse = level.User.Cash;
        // Straight after the winning swap the file already holds level 2 and the star, but the
        // purse is still the one from before the reward.
        Assert.Equal((2, 1, purse), (saved.LevelStatus.Level, saved.StarInfo.Star, saved.Cash));
        level.Until(() => LevelEnds.Instance.Next() != null);
        // Of two moves the swap leaves one, and the bonus phase uses that up after the win, hence
        // "0 moves" below "win". The coins come next, and the log is recorded by the time of
        // "complete".
        Assert.Equal(
            [
                "play begins", "swap", "1 moves", "win, 1 tries, passed, +1 life, +1 star",
                "0 moves, 1 tries, passed, +1 life, +1 star",
                "coins, 1 tries, passed, +1 life, +1 star, richer",
                "complete, 1 tries, passed, +1 life, +1 star, richer, recorded",
            ],
            diary.Notes);
        Assert.Equal(purse + level.Play.CoinReward, Saved().Cash);

        static UserModel Saved()
        {
            // Load reads the file, so a pending write has to be forced out first or the test would
            // compare older data.
            Assert.True(UserDataFile.Instance.Flush());
            return UserDataFile.Instance.Load(out _);
        }
    }

    [Fact]
    public void A_life_that_comes_back_with_an_untouched_level_is_kept_at_once()
    {
        using var level = new TextLevel(Board, "g b y p").Open();
        level.User.EnergyStatus.ReduceEnergy(1);
        // The file gets the count without the life first. After Abandon the test flushes but asks
        // for no save itself, so the life read back must have been saved by Abandon.
        GameManager.Instance.SaveData();
        level.Play.Abandon(mayTakeBack: true);
        UserDataFile.Instance.Flush();
        Assert.Equal(1, UserDataFile.Instance.Load(out _).EnergyStatus.Energy);
    }

    [Fact]
    public void A_level_that_a_developer_has_won_pays_its_star_once_though_the_game_is_closed_then()
    {
        using var level = new TextLevel(Board, "g b y p").Open();
        level.Play.CheatWin();
        // Quitting comes straight after the win, before the bonus phase has run. Both paths lead
        // to the end of the level, and the star must still be 1 and not 2.
        level.Play.Quit();
        Assert.Equal(1, level.User.StarInfo.Star);
    }

    [Fact]
    public void The_last_move_may_win()
    {
        using var level = new TextLevel(Board, "g b y p", moves: 1).Open();
        level.Swap(0, 0, 1, 0);
        // The swap spends the only move and meets the target at once. The met target has to
        // outrank the empty counter: a lost attempt would stand at Ended here.
        Assert.Equal(LevelPlayStep.JammingTime, level.Play.PlayStep);
    }

    [Fact]
    public void A_practised_level_pays_no_coins()
    {
        using var level = new TextLevel(Board, "g b y p", moves: 2);
        // The status has to be replaced before Open, so that the level starts as one of the group
        // Other and not as the player's own next level.
        GameManager.Instance.CurrLevelStatus = new(level.User, 1, LevelGroupType.Other);
        level.Open();
        var purse = level.User.Cash;
        level.Swap(0, 0, 1, 0);
        level.Until(() => LevelEnds.Instance.Next() != null);
        Assert.Equal((LevelLogResult.Succ, 0, purse), (level.Play.levelLog.result, level.Play.CoinReward, level.User.Cash));
    }

    [Fact]
    public void Honey_that_the_bonus_spills_takes_no_win_back()
    {
        // The cell "r/h" lies in the row that the swap matches, so one move meets the target "all"
        // and eight are left for the bonus phase.
        using var level = new TextLevel("g b g b g\nb r/h r g Hj:1\nr g b b g", targets: """{ "h": "all" }""", moves: 9).Open();
        level.Swap(0, 0, 1, 0);
        level.Until(() => LevelEnds.Instance.Next() != null);
        Assert.Equal(LevelLogResult.Succ, level.Play.levelLog.result);
        // Honey lies on the board again at the end, although the target was all of it. The result
        // above must stay Succ, so targets may not be judged anew after the win.
        Assert.Contains(level.Play.level.currentGrid!.AllCells(), cell => cell.addition is { type: AdditionType.Honey });
    }

    [Theory]
    [InlineData(4, 0, true)]
    [InlineData(4, 600, false)]
    [InlineData(5, 0, false)]
    public void Leaving_costs_a_life_unless_lives_are_unlimited_or_full(int lives, int seconds, bool costsLife)
    {
        using var level = new TextLevel(Board, "g b y p", moves: 2);
        // Adding the difference brings the lives to the row's number, whatever the user starts
        // with.
        level.User.EnergyStatus.AddEnergy(lives - level.User.EnergyStatus.Energy, TrackGotSource.Cheat, false);
        level.User.EnergyStatus.UnLimitEnergyRemainTime = seconds;
        var play = level.Open().Play;
        // Four lives without unlimited time cost one; 600 seconds of unlimited lives or a full
        // count of five cost none. If the level may be taken back untouched, there is no price in
        // all three rows.
        Assert.Equal((costsLife ? 1 : 0, 0), (play.GetPricesOfLeaving().Count, play.GetPricesOfLeaving(mayTakeBack: true).Count));
    }

    [Fact]
    public void A_lost_attempt_is_counted_and_gives_no_life_back()
    {
        using var level = new TextLevel(Board, "g b y p", """{ "r": 90 }""", moves: 1);
        var ends = LevelEnds.Instance;
        var diary = new LevelDiary(level.User);
        level.Open();
        level.Swap(0, 0, 1, 0);
        // A lost attempt sends the diary no closing notice, so the state is noted by hand. The
        // line names no life, which shows that none came back.
        diary.Note("end");
        Assert.Equal(["play begins", "swap", "0 moves", "end, 1 tries, recorded"], diary.Notes);
        Assert.Equal((GameResult.Fail, LevelLogResult.Failed, "3.3.90"),
            (GameManager.Instance.GameResult, level.Play.levelLog.result, level.Play.levelLog.targetInfo));
        level.World.Run(0.1);
        Assert.StartsWith("lost", ends.Next());
    }

    [Theory]
    [InlineData(false, "left, +1 life, recorded", LevelLogResult.QuitLevelWithoutSwap)]
    [InlineData(true, "end, 1 tries, recorded", LevelLogResult.QuitLevel)]
    public void Leaving_costs_a_life_only_after_the_first_move(bool hasMoved, string last, LevelLogResult result)
    {
        using var level = new TextLevel(Board, "g b y p", """{ "r": 90 }""");
        level.User.EnergyStatus.ReduceEnergy(1);
        var diary = new LevelDiary(level.User);
        level.Open();
        if (hasMoved) level.Swap(0, 0, 1, 0);
        // NotEqual serves as a negation here: leaving without a move must be possible exactly when
        // hasMoved is false.
        Assert.NotEqual(hasMoved, level.Play.CanLeaveWithoutMove());
        if (hasMoved) level.Play.ComfirmQuitGame();
        else level.Play.UserChoseQuitLevel();
        // Leaving an untouched level sends "left" by itself, while giving up after a move sends
        // nothing, so that case gets its last line by hand.
        if (hasMoved) diary.Note("end");
        Assert.Equal(last, diary.Notes[^1]);
        Assert.Equal(result, level.Play.levelLog.result);
    }

    [Fact]
    public void The_first_swap_counts_however_many_moves_a_booster_has_added_before()
    {
        using var level = new TextLevel(Board, "g b y p", Endless, number: 30).OpenSeen();
        level.User.AddProp(PropsType.Add5Moves, 1, TrackGotSource.none);
        new WorldDriver(level.World).Tap("propAdd5Moves");
        level.Swap(0, 0, 1, 0);
        // The level starts with five moves: 5 + 5 - 1 = 9. That is more than at the start, yet the
        // try is counted.
        Assert.Equal((1, 9), (level.User.LevelStatus.PlayCount, level.Play.level.moves));
        // Sets the counter back to the configured number. A check that merely compared the two
        // would now take the level for untouched and let the player leave for free.
        level.Play.level.moves = level.Play.conf.moves;
        Assert.False(level.Play.CanLeaveWithoutMove());
    }

    [Theory]
    [InlineData(false, false, LevelGroupType.Main, false)]
    [InlineData(true, false, LevelGroupType.Main, true)]
    [InlineData(false, true, LevelGroupType.Main, true)]
    [InlineData(true, true, LevelGroupType.Other, false)]
    public void Boosters_that_would_be_lost_are_asked_about_though_the_life_comes_back(
        bool takesOne, bool usesOne, LevelGroupType kind, bool asks)
    {
        using var level = new TextLevel(Board, "g b y p", Endless, number: 30);
        // Status and chosen start booster must both be in place before the level opens, because
        // opening is what puts the booster to use.
        GameManager.Instance.CurrLevelStatus = new(level.User, 30, kind) { IsPractice = kind == LevelGroupType.Other };
        level.User.EnergyStatus.FullEnergy();
        if (takesOne) GameManager.Instance.AddSelectedStatrProp(StartPropType.ColorBomb, 1);
        level.OpenSeen();
        if (usesOne)
        {
            level.User.AddProp(PropsType.Cross, 1, TrackGotSource.none);
            new WorldDriver(level.World).Tap("propCross");
            level.Tap(1, 0);
            // The booster's effect has to run out before the board takes input again; the
            // questions below are about a board at rest.
            level.Until(() => level.Play.IsOperatable(true));
        }

        // A used booster is no move, so the life would come back in all four rows. The question
        // depends on the boosters alone, and practice loses none.
        Assert.True(level.Play.CanLeaveWithoutMove());
        Assert.Equal(asks, level.Play.TellPriceOfClosing().Length > 0);
        level.Play.UserChoseQuitLevel();
        level.World.Run(0.1);
        Assert.Equal(asks, new WorldDriver(level.World).IsThere("buttonQuit"));
    }

    [Fact]
    public void Practice_uses_no_boosters_up_and_sells_no_moves()
    {
        using var level = new TextLevel(Board, "g b y p", Endless, moves: 1, number: 30);
        GameManager.Instance.CurrLevelStatus = new(level.User, 30, LevelGroupType.Other) { IsPractice = true };
        GameManager.Instance.AddSelectedStatrProp(StartPropType.ColorBomb, 1);
        level.User.AddProp(PropsType.Spoon, 1, TrackGotSource.none);
        level.User.AddProp(PropsType.Add5Moves, 1, TrackGotSource.none);
        // Counted after the boosters are handed out and before the level opens, so that a start
        // booster used up by opening would show as well.
        var stock = Stock();
        level.OpenSeen();
        var screen = new WorldDriver(level.World);
        screen.Tap("propSpoon");
        level.Tap(1, 0);
        level.Until(() => level.Play.IsOperatable(true));
        screen.Tap("propAdd5Moves");
        // One move and the five added make 6, while the three stocks are as before: the boosters
        // work in practice without being taken from the player.
        Assert.Equal((6, stock), (level.Play.level.moves, Stock()));

        // Back to a single move, so that the next swap loses the attempt and brings up the window
        // that follows.
        level.Play.level.moves = 1;
        level.Swap(0, 0, 1, 0);
        Assert.True(screen.Until("buttonRetry"));
        Assert.False(screen.IsThere("PlayButton"));

        (int, int, int) Stock() => (
            level.User.GetStartProp(StartPropType.ColorBomb), level.User.GetProp(PropsType.Spoon),
            level.User.GetProp(PropsType.Add5Moves));
    }

    [Fact]
    public void Bought_moves_bring_their_pieces_and_give_no_free_way_out()
    {
        using var level = new TextLevel(Board, "g b y p", """{ "r": 90 }""", moves: 1).OpenSeen();
        level.Swap(0, 0, 1, 0);
        Assert.Equal((LevelPlayStep.Ended, 1), (level.Play.PlayStep, level.Play.levelLog.failedCount));
        var offer = AddMovesConfig.Instance.GetAddMovesData(2)!;
        // Stands in for the purchase window: first the confirmation, then its closing with the
        // same offer. Closing it with null instead means that nothing was bought.
        level.Play.OnConfirmAddFive(offer);
        level.Play.OnAddFiveLevelHide(offer);
        level.Until(() => level.Play.IsOperatable(true));
        Assert.Equal((offer.AddMove, 1), (level.Play.level.moves, level.Play.levelLog.addFiveStep));
        Assert.Equal(2, level.Play.level.currentGrid!.GetSortedBombs().Count);
        // The counter again shows the configured number, as on an untouched board, but the attempt
        // has been played and must not be left for free.
        level.Play.level.moves = level.Play.conf.moves;
        Assert.False(level.Play.CanLeaveWithoutMove());
    }

    [Theory]
    [InlineData(2, true, false)]
    [InlineData(3, true, true)]
    [InlineData(3, false, false)]
    public void Every_fourth_lost_attempt_offers_a_booster_to_those_who_can_try_again(
        int triesBefore, bool hasLife, bool isOffered)
    {
        using var level = new TextLevel(Board, "g b y p", """{ "r": 90 }""").OpenSeen();
        // The loss below adds one try: 2 becomes the third, which offers nothing, and 3 becomes
        // the fourth, which offers a booster if a life is left.
        level.User.LevelStatus.PlayCount = triesBefore;
        level.User.EnergyStatus.FullEnergy();
        // Lives are filled first and then all taken, so the case without a life does not depend on
        // the user's starting count.
        if (!hasLife) level.User.EnergyStatus.ReduceEnergy(level.User.EnergyStatus.RealEnegy);
        level.Swap(0, 0, 1, 0);
        level.Play.OnAddFiveLevelHide(null);
        level.World.Run(1.5);
        var screen = new WorldDriver(level.World);
        Assert.Equal((isOffered, !isOffered), (screen.IsThere("BuyButton"), screen.IsThere("buttonRetry")));
        Assert.False(level.Play.IsOperatable(true));
    }

    [Fact]
    public void Closing_the_game_in_a_level_keeps_the_log_of_a_running_attempt()
    {
        using var level = new TextLevel(Board, "g b y p", """{ "r": 90 }""").Open();
        level.Swap(0, 0, 1, 0);
        level.User.OnUserLogout(false);
        // One of five moves is spent, so the log kept for the running attempt shows 4.
        Assert.Equal((LevelLogResult.QuitApp, 4), (level.User.OfflinelevelLog!.result, level.User.OfflinelevelLog.currMoves));
        level.Play.ComfirmQuitGame();
        level.User.OnUserLogout(false);
        // Once the attempt has been given up, its log is settled; a second logout must not bring
        // it back as QuitApp.
        Assert.Null(level.User.OfflinelevelLog);
    }

    [Theory]
    [InlineData("home button")]
    [InlineData("an event's warning")]
    [InlineData("closing the game")]
    public void Who_leaves_during_the_bonus_phase_is_paid_all_of_it_once(string way)
    {
        using var level = new TextLevel(Board, "g b y p", moves: 3).Open();
        level.Swap(0, 0, 1, 0);
        // The worth is asked for before the bonus phase runs, so this is the full sum that must be
        // in the purse whenever the player leaves.
        var purse = level.User.Cash + Engine.Instance.WorthOfBonus();
        // Waits until a part of the reward has been counted, so that leaving falls into the middle
        // of the phase.
        level.Until(() => level.Play.CoinReward > 0);
        Action leave = way switch
        {
            "home button" => () => level.Play.Abandon(),
            "an event's warning" => level.Play.ComfirmQuitGame,
            _ => level.World.Quit,
        };
        leave();
        // A failure that is reported after the win must change neither the result nor the coins,
        // and the long run below gives a second payment time to show.
        level.Play.LevelEndWithFailure();
        level.World.Run(30);
        Assert.Equal((purse, LevelLogResult.Succ), (level.User.Cash, level.Play.levelLog.result));
        Assert.Equal(purse, UserDataFile.Instance.Load(out _).Cash);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_last_target_counts_for_who_leaves_before_the_board_rests(bool closesTheGame)
    {
        using var level = new TextLevel(Board, "g b y p", moves: 3).Open();
        // Direct touches make the same move as Swap(0, 0, 1, 0) but let the test stop while it
        // runs. Mind the order: touches name the column first, Swap the row.
        level.Play.OnTouchBegan(new(0, 0));
        level.Play.OnTouchMoved(new(0, 1));
        level.Until(() => level.Play.level.isComplete);
        // The target is met but the win has not been declared yet; leaving in just this gap must
        // still give level 2, the star and the life.
        Assert.Equal(LevelPlayStep.Playing, level.Play.PlayStep);
        if (closesTheGame) level.World.Quit();
        else level.Play.ComfirmQuitGame();
        level.World.Run(30);
        var saved = UserDataFile.Instance.Load(out _);
        Assert.Equal((2, 1, 1), (saved.LevelStatus.Level, saved.StarInfo.Star, saved.EnergyStatus.Energy));
    }

    /// <summary>
    /// With five moves and ninety reds the level goes on, so the question follows. One move runs
    /// out and three reds win, and then the end of the level takes its place.
    /// </summary>
    [Theory]
    [InlineData(5, 90, true)]
    [InlineData(1, 90, false)]
    [InlineData(5, 3, false)]
    public void The_back_key_in_a_running_move_asks_after_it_unless_that_ends_the_level(int moves, int reds, bool asks)
    {
        using var level = new TextLevel(Board, "g b y p", $$"""{ "r": {{reds}} }""", moves, number: 6).OpenSeen();
        var screen = new WorldDriver(level.World);
        level.Play.OnTouchBegan(new(0, 0));
        level.Play.OnTouchMoved(new(0, 1));
        level.World.Run(0.3);
        level.Play.OnBackKey();
        level.World.Run(0.1);
        // In the middle of the move nothing may open yet; the request has to wait until the board
        // rests.
        Assert.False(screen.IsThere("buttonQuit"));
        Assert.Equal(asks, screen.Until(() => screen.IsThere("buttonQuit"), 20));
    }

    [Fact]
    public void The_question_whether_to_close_the_game_hears_of_a_win_behind_it()
    {
        using var level = new TextLevel(Board, "g b y p", number: 6).OpenSeen();
        level.User.EnergyStatus.ReduceEnergy(1);
        level.Play.OnTouchBegan(new(0, 0));
        level.Play.OnTouchMoved(new(0, 1));
        Assert.True(GameQuitComfirmBox.AsksForPrice());
        level.World.Run(0.05);
        var text = new WorldDriver(level.World).Find("GameQuitComfirmBox/Content/Text").GetComponent<Label>()!;
        Assert.Equal(LangConfig.Current.GetLangByKey("level.quitCostsLife"), text.Text);
        // The box stays open while the move behind it wins the level. Its text must then change
        // from the price of a life to the news that all is saved.
        level.Until(() => level.Play.IsWon);
        level.World.Run(0.05);
        Assert.Equal(LangConfig.Current.GetLangByKey("quit.saved"), text.Text);
    }
}
