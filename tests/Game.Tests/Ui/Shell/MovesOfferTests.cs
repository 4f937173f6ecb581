/*
 * Checks the offer that appears when a level runs out of moves or time: its video button, its
 * price in coins, its target marks, the peek at the board and the fit of its texts. Tests start
 * with RunOutOfMoves, which loads level 1, sets the progress by hand and opens the window. From
 * there they act on the window through Player or its buttons and read the result from the user and
 * from the running level in Play.
 */
namespace Game.Tests.Ui.Shell;

public sealed class MovesOfferTests : ShellTestBase
{
    /// <summary>
    /// Read on each use, because there is no controller until the level scene has come up.
    /// </summary>
    private static LevelController Play => LevelController.Current!;

    /// <summary>
    /// Level 1 asks for 20 pieces. With 16 done 4 are missing and the video is offered, with 17
    /// only 3 are missing and it is not. One video already watched rules it out even with 4
    /// missing.
    /// </summary>
    [Theory]
    [InlineData(16, 0, true)]
    [InlineData(17, 0, false)]
    [InlineData(16, 1, false)]
    public void A_video_helps_once_and_not_those_who_are_nearly_done(int done, int watched, bool isOffered)
    {
        var offer = RunOutOfMoves(done, watched);
        Assert.Equal(isOffered, offer.VideoAdsButton.Object.ActiveSelf);
        // Without the video button beside it, the play button stands in the middle.
        if (!isOffered) Assert.Equal(0, offer.offer.PlayButton.Object.LocalPosition.X);
    }

    [Fact]
    public void Coins_buy_moves_and_the_level_goes_on()
    {
        var price = AddMovesConfig.Instance.GetAddMovesData(1)!.Cost;
        // Leaves one coin less than the price, so the first tap leads to the shop and buys
        // nothing.
        User.ReduceCash(User.Cash - price + 1, UseCashSourceType.PropBuy);
        var offer = RunOutOfMoves(3, 0);
        Player.Tap("PlayButton");
        World.Run(1);
        Assert.True(IsOpen(PopUp_Shop.NAME));
        Player.Tap("BTN_Close");
        World.Run(1);

        // Now the coins match the price exactly, which must be enough and leave 0.
        User.AddCash(1, TrackGotSource.none);
        offer.offer.PlayButton.Click();
        // Comes right after the purchase, before the world runs. The close must neither undo the
        // purchase nor end the level, which goes on with 5 moves.
        offer.CloseButton.Click();
        World.Run(2);
        Assert.Equal((0, 5), (User.Cash, Play.level.moves));
        Assert.False(IsOpen(PopUp_AddFiveStep.NAME));
    }

    [Fact]
    public void A_tick_takes_the_place_of_a_met_targets_number()
    {
        var offer = RunOutOfMoves(3, 0).offer;
        // 3 and 17 make the required 20. The window was filled before that, so Show has to fill it
        // again.
        Play.level.targets[0].AddNumElim(17);
        offer.Show(Play);
        var target = offer.Requires[0];
        Assert.Equal((true, false), (target.complete!.ActiveSelf, target.numLabel!.Object.ActiveSelf));
    }

    [Fact]
    public void The_eye_shows_the_board_while_it_is_held_or_until_the_next_click_or_the_back_key()
    {
        var offer = RunOutOfMoves(3, 0);
        var shade = offer.Object.Find("Shade")!.GetOrAddComponent<CanvasGroup>();
        var eye = Player.Locate("Peek");
        World.Input.TouchDown(0, eye);
        World.Run(0.5);
        Assert.Equal(0, shade.Alpha);
        World.Input.TouchUp(0, eye);
        World.Run(0.5);
        Assert.Equal(1, shade.Alpha);

        // A short tap, unlike the hold above, keeps the board in view after the finger is gone.
        Player.Tap("Peek");
        World.Run(0.5);
        Assert.Equal(0, shade.Alpha);
        // While the board is shown, this tap only brings the window back. The moves stay at 0, so
        // nothing was bought.
        Player.Tap("PlayButton");
        World.Run(0.5);
        Assert.Equal((1, 0), (shade.Alpha, Play.level.moves));

        Player.Tap("Peek");
        World.Run(0.5);
        EscapeTraverse.CanEscape();
        World.Run(0.5);
        Assert.Equal(1, shade.Alpha);
    }

    [Fact]
    public void The_richest_offer_fits_in_every_language()
    {
        RunOutOfMoves(3, 0).Close(true);
        // The failure count is read when the window opens, so the first window is closed and new
        // ones are opened below with the higher count.
        Play.levelLog.failedCount = 9;
        var tooLong = new List<string>();
        foreach (var language in LangConfig.ActiveLang)
        {
            LangConfig.Current.CurLangCode = language;
            HashSet<string> titles = [];
            foreach (var reason in (LevelFailReason[])[LevelFailReason.OutOfMoves, LevelFailReason.ClockTimeUp])
            {
                Play.LevelFailState = reason;
                var offer = Open<PopUp_AddFiveStep>(PopUp_AddFiveStep.NAME);
                titles.Add(offer.offer.Title.textStr);
                // Texts that do not fit are collected over all languages, so that one failing run
                // names every one of them.
                tooLong.AddRange(TextFit.Misfits(language, offer.Object));
                offer.Close(true);
            }

            // A set drops equal entries, so 2 means that each language has a title of its own for
            // either reason.
            Assert.Equal(2, titles.Count);
        }

        Assert.True(tooLong.Count == 0, string.Join('\n', tooLong));
    }

    private PopUp_AddFiveStep RunOutOfMoves(int done, int watched)
    {
        User.LevelStatus.Reset(1);
        GameManager.Instance.GotoLevelScene(1);
        // The controller is null while the scene loads, and the board cannot be played at once, so
        // this waits for both.
        Assert.True(Player.Until(() => LevelController.Current?.IsOperatable(true) == true, 30));
        var target = Assert.Single(Play.level.targets);
        // The numbers in the tests count on 20. If level 1 is changed, this fails first and shows
        // why.
        Assert.Equal(20, target.numReq);
        target.AddNumElim(done);
        GameManager.Instance.CurrLevelStatus!.FreeVideoCount = watched;
        // The state has to be complete before OfferMoves, since the window is made from it.
        Play.level.moves = 0;
        Play.levelLog.failedCount = 1;
        LevelScreens.OfferMoves();
        World.Run(1);
        return Windows.GetWindow<PopUp_AddFiveStep>(PopUp_AddFiveStep.NAME, WindowLayer.PopUp)!;
    }
}
