namespace orvel.game;

/// <summary>A room or a part of the garden, as the table describes it.</summary>
public sealed class AreaItem(string id, CustomJSONObject row)
{
    public string id { get; } = id;

    public int order { get; } = row.GetInt("order", 0);

    /// <summary>The area opens as soon as this task is offered; empty for always.</summary>
    public string activeTask { get; } = row.GetString("activeTask", "");

    public static string GetAreaName(string areaId) => LangConfig.Current.GetLangByKey("Name." + areaId);

    public bool IsActive(UserModel user) => activeTask.Length == 0 || user.GetTaskInfo(activeTask).Status != TaskStatus.Unactive;
}
