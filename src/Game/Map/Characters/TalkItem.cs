namespace orvel.game;

/// <summary>A line that somebody may say, or a picture that he may think of, when he does something.</summary>
public sealed class TalkItem(string id, CustomJSONObject row)
{
    public string id { get; } = id;

    public string objectId { get; } = row.GetString("obj", "");

    /// <summary>Seconds.</summary>
    public float delay { get; } = row.GetFloat("delay", 0) / 1000;

    /// <summary>Empty for a spoken line.</summary>
    public string image { get; } = row.GetString("image", "");

    public string TextKey => "sb.default." + id;

    public HashSet<string> actions { get; } = [.. JsonSets.Texts(row.Get("actions"))];

    /// <summary>Empty for anywhere.</summary>
    public HashSet<string> points { get; } = [.. JsonSets.Texts(row.Get("points"))];

    /// <summary>Rooms and gardens that it speaks of, and in which alone it is said; empty for any.</summary>
    public HashSet<string> areas { get; } = [.. JsonSets.Texts(row.Get("areas"))];

    /// <summary>The task whose building site it speaks of, said while the builders are at work; empty for none.</summary>
    public string building { get; } = row.GetString("building", "");

    /// <summary>It is said between the first of these tasks and the second; always where there are none.</summary>
    public IReadOnlyList<string> activeTasks { get; } = [.. JsonSets.Texts(row.Get("active"))];

    public IReadOnlyList<string> unactiveTasks { get; } = [.. JsonSets.Texts(row.Get("unactive"))];

    /// <summary>The story is there, and so is whoever stands at this point.</summary>
    public bool IsApt(UserModel? user, string pointId) =>
        user?.IsActive(activeTasks, unactiveTasks) != false
        && (building.Length == 0 || user?.GetTaskInfo(building).Status == TaskStatus.Build)
        && (areas.Count == 0 || HomePlan.Current.Areas.Any(area => areas.Contains(area.Id) && area.HasPoint(pointId)));

    public override string ToString() =>
        $"[TalkItem] ToString id = {id}, objectId = {objectId}, actions = {actions.Count}"
            + $", points = {points.Count}, image = {image}, delay = {delay}";
}
