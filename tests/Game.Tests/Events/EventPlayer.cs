namespace Game.Tests.Events;

/// <summary>
/// A player at home in the whole game, unseen, with a calendar of events on that no change of the shipped one moves. Any logged
/// error fails the test.
/// </summary>
internal sealed class EventPlayer : IDisposable
{
    private const string PlayButton = "MapUINormal/Content/Play/Content";

    private static readonly string[] Rota =
    [
        Turn(LuckyStreakEvent.Kind, 0, 4), Turn(ActivityType.DailyEvent_FoodTruck_A, 4, 5, "T_EntranceMendFloor"),
        Turn(ActivityType.DailyEvent_Balloon_A, 9, 5), Turn(ActivityType.DailyEvent_Ducks, 14, 4),
        Turn(LuckyStreakEvent.Kind, 15, 3), Turn(ActivityType.ToyCarEvent, 18, 5),
        Turn(BeachPartyEvent.Kind, 23, 5, "T_GardenLibraryCutIvy", """ "insteadOf": "DailyEvent_FoodTruck_A" """),
        Turn(ActivityType.DailyEvent_FoodTruck_A, 23, 5, "T_EntranceMendFloor"),
        Turn(SaveMoneyEvent.Kind, 1, 3, "", """ "needsStore": true """),
        Turn(SaveMoneyEvent.Kind, 24, 4, "", """ "needsStore": true """),
        Turn(ActivityType.EasterDay, 0, 14, more: """ "beforeEaster": 14, "insteadOf": "DailyEvent_Ducks" """),
    ];

    private readonly bool _isShipped;
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("kestrand-test-");
    private readonly List<string> _complaints = [];

    /// <summary>Arrives at home at noon of the event's first day, and presses through its opening unless told not to.</summary>
    /// <param name="asShipped">Follows the calendar that players have.</param>
    public EventPlayer(ActivityType type, bool settles = true, MapType map = MapType.House, bool asShipped = false)
    {
        _isShipped = asShipped;
        Launch(null);
        EventScriptSteps.GoToRunOf(type);
        if (map == MapType.Island)
        {
            User.GetTaskInfo("T_AtticSailToIsland").SetStatus(orvel.game.TaskStatus.Finish, false);
            User.CurrentMap = map;
            Restart();
        }

        if (settles) Settle();
        else Tap("Btn_Play");
    }

    public World World { get; private set; } = null!;

    public WorldDriver Driver { get; private set; } = null!;

    /// <summary>What <see cref="Settle"/> presses before anything else.</summary>
    public List<string> Buttons { get; } = [];

    public static UserModel User => GameManager.Instance.User!;

    private bool IsAtRest(string button) =>
        GameManager.Instance.CanShowNoticeBox() && !ActivityEntry.ShowsGain && Driver.CanTap(button);

    public void Await(Func<bool> condition, double seconds = 30) =>
        Assert.True(Driver.Until(condition, seconds), "It never happens. " + string.Join('\n', _complaints));

    /// <summary>Waits for a button, lets its box come to rest, and presses it.</summary>
    public void Tap(string target)
    {
        Assert.True(Driver.Until(target, 30), $"\"{target}\" never comes. " + string.Join('\n', _complaints));
        Driver.Wait(1);
        Driver.Tap(target);
    }

    /// <summary>Answers the question with this button by the back key.</summary>
    public void EscapeFrom(string button)
    {
        Await(() => Driver.CanTap(button));
        Driver.Wait(1);
        World.Input.ReleaseKey(Key.Escape);
        Await(() => !Driver.IsThere(button), 2);
    }

    /// <summary>
    /// Presses through scenes, prizes and boxes until the home has been at rest for longer than a tick of the events.
    /// </summary>
    public void Settle(string restingButton = PlayButton)
    {
        for (int calm = 0, round = 0; calm < 5; round++)
        {
            if (round == 400) Assert.Fail($"The home does not come to rest: {Describe()}. " + string.Join('\n', _complaints));
            calm = IsAtRest(restingButton) ? calm + 1 : 0;
            if (calm == 0 && Buttons.Concat(HomeScriptSteps.WaysOn).FirstOrDefault(Driver.CanTap) is { } button)
            {
                Driver.Tap(button);
            }

            Driver.Wait(0.3);
        }
    }

    /// <summary>Presses on like <see cref="Settle"/>, but only until a gift lies open.</summary>
    public void PressOnToGift()
    {
        for (var round = 0; !Driver.CanTap("continueView"); round++)
        {
            if (round == 400) Assert.Fail($"No gift comes: {Describe()}.");
            if (HomeScriptSteps.WaysOn.FirstOrDefault(way => way != "CloseButton" && Driver.CanTap(way)) is { } button)
            {
                Driver.Tap(button);
            }

            Driver.Wait(0.3);
        }
    }

    /// <summary>Into the next level, without the start box, until play has begun.</summary>
    public LevelController StartLevel()
    {
        GameConfig.Instance.enableTutor = false;
        var before = LevelController.Current;
        GameManager.Instance.GotoLevelScene(User.LevelStatus.Level);
        Await(() => LevelController.Current is { } level && level != before && level.IsOperatable(true));
        return LevelController.Current!;
    }

    /// <summary>The same by clicks, from the home or by way of the level select.</summary>
    public LevelController PressIntoLevel(bool fromSelect)
    {
        GameConfig.Instance.enableTutor = false;
        if (fromSelect)
        {
            Tap("MapUINormal/Content/LevelSelect/Content");
            Tap("BTN_Play");
        }
        else
        {
            Tap(BeachPartyEvent.IsOnBeach ? "levelBtn" : PlayButton);
        }

        Tap("buttonPlay");
        Await(() =>
        {
            // The beach introduces its obstacles.
            if (Driver.CanTap("continueButton")) Driver.Tap("continueButton");
            return GameManager.Instance.isLevelScene && LevelController.Current?.IsOperatable(true) == true;
        });
        return LevelController.Current!;
    }

    /// <summary>Wins with the mouse, and with moves to spare.</summary>
    public void PlayToTheBonus(LevelController level)
    {
        level.level.moves = 60;
        var play = level.StartRoutine(new MousePlayer(level).PlayOut());
        Await(() => play.IsOver, 600);
        Assert.Equal(LevelPlayStep.JammingTime, level.PlayStep);
    }

    public void WinLevel()
    {
        StartLevel().CheatWin();
        Settle();
    }

    public void LoseLevel()
    {
        StartLevel().LevelEndWithFailure();
        ComeHome();
    }

    public void ComeHome()
    {
        GameManager.Instance.GotoMapScene();
        Settle();
    }

    /// <summary>Moves the device's clock, forward or back.</summary>
    public void Pass(double hours) => World.Clock.UtcNow = World.Clock.UtcNow.AddHours(hours);

    /// <summary>
    /// Ends the program without warning, and starts it so many hours later from what was saved. It stops at the title.
    /// </summary>
    public void Restart(double hoursLater = 0, bool saves = true)
    {
        if (saves) GameManager.Instance.SaveData();
        var time = World.Clock.UtcNow.AddHours(hoursLater);
        var hasStore = IPublisherServices.Current != null;
        World.Dispose();
        Launch(time);
        TestPublisher.Switch(hasStore);
    }

    public void Dispose()
    {
        World.Dispose();
        _folder.Delete(true);
        Assert.Empty(_complaints);
    }

    private static string Turn(
        ActivityType type, int day, int days, string task = "T_EntranceGreetVisitor", string more = """ "insteadOf": "" """) =>
        $$"""{"type": "{{type}}", "day": {{day}}, "days": {{days}}, "level": 11, "task": "{{task}}", {{more}}}""";

    private string Describe() =>
        $"{World.Clock.UtcNow:s}, {GameManager.Instance.CurrSceneType}, {BrumeEnvController.Current?.Status}, "
        + $"boxes [{string.Join(", ", OpenBoxes())}], "
        + string.Join(", ", ActivityManager.Instance.Controllers.Select(each =>
            $"{each.Key} {each.Value.GetActivityStatus()} (animates: {ActivityEntry.Of(each.Key)?.isPlayingAnim})"));

    private IEnumerable<string> OpenBoxes() =>
        World.Scenes.All.SelectMany(scene => scene.Roots)
            .SelectMany(root => root.GetComponentsInChildren<PopupPanel>()).Select(box => box.Object.Name);

    private void Launch(DateTime? time)
    {
        World = new() { Log = { Rethrows = true }, Folders = { Data = _folder.FullName } };
        World.Log.Written += (level, text) => _complaints.AddRange(level == LogLevel.Error ? [text] : []);
        World.Chance.Seed(5);
        if (time is { } now) World.Clock.UtcNow = now;
        Driver = new(World);
        EventCalendar.Current.IsFollowed = true;
        WorkshopStart.Run(World, FileAssetStore.Find());
        Assert.True(Driver.Until(static () => Launcher.active, 60));
        if (!_isShipped) EventCalendar.Current.Read(Rota.Select(static row => (row, CustomJSON.Deserialize(row, false)!)));
    }
}
