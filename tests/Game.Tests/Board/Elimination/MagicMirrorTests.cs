namespace Game.Tests.Board.Elimination;

/// <summary>Pieces of the magic-mirror colour, drawn as m, go off themselves where others would form a special piece.</summary>
public sealed class MagicMirrorTests
{
    [Theory]
    // Three go like any others.
    [InlineData("S2 S2 S2 S2|m m m S2", "S2 S2 S2 S2|_ _ _ S2")]
    // Four and five fire across their line.
    [InlineData("S2 S2 S2 S2 S2|m m m m S2", "S S S S S2|_ _ _ _ S2")]
    [InlineData("S2 S2 S2 S2 S2 S2|m m m m m S2", "S S S S S S2|_ _ _ _ _ S2")]
    // A square fires both its rows and both its columns.
    [InlineData("S2 S2 S2|m m S2|m m S2", "S S S2|_ _ S|_ _ S")]
    // The arms of a corner fire across themselves, the corner both ways.
    [InlineData("S2 S2 S2 S2|m . . S2|m . . S2|m m m S2", "S S S S2|_ . . S|_ . . S|_ _ _ S")]
    public void A_match_fires_lines_and_leaves_no_special_piece(string before, string after)
    {
        using var board = new TextBoard(before.Replace('|', '\n'));
        board.Play();
        Assert.Equal(after.Replace('|', '\n'), board.ToString());
    }

    /// <summary>The larger blasts that can be asked for a match, here in the middle of seven by seven waffles.</summary>
    [Theory]
    [InlineData("cross", 33)]
    [InlineData("wipe", 49)]
    [InlineData("once", 9)]
    [InlineData("square", 0)]
    public void A_blast_without_a_piece_hits_its_cells(string blast, int hit)
    {
        using var board = new TextBoard(string.Concat(Enumerable.Repeat("W3 W3 W3 W3 W3 W3 W3\n", 7)));
        var match = new MatchInfo([board[3, 3]], complexFixedCell: board[3, 3]);
        switch (blast)
        {
            case "cross": board.Engine.TriggerCrossExplodeMagicMirror(match); break;
            case "wipe": board.Engine.EliminateColorAndColorMagicMirror(match); break;
            case "square": board.Engine.TriggerSquareExplodeMagicMirror(match); break;
            default: board.Engine.commander.AddCommand(new ElimSquareOnceCmd(board[3, 3], null)); break;
        }

        board.Play();
        Assert.Equal(hit, board.Grid.AllCells().Count(cell => cell.element!.hp < 3));
    }
}
