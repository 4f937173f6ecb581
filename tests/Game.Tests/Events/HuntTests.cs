/*
 * Tests the duck hunt and the egg hunt that can take its place, from the hiding spots to the
 * closing scenes. Each test starts an EventPlayer, often sets the event's saved state to just
 * before the moment of interest, and lets Find run the search on the map. The results are read
 * from the user model, from the boxes on the screen and from the string of hiding spots in the
 * preferences. That string is a list of spot numbers parted by bars, in which a found spot carries
 * an underscore.
 */
using System.Numerics;
using Game.Tests.Map;

namespace Game.Tests.Events;

/// <summary>The ducks, their sale and the egg hunt.</summary>
public sealed class HuntTests
{
    private const ActivityType Type = ActivityType.DailyEvent_Ducks;
    private const int Hour = 3600;

    /// <summary>
    /// Looked up anew at each use, as are State and Layer, because a restart replaces the whole
    /// world and a kept reference would point into the old one.
    /// </summary>
    private static FindDucksActivityController Ducks => FindDucksActivityController.Current!;

    private static FindDucksActivityUserModel State => Ducks.GetUserModel();

    private static FindDucksActivityMapDucksManager Layer => FindDucksActivityMapDucksManager.instance!;

    /// <summary>
    /// Rounds up, so that an hour already ticking still counts in full: 7199 seconds left give
    /// 10798 / 3600 = 2, and 0 seconds give 0.
    /// </summary>
    private static int Hours => (EventPlayer.User.EnergyStatus.UnLimitEnergyRemainTime + Hour - 1) / Hour;

    private static string Record => Preferences.Current.GetString(FindDucksActivityMapDucksManager.prefsKey);

    [Fact]
    public void Both_maps_have_spots_for_two_days_without_a_find_where_the_camera_can_show_them()
    {
        using var home = new HomeGame();
        string[] maps = [nameof(MapType.House), nameof(MapType.Island)];
        // A saved spot is only a number, so the same number has to be equally easy on both maps.
        Assert.Equal(HidingSpot.On(maps[0]).Select(spot => spot.IsEasy), HidingSpot.On(maps[1]).Select(spot => spot.IsEasy));
        // A day hides four easy and three hard ducks. The next day avoids the spots left unfound,
        // so two days without a find take eight easy and six hard ones.
        Assert.True(
            HidingSpot.On(maps[0]).Count(spot => spot.IsEasy) >= 8 && HidingSpot.On(maps[0]).Count(spot => !spot.IsEasy) >= 6);
        foreach (var map in maps)
        {
            Assert.Equal(HidingSpot.On(map).Select(spot => spot.IsEasy), HidingSpot.ForEggsOn(map).Select(spot => spot.IsEasy));
            var file = HomePlan.Current.Maps[map];
            Assert.All([HuntVisitorEvent.Place, IcecreamCar.foodTruckPos], place => Assert.NotNull(file["places"]![place]));
            var view = file["view"]!.Items.Select(side => side.Number).ToArray();
            // The view gives its lower and then its upper corner. The margin is 7 at either side
            // and 2 at top and bottom: a view of -20, -10, 20, 10 leaves x from -13 to 13 and y
            // from -8 to 8.
            var clearOfButtons = new Rect(view[0] + 7, view[1] + 2, view[2] - view[0] - 14, view[3] - view[1] - 4);
            Assert.All(HidingSpot.On(map).Concat(HidingSpot.ForEggsOn(map)),
                spot => Assert.True(clearOfButtons.Contains(spot.Position.AsVector2()), $"{spot} lies too near the edge."));
        }
    }

    [Fact]
    public void Finds_last_through_a_kill_and_a_clock_set_back_and_tomorrow_ducks_avoid_the_unfound_spots()
    {
        using var player = new EventPlayer(Type);
        Assert.Equal(
            (4, 3), (Layer.CurrentEggPoints.Keys.Count(IsEasy), Layer.CurrentEggPoints.Keys.Count(point => !IsEasy(point))));
        Find(player, 5);
        // Nothing is saved on the way out, so the five finds must have reached the disk by
        // themselves.
        player.Restart(saves: false);
        var today = Record;
        Assert.Equal(5, today.Count(sign => sign == '_'));
        player.Settle();
        // Thirty hours back lands on the day before the event began, which must neither hide new
        // ducks nor touch the counts.
        player.Pass(-30);
        player.Driver.Wait(2);
        Assert.Equal((5, 1, 2, today), (State.ducksCount, State.awardReceivedCount, HuntScriptSteps.Hidden().Count, Record));

        // Together with the step back this is 15.5 hours after the first noon, about half past
        // three the next morning, so a new day's seven ducks are due.
        player.Pass(30 + 15.5);
        player.Driver.Wait(2);
        Assert.Equal((7, 0), (HuntScriptSteps.Hidden().Count, State.ducksCountOneDay));
        // Found spots end in an underscore and match no fresh entry, so this compares only the two
        // unfound spots with the new ones.
        Assert.Empty(Record.Split('|').Intersect(today.Split('|')));

        // Entries that name no spot are dropped, and so is the second 3, which must not bring a
        // found duck back.
        Preferences.Current.SetString(FindDucksActivityMapDucksManager.prefsKey, "3_|x|99|-1|3|7");
        Layer.Deserialize();
        Layer.Serialize();
        Assert.Equal("3_|7", Record);

        static bool IsEasy(FindDucksMapItem point) => point.Object.Name.Contains("_e_");
    }

    [Fact]
    public void A_find_is_counted_before_its_hiding_place_is_empty_for_good()
    {
        using var player = new EventPlayer(Type);
        var before = Record;
        var whileCounted = "";
        // The handler copies the record at the moment the find is announced, which shows that the
        // spot is not yet marked as found by then.
        EventManager.RegisterEvent<Vector3>(FindDucksActivityMapDucksManager.FoundADuckInMapEvent, _ => whileCounted = Record);
        Find(player, 1);
        Assert.Equal(before, whileCounted);
        // The mark is looked for only after the user data has been flushed, so that the count is
        // on disk before the spot is given up.
        UserDataFile.Instance.Flush();
        Assert.NotEqual(before, Record);
    }

    [Fact]
    public void A_won_level_shows_the_duckling_and_tells_the_streak_beside_it()
    {
        using var player = new EventPlayer(Type);
        // In the test calendar the ducks begin on day 14 and the lucky streak on day 15, so one
        // day later both are on.
        player.Restart(24);
        player.Settle();
        player.PressIntoLevel(false).CheatWin();
        player.Await(() => player.Driver.CanTap("continueWord"), 60);
        var panel = player.Driver.Find("StarAwards").GetComponent<UILevelReward>()!;
        Assert.NotNull(panel.eventHolder.GetComponentInChildren<FindDucksActivityLvRewardUI>());
        Assert.Equal(["X1"], panel.eventGain.Object.GetComponentsInChildren<Label>().Select(count => count.Text));
        player.Driver.Tap("continueWord");

        // The duckling brings a word of its own.
        player.Await(() => panel.curState == UIRewardState.ScreenStillFindDuck);
        Assert.False(panel.eventGain.Object.IsActive);
    }

    [Fact]
    public void Two_sets_come_as_one_heart_and_the_last_duck_of_a_day_ends_the_search()
    {
        using var player = new EventPlayer(Type);
        State.ducksCount = 3;
        // The 3 ducks counted, the 9 in the cache and the one about to be found make 13, which
        // passes 5 and 10 and so earns two hours.
        State.ducksCache = 9;
        // The next find is the 120th of the day and ends the search.
        State.ducksCountOneDay = 119;
        Find(player, 1);
        Assert.Empty(HuntScriptSteps.Hidden());
        Assert.True(Layer.duckMom!.IsActive);
        Assert.True(player.Driver.Until("continueWord"));
        Assert.Equal("2 hours", player.Driver.Find("heartTime").GetComponent<Label>()!.Text);
        // The hours already belong to the player while the display still holds them back, and the
        // notice about the day's limit waits for the box to close.
        Assert.Equal((2, 2, false), (Hours, UserInfo.Current!.energyPropertyView.DelayInfo.Count, State.hasAlertedMaxDuckCount));
        player.Tap("continueWord");
        player.Await(() => State.hasAlertedMaxDuckCount);
        Assert.Empty(UserInfo.Current.energyPropertyView.DelayInfo);

        // No level was played here, so the level status is set by hand before the win is reported.
        GameManager.Instance.CurrLevelStatus = EventPlayer.User.LevelStatus;
        Ducks.OnLevelWin();
        // 3 + 9 + 1 = 13: the win adds no duck once the day's limit is reached.
        Assert.Equal((13, 0), (State.ducksCount, State.ducksCache));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_next_run_begins_afresh_however_the_last_opening_ended(bool wasSeen)
    {
        using var player = new EventPlayer(Type);
        var first = Ducks.GetConfig().Id;
        State.ducksCount = 3;
        State.isOpenCutsceneFinished = wasSeen;
        // A whole round later the same event runs again under another id, and the saved state
        // still holds the three old ducks.
        player.Restart(EventCalendar.RotaDays * 24);
        player.Settle();
        player.ComeHome();
        Assert.NotEqual(first, Ducks.GetConfig().Id);
        Assert.Equal((0, true, 7), (State.ducksCount, Ducks.GetIsCanShowMapEntry(), HuntScriptSteps.Hidden().Count));
    }

    [Fact]
    public void The_packs_follow_a_started_level_and_each_other_and_a_won_duck_is_counted_in_a_shared_row()
    {
        using var player = new EventPlayer(Type);
        TestPublisher.Switch(true);
        player.ComeHome();
        Assert.Null(PromotionFindDucks.Instance.CurrentGift);

        HuntAndTruckBoxes.Truck(0);
        player.WinLevel();
        Assert.Equal("1/5", player.Driver.Find("FindDucksActivityEntry/Content/ProgressText").GetComponent<Label>()!.Text);
        // The order matters: the second pack is offered only after the first has been bought and
        // the player has come home.
        foreach (var pack in (string[])[PromotionFindDucks.IAP_KEY_BABY_GIFT, PromotionFindDucks.IAP_KEY_MAMA_GIFT])
        {
            Assert.Equal(pack, PromotionFindDucks.Instance.CurrentGift?.iapKey);
            foreach (var button in (string[])["FindDucksGiftEntry/Content/Button", "buttonBuy", "btnSuccess", "succButton"])
            {
                player.Tap(button);
            }

            player.ComeHome();
        }

        Assert.False(PromotionFindDucks.Instance.IsOpen);
    }

    [Fact]
    public void Ducks_hide_only_on_the_newest_map()
    {
        using var player = new EventPlayer(Type);
        BrumeEnvController.Current!.Status = BrumeEnvStatus.Visit;
        Assert.Empty(HuntScriptSteps.Hidden());
        BrumeEnvController.Current.Status = BrumeEnvStatus.Normal;
        Assert.Equal(7, HuntScriptSteps.Hidden().Count);
        // Finishing this task opens the island, which makes it the newest map.
        EventPlayer.User.GetTaskInfo("T_AtticSailToIsland").SetStatus(orvel.game.TaskStatus.Finish, false);
        foreach (var (map, ducks) in ((MapType, int)[])[(MapType.Island, 7), (MapType.House, 0), (MapType.Island, 7)])
        {
            BrumeEnvController.Current.ChangeMap(map.ToString(), null);
            player.Settle();
            // Counted by the map they hang on, so that ducks left on the other map would not be
            // mistaken for new ones.
            Assert.Equal(ducks, HuntScriptSteps.Hidden().Count(hidden => hidden.Object.Parent!.Name == map.ToString()));
        }

        Find(player, 1);
    }

    [Theory]
    [InlineData(MapType.House)]
    [InlineData(MapType.Island)]
    public void Whatever_other_events_park_on_the_map_a_click_finds_each_duckling(MapType map)
    {
        using var player = new EventPlayer(Type, map: map);
        HuntAndTruckBoxes.Truck(0);
        SampleEvent.Run<BalloonActivityController>(ActivityType.DailyEvent_Balloon_A);
        SampleEvent.Run<ToyCarRacingActivityController>(ActivityType.ToyCarEvent);
        SampleEvent.Run<LuckyStreakActivityController>(LuckyStreakEvent.Kind);
        HideEverywhere(player);
        // Every spot is in use, so a single duck covered by another event's object would let the
        // wait in Find run out.
        Find(player, Layer.EggPoints.Length);
    }

    [Theory]
    [InlineData(MapType.House)]
    [InlineData(MapType.Island)]
    public void No_duckling_hides_under_a_button_of_a_squarish_window_that_shows_all_it_can(MapType map)
    {
        using var player = new EventPlayer(Type, map: map);
        player.World.Screen.Resize(1024, 820);
        HideEverywhere(player);
        // Taken after HideEverywhere, because that loads the map scene again.
        var camera = MapManager.Current!.mapCamera;
        camera.SetOrthographicSize(camera.viewSize.MaxSize);
        Find(player, Layer.EggPoints.Length);
    }

    [Fact]
    public void An_egg_is_shown_when_it_has_landed_and_a_won_fifth_pays_one_hour()
    {
        using var player = new EventPlayer(Type);
        // The egg hunt stands in for the ducks in the test calendar, so they are removed first.
        Ducks.Kill();
        Assert.Null(ActivityManager.Instance.GetController(ActivityType.EasterDay, true));
        HuntScriptSteps.BeginEggHunt(10);
        player.Settle();
        var hunt = EasterDayActivityController.Current!;
        var count = EasterDayActivityEntry.Instance!.counter!.text;
        Find(player, 1);
        // The model counts the egg at once, but the label still shows 0 while it is flying.
        Assert.Equal((1, HuntParts.CountText(0)), (hunt.userModel.eggsCount, count.Text));
        Find(player, 3);
        player.Await(() => EasterDayActivityMapEggFly.instanceCount == 0);
        Assert.Equal(HuntParts.CountText(4), count.Text);

        player.WinLevel();
        // The level brings the fifth egg. The full set takes the count back to 0, is kept as the
        // last count of 5, and pays one hour.
        Assert.Equal((0, 5, 1), (hunt.userModel.eggsCount, hunt.userModel.lastEggsCount, Hours));
        var copy = new EasterDayActivityUserModel();
        copy.DeserializeFromJson(hunt.userModel.SerializeToJson());
        Assert.Equal(hunt.userModel.eggsSkin, copy.eggsSkin);

        // These are the ten hours given to BeginEggHunt, so the hunt is over and its hiding spots
        // are forgotten.
        player.Pass(10);
        player.Settle();
        Assert.True(hunt.userModel is { isClosed: true, isCloseCutsceneFinished: true });
        Assert.False(Preferences.Current.HasKey(MapEggManager.prefsKey));
    }

    [Fact]
    public void The_heart_of_an_egg_found_in_the_last_second_comes_before_all_goodbyes()
    {
        using var player = new EventPlayer(ActivityType.EasterDay);
        var streak = SampleEvent.Run<LuckyStreakActivityController>(LuckyStreakEvent.Kind);
        // With four eggs already counted, the next find completes the set and earns the heart.
        EasterDayActivityController.Current!.userModel.eggsCount = 4;
        Find(player, 1);
        // Both events close while the heart is still to be shown, so two goodbyes are waiting
        // behind it.
        EasterDayActivityController.Current.Close(false);
        streak.Close(false);
        player.Await(() => player.Driver.CanTap("continueWord"));
        Assert.False(CutsceneManager.IsBlocking);
        player.Tap("continueWord");
        player.Await(() => CutsceneManager.IsBlocking);
    }

    [Theory]
    [InlineData(MapType.House)]
    [InlineData(MapType.Island)]
    public void Lunetta_and_Barnaby_stand_beside_the_hare_on_either_map(MapType map)
    {
        // Not settled, because settling would press through the opening scene in which they stand
        // there.
        using var player = new EventPlayer(ActivityType.EasterDay, settles: false, map: map);
        player.Await(() => player.Driver.CanTap("buttonSkip"));
        player.Driver.Wait(2);
        var hare = MapManager.Current!.FindPlace(HuntVisitorEvent.Place)!.Position;
        Assert.All(["C1", "C3"], person => Assert.InRange(
            Vector3.Distance(MapManager.Current!.GetMapCharactorObject(person)!.Object.Position, hare), 0, 2));
    }

    /// <summary>
    /// Writes every spot as unfound, for three spots "0|1|2", and comes home so that the map is
    /// built from that record.
    /// </summary>
    private static void HideEverywhere(EventPlayer player)
    {
        Preferences.Current.SetString(
            FindDucksActivityMapDucksManager.prefsKey, string.Join('|', Enumerable.Range(0, Layer.EggPoints.Length)));
        player.ComeHome();
    }

    /// <summary>
    /// Searches one duck or egg after another, each on the map current at that moment. A search
    /// that does not end within 30 seconds fails the test.
    /// </summary>
    private static void Find(EventPlayer player, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var search = MapManager.Current!.StartRoutine(HuntScriptSteps.FindOne());
            player.Await(() => search.IsOver);
        }
    }
}
