/*
 * Appends a text record of a level to the file named by the BOARD_DUMP environment variable, and
 * does nothing where that is unset. Write puts together the current grid, its cells, collections,
 * targets and moves, while Say turns each object into name=value pairs by reflection. The level
 * must have its current grid set before the call.
 */
using System.Reflection;

namespace orvel.game;

public static class BoardDump
{
    private static readonly object Gate = new();
    private static readonly string? File = Environment.GetEnvironmentVariable("BOARD_DUMP");

    public static void Write(string key, LevelModel level, string drawing)
    {
        if (File == null) return;
        var grid = level.currentGrid!;
        // A missing part leaves its slot empty between the bars, so a cell that holds just an
        // element reads <cell|element||||>.
        var text = string.Join("", new[] { $"{grid.rowSpan}x{grid.colSpan} active {grid.activeRange}" }.Concat(grid.AllCells().Select(cell =>
            $"<{Say(cell)}|{Say(cell.element)}|{Say(cell.obstacle)}|{Say(cell.addition)}|{Say(cell.conveyor)}|{Say(cell.Curtain)}>"))
            .Concat(grid.collections.Select(Say)).Concat(level.targets.Select(Say)).Append(level.moves.ToString())
            .Append(Borders(grid)).Append(grid.conf.GetJsonData()["borders"]?.ToString() ?? ""));
        lock (Gate) System.IO.File.AppendAllText(File, $"{key}\t{text}\t{drawing.Replace("\n", "\\n")}\n");
    }

    private static string Borders(GridModel grid) => string.Join(",", grid.conf.gridTargets.Select(p => $"{p.Key}:{Say(p.Value)}"));

    /// <summary>
    /// A property whose getter throws is written as its name and an exclamation mark, so that it
    /// doesn't cost the whole record.
    /// </summary>
    private static string Say(object? thing) => thing == null ? "" : string.Join(",", thing.GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance)
        .Where(p => p.GetIndexParameters().Length == 0 && (p.PropertyType.IsPrimitive || p.PropertyType.IsEnum || p.PropertyType == typeof(GridPosition) || p.PropertyType == typeof(Vector2)))
        .Select(p => { try { return $"{p.Name}={p.GetValue(thing)}"; } catch (Exception) { return p.Name + "!"; } })
        .Concat(thing.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance).Where(p => p.FieldType.IsPrimitive || p.FieldType.IsEnum).Select(p => $"{p.Name}={p.GetValue(thing)}")));
}
