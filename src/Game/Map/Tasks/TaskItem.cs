namespace orvel.game;

/// <summary>A renovation task as the table describes it.</summary>
public sealed class TaskItem(string id, CustomJSONObject row)
{
    public string id { get; } = id;

    /// <summary>The tasks that must be finished first.</summary>
    public IReadOnlyList<string> activeTaskArr { get; } = [.. JsonSets.Texts(row.Get("active"))];

    /// <summary>Its price in stars.</summary>
    public int starCost { get; } = row.GetInt("star", 0);

    /// <summary>Seconds; below 1 it is finished at once.</summary>
    public int buildTime { get; } = row.GetInt("buildTime", 0);

    /// <summary>Finishing it early costs nothing.</summary>
    public bool buildFree { get; } = row.GetBool("buildFree", false);

    public string icon { get; } = IconOf(row);

    public string areaId { get; } = row.GetString("areaId", "");

    /// <summary>The style that shows who works at it.</summary>
    public string buildIcon { get; } = row.GetString("buildIcon", "");

    public string sBuildCutsceneId { get; } = row.GetString("sBuildCSID", "");

    public string eBuildCutsceneId { get; } = row.GetString("eBuildCSID", "");

    public IReadOnlyList<string> UnLockCharactors { get; } = [.. JsonSets.Texts(row.Get("unLockCharactor"))];

    public IReadOnlyList<string> UnlockFunFacts { get; } = [.. JsonSets.Texts(row.Get("unLockFunFact"))];

    public IReadOnlyList<string> localMailWhenFinish { get; } = [.. JsonSets.Texts(row.Get("localMailWhenFinish"))];

    /// <summary>The first task of its chain; empty outside of chains.</summary>
    public string groupHead { get; internal set; } = "";

    /// <summary>Its place in the chain; -1 outside of chains.</summary>
    public int groupIndex { get; internal set; } = -1;

    public string GetStartBuildCutsceneIdPath() => $"Other/Addon/Cutscence/{areaId}/{sBuildCutsceneId}";

    public string GetEndBuildCutsceneIdPath() => $"Other/Addon/Cutscence/{areaId}/{eBuildCutsceneId}";

    /// <summary>The scene that plays when it is finished.</summary>
    public string GetLastCutsceneIdPath() =>
        eBuildCutsceneId.Length > 0 ? GetEndBuildCutsceneIdPath() : GetStartBuildCutsceneIdPath();

    public override string ToString() =>
        $"[TaskItem] ToString id = {id}, starCost = {starCost}, icon = {icon}, buildTime = {buildTime}, groupHead = {groupHead}"
        + $", groupIndex = {groupIndex}, sBuildCutsceneId = {sBuildCutsceneId}, eBuildCutsceneId = {eBuildCutsceneId}"
        + Listed("activeTaskArr", activeTaskArr) + Listed("UnLockCharactor", UnLockCharactors)
        + Listed("UnlockFunFacts", UnlockFunFacts);

    private static string Listed(string name, IEnumerable<string> ids) =>
        string.Concat(ids.Select((id, i) => $", {name}[{i}] = {id}"));

    private static string IconOf(CustomJSONObject row)
    {
        var icon = row.GetString("icon", "");
        return icon.StartsWith("Common/", StringComparison.Ordinal) ? icon : $"{row.GetString("areaId", "")}/{icon}";
    }
}
