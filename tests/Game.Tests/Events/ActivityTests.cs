/*
 * Checks the life of timed events: when a run starts, how its time is counted, how it closes and
 * what is saved of it. Define feeds a definition to the manager, which builds a controller through
 * the factories set in the constructor. The calendar reads _now, so a test moves the date by
 * changing that field, while World.Run and Refresh let the manager react. The window lasts one day
 * from Opens to Ends, and two plain controllers stand for real events.
 */
using Game.Tests.Economy;
using Game.Tests.Player;

namespace Game.Tests.Events;

public sealed class ActivityTests : EconomyTestBase
{
    private const ActivityType Ducks = ActivityType.DailyEvent_Ducks, Truck = ActivityType.DailyEvent_FoodTruck_A;
    private const long Opens = 1_800_000_000, Ends = Opens + 86400;

    private long _now = Opens;

    public ActivityTests()
    {
        // Reads the field at each call, so a change of _now counts at once.
        World.Clock.Calendar = () => DateTime.UnixEpoch.AddSeconds(_now);
        Events.Factory[Ducks] = () => new Plain(Ducks);
        Events.Factory[Truck] = () => new Plain(Truck);
        Events.OnGameInited();

        // The rules ask only which scene is the current one.
        typeof(GameManager).GetProperty(nameof(GameManager.CurrSceneType))!.SetValue(GameManager.Instance, SceneType.AreaScene);
    }

    private static ActivityManager Events => ActivityManager.Instance;

    /// <summary>
    /// The first second belongs to the window and the last does not: Opens starts the run, Ends
    /// finds it closed. A player below the required level gets Opened in place of Started.
    /// </summary>
    [Theory]
    [InlineData(Opens, 0, ActivityStatus.Started)]
    [InlineData(Opens, 50, ActivityStatus.Opened)]
    [InlineData(Opens - 1, 0, ActivityStatus.Closed)]
    [InlineData(Ends, 0, ActivityStatus.Closed)]
    public void A_run_starts_inside_its_window_for_a_player_who_is_far_enough(long now, int level, ActivityStatus status)
    {
        _now = now;
        Define(Ducks, 7, level: level);
        Assert.Equal(status, Events.GetActivityStatus(Ducks));
    }

    /// <summary>
    /// Of 1800 seconds, 600 pass by the clock and 1200 remain. After the clock is set back, only
    /// the second given to Refresh counts, which leaves 1199 and not more. The jump of 2400 then
    /// uses up the rest.
    /// </summary>
    [Fact]
    public void A_clock_set_ahead_costs_time_and_one_set_back_gives_none()
    {
        Define(Ducks, 7, minutes: 30);
        var ducks = Events.GetController(Ducks)!;
        _now += 600;
        ducks.Refresh(1);
        Assert.Equal(1200, Events.GetTimeLeft(Ducks));

        _now = Opens;
        ducks.Refresh(1);
        BrumeEnvController.OnLoadingFinished();
        Assert.Equal(1199, Events.GetTimeLeft(Ducks));

        _now += 2400;
        BrumeEnvController.OnLoadingFinished();
        // The run is first only out of time; it closes while the world goes on.
        Assert.Equal(ActivityStatus.TimeUp, ducks.GetActivityStatus());
        World.Run(1.5f);
        Assert.Equal(ActivityStatus.Closed, ducks.GetActivityStatus());
    }

    [Fact]
    public void A_pause_is_charged_at_once_and_only_once()
    {
        // The stopwatch follows the same field, so the pause is seen by both clocks and could be
        // charged twice. 1800 - 600 must give 1200 right after the pause, and one second later
        // 1199, not 599.
        World.Clock.Stopwatch = () => TimeSpan.FromSeconds(_now);
        Define(Ducks, 7, minutes: 30);
        BrumeEnvController.OnLoadingFinished();
        World.SetPaused(true);
        _now += 600;
        World.SetPaused(false);
        Assert.Equal(1200, Events.GetTimeLeft(Ducks));
        _now++;
        World.Run(1.1);
        Assert.Equal(1199, Events.GetTimeLeft(Ducks));
    }

    /// <summary>
    /// The record of run 7 stays behind with its end marks set, and it is what keeps the same run
    /// from starting again. Resetting the player removes that record, so the run may start anew.
    /// </summary>
    [Fact]
    public void A_copy_from_the_server_ends_the_runs_and_a_new_player_may_have_them_again()
    {
        Define(Ducks, 7);
        EventManager.ExecuteEvent(UserModel.ServerOverriderEvent);
        var record = Events.GetActivityUserModel()!.GetActivityData(7)!;
        Assert.Equal(
            (true, true, true),
            (record.GetBool("isClosed", false), record.GetBool("isCloseCutsceneFinished", false),
                record.GetBool("hasSentMail", false)));
        Define(Ducks, 7);
        Assert.Null(Events.GetController(Ducks));

        User.Reset();
        Define(Ducks, 7);
        Assert.Equal(ActivityStatus.Started, Events.GetActivityStatus(Ducks));
    }

    [Fact]
    public void A_newer_run_closes_the_old_one_which_never_comes_back()
    {
        Define(Ducks, 7);
        Events.GetUserModel(Ducks)!.isOpenCutsceneTriggered = true;
        // Only id 9 is reported as unknown: 7 has been played, and the entry of type 2 is left
        // out.
        var unknown = Events.OnResponseActivityList(Rows(
            $"[{{'type':'{Ducks}','activityID':9}},{{'type':'{Ducks}','activityID':7}},{{'type':'2','activityID':3}}]"));

        Assert.Equal([9], unknown);
        Assert.Equal(Opens, Events.GetLastCloseUserModel<State>(Ducks)!.startTime);
        Define(Ducks, 7);
        Assert.Null(Events.GetController(Ducks));
    }

    [Fact]
    public void A_run_goes_on_from_the_saved_document_and_stays_out_of_the_servers_copy()
    {
        Define(Ducks, 7, minutes: 30);
        Events.GetUserModel(Ducks)!.isCompleted = true;
        var section = Events.GetActivityUserModel()!;
        var saved = section.SerializeToJson(UserDataSerializeType.Local).ToString();
        Assert.Equal(0, section.SerializeToJson(UserDataSerializeType.ServerFull).count);

        // Controllers and section are both emptied, so whatever is found afterwards can only come
        // from the saved text. Of 1800 seconds 100 have passed, which leaves 1700.
        Events.Controllers.Clear();
        section.Reset();
        section.DeserializeFromJson(CustomJSON.Deserialize(saved, false), UserDataDeserializeType.Local);
        _now += 100;
        Define(Ducks, 7, minutes: 30);
        Assert.Equal((ActivityStatus.Completed, 1700d), (Events.GetActivityStatus(Ducks), Events.GetTimeLeft(Ducks)));
    }

    [Fact]
    public void What_was_handed_to_the_writer_does_not_change_any_more()
    {
        Define(Ducks, 7);
        var section = Events.GetActivityUserModel()!;
        var saved = section.SerializeToJson(UserDataSerializeType.Local);
        Events.GetUserModel(Ducks)!.isCompleted = true;
        section.RefreshRecords();
        // The default is true, so the check fails not only if the copy was changed but also if the
        // value is missing from it.
        Assert.False(saved.Get("7")!.GetBool("isCompleted", true));
    }

    /// <summary>However little an event says about its button.</summary>
    [Fact]
    public void Every_event_keeps_its_side_button_up_to_date()
    {
        var button = new SceneObject("button").AddComponent(new SideButton());
        Define(Ducks, 7, minutes: 30);
        Assert.Equal(ActivityStatus.Started, button.Shown);
        Events.GetController(Ducks)!.Close(false);
        Assert.Equal(ActivityStatus.Closed, button.Shown);
    }

    /// <summary>
    /// Both definitions have the same window; what differs is the second at which each run began
    /// for the player.
    /// </summary>
    [Fact]
    public void The_event_that_began_last_decorates_the_play_button()
    {
        Define(Ducks, 7);
        _now++;
        Define(Truck, 8);
        Assert.Equal((false, true), (Events.GetIsShowLvBtnDeco(Ducks), Events.GetIsShowLvBtnDeco(Truck)));
    }

    [Fact]
    public void Coming_home_asks_the_server_and_asks_for_each_definition_only_once()
    {
        var server = new ScriptedServer();
        World.SetSingle<IGameServer>(server);
        var run = $$"""[{"type":"{{Ducks}}","activityID":7,"startAt":{{Opens}},"endAt":{{Ends}},"duration":-1}]""";

        BrumeEnvController.OnLoadingFinished();
        server.Answer($"\"activityIDs\":{run}");
        server.Answer($"\"activities\":{run},\"serverTime\":{Opens}");
        // With a duration of -1 the run lasts to the end of the window, 24 hours away, and the
        // notice is due one hour before: 23 * 3600 seconds.
        Assert.Equal([23 * 3600], NotificationManager.Instance.GetNotificationDelaySec(NotificationManager.EVENT_NEAR_FINISH));

        BrumeEnvController.OnLoadingFinished();
        server.Answer($"\"activityIDs\":{run}");
        // An empty Waiting shows that the known id led to no second request for its definition.
        Assert.Equal(("", ActivityStatus.Started), (server.Waiting, Events.GetActivityStatus(Ducks)));

        BrumeEnvController.OnLoadingFinished();
        // A run that the server no longer lists is closed, although its window is still open.
        server.Answer("\"activityIDs\":[]");
        Assert.Equal(ActivityStatus.Closed, Events.GetActivityStatus(Ducks));
    }

    /// <summary>
    /// Puts the definition into the stored data as well as into the update. Calling it again with
    /// the same id is how the tests try to bring a run back.
    /// </summary>
    private void Define(ActivityType type, int id, int minutes = -1, int level = 0)
    {
        var definition =
            Rows($"[{{'type':'{type}','activityID':{id},'startAt':{Opens},'endAt':{Ends},'duration':{minutes},'level':{level}}}]")
                .Single();
        Events.GetActivityConfigDataModel().Data.Add(definition);
        Events.UpdateActivitiesInfo([definition], _now);
    }

    private sealed class State : ActivityUserModel;

    private sealed class SideButton : ActivityEntry
    {
        public ActivityStatus? Shown { get; private set; }

        public override ActivityType GetActivityType() => Ducks;

        public override void UpdateView() => Shown = Events.GetActivityStatus(Ducks);
    }

    /// <summary>
    /// Each controller has its own state, and the factories make a new one per call, so nothing
    /// carries over from an earlier run except through the saved section.
    /// </summary>
    private sealed class Plain(ActivityType type) : ActivityController
    {
        private readonly State _state = new();

        public override ActivityType GetActivityType() => type;

        public override ActivityUserModel GetUserModel() => _state;

        public override void Init() => _state.Reset();

        protected override IReadOnlyList<string> GetABNames() => [];
    }
}
