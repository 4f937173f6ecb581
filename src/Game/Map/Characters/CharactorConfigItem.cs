/*
 * Reads one row into three parallel lists, from which GetWalkAnim picks the walk for the user's
 * tasks.
 */
namespace orvel.game;

/// <summary>How somebody walks: in one way between each pair of tasks, and otherwise as usual.</summary>
public sealed class CharactorConfigItem(string id, CustomJSONObject row)
{
    public string id { get; } = id;

    public string defaultWalk { get; } = row.GetString("defaultWalk", "");

    public IReadOnlyList<string> walkStartTasks { get; } = [.. JsonSets.Texts(row.Get("walkStartTasks"))];

    public IReadOnlyList<string> walkEndTasks { get; } = [.. JsonSets.Texts(row.Get("walkEndTasks"))];

    public IReadOnlyList<string> walks { get; } = [.. JsonSets.Texts(row.Get("walks"))];

    /// <summary>
    /// Index 1 gives walks[1]. Without a user the index is -1, for which ElementAtOrDefault gives
    /// null and defaultWalk steps in, as it does where walks is too short.
    /// </summary>
    public string GetWalkAnim(UserModel? user) =>
        walks.ElementAtOrDefault(user?.GetActiveIndex(walkStartTasks, walkEndTasks) ?? -1) ?? defaultWalk;

    public override string ToString() => $"[CharactorConfigItem] ToString id = {id}, defaultWalk = {defaultWalk}";
}
