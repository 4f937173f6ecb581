using System.Globalization;
using System.Text.Json;

namespace Game.Tests.Level;

/// <summary>The levels as they are written, with what stands above them.</summary>
internal static class LevelFiles
{
    private static readonly JsonDocumentOptions Remarks =
        new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private static readonly Lazy<SortedDictionary<int, string>> Read = new(() =>
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(root.FullName, "Kestrand.slnx"))) root = root.Parent!;
        return new(Directory.GetFiles(Path.Combine(root.FullName, "content", "levels"), "*.json").ToDictionary(
            file => int.Parse(Path.GetFileNameWithoutExtension(file), CultureInfo.InvariantCulture), File.ReadAllText));
    });

    public static IReadOnlyDictionary<int, string> All => Read.Value;

    /// <summary>
    /// The cells of its first layout, from the middle of the board and in halves of a cell, as it is drawn on the screen. Shafts
    /// look like holes.
    /// </summary>
    public static HashSet<(int X, int Y)> OutlineOf(int level)
    {
        using var file = JsonDocument.Parse(All[level], Remarks);
        var root = file.RootElement;
        if (!root.TryGetProperty("board", out var board)) board = root.GetProperty("seeds")[0].GetProperty("board");
        var rows = board.EnumerateArray()
            .Select(row => row.GetString()!.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToArray();
        return
        [
            .. from y in Enumerable.Range(0, 2 * rows.Length)
               from x in Enumerable.Range(0, 2 * rows[0].Length)
               where rows[y / 2][x / 2] is not ("." or "Sh")
               select (x - rows[0].Length, y - rows.Length),
        ];
    }
}
