namespace orvel.game;

/// <summary>When a point of the map exists, and what people do there.</summary>
public sealed class MapPointItem(string id, CustomJSONObject row)
{
    public string id { get; } = id;

    public IReadOnlyList<IReadOnlyList<string>> activeTasks { get; } = Groups(row.Get("active"));

    public IReadOnlyList<IReadOnlyList<string>> unactiveTasks { get; } = Groups(row.Get("unactive"));

    /// <summary>When the map starts, points with a higher one are filled first.</summary>
    public int order { get; } = row.GetInt("order", 0);

    /// <summary>0 for a point that people go to by themselves.</summary>
    public int type { get; } = row.GetInt("type", 0);

    public IReadOnlyList<string> mutexPoints { get; } = [.. JsonSets.Texts(row.Get("mutexPoints"))];

    public IReadOnlyList<string> bossStart { get; } = [.. JsonSets.Texts(row.Get("bossStart"))];

    public IReadOnlyList<string> bossEnd { get; } = [.. JsonSets.Texts(row.Get("bossEnd"))];

    public IReadOnlyList<string> CutsceneIds { get; } = [.. JsonSets.Texts(row.Get("cutscene"))];

    /// <summary>One of these is played on arriving.</summary>
    public IReadOnlyList<string> sActions { get; } = [.. JsonSets.Texts(row.Get("sAction"))];

    /// <summary>Then some of these.</summary>
    public IReadOnlyList<string> mActions { get; } = [.. JsonSets.Texts(row.Get("mActions"))];

    public int mMaxCount { get; } = row.GetInt("mMaxCount", 0);

    /// <summary>The live event that must be running.</summary>
    public ActivityType activeActivity { get; } =
        Array.Find(Enum.GetValues<ActivityType>(), type => $"{type}" == row.GetString("activeActivity", ""));

    public string RandomCutsceneId => GetRandomAction(CutsceneIds);

    /// <summary>Empty where there is none.</summary>
    public static string GetRandomAction(IReadOnlyList<string> actions) => StringUtil.GetRandomValue(actions) ?? "";

    public override string ToString()
    {
        var scenes = string.Concat(CutsceneIds.Select(scene => scene + "|"));
        return $"[MapPointItem] ToString id = {id}, moveId = {mutexPoints.Count}, cutsceneId = {scenes}, order = {order}"
            + $", mMaxCount = {mMaxCount}, activeTasks = {activeTasks.Count}, unactiveTasks = {unactiveTasks.Count}";
    }

    private static string[][] Groups(CustomJSONObject? list) =>
        [.. (list?.list ?? []).Select(group => group?.list != null ? JsonSets.Texts(group).ToArray() : [group?.s ?? ""])];
}
