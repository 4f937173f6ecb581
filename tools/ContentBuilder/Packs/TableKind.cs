/*
 * Turns each table source into one record of the packs. Read parses all files first, since
 * ColumnRules checks columns against the other tables, and then yields a record per file. Document
 * picks one of three layouts by the member it finds: "record", "settings", or "columns" with
 * "rows". It checks the values before it serializes them, and Filled merges a table's defaults
 * into its rows.
 */
using ContentBuilder.Building;
using ContentBuilder.Names;
using orvel.game;
using Stage;
using Velkit.Utils;

namespace ContentBuilder.Packs;

/// <summary>
/// The tables. A file is called like its table and holds columns and rows, or settings, or a free record; those for one
/// configuration group lie in group1 or group2. content/tables/README.md tells how to write them.
/// </summary>
public sealed class TableKind : RecordKind
{
    /// <summary>No animation has a sound of its own yet.</summary>
    private const string MayBeEmpty = "AnimSoundConfig";

    public override string Folder => "tables";

    /// <summary>
    /// This is an iterator: a fault in a table is thrown only when the caller gets to that table,
    /// after the records before it.
    /// </summary>
    public override IEnumerable<PackRecord> Read(SourceTree sources)
    {
        var tables = sources.Below(Folder).Select(file => (File: file, Root: file.Parse())).ToList();
        // A lookup rather than a dictionary, because the common file and those in group1 and
        // group2 may share one table name.
        var rules = new ColumnRules(
            tables.ToLookup(table => TableName(table.File), table => table.Root), new KnownNames(sources));
        foreach (var (file, root) in tables)
            yield return new(TableName(file), Document(root, TableName(file), rules), Group(file));
    }

    private static string Document(DataNode root, string name, ColumnRules rules)
    {
        // A record goes out as it stands, without the table's name around it. Its columns are
        // optional, and without them nothing in it is checked.
        if (root["record"] is { } record)
        {
            root.Only("record", "columns");
            if (root["columns"] is { } parts) rules.Check(parts, "\"record\"", record);
            return CustomJSON.Serialize(ContentJson.Of(record), false);
        }

        var sheet = CustomJSONObject.CreateDict();
        if (root["settings"] is { } settings)
        {
            root.Only("settings", "column", "columns");
            if (root["columns"] is { } kinds) rules.Check(kinds, "\"settings\"", settings);
            foreach (var (key, value) in settings.Members)
            {
                var row = CustomJSONObject.CreateDict();
                // Each setting becomes a row with a single column: "speed": 5 turns into "speed":
                // {"value": 5}, unless "column" gives another name for "value".
                row.Add(root["column"]?.Text ?? "value", ContentJson.Of(value));
                sheet.Add(key, row);
            }
        }
        else
        {
            root.Only("columns", "defaults", "rows");
            var columns = root["columns"]
                ?? throw root.Error("A table has \"columns\" and \"rows\", or \"settings\", or a \"record\".");
            var defaults = root["defaults"];
            var rows = root["rows"] ?? throw root.Error("The table has \"columns\", but no \"rows\" below them.");
            if (rows.Members.Count == 0 && name != MayBeEmpty)
                throw rows.Error("The table has no rows, and the game needs some. Bring them back.");
            foreach (var (key, row) in rows.Members)
            {
                // The row is checked as written, with the defaults handed over separately; they
                // are merged only afterwards.
                rules.Check(columns, $"Row {key}", row, defaults);
                sheet.Add(key, Filled(root, row));
            }
        }

        var document = CustomJSONObject.CreateDict();
        document.Add(name, sheet);
        return CustomJSON.Serialize(document, false);
    }

    /// <summary>A row as the game gets it, with what the table's defaults say.</summary>
    public static CustomJSONObject Filled(DataNode table, DataNode row)
    {
        // Without defaults the row is passed on whole. With them, "columns" must be there, since
        // it decides which members are copied and in which order.
        if (table["defaults"] is not { } defaults) return ContentJson.Of(row)!;
        var filled = CustomJSONObject.CreateDict();
        foreach (var (name, _) in table["columns"]!.Members)
        {
            // The row's own value wins over the default. A column with neither is left out of the
            // row.
            if ((row[name] ?? defaults[name]) is { } value) filled.Add(name, ContentJson.Of(value));
        }

        return filled;
    }

    private static string TableName(SourceFile file) => Path.GetFileName(file.Name);

    /// <summary>
    /// Only the last folder counts, and a file anywhere else belongs to everybody.
    /// </summary>
    private static int Group(SourceFile file) => Path.GetFileName(file.Folder) switch
    {
        "group1" => 1,
        "group2" => 2,
        _ => 0,
    };
}
