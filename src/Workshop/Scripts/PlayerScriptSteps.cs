/*
 * Puts the player and the clock into a state that a script needs, and checks where the game
 * stands. The switches write straight into the user model, the status step reads it back as
 * KEY=VALUE facts and compares them with the script's wishes. FinishTasks and the event steps
 * share Finish, which walks back through the tasks that a task needs. Nearly everything goes
 * through User, which throws until the player is loaded. Steps that alter the home's look end with
 * ShowJump.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>What scripts may do with the player and the device's clock.</summary>
public sealed class PlayerScriptSteps : ScriptStepBook
{
    protected override string Help => """
          set stars N              what the player has
          set coins N
          set level N|end          make N the player's next level, or let all be won
          set tasks ID|all|-ID     finish that task and what it needs, or all of them, or all but that one
          set find STYLE           let the next visit lead to a home with this style to find, such as EntranceCouch_4
          set developer on|off     let the player use the developer tools
          set test-services on|off offer payments and videos that are only pretended
          set date 2027-03-01T12:00  set the device's clock, in local time
          pass SECONDS             put the device's clock forward
          status [KEY=VALUE ...]   print where the game stands, and fail where it stands otherwise. Coins may be a sum with places
                                   in the tables, such as coins=500-AddMoves/1/Cost+GiftList/0/awards
        """;

    /// <summary>Scripts say this where the number changes with each new level.</summary>
    private const string End = "end";

    private const string Coins = "coins=";

    internal static UserModel User => GameManager.Instance.User
        ?? throw new ArgumentException("The player is not loaded yet. Write \"until Btn_Play 30\" above this line.");

    /// <summary>
    /// The number that "set level end" writes and that Status prints as "end", so that scripts need
    /// not change when levels are added.
    /// </summary>
    private static int BehindAllLevels => GameConfig.NextFree(GameConfig.Instance.levelIdList);

    protected override void AddTo(ScriptSteps steps)
    {
        steps.AddSwitch("stars", static value => User.StarInfo.Base = Number(value));
        steps.AddSwitch("coins", static value => User.CashBase = Number(value));
        steps.AddSwitch("level", static value => User.LevelStatus.Reset(value == End ? BehindAllLevels : Number(value)));
        steps.AddSwitch("tasks", FinishTasks);
        steps.AddSwitch("find", static key => BrumeEnvController.Current?.SetFakeSkinKey(key));
        steps.AddSwitch("developer", static value => VaxoCheat.Instance.GrantThisRun(IsOn(value)));
        steps.AddSwitch("test-services", static value => TestPublisher.Switch(IsOn(value)));
        steps.AddSwitch("date", SetDate);
        steps.Add("pass", Pass);
        steps.Add("status", Status);
    }

    private static void FinishTasks(string id)
    {
        // Three forms: "-12" gives open "12" and goes through the whole list but for that one,
        // "all" goes through it with nothing left open, and any other word is a single task.
        var open = id.StartsWith('-') ? id[1..] : null;
        var isOne = id != "all" && open == null;
        // The keys are copied into an array first, so finishing tasks doesn't run over the live
        // collection. The home is refreshed once after the loop, not for each task.
        foreach (var task in isOne ? (string[])[id] : [.. TaskConfig.Current.items.Keys]) Finish(task, open);
        HomeScriptSteps.ShowJump();
    }

    /// <summary>And what it needs, but for one that stays open.</summary>
    internal static void Finish(string id, string? open = null)
    {
        // An unknown id throws before its own status changes, but tasks that were finished earlier
        // in the same step stay finished.
        var item = TaskConfig.Current.GetItem(id) ?? throw new ArgumentException($"There is no task \"{id}\".");
        // Ends the walk at a task that is already active, and at the one to be left open. Tasks
        // that build on the open one are finished all the same: if C needs B, then "-B" still
        // finishes C.
        if (User.IsActive(id) || id == open) return;
        // What a task needs is finished before the task itself, down to the first in the chain.
        foreach (var before in item.activeTaskArr) Finish(before, open);
        User.GetTaskInfo(id).SetStatus(TaskStatus.Finish, false);
        CharacterInfoUserModel.Current.Unlock(TaskConfig.Current.GetItem(id)!, true);
    }

    private static void SetDate(string value)
    {
        // Only these two forms are taken, whatever the machine's culture. The result carries no
        // kind of its own, which lets the conversion below read it as time in the clock's zone.
        if (!DateTime.TryParseExact(
            value, ["yyyy-MM-ddTHH:mm", "yyyy-MM-ddTHH:mm:ss"], CultureInfo.InvariantCulture, DateTimeStyles.None, out var local))
            throw new ArgumentException($"\"{value}\" is no date like 2027-03-01T12:00.");
        var clock = World.Current.Clock;
        // The clock keeps UTC: at two hours ahead of it, 12:00 is stored as 10:00.
        clock.UtcNow = TimeZoneInfo.ConvertTimeToUtc(local, clock.Zone);
        EventCalendar.Current.IsFollowed = true;

        // The title has built the home on another day, without the pictures of these events.
        HomeScriptSteps.ShowJump();
    }

    private static IEnumerator<Wait?> Pass(IReadOnlyList<string> words)
    {
        var clock = World.Current.Clock;
        clock.UtcNow = clock.UtcNow.AddSeconds(Number(Only(words)));
        // Gives the game one frame with the new time before the script's next line.
        yield return null;
    }

    private static IEnumerator<Wait?> Status(IReadOnlyList<string> expected)
    {
        // CurrMaxLevel is the last level won, so the next one is shown, in line with what "set
        // level N" takes.
        var level = User.CurrMaxLevel + 1;
        var done = User.GetTasks(TaskStatus.Finish).Count;
        var tasks = TaskConfig.Current.items.Count;
        // Wishes are compared with these texts, so a change of key or form here breaks scripts
        // that name them. The hours of unlimited lives are rounded up: 1 to 3600 seconds give 1h,
        // 3601 give 2h, and 0 stays 0h.
        string[] facts =
        [
            $"scene={GameManager.Instance.CurrSceneType}",
            $"map={User.CurrentMap}",
            $"level={(level == BehindAllLevels ? End : $"{level}")}",
            $"stars={User.StarInfo.Star}",
            $"{Coins}{User.Cash}",
            $"lives={User.EnergyStatus.Energy}",
            $"unlimited={(User.EnergyStatus.UnLimitEnergyRemainTime + 3599) / 3600}h",
            $"tasks={(done == tasks ? "all" : $"{done}/{tasks}")}",
            $"events={string.Join(',', ActivityManager.Instance.Controllers.Keys)}",
        ];
        var line = string.Join(' ', facts);
        Console.WriteLine(line);
        bool Holds(string wish) => wish.StartsWith(Coins, StringComparison.Ordinal)
            ? User.Cash == TableCoins.Sum(wish[Coins.Length..])
            : facts.Any(fact => System.IO.Enumeration.FileSystemName.MatchesSimpleExpression(wish, fact));
        // The line is printed before this, so a failing script shows it too. Only the first wish
        // that doesn't hold is named; without wishes the step just prints.
        if (expected.FirstOrDefault(wish => !Holds(wish)) is { } wrong) throw new ArgumentException($"Not {wrong}: {line}");
        yield break;
    }
}
