namespace orvel.game;

/// <summary>Which tasks build a map object up, show and hide it, and what a click on it plays.</summary>
public sealed class MapObjectItem(string id, CustomJSONObject row)
{
    public string id { get; } = id;

    /// <summary>Held back until something raises <see cref="specialActiveCount"/>.</summary>
    public bool special { get; } = row.GetBool("special", false);

    public int specialActiveCount { get; internal set; }

    /// <summary>Each group of tasks takes it one stage further.</summary>
    public IReadOnlyList<string[]> activeTasks { get; } =
        [.. (row.Get("active")?.list ?? [])
            .Select(group => group?.list != null ? JsonSets.Texts(group).ToArray() : [group?.s ?? ""])];

    /// <summary>
    /// It is seen from the end of one of these until the end of the task at the same place in <see cref="hideTasks"/>.
    /// </summary>
    public IReadOnlyList<string> showTasks { get; } = [.. JsonSets.Texts(row.Get("show"))];

    public IReadOnlyList<string> hideTasks { get; } = [.. JsonSets.Texts(row.Get("hide"))];

    public string areaId { get; } = row.GetString("areaId", "");

    public string skinId { get; } = row.GetString("skinId", "");

    public string clickAnim { get; } = row.GetString("clickAnim", "");

    public string clickPointId { get; } = row.GetString("clickPoint", "");

    public string clickSound { get; } = row.GetString("clickSound", "");

    public string skinAnim { get; } = row.GetString("skinAnim", "");

    /// <summary>The main body of its slot of styles.</summary>
    public bool isNoumenonObj { get; } = row.GetInt("noumenonObj", 0) == 1;

    private bool IsHeldBack => special && specialActiveCount < 1;

    /// <summary>Below 0 a stage of building, otherwise the chosen style.</summary>
    /// <param name="user">Whose home it stands in.</param>
    /// <param name="before">A task that counts as not finished yet.</param>
    public int Skin(UserModel? user, string? before = null)
    {
        for (var i = 0; i < activeTasks.Count; i++)
        {
            if (user == null || !activeTasks[i].All(task => task != before && user.IsActive(task))) return i - activeTasks.Count;
        }

        return skinId.Length == 0 || user == null ? 0 : user.GetSkinStatus(skinId).CurrSkin;
    }

    /// <summary>The template of a look that the room does not hold itself.</summary>
    public static string SkinPath(string areaId, string id, int index) => $"{AreaItem.Areas}{areaId}Prefab/{id}_{index}";

    public string SkinPath(int index) => SkinPath(areaId, id, index);

    public string SkinSpinePath(int index) => SkinPath(index) + "_spine";

    public string CharactorSkinPath(int skinIndex) => $"Other/Addon/environment/CharactorSkins/{id}_{skinIndex}";

    /// <summary>It is finished.</summary>
    public bool IsActive(UserModel user) =>
        !IsHeldBack && activeTasks.All(group => group.All(task => user.GetTaskInfo(task).Status == TaskStatus.Finish));

    public bool IsShow(UserModel user, string? before = null)
    {
        bool IsDone(string task) => task != before && user.IsActive(task);
        return !IsHeldBack
            && (showTasks.Count == 0
                || showTasks.Zip(hideTasks).Any(span => IsDone(span.First) && (span.Second.Length == 0 || !IsDone(span.Second))));
    }

    public override string ToString() =>
        $"[MapObjectItem] ToString "
            + $"id = {id}, activeTask = {activeTasks.Count}, clickSound = {clickSound}, clickAnim = {clickAnim}"
        + $", clickPointId = {clickPointId}, skinId = {skinId}, skinAnim = {skinAnim}, areaId = {areaId}, special = {special}"
        + $", specialActiveCount = {specialActiveCount}";
}
