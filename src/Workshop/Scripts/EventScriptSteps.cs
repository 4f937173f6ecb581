/*
 * Moves a script's game to a time when a chosen event runs. GoToRunOf does the work in one go: it
 * sets the clock, raises the level, finishes tasks, and then lets the calendar be followed. It
 * needs a loaded player and a filled calendar, so the "event" switch goes through GoOnceLoaded,
 * which puts the jump off until both are there. The come-home step waits for the same condition
 * before it enters the map scene again.
 */
namespace orvel.game;

/// <summary>What scripts may do with the live events.</summary>
public sealed class EventScriptSteps : ScriptStepBook
{
    /// <summary>
    /// Counted from the start of the run, not from midnight: a run that starts at 03:00 is entered
    /// at 12:00.
    /// </summary>
    private const int HoursToNoon = 9;

    protected override string Help => """
          set events on|off        follow the calendar of events; a script has none until this, "set event" or "set date"
          set event TYPE           go on to noon of the first day of its next run, with the level and the task that it waits for
          come-home                leave the home and arrive there anew, which is when events begin and end
        """;

    /// <summary>Sets clock, level and store so that the event begins at the next arrival at home.</summary>
    public static void GoToRunOf(ActivityType type)
    {
        // The first row of this type counts. A missing type throws here, before clock or player
        // have been touched.
        var row = EventCalendar.Current.Rows.FirstOrDefault(row => row.Type == type)
            ?? throw new ArgumentException($"{type} is not in the calendar.");
        var clock = World.Current.Clock;
        var user = PlayerScriptSteps.User;
        clock.UtcNow = TimeZoneInfo.ConvertTimeToUtc(EventCalendar.NextStart(row).AddHours(HoursToNoon), clock.Zone);
        // Only ever raises the level. With a row for level 20, a player at 5 is reset to 21, while
        // one at 20 or above keeps his place.
        if (user.CurrMaxLevel < row.Level) user.LevelStatus.Reset(row.Level + 1);
        // Goes through the rows that are on that day, not just the one asked for, and finishes the
        // task that each names along with what that task needs. The clock has to be set before
        // this.
        foreach (var running in EventCalendar.Current.Rows.Where(each => each.Task.Length > 0 && each.IsOn(EventCalendar.Today)))
        {
            PlayerScriptSteps.Finish(running.Task);
        }

        if (row.NeedsStore) TestPublisher.Switch(true);
        EventCutsceneTrigger.SpareGreetings(user);
        EventCalendar.Current.IsFollowed = true;
        HomeScriptSteps.ShowJump();
    }

    protected override void AddTo(ScriptSteps steps)
    {
        steps.AddSwitch("events", static value => EventCalendar.Current.IsFollowed = IsOn(value));
        steps.AddSwitch("event", static value => GoOnceLoaded(Enum.Parse<ActivityType>(value)));
        steps.Add("come-home", static _ => ComeHome());
    }

    /// <summary>A script may ask for it before the title has read player and calendar.</summary>
    private static void GoOnceLoaded(ActivityType type)
    {
        // The switch returns at once either way. If loading isn't over, the jump happens later in
        // a routine of its own, so the script's next line may run before it.
        if (IsLoaded()) GoToRunOf(type);
        else GameManager.Instance.StartRoutine(Steps());

        IEnumerator<Wait?> Steps()
        {
            yield return Wait.Until(IsLoaded);
            GoToRunOf(type);
        }
    }

    private static bool IsLoaded() => GameManager.Instance.User != null && EventCalendar.Current.Rows.Count > 0;

    private static IEnumerator<Wait?> ComeHome()
    {
        yield return Wait.Until(IsLoaded);
        GameManager.Instance.GotoMapScene();
        yield return Wait.Until(GameManager.Instance.IsActiveMapScene);
    }
}
