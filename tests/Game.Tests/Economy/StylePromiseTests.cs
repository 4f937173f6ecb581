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
        while (GiftListConfig.Current.NextStyle(User) is { } next)
        {
            for (var star = 0; star < next.Stars; star++)
            {
                Assert.True(SkinItem.IsLacking(next.Style, User));
                User.StarInfo.ReduceCount++;
                if (!User.StarInfo.HasGift) continue;
                var gift = GiftListConfig.Current.GetItem(User.StarInfo.GiftIndex)!;
                User.GetAward(gift.awardItems);
                User.StarInfo.GetGift(gift.star);
            }

            Assert.False(SkinItem.IsLacking(next.Style, User));
            styles.Add(next.Style);
        }

        Assert.Equal(["KitchenRoomKettle_4", "GardenFountain_4", "DiningRoomPiano_4", "IsDoorwayParasol_4"], styles);
    }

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
        Assert.Null(table.GetStyleAtDay(5));
        foreach (var task in TaskConfig.Current.items.Keys) User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);

        var styles = new List<string>();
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

    [Fact]
    public void A_race_brings_its_style_once_and_promises_it_no_more()
    {
        foreach (var prize in (SystemAwardItem[][])
            [BalloonActivityConfig.Current.GetRankAwards(3)!, ToyCarActivityConfig.Current.GetPersonalAwards(3)!.awards])
        {
            Assert.NotNull(SkinConfig.Current.GetItem(SkinItem.FindNew(prize, User)!));
            User.GetAward(SkinItem.Renew(prize, User));
            Assert.Null(SkinItem.FindNew(prize, User));
            Assert.Equal(prize.Length - 1, SkinItem.Renew(prize, User).Length);
        }
    }

    [Fact]
    public void In_place_of_a_style_that_the_player_has_comes_one_from_the_neighbours_until_none_is_left()
    {
        foreach (var task in TaskConfig.Current.items.Keys) User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        var prize = BalloonActivityConfig.Current.GetRankAwards(3)!;
        User.GetAward(SkinItem.Renew(prize, User));
        var toFind = User.GetStylesToFind().Select(style => style.GetKey()).ToHashSet();
        while (SkinItem.FindNew(SkinItem.Renew(prize, User), User) is { } style)
        {
            User.GetAward(SkinItem.Renew(prize, User));
            Assert.False(SkinItem.IsLacking(style, User));
            Assert.True(toFind.Remove(style));
        }

        Assert.Empty(toFind);
        Assert.Empty(User.GetStylesToFind());
    }

    [Fact]
    public void However_often_the_beach_party_comes_its_castles_promise_different_styles()
    {
        foreach (var task in TaskConfig.Current.items.Keys) User.GetTaskInfo(task).SetStatus(orvel.game.TaskStatus.Finish, false);
        var party = new BeachActivityUserModel();
        for (var left = 3; left > 0;)
        {
            string[] promised = [.. Enumerable.Range(0, 3).Select(party.StyleOf).OfType<string>()];
            Assert.Distinct(promised);
            Assert.All(promised, style => Assert.True(SkinItem.IsLacking(style, User)));
            User.GetAward([.. promised.Select(style => new SystemAwardItem(SysteItemType.Skin, style, 1))]);
            left = promised.Length;
        }
    }
}
