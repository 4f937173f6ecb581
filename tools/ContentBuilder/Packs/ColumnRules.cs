using orvel.game;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Packs;

/// <summary>
/// Checks rows against the columns of their table. A column says "whole" or "number" (perhaps with a range, such as "whole 0-27"
/// or "whole 1-"), "flag", "text", "any", "reward", "id in TABLE", "id in TABLE.column" or a kind of <see cref="KnownNames"/>.
/// "list of" before it makes a list of it, "joined" a text with several of them; a question mark behind it lets it be missing.
/// </summary>
internal sealed class ColumnRules(ILookup<string, DataNode> tables, KnownNames names)
{
    private static readonly char[] Joints = [',', '|', '&'];

    public void Check(DataNode columns, string id, DataNode row, DataNode? defaults = null)
    {
        foreach (var (name, value) in row.Members.Concat(defaults?.Members ?? []))
        {
            if (columns[name] is not { } rule)
            {
                var known = string.Join(", ", columns.Members.Select(column => column.Key));
                throw value.Error($"Row {id}: there is no column \"{name}\". Known are: {known}.");
            }

            if (!value.IsNothing) CheckValue(rule, rule.Text.TrimEnd('?'), $"Row {id}, {name}", value);
        }

        foreach (var (name, rule) in columns.Members)
        {
            if (!rule.Text.EndsWith('?') && (row[name] ?? defaults?[name]) == null)
            {
                throw row.Error($"Row {id} lacks \"{name}\".");
            }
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

        var isJoined = kind.StartsWith("joined ", StringComparison.Ordinal);
        if (isJoined) kind = kind["joined ".Length..];
        if (names.IsKind(kind))
        {
            if (!value.IsText) throw value.Error($"{place}: the name of a {kind} is expected here.");
            var parts = isJoined ? value.Text.Split(Joints) : [value.Text];
            if (parts.Select(name => names.FaultOf(kind, name)).OfType<string>().FirstOrDefault() is { } fault)
                throw value.Error($"{place}: {fault}");
            return;
        }

        var isRight = kind switch
        {
            "whole" => value.IsNumber && value.Double % 1 == 0,
            "number" => value.IsNumber,
            "flag" => value is { IsNothing: false, IsNumber: false, IsText: false, IsList: false, IsObject: false },
            "text" => value.IsText,
            "reward" when value.IsText =>
                value.Text.Length == 0 || SystemAwardItem.TryRead(value.Text, TrackGotSource.none) != null,
            "reward" => value.IsObject && SystemAwardItem.TryRead(ContentJson.Of(value)) != null,
            "any" => true,
            _ when kind.StartsWith("id in ", StringComparison.Ordinal) => Refers(rule, kind["id in ".Length..], value),
            _ when kind.Split(' ', '-') is ["whole" or "number", var least, var most] => IsBetween(value, kind, least, most),
            _ => throw rule.Error($"No kind of column is called \"{kind}\"."),
        };
        if (isRight) return;
        var written = value.IsText ? $"\"{value.Text}\"" : "this";
        if (value.IsNumber) written = $"{value.Double}";
        throw value.Error($"{place}: {written} is no {kind}.");
    }

    private static bool IsBetween(DataNode value, string kind, string least, string most) =>
        value.IsNumber && (kind[0] == 'n' || value.Double % 1 == 0)
        && value.Double >= int.Parse(least) && (most.Length == 0 || value.Double <= int.Parse(most));

    // Rows are numbered or named; an empty text refers to nothing.
    private bool Refers(DataNode rule, string place, DataNode value)
    {
        var parts = place.Split('.');
        if (!tables.Contains(parts[0])) throw rule.Error($"There is no table {parts[0]}.");
        var rows = tables[parts[0]].SelectMany(table => table["rows"]?.Members ?? []);
        var known = rows.Select(row => parts.Length == 1 ? row.Key : IdOf(row.Value[parts[1]]));
        return IdOf(value) is var id && (id == "" || known.Contains(id));
    }

    private static string? IdOf(DataNode? value) => value is { IsNumber: true } ? $"{value.Double}" : value?.Text;
}
