/*
 * Checks the ranking by which homing pieces choose a cell, without firing any. Small boards are
 * drawn with the goals of a level, the engine's target finders for fireworks and fish rank the
 * cells, and the first places are compared. The last test asks one finder directly for the
 * priority it gives a cell, seen from the cell the fish starts in.
 */
namespace Game.Tests.Board.Elimination;

/// <summary>What fireworks and fish fly to first.</summary>
public sealed class HomingTests
{
    /// <summary>The cells that are wanted come by their place in the row, or from the bottom, the most wanted first.</summary>
    [Theory]
    [InlineData("an obstacle, beside pieces", """{ "W": 1, "Pz": 1 }""", "r r/i r/Pz", "2")]
    [InlineData("covers, also where nothing else is asked for", """{ "Ib": 1 }""", "r W3 r/Ib", "2")]
    [InlineData("what covers a duck", """{ "Dk": 1 }""", "W3 r/t r/t/Dk b/Dk", "2")]
    [InlineData("a layer with nothing over its piece", """{ "i": 1 }""", "r r/i/Bb r/i", "2")]
    [InlineData("the box with a mouse", """{ "Mo": 1 }""", "r Mb2 Mb/Mo", "2")]
    [InlineData("antiques, first where the box is about to open", """{ "Aq": 1 }""", "r Ab2 Ab2/Aq Ab/Aq", "3 2")]
    [InlineData("keys while there is a door", """{ "Do": 1 }""", "_ _ r\nDo2 _ Ke:r", "2")]
    [InlineData("no keys without a door", """{ "Do": 1 }""", "r W3 Ke:r", "0 1 2")]
    [InlineData("clocks, first the one about to go", """{ "Ck": 2 }""", "r Ck2 Ck", "2 1")]
    [InlineData("carpet rolls", """{ "c": 1 }""", "r W3 Cr", "2")]
    [InlineData("carpet before its rolls", """{ "c": 1 }""", "r Cr r/c", "2 1")]
    [InlineData("popcorn buckets", """{ "p": 1 }""", "r W3 Pb101", "2")]
    [InlineData("purple before its buckets", """{ "p": 1 }""", "r Pb101 p", "2 1")]
    [InlineData("tickets of a train", """{ "Tc": 1 }""", "r W3 Tt Tc/=> b/=> Ts/=>", "2")]
    [InlineData("no tickets without a train", """{ "Tc": 1 }""", "r W3 Tt", "0 1 2")]
    [InlineData("what lies right under a note", """{ "No": 1 }""", "No\nr\nb\ng/X", "2")]
    public void The_level_decides_what_is_wanted_most(string wanted, string target, string cells, string order)
    {
        using var board = new TextBoard(cells, targets: target);
        List<CellModel> all = [.. board.Grid.AllCells()];
        // Turns ranked cells into their places in AllCells, which starts at the bottom left. For
        // the note, drawn as a column, place 2 is therefore the r right below it.
        var ranked = board.Engine.fireWorkTargets.Rank(all, null).Select(cell => all.IndexOf(cell));
        // Compares as many places as the case names and leaves the rest open. The description goes
        // into both tuples so that a failure shows which case it was. Where nothing is wanted, as
        // with 0 1 2, cells keep their order.
        Assert.Equal((wanted, order), (wanted, string.Join(' ', ranked.Take(order.Split(' ').Length))));
    }

    [Theory]
    [InlineData("priorityBasedOnRemainNum", "true", 1)]
    [InlineData("forcedElementType", "3", 2)]
    [InlineData("forcedObstacleType", "1", 3)]
    public void A_level_can_say_what_fish_hit_before_all_else(string setting, string value, int first)
    {
        // In the first case the amount still to collect decides: five stones are missing but only
        // two waffles, so the stone in column 1 wins. The setting ends with a comma because it is
        // put in front of other level data.
        using var board = new TextBoard(
            "W3 S2 Ca r/Pz", targets: """{ "W": 2, "S": 5 }""",
            settings: $"\"fishTargetFinder\":{{\"{setting}\":{value}}},");
        Assert.Equal(first, board.Engine.fishTargets.Rank(board.Grid.AllCells(), null)[0].col);
    }

    /// <summary>
    /// A priority of -1 means that the finder does not want the cell. Starting from jam, the clean
    /// cell gets 900; starting from the clean cell, neither is wanted.
    /// </summary>
    [Theory]
    [InlineData(0, -1, 900)]
    [InlineData(1, -1, -1)]
    public void Only_from_jam_does_a_fish_look_for_cells_without_any(int from, int jammed, int clean)
    {
        using var board = new TextBoard("o/j r");
        var finder = new SprawlJamFinder();
        Assert.Equal((jammed, clean),
            (finder.GetCellPriority(board[0, 0], board[0, from]), finder.GetCellPriority(board[0, 1], board[0, from])));
    }
}
