using Game.Tests.Map;
using orvel.game;
using Stage;
using Stage.MonoGame;
using TaskStatus = orvel.game.TaskStatus;

namespace Benchmarks;

/// <summary>
/// One player's whole game, by the mouse alone: every level, every task, then bonus levels until eight weeks are over. The
/// program is ended without warning at random moments. Any logged error ends the life, and so does a star that is lost or paid
/// twice.
/// </summary>
internal sealed class LongLife(int seed, bool restarts) : IDisposable
{
    private const string Play = "MapUINormal/Content/Play/Content", Tasks = "MapUINormal/Content/Home/Content";
    private const int Levels = 100, Days = 2 * EventCalendar.RotaDays, HoursAnAttempt = 5, FramesBetweenRestarts = 20_000;

    /// <summary>What gives a lost level up, after what leads on anyway.</summary>
    private static readonly string[] WaysHome =
        [.. HomeScriptSteps.WaysOn, "buttonClaim", "buttonQuit", "buttonLeave", "buttonGiveUp", "buttonClose",
            BeachScriptSteps.HomeButton];

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("kestrand-life-");
    private readonly Random _dice = new(seed);
    private readonly List<string> _errors = [];
    private World _world = null!;
    private WorldDriver _driver = null!;
    private (int Level, int Tasks, int Gifts) _reached;
    private int _attempts, _launches, _coins;
    private long _frames;

    /// <summary>How wrong the device's clock is since the last start. Every fourth start has a wrong one.</summary>
    private int _daysAhead;

    /// <summary>Where the program was killed since the player last was at rest, and what he had then.</summary>
    private (string Place, Dictionary<string, int> Owned)? _killed;

    /// <summary>What events count, each with what is won but not counted yet.</summary>
    private static readonly (string Name, string[] Fields)[] Counted =
    [
        ("ducks", ["ducksCount", "ducksCache"]), ("pieces", ["bombCount", "bombCache"]), ("points", ["score"]),
        ("coins in the pot", ["money"]), ("scoops", ["foodCount"]), ("wins in a row", ["streakCount"]),
    ];

    private static UserModel User => GameManager.Instance.User!;

    private bool IsAtRest => GameManager.Instance.CanShowNoticeBox() && !ActivityEntry.hasAnimatingEntry && _driver.CanTap(Play);

    /// <summary>Lives one life, and tells where it broke off. True where it did not.</summary>
    public static bool Try(int seed, bool restarts, Action<LongLife> live)
    {
        using var life = new LongLife(seed, restarts);
        try
        {
            live(life);
            return true;
        }
        catch (Exception fault)
        {
            Console.WriteLine($"{life.Describe()}\n{fault}");
            return false;
        }
    }

    public void Live()
    {
        var birth = new DateTime(2027, 3, 1, 9, 0, 0, DateTimeKind.Utc);
        Launch(birth);
        for (var told = -1; _reached.Tasks < TaskConfig.Current.items.Count || Day() < Days;)
        {
            try
            {
                ComeToRest();
                Check();
                if (told < Day() / 4) Tell(4 * (told = Day() / 4));
                if (NextTask() is { } task) Build(task);
                else Attempt();
            }
            catch (OperationCanceledException)
            {
                _killed ??= (Where(), Belongings());
                var now = _world.Clock.UtcNow.AddDays(-_daysAhead);
                _world.Dispose();
                _daysAhead = _dice.Next(4) == 0 ? _dice.Next(-40, 41) : 0;
                Launch(now.AddMinutes(_dice.Next(1, 90)).AddDays(_daysAhead));
            }
        }

        Tell(Day());

        int Day() => (_world.Clock.UtcNow - birth).Days - _daysAhead;

        void Tell(int day)
        {
            var hours = _frames / 216_000.0;
            var memory = GC.GetTotalMemory(true) >> 20;
            Console.WriteLine(
                $"day {day,2}: {_reached.Level} levels, {hours:0.0} h played, {_attempts} attempts, {_reached.Tasks} tasks, "
                    + $"{User.Cash} coins, {_launches} starts, {memory} MB in use");
        }
    }

    /// <summary>
    /// Random input on whatever screen it leads to, with a player who is so far that all is open. Afterwards the home must be
    /// reached.
    /// </summary>
    public void Fidget(int rounds)
    {
        Launch(new DateTime(2027, 3, 1, 9, 0, 0, DateTimeKind.Utc).AddDays(_dice.Next(EventCalendar.RotaDays)));
        foreach (var story in EventConfig.Current.Items) User.SetEventIsPlayed(story.id);
        foreach (var task in TaskConfig.Current.items.Keys.Take(_dice.Next(8, 70)))
        {
            User.GetTaskInfo(task).SetStatus(TaskStatus.Finish, false);
        }

        User.LevelStatus.Reset(_dice.Next(15, Levels));
        User.CashBase = 5000;
        User.StarInfo.Base = 20;
        var player = new RestlessPlayer(_world, _dice);
        for (var round = 0; round < rounds; round++)
        {
            for (var turn = _dice.Next(20, 120); turn > 0; turn--) player.Act();
            ComeToRest();
            Pass(_dice.Next(12));
        }
    }

    /// <summary>Where the player is, with a picture of it: for the report of a fault.</summary>
    private string Describe()
    {
        var picture = Path.Combine(Path.GetTempPath(), $"kestrand-life-{seed}.png");
        OffscreenStage.Shared.Take(_world).Save(picture);
        return $"{Where()}; see {picture}";
    }

    private string Where() =>
        $"Seed {seed}, {_world.Clock.UtcNow:s}, level {User.CurrMaxLevel + 1}, {GameManager.Instance.CurrSceneType}, " +
            $"{BrumeEnvController.Current?.Status}{LevelController.Current?.PlayStep}";

    public void Dispose()
    {
        _world.Dispose();
        _folder.Delete(true);
    }

    /// <summary>
    /// What a player would miss: the purse, with what a won level still owes, and what the events have counted.
    /// </summary>
    private static Dictionary<string, int> Belongings()
    {
        var owned = new Dictionary<string, int>
        {
            ["coins"] = User.Cash + (User.OpenWin?.Coins ?? 0),
            ["stars ever won"] = User.CurrMaxLevel,
            ["tasks"] = User.GetTasks(TaskStatus.Build, TaskStatus.Finish).Count,
            ["letters"] = MailManager.current.MailCount,
        };
        var events = ActivityManager.Instance.GetActivityUserModel()!;
        events.RefreshRecords();
        foreach (var (id, record) in events.Data.dict!)
        {
            foreach (var (name, fields) in Counted) owned[$"{name} of {id}"] = fields.Sum(field => record!.GetInt(field, 0));
        }

        return owned;
    }

    private static string? NextTask() =>
        User.GetTasks(TaskStatus.Build).FirstOrDefault(task => User.GetTaskInfo(task).SpeedUpCost == 0)
        ?? User.GetTasks(TaskStatus.Active)
            .FirstOrDefault(task => TaskConfig.Current.GetItem(task)!.starCost <= User.StarInfo.Star);

    private void Launch(DateTime now)
    {
        _world = new() { Log = { Rethrows = true }, Folders = { Data = _folder.FullName }, Clock = { UtcNow = now } };
        _world.Log.Written += (level, text) => _errors.AddRange(level == LogLevel.Error ? [text] : []);
        _world.Chance.Seed((ulong)_dice.Next());
        _driver = new(_world);
        EventCalendar.Current.IsFollowed = true;
        WorkshopStart.Run(_world, FileAssetStore.Find());
        Require(_driver.Until(static () => Launcher.active, 60), "The title never comes.");
        _coins = User.Cash;
        _launches = _launches + 1;
        WalletLedger.Current.Gained += (item, count, _) => _coins += item == "Coins" ? count : 0;
        WalletLedger.Current.Spent += (item, count, _) => _coins -= item == "Coins" ? count : 0;
    }

    /// <summary>
    /// What the player has seen at home is never taken back, and each level's star is in the purse or in a task.
    /// </summary>
    private void Check()
    {
        var now = (Level: User.CurrMaxLevel, Tasks: User.GetTasks(TaskStatus.Finish).Count, Gifts: User.StarInfo.GiftIndex);
        Require(now.Level >= _reached.Level && now.Tasks >= _reached.Tasks && now.Gifts >= _reached.Gifts,
            $"{_reached} has become {now}.");
        var spent = User.GetTasks(TaskStatus.Build, TaskStatus.Finish).Sum(task => TaskConfig.Current.GetItem(task)!.starCost);
        Require(User.StarInfo.Star + spent == now.Level,
            $"{User.StarInfo.Star} stars and {spent} spent, after {now.Level} levels.");
        Require(User.Cash == _coins, $"{User.Cash} coins, where gains and payments make {_coins}.");
        _reached = now;
        if (_killed is not var (place, owned)) return;
        _killed = null;
        var left = Belongings();
        foreach (var (thing, count) in owned)
            Require(left.GetValueOrDefault(thing) >= count,
                $"{thing}: {count} became {left.GetValueOrDefault(thing)} by a kill. {place}");
    }

    private void Build(string task)
    {
        var before = User.GetTaskInfo(task).Status;
        string[] buttons =
            [.. ((string[])["buildfinishButton", "buildingButton", "activeFreeButton", "activeButton"])
                .Select(button => $"{task}/Content/Card/{button}")];
        Press(() => User.GetTaskInfo(task).Status != before,
            [.. buttons, "buttonFinish", Tasks, "continueView", "buttonOk", "buttonSkip"]);
    }

    private void Attempt()
    {
        _attempts++;
        Press(() => LevelController.Current != null, ["buttonPlay", "buttonEnter", Play, .. HomeScriptSteps.WaysOn]);
        PlayOut(LevelController.Current!);
        ComeToRest();
        Pass(HoursAnAttempt);
    }

    private void PlayOut(LevelController level)
    {
        for (var playing = level.StartRoutine(new MousePlayer(level).PlayOut()); !playing.IsOver;) Wait(0.2);
    }

    private void ComeToRest()
    {
        for (var calm = 0; calm < 5; calm = IsAtRest ? calm + 1 : 0)
        {
            Press(() => IsAtRest, WaysHome, usesBackKey: true);
            Wait(0.3);
        }
    }

    /// <summary>Presses the first of the buttons that is there, again and again, until something has come about.</summary>
    private void Press(Func<bool> isDone, string[] buttons, bool usesBackKey = false)
    {
        for (int round = 0, idle = 0; !isDone(); round++)
        {
            Require(round < 600, $"Nothing leads on but \"{Array.Find(buttons, _driver.CanTap)}\".");
            HomeScriptSteps.SendGuideAway();
            idle = Array.Find(buttons, _driver.CanTap) is { } button && round % 20 != 19 ? Tap(button) : idle + 1;
            if (usesBackKey && idle % 30 == 29) _world.Input.ReleaseKey(Key.Escape);

            // A lesson, or a choice that has to be made.
            if (idle > 40 && new RestlessPlayer(_world, _dice).AnyButton() is { } any) _driver.Tap(any);

            // A lesson on the board lets nobody leave. The first tap only folds up what was left open.
            if (idle > 30 && LevelController.Current is { } level && TutorManager.Instance.OpenStep != null)
            {
                _driver.Tap(_world.Screen.Size / 2);
                Wait(1);
                PlayOut(level);
            }

            Wait(0.4);
        }

        int Tap(string button)
        {
            _driver.Tap(button);
            return 0;
        }
    }

    private void Pass(double hours)
    {
        _world.Clock.UtcNow = _world.Clock.UtcNow.AddHours(hours);
        Wait(1.5);
    }

    private void Wait(double seconds)
    {
        for (var frames = seconds * 60; frames > 0; frames--, _frames++)
        {
            _world.Step(1 / 60.0);
            if (restarts && _dice.Next(FramesBetweenRestarts) == 0) throw new OperationCanceledException();
        }

        Require(_errors.Count == 0, string.Join('\n', _errors));
    }

    private void Require(bool holds, string complaint)
    {
        if (!holds) throw new InvalidOperationException(complaint);
    }
}
