using Stage;

namespace ContentBuilder.Packs;

/// <summary>
/// Checks rows against the columns of their table. A column says "whole", "number", "flag", "text", "any", "text key" or
/// "id in OTHERTABLE"; "list of" before it makes a list of it, a question mark behind it lets it be missing.
/// </summary>
internal sealed class ColumnRules(IReadOnlyDictionary<string, HashSet<string>> ids, IReadOnlySet<string> textKeys)
{
    public void Check(DataNode columns, string id, DataNode row)
    {
        foreach (var (name, value) in row.Members)
        {
            if (columns[name] is not { } rule)
                throw value.Error($"Row {id}: there is no column \"{name}\". Known are: {string.Join(", ", columns.Members.Select(column => column.Key))}.");
            if (value.IsNothing) continue;
            CheckValue(rule, rule.Text.TrimEnd('?'), $"Row {id}, {name}", value);
        }

        foreach (var (name, rule) in columns.Members)
        {
            if (!rule.Text.EndsWith('?') && row[name] == null) throw row.Error($"Row {id} lacks \"{name}\".");
        }
    }

    private void CheckValue(DataNode rule, string kind, string place, DataNode value)
    {
        if (kind.StartsWith("list of ", StringComparison.Ordinal))
        {
            if (!value.IsList) throw value.Error($"{place}: a list is expected here.");
            foreach (var item in value.Items) CheckValue(rule, kind["list of ".Length..], place, item);
            return;
        }

        var isRight = kind switch
        {
            "whole" => value.IsNumber && value.Double % 1 == 0,
            "number" => value.IsNumber,
            "flag" => value is { IsNothing: false, IsNumber: false, IsText: false, IsList: false, IsObject: false },
            "text" => value.IsText,
            "text key" => value.IsText && (value.Text == "" || textKeys.Contains(value.Text)),
            "any" => true,
            _ when kind.StartsWith("id in ", StringComparison.Ordinal) => Refers(rule, kind["id in ".Length..], value),
            _ => throw rule.Error($"No kind of column is called \"{kind}\"."),
        };
        if (!isRight) throw value.Error($"{place}: {(value.IsText ? $"\"{value.Text}\"" : "this")} is no {kind}.");
    }

    // Rows are numbered or named; an empty text refers to nothing.
    private bool Refers(DataNode rule, string table, DataNode value)
    {
        if (!ids.TryGetValue(table, out var known)) throw rule.Error($"There is no table {table}.");
        var id = value.IsNumber ? $"{value.Double}" : value.Text;
        return id == "" || known.Contains(id);
    }
}
