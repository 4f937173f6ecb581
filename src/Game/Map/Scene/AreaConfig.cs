namespace orvel.game;

/// <summary>The areas of the maps and what opens them.</summary>
public sealed class AreaConfig() : RowTables("AreaConfig")
{
    public static AreaConfig Current => World.Current.Single<AreaConfig>();

    /// <summary>The last of the areas that are open without a gap from the first; empty where the first is closed.</summary>
    public string GetLastOpenArea(UserModel user) => Rows()
        .OrderBy(area => area.Value?.GetInt("order", 0))
        .TakeWhile(area => area.Value?.GetString("activeTask", "") is { } task && (task.Length == 0 || user.GetTaskInfo(task).Status != TaskStatus.Unactive))
        .LastOrDefault().Key ?? "";
}
