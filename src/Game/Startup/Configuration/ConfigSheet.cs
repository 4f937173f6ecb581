namespace orvel.game;

/// <summary>
/// Reads the rows of a table. A table document has one member, the sheet, which maps row ids to rows.
/// </summary>
public static class ConfigSheet
{
    /// <summary>
    /// The rows in the table's order. What is wrong goes to the log behind the subject, such as "PropConfig::Init: Config" or
    /// "[MapConfig] Init ObjectConfig"; null where there is no table or it has no sheet. The tail ends every complaint.
    /// </summary>
    public static JSONMap? Read(string table, string subject, string tail = "")
    {
        var sheets = GameConfig.GetConfigCompeleteScene(table);
        if (sheets == null)
        {
            GameDebug.LogError(subject.StartsWith('[') ? $"{subject} is null{tail}" : $"{subject} is null.{tail}");
            return null;
        }

        if (sheets.Count != 1) GameDebug.LogError($"{subject} should has only one object.{tail}");
        var rows = sheets.Values.FirstOrDefault()?.dict;
        if (rows == null) GameDebug.LogError($"{subject} has no items.{tail}");
        return rows;
    }

    /// <summary>The same for a table that must have rows.</summary>
    public static List<(string Id, CustomJSONObject Row)> Rows(string table, string subject, string tail = "")
    {
        var rows = Read(table, subject, tail);
        if (rows is { Count: 0 }) GameDebug.LogError($"{subject} has no items.{tail}");
        return [.. (rows ?? []).Where(row => row.Value != null).Select(row => (row.Key, row.Value!))];
    }
}
