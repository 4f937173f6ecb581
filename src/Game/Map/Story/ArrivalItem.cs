namespace orvel.game;

/// <summary>A scene for the player's arrival, and what must have happened before.</summary>
public sealed class ArrivalItem(string id, CustomJSONObject row)
{
    /// <summary>The map on which it plays; empty for the house and the island.</summary>
    private readonly string _map = row.GetString("map", "");

    /// <summary>Once this task is paid, it is too late for the scene; empty for none.</summary>
    private readonly string _until = row.GetString("until", "");

    /// <summary>The level that must be won.</summary>
    private readonly int _level = row.GetInt("level", 0);

    public string id { get; } = id;

    /// <summary>Tasks that must be finished.</summary>
    public IReadOnlyList<string> conditions { get; } = [.. JsonSets.Texts(row.Get("conditions"))];

    /// <summary>Comes when the scene is over, and opens; empty for none.</summary>
    public string letter { get; } = row.GetString("letter", "");

    public bool IsDue(UserModel user) => !user.IsEventPlayed(id)
        && (_map.Length > 0 ? _map == user.CurrentMap.ToString() : user.CurrentMap.IsHome())
        && user.CurrMaxLevel >= _level
        && conditions.All(user.IsActive)
        && (_until.Length == 0 || !user.GetTaskInfo(_until).IsPaid);
}
