/*
 * Checks the panel that pays out a won level: how coins are split, shown, doubled and flown to the
 * counter, whom a win is shared with, and whether the counters fit the window. The panel tests
 * open it directly with ShowCashReward and then ShowRewardPanels, without playing a win, and wait
 * for ScreenStill before they act on it.
 */
using Game.Tests.Events;

namespace Game.Tests.Level;

public sealed class RewardPanelTests
{
    /// <summary>
    /// 23 coins fly as 5, 5, 5 and 8, not with a fifth flight of 3. Three coins come back as four
    /// empty flights.
    /// </summary>
    [Theory]
    [InlineData(23, new[] { 5, 5, 5, 8 })]
    [InlineData(5, new[] { 5 })]
    [InlineData(3, new[] { 0, 0, 0, 0 })]
    public void Coins_fly_in_fives_and_the_last_takes_the_rest(int coins, int[] flights) =>
        Assert.Equal(flights, UILevelReward.SplitCoins(coins));

    [Fact]
    public void The_first_number_that_is_seen_of_the_coins_is_none_and_not_all()
    {
        using var level = new TextLevel("g b g b g\nb r r g b\nr g b b g", "g b y p").OpenSeen();
        level.Play.topBar!.ShowCashReward(23);
        level.Play.ShowRewardPanels(23);
        // Stops at the first moment when the label is not fully transparent, since a wrong number
        // would be seen right then.
        level.Until(() => Panel is { LabelCoinReward.Tint.A: > 0 });
        Assert.Equal("0", Panel!.LabelCoinReward.Text);
    }

    [Fact]
    public void Coins_doubled_by_a_video_stay_out_of_the_counter_until_they_have_flown()
    {
        using var level = new TextLevel("g b g b g\nb r r g b\nr g b b g", "g b y p").OpenSeen();
        var counter = UserInfo.Current!.goldPropertyView;
        var purse = level.User.Cash;
        level.Play.topBar!.ShowCashReward(23);
        level.Play.ShowRewardPanels(23);
        // No win has been played, so the test pays the coins itself. The counter must not show
        // them yet.
        level.User.AddCash(23, TrackGotSource.LevelReward);
        level.Until(() => Panel is { curState: UIRewardState.ScreenStill });
        var won = 23 * (1 + VideoAdsConfig.Current.levelWinCoinsTimes);
        Panel!.DoubleCoins();
        level.World.Run(1);
        // The user already owns everything, but the counter still shows the old purse and the
        // panel the whole sum, because no coin has flown.
        Assert.Equal((purse + won, $"{purse}", $"{won}"), (level.User.Cash, counter.text.Text, Panel.LabelCoinReward.Text));

        Panel.OnClick();
        // A second click while the coins fly must not collect them again: the counter ends at
        // purse plus won.
        Panel.OnClick();
        level.World.Run(Panel.goldFlyTime + 0.7);
        Assert.Equal(($"{purse + won}", "0"), (counter.text.Text, Panel.LabelCoinReward.Text));
    }

    [Fact]
    public void What_a_video_adds_goes_into_the_saving_pot_tenfold_too()
    {
        using var level = new TextLevel("g b g b g\nb r r g b\nr g b b g", "g b y p").OpenSeen();
        var pot = SampleEvent.Run<SaveMoneyActivityController>(SaveMoneyEvent.Kind);
        pot.State.isOpenCutsceneFinished = true;
        level.Play.topBar!.ShowCashReward(30);
        level.Play.ShowRewardPanels(30);
        level.Until(() => Panel is { curState: UIRewardState.ScreenStill });
        Panel!.DoubleCoins();
        level.World.Run(1);
        var pig = Panel.eventHolder.GetComponentInChildren<SaveMoneyActivityLvRewardUI>()!;
        // The pot follows the doubled reward, not the 30 coins that the panel opened with, and
        // counts ten for each coin.
        Assert.Equal($"{10 * Panel.coinReward}", pig._goldLeft.Text);
    }

    [Fact]
    public void On_a_slow_machine_all_coins_have_flown_before_the_panel_goes_on()
    {
        using var level = new TextLevel("g b g b g\nb r r g b\nr g b b g", "g b y p").OpenSeen();
        level.Play.topBar!.ShowCashReward(100);
        level.Play.ShowRewardPanels(100);
        level.Until(() => Panel is { curState: UIRewardState.ScreenStill });
        var panel = Panel!;
        panel.OnClick();
        // Ten frames of 0.3 seconds stand for a slow machine. Coins that are due within one long
        // frame must all be taken off before the tick appears.
        for (var frames = 0; frames < 10; frames++) level.World.Step(0.3);
        Assert.Equal((0, true), (panel.coinsShown, panel.collectedTick.Object.IsActive));
    }

    [Fact]
    public void Of_two_wins_in_a_row_each_is_shared_with_somebody_else()
    {
        using var game = new Map.HomeGame();
        var status = GameManager.Instance.CurrLevelStatus = Map.HomeGame.User.LevelStatus;
        var company = new List<string>();
        foreach (var task in TaskConfig.Current.items.Values)
        {
            // Each star that a task costs stands for one won level. The companion is noted before
            // the level number moves on.
            for (var stars = 0; stars < task.starCost; stars++)
            {
                company.Add(WinCompany.Now);
                status.Reset(status.Level + 1);
            }

            // Tasks are unlocked in step with the wins, so the choice of companions is tested as
            // it grows.
            CharacterInfoUserModel.Current.Unlock(task, false);
        }

        // Zipping the list with itself shifted by one pairs neighbours: a, b, c gives (a, b) and
        // (b, c). No pair may be equal.
        Assert.DoesNotContain(company.Zip(company.Skip(1)), static pair => pair.First == pair.Second);
        Assert.Equal(CharactorTemplates.Ids.Order(), company.Distinct().Order());
    }

    [Fact]
    public void In_every_window_the_counters_of_a_won_level_are_seen_whole()
    {
        using var game = new Map.HomeGame("T_EntranceSweep", "T_EntranceMendCouch");
        GameManager.Instance.GotoLevelScene(1);
        Assert.True(game.Driver.Until(() => LevelController.Current?.board?.Object.IsActive == true, 40));
        UserInfo.Current!.Show(new(false, false, true, false, true));
        foreach (var (width, height) in ((int, int)[])[
            (1920, 1080), (1440, 1080), (1300, 1080), (1100, 1080), (1080, 1080), (720, 1280)])
        {
            game.World.Screen.Resize(width, height);
            game.World.Run(0.5);
            var coins = game.Driver.Locate("Gold/Content/Field").X;
            var stars = game.Driver.Locate("Star/Content/Field").X;
            // Pixels per unit of the template, taken from how far apart the two counters really
            // stand, so it holds for every window size in the list.
            var unit = (stars - coins) / (TopBarTemplate.Stars.X - TopBarTemplate.Coins.X);
            // Half the template's width, scaled to pixels, leads from the middle of the star
            // counter to its right edge, which must lie within the window.
            Assert.InRange(stars + (TopBarTemplate.Stars.Width / 2 * unit), 0, width);
        }
    }

    /// <summary>
    /// Looked up anew at each use, so it is null until a panel exists; that is why the waits above
    /// match it against a pattern.
    /// </summary>
    private static UILevelReward? Panel => World.Current.Scenes.FindComponent<UILevelReward>();
}
