namespace orvel.game;

/// <summary>One turn of an event in the rota.</summary>
public sealed class CalendarRow(CustomJSONObject json)
{
    /// <summary>A run needs a day before the next of its kind, for its closing scene and its mail.</summary>
    private const int Rest = 1;

    public CustomJSONObject Json => json;

    public ActivityType Type { get; } = ActivityConfig.TypeOf(json) ?? ActivityType.Undefined;

    /// <summary>Counted from 0.</summary>
    public int Day { get; } = json.GetInt("day", 0);

    public int Days { get; } = json.GetInt("days", 0);

    public int Level { get; } = json.GetInt("level", 0);

    public bool NeedsStore { get; } = json.GetBool("needsStore", false);

    public int DaysSinceStart(int day) => (((day - Day) % EventCalendar.RotaDays) + EventCalendar.RotaDays) % EventCalendar.RotaDays;

    public bool IsOn(int day) => DaysSinceStart(day) < Days;

    /// <summary>What is wrong with it, by itself or beside other rows; none where all is well.</summary>
    public string? Fault(IEnumerable<CalendarRow> others)
    {
        if (Type is ActivityType.Undefined or ActivityType.EasterDay or ActivityType.feature_promotion_amazon)
            return $"\"{json.GetString("type", "")}\" is no event that can be run";
        if (Day is < 0 or >= EventCalendar.RotaDays) return $"its day must be from 0 to {EventCalendar.RotaDays - 1}";
        if (Days is < 1 or > EventCalendar.RotaDays - Rest) return $"it must last from 1 to {EventCalendar.RotaDays - Rest} days";
        if (Level < 0) return "its level is negative";
        return others.Any(other => other.Type == Type && (DaysSinceStart(other.Day) < Days + Rest || other.DaysSinceStart(Day) < other.Days + Rest))
            ? "it needs a free day between itself and another turn of the same event"
            : null;
    }
}
