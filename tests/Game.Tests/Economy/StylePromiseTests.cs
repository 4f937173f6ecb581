/*
 * Checks that a style promised by star gifts, daily gifts or event prizes is the one the player
 * receives, and that promises stop when nothing is left to give. Each test plays the real tables
 * from the start to the last style, asking for the promise first, then granting the award and
 * comparing. All work on the player of one HomeGame, so each award changes what the next question
 * may answer.
 */
using Game.Tests.Map;

namespace Game.Tests.Economy;

public sealed class StylePromiseTests : IDisposable
{
    private readonly HomeGame _game = new();

    private static UserModel User => HomeGame.User;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Star_gifts_bring_the_promised_style_after_so_many_stars()
    {
        var styles = new List<string>();
        // Ends when no further style is promised. Each round grants the style, so a gift that
        // failed to do so would be caught by the check after the inner loop.
        while (GiftListConfig.Current.NextStyle(User) is { } next)
        {
            for (var star = 0; star < next.Stars; star++)
            {
                // Asked before each star, so a style that comes earlier than promised fails too.
                Assert.True(SkinItem.IsLacking(next.Style, User));
                User.StarInfo.ReduceCount++;
                if (!User.StarInfo.HasGift) continue;
                var gift = GiftListConfig.Current.GetItem(User.StarInfo.GiftIndex)!;
                User.GetAward(gift.awardItems);
                // Takes the gift off the star count; otherwise HasGift could still hold at the
                // next star and the same gift would be paid again.
                User.StarInfo.GetGift(gift.star);
            }

            Assert.False(SkinItem.IsLacking(next.Style, User));
            styles.Add(next.Style);
        }

        Assert.Equal(["KitchenRoomKettle_4", "GardenFountain_4", "DiningRoomPiano_4", "IsDoorwayParasol_4"], styles);
    }

    /// <summary>
    /// The promise must hold exactly as long as the open tasks can still pay for it. If it needs 10
    /// stars, it stands with 10 left and is gone with 9. The player's own star count is not
    /// touched, so the number read at the start stays valid.
    /// </summary>
    [Fact]
    public void No_style_is_promised_for_more_stars_than_the_tasks_that_are_left_cost()
    {
        var stars = GiftListConfig.Current.NextStyle(User)!.Value.Stars;
        var left = TaskConfig.Current.items.Values.Sum(task => task.starCost);
        foreach (var task in TaskConfig.Current.items.Values)
        {
            Assert.Equal(left >= stars, GiftListConfig.Current.NextStyle(User) != null);
            User.GetTaskInfo(task.id).SetStatus(orvel.game.TaskStatus.Finish, false);
            left -= task.starCost;
        }
    }

    [Fact]
    public void Every_fifth_daily_gift_brings_the_promised_style_and_one_that_was_missed_comes_again()
    {
        var table = BrumeDailyBonusConfig.Current;
        // While the tasks are open day 5 promises nothing; the tasks are finished next so that
        // styles can be given.
        Assert.Null(table.GetStyleAtDay(5));
        foreach (var task in TaskConfig.Current.items.Keys) User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);

        var styles = new List<string>();
        // Begins after day 5, whose gift is therefore never taken. On each day the promise must
        // equal the one skin in the gift, or both must be missing. After day 25 the four styles
        // are owned, and the days up to 50 bring none.
        for (var day = 6; day <= 50; day++)
        {
            var promised = table.GetStyleAtDay(day);
            var gift = table.GetAwardAtDay(day)!.awailableItems;
            Assert.Equal(promised, gift.SingleOrDefault(award => award.type == SysteItemType.Skin)?.subType.ToString());
            User.GetAward(gift);
            if (promised != null) styles.Add($"{day} {promised}");
        }

        Assert.Equal(
            ["10 BedroomNightstand_4", "15 GardenKennel_4", "20 DiningRoomSideboard_4", "25 EntranceArmchair_4"], styles);
    }

    /// <summary>
    /// Plays one run after another for the same player until a round has no style to offer. That
    /// last round is still played, because it shows that coins take the place of the style.
    /// </summary>
    [Theory]
    [InlineData(ActivityType.DailyEvent_Balloon_A)]
    [InlineData(ActivityType.ToyCarEvent)]
    [InlineData(BeachPartyEvent.Kind)]
    public void Round_after_round_prizes_bring_what_they_promised_and_at_last_the_price_of_their_style(ActivityType type)
    {
        foreach (var task in TaskConfig.Current.items.Keys) User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        var prizes = PrizesOf(type);
        for (var isUsedUp = false; !isUsedUp;)
        {
            // This model serves all three event types, since only its prizeStyles is used for the
            // prizes.
            var run = new BeachActivityUserModel();
            string[] promised = [.. prizes.Select(Told)];
            string[] styles = [.. prizes.Select(StyleOf).OfType<string>()];
            Assert.Distinct(styles);
            Assert.All(styles, style => Assert.True(SkinItem.IsLacking(style, User)));
            Assert.All(styles, style => Assert.False(SkinConfig.Current.GetItem(style)!.initFree, "The shop offers it to all."));

            // The program is restarted, and what is found at the neighbours' only may be chosen.
            var saved = run.SerializeToJson().Clone();
            // Told and StyleOf read the variable run, so from here on they ask the restored model
            // and not the one that made the promise.
            run = new();
            run.DeserializeFromJson(saved);
            // The list is copied first, because unlocking a style changes what is still to be
            // found.
            foreach (var find in User.GetStylesToFind().Take(1).ToList())
                User.GetSkinStatus(find.id).UnlockSkin(find.index, TrackGotSource.Visit, true);
            Assert.Equal(promised, prizes.Select(Told));

            // Only the prize whose style is bought meanwhile promises something else.
            if (styles.Length == prizes.Length) User.GetSkin(styles[0], TrackGotSource.none, true);
            Assert.Equal(promised[1..], prizes[1..].Select(Told));
            promised[0] = Told(prizes[0]);

            foreach (var (prize, promise) in prizes.Zip(promised))
            {
                var coins = User.Cash;
                User.GetAward(run.prizeStyles.Pay(prize));
                // The prize must still tell the same after it was paid, although its style is
                // owned by now.
                Assert.Equal(promise, Told(prize));
                Assert.Equal(TableCoins.In(run.prizeStyles.Of(prize)), User.Cash - coins);
                // Without a style the player must get at least 100 coins more than the table's
                // prize: one with 50 coins has to bring 150 or more.
                if (StyleOf(prize) is { } style) Assert.False(SkinItem.IsLacking(style, User));
                else Assert.InRange(User.Cash - coins, TableCoins.In(prize) + 100, int.MaxValue);
            }

            isUsedUp = styles.Length == 0;

            string Told(SystemAwardItem[] prize) => string.Join(", ", run.prizeStyles.Of(prize).Select(reward => $"{reward}"));

            string? StyleOf(SystemAwardItem[] prize) =>
                run.prizeStyles.StyleOf(prize) is { type: SysteItemType.Skin } style ? $"{style.subType}" : null;
        }

        Assert.Empty(User.GetStylesToFind());
    }

    /// <summary>All that one run can bring to the same player.</summary>
    private static SystemAwardItem[][] PrizesOf(ActivityType type) => type switch
    {
        ActivityType.DailyEvent_Balloon_A =>
            [BalloonActivityConfig.Current.BaseAwards[0], BalloonActivityConfig.Current.GetRankAwards(1)!],
        ActivityType.ToyCarEvent =>
            [ToyCarActivityConfig.Current.GetPersonalAwards(3)!.awards, ToyCarActivityConfig.Current.TeamAwards[0]],
        _ => [.. Enumerable.Range(0, 3).Select(BeachActivityConfig.Current.GetAwards)],
    };
}
