/*
 * Tests the race models by calculation alone: times and scores are set by hand, the rivals are
 * refreshed and the results compared. The constructor gives each case a world with a UTC clock and
 * seeded chance, the real tables and a new user. Where exact scores matter, ReadCarTables or a
 * JSON text puts in rules whose lower and upper bounds are equal, which leaves nothing to chance.
 * The last two tests keep the real tables and judge many rounds together, because there the
 * rivals' luck is the subject.
 */
namespace Game.Tests.Events;

/// <summary>The tables, saved states and rivals of the two races, without a home.</summary>
public sealed class RaceRulesTests : IDisposable
{
    private const long Hour = 3600;
    private const long Day = 24 * Hour;

    /// <summary>03:00, in the zone of these tests.</summary>
    private const long Dawn = (20000 * Day) + (3 * Hour);

    /// <summary>
    /// The zone has to be UTC for Dawn to fall on 03:00, where the races' day changes.
    /// </summary>
    private readonly World _world = new() { Log = { Rethrows = true }, Clock = { Zone = TimeZoneInfo.Utc } };
    private readonly List<string> _complaints = [];

    /// <summary>
    /// The order matters: the log is heard before anything can complain, the asset store is chosen
    /// before the config is loaded from it, and the user comes last, ready for the models.
    /// </summary>
    public RaceRulesTests()
    {
        _world.Log.Written += (level, text) => _complaints.AddRange(level == LogLevel.Error ? [text] : []);
        // A fixed seed makes the draws repeatable, and with them the percentages that are tested
        // below.
        _world.Chance.Seed(1);
        AssetStore.Use(FileAssetStore.Find());
        GameConfig.Instance.LoadNow();
        GameManager.Instance.User = UserModel.Create(true);
    }

    /// <summary>
    /// Makes a new config at each use, running from Dawn to 120 hours later.
    /// </summary>
    private static ActivityConfig FiveDays
    {
        get
        {
            var config = new ActivityConfig();
            config.DeserializeFromJson(Json($$"""{"startAt":{{Dawn}},"endAt":{{Dawn + (5 * Day)}},"duration":-1}"""));
            return config;
        }
    }

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// With these tables a step takes an hour and brings 1 x 2 points, at most five times a day.
    /// Steps count from the 03:00 before the start, so a race begun at hour 12 has its 10 points at
    /// once, while 2.99 hours hold two full steps, or 4 points. Hour 24 adds the first step of the
    /// next day: 10 + 2 = 12. After 500 hours the count has stopped at hour 120: five days of five
    /// steps and the one at 120 make 26, or 52 points.
    /// </summary>
    [Theory]
    [InlineData(12, 12, 10)] // The quota is used up by the afternoon,
    [InlineData(12, 23.9, 10)]
    [InlineData(12, 24, 12)] // and the step that ends at 03:00 belongs to the new day.
    [InlineData(23, 23, 10)] // A start at 02:00 belongs to the day before.
    [InlineData(1, 2.99, 4)]
    [InlineData(12, 500, 52)] // Nobody drives on after the finish.
    public void A_toy_car_wins_its_quota_every_day(double startHours, double nowHours, int score)
    {
        ReadCarTables(60);
        var race = new ToyCarRacingActivityUserModel
        {
            config = FiveDays,
            startTime = Dawn + (long)(startHours * Hour),
            lastRefreshTime = Dawn + (long)(nowHours * Hour),
        };
        race.RefreshNPCs();
        Assert.All(race.npcs, npc => Assert.Equal(score, npc.score));
    }

    [Fact]
    public void A_rival_that_would_never_get_on_is_refused_and_a_race_that_never_began_is_not_run()
    {
        // No startTime is set, so this first refresh must leave the rivals alone.
        var race = new ToyCarRacingActivityUserModel { lastRefreshTime = Dawn };
        race.RefreshNPCs();
        // A refreshSpeed of 0 gives steps without length. It has to be reported as an error, which
        // the log hands to _complaints, and the rivals' lastRefreshTime must stay 0.
        ReadCarTables(0);
        race.startTime = Dawn;
        race.RefreshNPCs();
        Assert.Contains(_complaints, text => text.Contains("refreshSpeed"));
        Assert.All(race.npcs, npc => Assert.Equal(0, npc.lastRefreshTime));
    }

    /// <summary>
    /// The cup is noted in entry 3 of awardsGotLog. One rival gets the best score and the others
    /// stay at 0, so the last case is a tie of all five without a point.
    /// </summary>
    [Theory]
    [InlineData(50, 50, 1)]
    [InlineData(50, 51, 0)]
    [InlineData(0, 0, 0)]
    public void A_tie_wins_the_cup_but_standing_still_does_not(int score, int best, int entry)
    {
        var race = new ToyCarRacingActivityUserModel { score = score };
        race.npcs[2].score = best;
        race.UpdateTeamAwardLog();
        Assert.Equal(entry, race.awardsGotLog[3]);
    }

    [Theory]
    [InlineData(50, 0)]
    [InlineData(49, 2)]
    [InlineData(0, 4)]
    public void The_player_comes_in_before_equals_but_not_without_a_point(int score, int place)
    {
        var race = new ToyCarRacingActivityUserModel { carId = 2, score = score };
        // Puts two rivals one point ahead, but at most at 50. At 50 they are level with the
        // player, who comes first; at 49 both are ahead, which gives index 2; at 0 the other two
        // are level, yet the player still comes last.
        race.npcs[1].score = race.npcs[3].score = Math.Min(score + 1, 50);
        var finish = race.GetFinish();
        Assert.Equal(place, finish.Index().Single(car => car.Item.IsPlayer).Index);
        Assert.Equal([1, 2, 3, 4, 5], finish.Select(car => car.CarId).Order());
    }

    [Fact]
    public void The_race_screen_places_cars_and_fills_its_bar_by_score()
    {
        // Scores are spread evenly from 50 to 650 between the lowest and the highest: 20 lies a
        // quarter of the way from 10 to 50, so 50 + 600 / 4 = 200.
        Assert.Equal(
            [50, 200, 350, 500, 650], Enumerable.Range(1, 5).Select(n => ToyCarRacingActivityMainUI.PlaceOf(n * 10, 10, 50)));
        // Where lowest and highest are equal there is no span to divide by: all at zero stand at
        // 350, all level with points at 500.
        Assert.Equal((350, 500), (ToyCarRacingActivityMainUI.PlaceOf(0, 0, 0), ToyCarRacingActivityMainUI.PlaceOf(12, 12, 12)));
        // The bar is not in plain proportion, as 20 of 60 would be 333. Beyond the last mark it
        // stays full.
        Assert.Equal([0, 345, 1000],
            ((int[])[0, 20, 75]).Select(score => MathF.Round(1000 * ToyCarRacingActivityMainUI.ProgressOf(score, [10, 30, 60]))));
    }

    [Fact]
    public void Equal_totals_share_a_rank_and_the_earlier_stands_first()
    {
        var race = new BalloonActivityUserModel();
        race.DeserializeFromJson(Json("""
            {"bombCount":40,"lastGotBombTime":9,"npcData":[{"bombCount":20},{"bombCount":35},{"bombCount":40,
              "lastRefreshTime":8},{"bombCount":35}]}
            """));
        race.RefreshRankList();
        // The rival reached 40 at time 8 and the player at 9, so the player stands second but
        // shares rank 1. The two with 35 share rank 3, and the next rank is 5.
        Assert.Equal([1, 1, 3, 3, 5], race.rankList.Select(row => row.rank));
        // The saved text names no rank shown before, and the values then lie just beyond the five
        // rows: rank 6 and index 5.
        Assert.Equal((1, 6, 5), (race.selfRankListItemData.index, race.lastShownRank, race.lastShowIndex));
    }

    [Fact]
    public void A_balloon_tells_once_what_it_has_gained_since_it_was_last_seen()
    {
        var npc = new BalloonActivityUserModel.NPCModel();
        npc.DeserializeFromJson(Json("""{"bombCount":20}"""));
        // Without a saved seenBombCount the 20 points are not told as a gain. With 20 seen, 25
        // gives 5, and taking it marks it as seen, so the second call gives 0.
        Assert.Equal(0, npc.TakeGain());
        npc.DeserializeFromJson(Json("""{"bombCount":25,"seenBombCount":20}"""));
        Assert.Equal([5, 0], [npc.TakeGain(), npc.TakeGain()]);
    }

    /// <summary>
    /// At 150 percent a gain of 6 is added to the rival's own 4, which makes 10. A gain of 4 lies
    /// below comboJudgeBombCount 5 and adds nothing, nor does a gain of 6 at 80 percent. With a gap
    /// of 0 there are no steps at all.
    /// </summary>
    [Theory]
    [InlineData(30, 80, 0, 4)] // Four of its five steps count.
    [InlineData(30, 80, 6, 4)]
    [InlineData(30, 150, 6, 10)] // The combo adds the player's gain once,
    [InlineData(30, 150, 4, 4)] // and only a large one.
    [InlineData(0, 80, 0, 0)]
    public void A_balloon_gains_by_steps_and_by_combos(int gap, int percent, int playersGain, int total)
    {
        var npc = new BalloonActivityUserModel.NPCModel();
        npc.SetConf("a", new(Json($$"""
            {"minBombCountPerMission":1,"maxBombCountPerMission":1,"comboJudgeBombCount":5,
              "minComboBombPer":{{percent}},"maxComboBombPer":{{percent}},
             "refreshTimeGap":{{gap}},"minRefreshTimeDuration":120,"maxRefreshTimeDuration":120}
            """)));
        npc.RefreshBombCount(playersGain, Dawn + (3 * Hour), Dawn);
        Assert.Equal(total, npc.bombCount);
    }

    [Theory]
    [InlineData(0, 85)]
    [InlineData(5, 175)] // Two wins.
    [InlineData(9, 175)]
    public void Whoever_joins_in_the_evening_can_still_catch_up(int winsYesterday, int lead)
    {
        GameManager.Instance.User!.GetDataModel<DailyPassLevelCountUserModel>()!.CheatSetDailyPassLevelCount($"{winsYesterday}");
        for (var round = 0; round < 50; round++)
        {
            var evening = Dawn + (17 * Hour);
            // Start and refresh fall on the same moment, 20:00, so the scores are what the rivals
            // are given for the hours before the player joined.
            var race = new ToyCarRacingActivityUserModel { config = FiveDays, startTime = evening, lastRefreshTime = evening };
            race.RefreshNPCs();
            Assert.All(race.npcs, npc => Assert.InRange(npc.score, 0, lead));
        }
    }

    /// <summary>
    /// The robot's won levels from 12 to 99 bring 61 red sweets give or take 17, and 20 special pieces give or take 6.
    /// </summary>
    [Fact]
    public void Five_wins_a_day_end_near_the_top_but_not_always_first()
    {
        foreach (var wins in (int[])[2, 5, 9])
        {
            GameManager.Instance.User!.GetDataModel<DailyPassLevelCountUserModel>()!.CheatSetDailyPassLevelCount($"{wins}");
            var cars = new List<int>();
            var balloons = new List<int>();
            // Two hundred rounds, so half of a count is its percentage: 120 first places make 60
            // percent.
            for (var round = 0; round < 200; round++)
            {
                var car = new ToyCarRacingActivityUserModel
                {
                    config = FiveDays,
                    startTime = Dawn + (9 * Hour),
                    lastRefreshTime = Dawn + (5 * Day),
                };
                car.RefreshNPCs();
                // The upper bound is left out: 32 to 90 has a mean of 61 and a spread of 17, as
                // stated above. Likewise 10 to 30 for the balloons gives 20 and 6.
                var score = Enumerable.Range(0, 5 * wins).Sum(_ => _world.Chance.Int(32, 91));
                // Counts the rivals strictly ahead, so a tie goes to the player.
                cars.Add(1 + car.npcs.Count(npc => npc.score > score));

                var balloon = new BalloonActivityUserModel { config = FiveDays, startTime = Dawn + (9 * Hour) };
                for (var win = 0; win < 5 * wins; win++)
                {
                    // The whole-number division finds the day: with five wins a day, win 7 belongs
                    // to day 1. The wins of a day are entered at 18:00.
                    balloon.lastRefreshTime = Dawn + (win / wins * Day) + (15 * Hour);
                    balloon.bombCache = _world.Chance.Int(10, 31);
                    balloon.OnBombCountChanged();
                }

                // A day past the end, so that the rivals have run their full course before the
                // ranks are read.
                balloon.lastRefreshTime = Dawn + (6 * Day);
                balloon.RefreshRankList();
                balloons.Add(balloon.selfRankListItemData.rank);
            }

            foreach (var (name, ranks) in ((string, List<int>)[])[("cars", cars), ("balloons", balloons)])
            {
                var first = ranks.Count(rank => rank == 1) / 2;
                var podium = ranks.Count(rank => rank <= 3) / 2;
                TestContext.Current.TestOutputHelper?.WriteLine(
                    $"{name}, {wins} wins a day: first {first} %, first three {podium} %, mean rank {ranks.Average():F1}");
                // The results for two and nine wins are printed for comparison and not judged.
                if (wins == 5)
                {
                    Assert.True(
                        first is >= 30 and <= 75 && podium >= 85, $"{name}: {first} % first, {podium} % among the first three");
                }
            }
        }
    }

    private static CustomJSONObject Json(string text) => CustomJSON.Deserialize(text, false)!;

    /// <summary>
    /// Replaces the car tables with the fewest rows a race needs. The four rivals share the group
    /// "a", whose equal bounds fix five wins a day and one pillow a win; v0 doubles the points.
    /// Tables not named here are left empty.
    /// </summary>
    private static void ReadCarTables(int refreshSpeed) => ToyCarActivityConfig.Current.Read((table, _) => table switch
    {
        "CommonConf" => [("scoreMagnification", Json("""{"v0":2}"""))],
        "PlayerGroup" => [("all", Json("""{"NPCGroup1":"a","NPCGroup2":"a","NPCGroup3":"a","NPCGroup4":"a"}"""))],
        "NPCGroup" => [
            ("a",
                Json(
                    $$"""{"minDailyPass":5,"maxDailyPass":5,"minPillowCountPerMission":1,"maxPillowCountPerMission":1,"""
                        + $$""" "refreshSpeed":{{refreshSpeed}}}"""))],
        _ => [],
    });
}
