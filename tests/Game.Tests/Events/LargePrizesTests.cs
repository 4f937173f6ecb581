/*
 * Checks that the prizes of a race or of the beach party raise the player's cash by one prize and
 * no more, and that the presents shown beforehand are the ones paid. Both tests make an
 * EventPlayer, bring the event's saved state close to victory with ComeClose, move the clock to
 * half an hour before the end and play one level as far as its bonus. CoinsToWin reads the
 * permitted sums from the config tables, so the assertions take the change in cash and look for it
 * among them. ComeClose writes into the models of running controllers, so it has to follow the
 * making of the player.
 */
namespace Game.Tests.Events;

/// <summary>
/// As <see cref="PaidOnceTests"/>, for the races and the beach party: a played win earns all that is left, half an hour before
/// the end.
/// </summary>
public sealed class LargePrizesTests
{
    private const ActivityType Cars = ActivityType.ToyCarEvent,
        Balloons = ActivityType.DailyEvent_Balloon_A, Beach = BeachPartyEvent.Kind;

    /// <summary>
    /// The bonus cases strike while the won level's bonus is still going off, the gift cases after
    /// PressOnToGift. Killed means a restart without saving; RunEnds means that the last half hour
    /// passes.
    /// </summary>
    public enum Mishap
    {
        KilledInBonus,
        RunEndsInBonus,
        KilledInGift,
        RunEndsInGift,
    }

    [Theory]
    [InlineData(Cars, MapType.House, true, Mishap.KilledInBonus)]
    [InlineData(Cars, MapType.Island, false, Mishap.RunEndsInBonus)]
    [InlineData(Cars, MapType.Island, false, Mishap.KilledInGift)]
    [InlineData(Cars, MapType.House, false, Mishap.RunEndsInGift)]
    [InlineData(Balloons, MapType.Island, false, Mishap.KilledInBonus)]
    [InlineData(Balloons, MapType.House, true, Mishap.RunEndsInBonus)]
    [InlineData(Balloons, MapType.House, false, Mishap.KilledInGift)]
    [InlineData(Balloons, MapType.Island, false, Mishap.RunEndsInGift)]
    [InlineData(Beach, MapType.Island, false, Mishap.KilledInBonus)]
    [InlineData(Beach, MapType.Island, false, Mishap.RunEndsInBonus)]
    [InlineData(Beach, MapType.House, false, Mishap.KilledInGift)]
    [InlineData(Beach, MapType.House, false, Mishap.RunEndsInGift)]
    public void All_is_paid_once_and_no_restart_or_clock_brings_it_again(
        ActivityType type, MapType map, bool fromSelect, Mishap mishap)
    {
        using var player = new EventPlayer(type, map: map);
        player.Buttons.Add("buttonEnsure");
        var coins = EventPlayer.User.Cash;
        ComeClose(type);
        // Pass counts in hours and GetTimeLeft in seconds: with 7200 seconds left the clock moves
        // on by 1.5 hours.
        player.Pass((ActivityManager.Instance.GetTimeLeft(type) / 3600) - 0.5);
        if (type == Beach) GoToBeach(player);
        else player.Settle();

        var level = player.PressIntoLevel(fromSelect);
        player.PlayToTheBonus(level);
        if (mishap is Mishap.KilledInGift or Mishap.RunEndsInGift) player.PressOnToGift();
        // Read before the mishap, because a program killed in the bonus can pay later only what
        // the open win had recorded by now. Without an open win nothing is owed.
        var owed = EventPlayer.User.OpenWin?.Coins ?? 0;
        if (mishap is Mishap.KilledInBonus or Mishap.KilledInGift) player.Restart(saves: false);
        else player.Pass(0.5);
        player.Settle();
        // After a kill this is the half hour that ends the run. Where the run has ended already,
        // it leads half an hour beyond the end.
        player.Pass(0.5);
        player.Settle();
        // Takes the level's own coins out of the comparison, so that what is left is the event's
        // prize. From 1000 coins, a level worth 50 and a prize of 300 lead to 1350, and 1350 -
        // 1050 = 300 must be among the sums of the tables.
        coins += mishap == Mishap.KilledInBonus ? owed : level.CoinReward;
        Assert.Contains(EventPlayer.User.Cash - coins, CoinsToWin(type));
        Assert.Equal(map, EventPlayer.User.CurrentMap);
        Assert.True(
            UserInfo.Current
                is { goldPropertyView.DelayInfo.Count: 0, energyPropertyView: EnergyPropertyView { DelayInfo.Count: 0 } });
        // The second operand is read when there is no fire balloon, so null means that both are
        // gone. The cast gives the two unrelated types a common one.
        Assert.Null((object?)FireBalloon.instance ?? ToyCarRacingActivityMapController.Instance);

        // The first may come before the closing is saved.
        foreach (var hours in (int[])[-3, 8])
        {
            // Three hours back lands before the end of the run again, and without a save. The four
            // hours passed below lead beyond the end once more (-3 + 4 = 1), so the event gets a
            // second chance to close and to pay.
            player.Restart(hours, saves: hours > 0);
            player.Settle();
            player.Pass(4);
            player.ComeHome();
            Assert.Contains(EventPlayer.User.Cash - coins, CoinsToWin(type));
            Assert.Equal(ActivityStatus.Closed, ActivityManager.Instance.GetActivityStatus(type));
        }
    }

    /// <summary>
    /// With styles still lacking, the presents must name styles, and those must belong to the
    /// player after the win. With none lacking, the card must show diamonds instead.
    /// </summary>
    [Theory]
    [InlineData(Cars, false)]
    [InlineData(Cars, true)]
    [InlineData(Balloons, false)]
    [InlineData(Balloons, true)]
    [InlineData(Beach, false)]
    [InlineData(Beach, true)]
    public void In_later_rounds_the_card_and_the_hints_name_what_is_paid(ActivityType type, bool areStylesUsedUp)
    {
        using var player = new EventPlayer(type);
        player.Buttons.Add("buttonEnsure");
        foreach (var task in TaskConfig.Current.items.Keys)
            EventPlayer.User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        // With areStylesUsedUp every style that is not free from the start is handed out.
        // Otherwise those that can be unlocked by a visit are held back, which leaves the event
        // something to promise.
        foreach (var style in SkinConfig.Current.GetItemKeys().SelectMany(SkinConfig.Current.GetItems)
            .Where(style => !style.initFree && (areStylesUsedUp || !style.CanUnlockByVisit())))
        {
            EventPlayer.User.GetSkin(style.GetKey(), TrackGotSource.none, false);
        }

        player.Restart();
        player.Settle();
        var card = CardOf(type, player);
        // CardOf leaves its box open, so the program starts afresh before the hints are read and
        // the level is played.
        player.Restart();
        player.Settle();
        ComeClose(type);
        SystemAwardItem[] told = [.. Told(type).SelectMany(prize => prize)];
        string[] styles = [.. told.Where(reward => reward.type == SysteItemType.Skin).Select(reward => $"{reward.subType}")];
        Assert.All(styles, style => Assert.True(SkinItem.IsLacking(style, EventPlayer.User)));
        Assert.Equal(areStylesUsedUp ? 0 : type == Beach ? 1 : 2, styles.Length);
        Assert.Equal(areStylesUsedUp ? SysteItemType.Diamond : SysteItemType.Skin, card.type);
        if (!areStylesUsedUp) Assert.Equal(styles[0], $"{card.subType}");

        // The hints may hold more coins than the first prize in the tables, and that surplus is
        // due whichever cup or chest is drawn. If the hints hold 350 and the first table prize
        // 300, the surplus is 50; a drawn prize of 280 must then pay 330, and the assertion below
        // finds 280.
        var coins = EventPlayer.User.Cash + TableCoins.In(told) - CoinsToWin(type).First();
        player.Pass((ActivityManager.Instance.GetTimeLeft(type) / 3600) - 0.5);
        if (type == Beach) GoToBeach(player);
        else player.Settle();
        var level = player.PressIntoLevel(false);
        player.PlayToTheBonus(level);
        player.Pass(0.5);
        player.Settle();
        player.Pass(0.5);
        player.Settle();
        Assert.Contains(EventPlayer.User.Cash - coins - level.CoinReward, CoinsToWin(type));
        Assert.All(styles, style => Assert.False(SkinItem.IsLacking(style, EventPlayer.User)));
    }

    /// <summary>What the hints say about the presents that a winner gets.</summary>
    private static IEnumerable<SystemAwardItem[]> Told(ActivityType type) => type switch
    {
        Cars => [.. Enumerable.Range(0, 3).SelectMany(ToyCarRacingActivityMainUI.PrizeAt),
            ToyCarRacingActivityController.CupPrizes.First()],
        Balloons => [BalloonActivityController.ChestPrizes.First(), .. BalloonActivityController.PrizeOf(1)],
        _ => PrizeStyles.Tell(Beach, [BeachActivityConfig.Current.GetAwards(0)]),
    };

    /// <summary>What the card in the event's box shows.</summary>
    private static SystemAwardItem CardOf(ActivityType type, EventPlayer player)
    {
        var boxes = PopupPanelManager.Current!;
        if (type == Cars) boxes.ShowToyCarRacingActivityMainUI();
        else if (type == Balloons) boxes.ShowBalloonActivityMainUI(false);
        else boxes.ShowBeachActivityMainUI();
        player.Driver.Wait(3);
        // Single is used twice on purpose: the card must show one group with one present in it,
        // and anything else throws.
        return player.Driver.Find("StylePromise").GetComponent<StylePromise>()!.Contents.Single().Single();
    }

    /// <summary>The coins in all that one more win brings. The cup and the chest hold one of several prizes.</summary>
    private static IEnumerable<int> CoinsToWin(ActivityType type) => type switch
    {
        Cars => ToyCarActivityConfig.Current.TeamAwards.Select(cup => TableCoins.In([.. cup,
            .. Enumerable.Range(1, 3).SelectMany(id => ToyCarActivityConfig.Current.GetPersonalAwards(id)!.awards)])),
        Balloons => BalloonActivityConfig.Current.BaseAwards.Select(chest =>
            TableCoins.In([.. chest, .. BalloonActivityConfig.Current.GetRankAwards(1)!])),
        _ => [TableCoins.In(BeachActivityConfig.Current.GetAwards(0))],
    };

    /// <summary>Far ahead of all rivals, with nothing earned yet.</summary>
    private static void ComeClose(ActivityType type)
    {
        // The beach goes by wins and not by points, so two are set and the level played by the
        // test brings the next.
        if (type == Beach)
        {
            BeachScriptSteps.SetWins(2);
            return;
        }

        if (type == Cars)
        {
            var cars = ToyCarRacingActivityController.Current!.GetUserModel();
            cars.period = 1;
            cars.carId = 2;
            cars.score = 99999;
            return;
        }

        var balloons = BalloonActivityController.Current!.GetUserModel();
        // The points go through the cache in portions, as they would after wins: 200 times 20
        // makes 4000.
        for (var win = 0; win < 200; win++)
        {
            balloons.bombCache = 20;
            balloons.OnBombCountChanged();
        }
    }

    private static void GoToBeach(EventPlayer player)
    {
        // The entry is tapped on a home that has come to rest, and the beach has to settle in its
        // turn before a level is started from it.
        player.Settle();
        player.Tap("BeachActivityEntry/Content/Button");
        player.Settle(BeachScriptSteps.HomeButton);
    }
}
