using System.Text;

namespace orvel.game;

/// <summary>
/// Levels for tests and demos, drawn in the marks of content/levels. A whole level file does as well, so what misbehaves there
/// can be pasted.
/// </summary>
public static class DrawnLevel
{
    /// <param name="drawing">The board, the top row first, or the text of a level file.</param>
    /// <param name="falling">Sweets that fall from the top of every column, as in "r b g"; without any, gaps stay.</param>
    /// <param name="targets">As in a level file: { "r": 9, "W": "all" }.</param>
    /// <param name="grid">Members of the board's record.</param>
    /// <param name="seed">Members of the seed's record, each with a comma behind it.</param>
    /// <param name="marks">The drawing's own marks, as in a level file.</param>
    public static LevelConfig Read(
        string drawing, string falling = "", string targets = "{}", int moves = 20, int id = 1,
        string grid = "{}", string seed = "", string marks = "{}")
    {
        if (IsFile(drawing)) return Parse(drawing, id);
        var rows = drawing.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var weights = Enumerable.Range(1, (int)ElementColor.Popcorn).Select(color => IsFalling((ElementColor)color) ? 1000 : 0);

        // Tests count on the sweets that the older generators deal from a seed.
        return Parse($$"""
            {
              "moves": {{moves}}, "targets": {{targets}}, "marks": {{marks}}, "falling": "{{falling}}", "grid": {{grid}},
              "seed": {
                {{seed}} "levelGenerator": { "colorWeight": [{{string.Join(',', weights)}}] },
                "generators": [{ "id": 1, "elements": [{ "type": 1, "weight": 1000 }] }]
              },
              "board": [{{string.Join(',', rows.Select(row => $"\n\"{row}\""))}}]
            }
            """, id);

        bool IsFalling(ElementColor color) => falling.Split(' ').Any(mark => mark != "" && MarkLegend.Colors[mark[0]] == color);
    }

    public static bool IsFile(string drawing) => drawing.Contains('{');

    private static LevelConfig Parse(string level, int id) =>
        new LevelReader(DataNode.Parse(Encoding.UTF8.GetBytes(level), "drawing"), id).Read();
}
