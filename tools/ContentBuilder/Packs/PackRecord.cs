global using Row = System.Collections.Generic.Dictionary<string, object?>;
using Velkit.Utils;

namespace ContentBuilder.Packs;

/// <summary>One table of a configuration pack.</summary>
/// <param name="Name">How the game asks for it, such as "seeds_12".</param>
/// <param name="Json">The whole document.</param>
/// <param name="Group">0 for everybody; the players of group 1 or 2 find their own in place of the common one.</param>
public sealed record PackRecord(string Name, string Json, int Group = 0)
{
    /// <summary>A table whose rows follow from other sources.</summary>
    public static PackRecord Table(string name, IEnumerable<(string Id, Row Row)> rows) =>
        new(name, CustomJSON.Serialize(new Row { [name] = rows.ToDictionary(row => row.Id, row => (object?)row.Row) }, false));
}
