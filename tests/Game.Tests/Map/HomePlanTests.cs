/*
 * Checks the drawing order that a home plan gives to things and people, and the layouts it
 * refuses. The plans are built from small JSON texts by the helpers at the end, without a running
 * game.
 */
using System.Text;

namespace Game.Tests.Map;

public sealed class HomePlanTests
{
    [Fact]
    public void Somebody_is_drawn_before_what_he_stands_before_and_behind_the_rest()
    {
        // The table covers 1 to 2 by 1 to 4, the shelf 4 to 5 by 0 to 5. The point (3, 1.5) lies
        // between them, so its order must too.
        var plan = Plan("""{ "Table": { "at": [1, 1, 1, 3] }, "Shelf": { "at": [4, 0, 1, 5] } }""");
        var table = plan.Areas[0].Things[0].Order;
        var shelf = plan.Areas[0].Things[1].Order;
        Assert.InRange(plan.OrderAt("House", new(3, 1.5f)), shelf + 1, table - 1);
        Assert.True(plan.OrderAt("House", new(0.5f, 3.5f)) > table);
    }

    /// <summary>
    /// In the first case A spans 1 to 3 and B 2 to 4 both ways, so they overlap; in the second 4 +
    /// 2 = 6 passes the plot's edge at 5.
    /// </summary>
    [Theory]
    [InlineData("""{ "A": { "at": [1, 1, 2, 2] }, "B": { "at": [2, 2, 2, 2] } }""", "A overlaps B")]
    [InlineData("""{ "A": { "at": [4, 4, 2, 2] } }""", "outside the plot of")]
    [InlineData("""{ "A": { "origin": [1, 1], "on": "Wall" } }""", "hangs \"on\" Wall, which is nothing")]
    public void What_can_have_no_place_in_the_order_is_refused(string objects, string complaint) =>
        Assert.Contains(complaint, Assert.Throws<ContentException>(() => Plan(objects)).Message, StringComparison.Ordinal);

    private static HomePlan Plan(string objects) =>
        new([File("House", "{}"), File("Room", $$"""{ "map": "House", "plot": [0, 0, 5, 5], "objects": {{objects}} }""")]);

    private static (string, DataNode) File(string name, string json) =>
        (name, DataNode.Parse(Encoding.UTF8.GetBytes(json), name));
}
