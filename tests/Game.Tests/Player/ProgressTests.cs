/*
 * Checks the player's progress: tasks and the chain they form, furniture skins, levels, maps and
 * time spent online. Tests of play change the User of the base class and read it back at once.
 * Tests of saved data feed JSON to a UserModel, SkinStatus or LevelStatus and look at what is left
 * after reading. Those on online time set World.Clock by hand, so the order of clock changes and
 * login calls decides their result.
 */
namespace Game.Tests.Player;

public sealed class ProgressTests : UserTestBase
{
    [Fact]
    public void Finished_tasks_open_those_that_wait_for_them()
    {
        var heard = new List<string>();
        EventManager.RegisterEvent<string>(TaskInfo.NewTaskEvent, id => heard.Add("new " + id));
        EventManager.RegisterEvent<string>(TaskInfo.FinishTaskEvent, id => heard.Add("finished " + id));
        Assert.Equal(["T_Sweep"], User.GetTasks(TaskStatus.Active));
        User.GetTaskInfo("T_Sweep").SetStatus(TaskStatus.Build, true);
        User.GetTaskInfo("T_Paint").SetStatus(TaskStatus.Build, true);
        // T_Sweep announces the task it opens before its own end. Building T_Paint raises neither
        // event, and T_Roof stays Unactive.
        Assert.Equal(["new T_Paint", "finished T_Sweep"], heard);
        Assert.Equal(
            (TaskStatus.Build, TaskStatus.Unactive), (User.GetTaskInfo("T_Paint").Status, User.GetTaskInfo("T_Roof").Status));
        Assert.Null(TaskConfig.Current.GetItem("T_Old"));
        Assert.Equal((true, true, 2), (TaskConfig.Current.IsGroupFirst("T_Sweep"), TaskConfig.Current.IsGroupLast("T_Roof"),
            TaskConfig.Current.GetItem("T_Roof")!.groupIndex));
    }

    [Fact]
    public void Changed_tasks_give_stars_back_and_chains_have_no_gaps()
    {
        var read = UserModel.Create(true, Json("""
            {"dataVersion": 8, "tasks": {"T_Sweep": {"status": 3, "starNum": 5}, "T_Roof": {"status": 3, "starNum": 3},
            "T_Gone": {"status": 2, "starNum": 8}, "T_Offered": {"status": 1, "starNum": 6}}}
            """));
        // The sum is 11. The 4 equals the 5 stars saved for T_Sweep less the 1 it holds after
        // reading, and the 8 is what was saved for T_Gone. The 6 of T_Offered, with status 1, are
        // not in it.
        Assert.Equal(4 - 1 + 8, read.TaskUpdate.starNum);
        // T_Paint is missing from the save, but T_Roof behind it is finished, so reading closes
        // the gap.
        Assert.Equal(TaskStatus.Finish, read.GetTaskInfo("T_Paint").Status);
        Assert.Equal(1, read.GetTaskInfo("T_Sweep").starNum);
    }

    [Fact]
    public void The_map_asks_which_tasks_are_done()
    {
        User.GetTaskInfo("T_Sweep").SetStatus(TaskStatus.Finish, false);
        Assert.True(User.IsActive("") && User.IsActive("T_Sweep") && !User.IsActive("T_Paint"));
        // Index 0 fails on the unfinished T_Paint. At index 1 T_Sweep is done, and the unfinished
        // T_Roof in the second list does not stand in the way.
        Assert.Equal(1, User.GetActiveIndex(["T_Paint", "T_Sweep"], ["", "T_Roof"]));
        Assert.Equal(-1, User.GetActiveIndex([], []));
        Assert.True(User.IsActive(new List<string>(), []));
        // The ids of one inner list must all be done, so T_Paint spoils this one. In the next line
        // one fitting group out of two is enough.
        Assert.False(User.IsActive([["T_Sweep", "T_Paint"]], [[]]));
        Assert.True(User.IsActive([["T_Paint"], ["T_Sweep"]], [[], ["T_Roof", ""]]));
    }

    [Fact]
    public void Furniture_is_offered_owned_and_chosen()
    {
        var offer = User.GetSkinGroupStatus("cosy")!.UnlockSkins;
        // Either 1 or 2 may be in the offer, so the checks below take offer.Min() as the skin worn
        // at first.
        Assert.True(offer.SetEquals([1, 3, 4]) || offer.SetEquals([2, 3, 4]));
        var rug = User.GetSkinStatus("rug");
        Assert.Equal((offer.Min(), true), (rug.CurrSkin, rug.IsInitFree()));
        User.GetSkin("rug_3", TrackGotSource.IAP, true);
        Assert.Equal((offer.Min(), false, true), (rug.CurrSkin, rug.IsInitFree(), rug.IsNewUnlockSkin(3)));
        rug.CurrSkin = 3;
        // The -2 is ignored and leaves 3 in place.
        rug.CurrSkin = -2;
        Assert.Equal((3, false), (rug.CurrSkin, rug.HasNewSkins));
        Assert.Equal((true, false), (User.IsLockSkin("couch", 0), User.IsLockSkin("rug", 4)));

        var read = new SkinStatus(User, "rug");
        read.DeserializeFromJson(
            Json("""{"ownSkins": [2], "currSkin": 5, "newUnlockSkins": [9]}"""), UserDataDeserializeType.ServerOverride);
        // The worn skin 5 counts as owned although ownSkins lacks it, while the mark on 9, which
        // is not owned, is dropped.
        Assert.Equal([2, 5], read.UnlockSkins.Order());
        Assert.False(read.HasNewSkins);
        User.GetSkinGroupStatus("cosy")!.DeserializeFromJson(Json("""{"unlockedSkins": [5, 6, 7, 8]}"""));
        // The variable still holds the group's live set, so it shows what was just read, without
        // the 8.
        Assert.Equal([5, 6, 7], offer.Order());
    }

    [Fact]
    public void Levels_count_on_and_a_passed_one_is_saved_as_the_next()
    {
        User.LevelStatus.Reset(37);
        User.LevelStatus.PlayCount = 4;
        Assert.Equal(36, User.CurrMaxLevel);
        User.LevelStatus.IsPass = true;
        Assert.Equal(37, User.CurrMaxLevel);
        var read = new LevelStatus(User, 1, LevelGroupType.Main);
        read.DeserializeFromJson(User.LevelStatus.SerializeToJson(UserDataSerializeType.Local), UserDataDeserializeType.Local);
        Assert.Equal((38, 4, false), (read.Level, read.PlayCount, read.IsPass));
    }

    [Fact]
    public void The_beach_party_is_no_place_to_return_to()
    {
        User.CurrentMap = MapType.Island;
        User.CurrentMap = MapType.BeachParty;
        Assert.Equal(MapType.Island, User.LastMap);
    }

    [Fact]
    public void The_time_there_is_added_up_and_ends_with_the_day()
    {
        User.OnUserLogin(true);
        World.Clock.Calendar = () => new(2026, 1, 1, 12, 10, 0, DateTimeKind.Utc);
        User.OnUserLogout(false);
        // A second logout at the same moment adds nothing, so the ten minutes count once.
        User.OnUserLogout(false);
        Assert.Equal(600, User.TodayOnlineTime, 1);
        User.OnUserLogout(true);
        User.OnUserLogout(true);
        Assert.Equal(0, User.TodayOnlineTime);
    }

    [Fact]
    public void The_day_ends_even_where_summer_time_skips_midnight()
    {
        // DateTime.MinValue gives the time 00:00, so on 2 March the clock jumps from 00:00 to
        // 01:00 and local midnight does not exist. TimeZoneInfo.ConvertTimeToUtc throws on such a
        // time.
        var begins = TimeZoneInfo.TransitionTime.CreateFixedDateRule(DateTime.MinValue, 3, 2);
        var ends = TimeZoneInfo.TransitionTime.CreateFixedDateRule(DateTime.MinValue, 10, 2);
        var summer = TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
            new(2020, 1, 1), new(2030, 1, 1), TimeSpan.FromHours(1), begins, ends);
        World.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("skips", TimeSpan.Zero, "skips", "winter", "summer", [summer]);
        World.Clock.Calendar = () => new(2026, 3, 1, 23, 59, 0, DateTimeKind.Utc);
        User.OnUserLogin(true);
        User.OnUserLogout(true);
        Assert.Equal(new DateTime(2026, 3, 2), TimeUtil.FromUTCTimestamp(User.LastLoginTime));
    }

    [Fact]
    public void A_player_who_begins_anew_is_in_no_level()
    {
        GameManager.Instance.CurrLevelStatus = User.LevelStatus;
        User.Reset();
        Assert.Null(GameManager.Instance.CurrLevelStatus);
    }
}
