using ContentBuilder.Names;
using orvel.game;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Packs;

/// <summary>
/// Checks rows against the columns of their table. A column says "whole" or "number" (perhaps with a range, such as "whole 0-27"
/// or "whole 1-"), "flag", "text", "any", "reward", "id in TABLE", "id in TABLE.column" or a kind of <see cref="KnownNames"/>.
/// "part on COLUMN" is a part of the screen that the row names in that column, "skin on COLUMN" one of that skeleton, and
/// "text on COLUMN" the key of one about that person.
/// "list of" before a kind makes a list of it, "joined" a text with several of them; a question mark behind it lets it be
/// missing.
/// </summary>
internal sealed class ColumnRules(ILookup<string, DataNode> tables, KnownNames names)
{
    /// <summary>The columns of whatever has no name of its own among them.</summary>
    private const string AnyName = "*";

    private static readonly char[] Joints = [',', '|', '&'];

    /// <param name="columns">Their kinds by name, or the table that has the same ones.</param>
    /// <param name="place">Where a complaint says that the row stands.</param>
    /// <param name="row">What is checked.</param>
    /// <param name="defaults">What holds for columns that the row leaves out.</param>
    public void Check(DataNode columns, string place, DataNode row, DataNode? defaults = null)
    {
        if (columns.IsText)
        {
            columns = tables[columns.Text].Select(table => table["columns"]).FirstOrDefault(other => other?.IsObject == true)
                ?? throw columns.Error($"There is no table {columns.Text} with columns.");
        }

        foreach (var (name, value) in row.Members.Concat(defaults?.Members ?? []))
        {
            if ((columns[name] ?? columns[AnyName]) is not { } rule)
            {
                var help = KnownNames.HelpWith(name, [.. columns.Members.Select(column => column.Key)], "");
                throw value.Error($"{place}: there is no column \"{name}\". {help}");
            }

            if (!value.IsNothing) CheckValue(rule, $"{place}, {name}", value, column => IdOf(row[column] ?? defaults?[column]));
        }

        foreach (var (name, rule) in columns.Members)
        {
            if (name != AnyName && !MayBeMissing(rule) && (row[name] ?? defaults?[name]) == null)
            {
                throw row.Error($"{place} lacks \"{name}\"{(rule.IsText ? $" ({rule.Text})" : "")}.");
            }

            var most = name.StartsWith("min", StringComparison.Ordinal) ? "max" + name[3..] : name;
            if ((row[name] ?? defaults?[name]) is { IsNumber: true } least
                && (row[most] ?? defaults?[most]) is { IsNumber: true } upper && least.Double > upper.Double)
                throw row.Error($"{place}: {name} is more than {most}.");
        }
    }

    private static bool MayBeMissing(DataNode rule) =>
        rule.IsList ? rule.Items.Count > 1 : rule.IsText && rule.Text.EndsWith('?');

    /// <summary>A free record can have rows within rows: their columns in braces, or in a list for a list of them.</summary>
    private void CheckValue(DataNode rule, string place, DataNode value, Func<string, string?> beside)
    {
        if (rule.IsObject) Check(rule, place, value);
        else if (rule.IsList) value.Items.ToList().ForEach(item => CheckValue(rule.Items[0], place, item, beside));
        else CheckValue(rule, rule.Text.TrimEnd('?'), place, value, beside);
    }

    private void CheckValue(DataNode rule, string kind, string place, DataNode value, Func<string, string?> beside)
    {
        if (kind.StartsWith("list of ", StringComparison.Ordinal))
        {
            if (!value.IsList) throw value.Error($"{place}: a list belongs here. Put it in [ ].");
            foreach (var item in value.Items) CheckValue(rule, kind["list of ".Length..], place, item, beside);
            return;
        }

        var isJoined = kind.StartsWith("joined ", StringComparison.Ordinal);
        if (isJoined) kind = kind["joined ".Length..];
        if (names.IsKind(kind))
        {
            if (IdOf(value) is not { } text) throw value.Error($"{place}: the name of a {kind} belongs here.");
            var parts = isJoined ? text.Split(Joints) : [text];
            if (parts.Select(name => names.FaultOf(kind, name)).OfType<string>().FirstOrDefault() is { } fault)
                throw value.Error($"{place}: {fault}");
            return;
        }

        if (kind.Split(" on ") is [var part, var column] && names.IsPart(part))
        {
            if (names.FaultOf(part, beside(column) ?? "", IdOf(value) ?? "") is { } stray)
                throw value.Error($"{place}: {stray}");
            return;
        }

        if (kind.StartsWith("id in ", StringComparison.Ordinal))
        {
            CheckReference(rule, kind["id in ".Length..], place, value);
            return;
        }

        if (!PlainValues.IsKind(kind)) throw rule.Error($"No kind of column is called \"{kind}\". See content/tables/README.md.");
        if (PlainValues.FaultOf(kind, value) is { } wrong) throw value.Error($"{place}: {wrong}");
        if (kind == "reward" && value is not { IsText: true, Text: "" }
            && SystemAwardItem.TryRead(ContentJson.Of(value)) is { type: SysteItemType.Skin } style
            && names.FaultOf("style", $"{style.subType}") is { } unknown) throw value.Error($"{place}: {unknown}");
    }

    // Rows are numbered or named; an empty text refers to nothing.
    private void CheckReference(DataNode rule, string target, string place, DataNode value)
    {
        var parts = target.Split('.');
        if (!tables.Contains(parts[0])) throw rule.Error($"There is no table {parts[0]}.");
        var rows = tables[parts[0]].SelectMany(table => table["rows"]?.Members ?? []);
        var known = rows.Select(row => parts.Length == 1 ? row.Key : IdOf(row.Value[parts[1]])).OfType<string>().ToHashSet();
        if (IdOf(value) is not { Length: > 0 } id || known.Contains(id)) return;
        var help = KnownNames.HelpWith(id, known, $"tables/{parts[0]}.json");
        throw value.Error($"{place}: {target} has no {id}. {help}");
    }

    private static string? IdOf(DataNode? value) => value switch
    {
        { IsNumber: true } => $"{value.Double}",
        { IsText: true } => value.Text,
        _ => null,
    };
}
