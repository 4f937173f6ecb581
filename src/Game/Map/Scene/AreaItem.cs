namespace orvel.game;

/// <summary>A room or a part of the garden, as the table describes it.</summary>
public sealed class AreaItem(string id, CustomJSONObject row)
{
    internal const string Areas = "Other/Addon/environment/Areas/";

    public string id { get; } = id;

    public int order { get; } = row.GetInt("order", 0);

    /// <summary>The area opens as soon as this task is offered; empty for always, "PendingEditing" for never.</summary>
    public string activeTask { get; } = row.GetString("active", "");

    public IReadOnlyList<string> finishTasks { get; } = [.. JsonSets.Texts(row.Get("finish"))];

    public IReadOnlyList<string> charactors { get; } = [.. JsonSets.Texts(row.Get("charactorInfo"))];

    public string MapType { get; } = row.GetString("mapType", "");

    /// <summary>Its place among all areas.</summary>
    public int listIndex { get; internal set; }

    public static string GetAreaName(string areaId) => LangConfig.Current.GetLangByKey("Name." + areaId);

    public static string LockResourcePath(string areaId) => $"{Areas}{areaId}Lock";

    public static string UnlockResourcePath(string areaId) => $"{Areas}{areaId}Prefab/{areaId}Prefab";

    /// <summary>The bundles that the room needs beside its own.</summary>
    public IReadOnlyList<string> UnLockOtherResourceAbNames() => RoomAbInfo.roomAbs.GetValueOrDefault(id) ?? [];

    /// <summary>The room can't be shown yet.</summary>
    public bool HasUnlockMissingAsset() => AssetBundleManager.Instance is var bundles
        && (bundles.HasMissingAssets(false, [UnlockResourcePath(id)])
            || bundles.HasMissingAssets(true, UnLockOtherResourceAbNames()));

    public bool IsActive(UserModel user) =>
        activeTask != "PendingEditing" && (activeTask.Length == 0 || user.GetTaskInfo(activeTask).Status != TaskStatus.Unactive);

    public bool IsFinished(UserModel user) => activeTask.Length == 0 || finishTasks.All(user.IsActive);

    public override string ToString() =>
        $"[AreaItem] ToString "
            + $"id = {id}, activeTask = {activeTask}, finishTasks.Count = {finishTasks.Count}, order = {order}, listIndex = {listIndex}";
}
