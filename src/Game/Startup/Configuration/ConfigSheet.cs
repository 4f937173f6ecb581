namespace orvel.game;

/// <summary>
/// Reads the rows of a table. A table document has one member, the sheet, which maps row ids to rows.
/// </summary>
public static class ConfigSheet
{
    /// <summary>
    /// The rows in the table's order. What is wrong goes to the log behind the subject, such as "PropConfig::Init: Config" or
    /// "[MapConfig] Init ObjectConfig"; null where there is no table or it has no sheet.
    /// </summary>
    public static JSONMap? Read(string table, string subject)
    {
        var sheets = GameConfig.GetConfigCompeleteScene(table);
        if (sheets == null)
        {
            GameDebug.LogError(subject.StartsWith('[') ? $"{subject} is null" : $"{subject} is null.");
            return null;
        }

        if (sheets.Count != 1) GameDebug.LogError($"{subject} should has only one object.");
        var rows = sheets.Values.FirstOrDefault()?.dict;
        if (rows == null) GameDebug.LogError($"{subject} has no items.");
        return rows;
    }

    /// <summary>The same for a table that must have rows.</summary>
    public static List<(string Id, CustomJSONObject Row)> Rows(string table, string subject)
    {
        var rows = Read(table, subject);
        if (rows is { Count: 0 }) GameDebug.LogError($"{subject} has no items.");
        return [.. (rows ?? []).Where(row => row.Value != null).Select(row => (row.Key, row.Value!))];
    }
}
