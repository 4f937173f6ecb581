namespace orvel.game;

/// <summary>One turn of an event: in the rota, or once a year before Easter.</summary>
public sealed class CalendarRow(CustomJSONObject json)
{
    /// <summary>A run needs a day before the next of its kind, for its closing scene and its mail.</summary>
    private const int Rest = 1;

    public CustomJSONObject Json => json;

    public ActivityType Type { get; } = ActivityConfig.TypeOf(json) ?? ActivityType.Undefined;

    /// <summary>Of the rota, counted from 0.</summary>
    public int Day { get; } = json.GetInt("day", json.GetInt("beforeEaster", 0) > 0 ? 0 : -1);

    /// <summary>It begins so many days before Easter Sunday, and has no day in the rota. 0 for all others.</summary>
    public int BeforeEaster { get; } = json.GetInt("beforeEaster", 0);

    public int Days { get; } = json.GetInt("days", 0);

    public int Level { get; } = json.GetInt("level", 0);

    public bool NeedsStore { get; } = json.GetBool("needsStore", false);

    /// <summary>The task that the player must have finished; empty for none.</summary>
    public string Task { get; } = json.GetString("task", "");

    /// <summary>While this one runs, the rota leaves that one out.</summary>
    private string InsteadOf { get; } = json.GetString("insteadOf", "");

    public int DaysSinceStart(int day) => BeforeEaster > 0
        ? day - LastStartBeforeEaster(day)
        : (((day - Day) % EventCalendar.RotaDays) + EventCalendar.RotaDays) % EventCalendar.RotaDays;

    public bool IsOn(int day) => DaysSinceStart(day) < Days;

    public bool TakesThePlaceOf(CalendarRow other, int day) => InsteadOf == $"{other.Type}" && IsOn(day);

    /// <summary>What is wrong with it, by itself or beside other rows; none where all is well.</summary>
    public string? Fault(IEnumerable<CalendarRow> others)
    {
        if (Type is ActivityType.Undefined or ActivityType.feature_promotion_amazon)
            return $"\"{json.GetString("type", "")}\" is no event that can be run";
        if (Type == ActivityType.EasterDay != BeforeEaster > 0) return "the egg hunt, and nothing else, goes by Easter";
        if (Day is < 0 or >= EventCalendar.RotaDays) return $"it needs a \"day\" from 0 to {EventCalendar.RotaDays - 1}";
        if (Days is < 1 or > EventCalendar.RotaDays - Rest) return $"it must last from 1 to {EventCalendar.RotaDays - Rest} days";
        if (Day + Days > EventCalendar.RotaDays)
            return $"it runs past the end of the four weeks: begin it on day {EventCalendar.RotaDays - Days}, or make it shorter";
        if (Level < 0) return "its level is negative";
        if (InsteadOf == $"{Type}") return "it can't take its own place";
        if (others.FirstOrDefault(other => other.Type == Type && other.Task != Task) is { } elsewhere)
            return $"another turn of the same event waits for the task \"{elsewhere.Task}\", so this one must, too";
        return others.Any(
            other => other.Type == Type
                && (DaysSinceStart(other.Day) < Days + Rest || other.DaysSinceStart(Day) < other.Days + Rest))
            ? "it needs a free day between itself and another turn of the same event"
            : null;
    }

    private int LastStartBeforeEaster(int day)
    {
        var year = EventCalendar.DateOf(day).Year;
        var start = EventCalendar.DayOf(Easter.SundayOf(year)) - BeforeEaster;
        return start <= day ? start : EventCalendar.DayOf(Easter.SundayOf(year - 1)) - BeforeEaster;
    }
}
