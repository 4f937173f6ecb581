/*
 * Checks what one hit takes from a cell, depending on what dealt it, and how a match reaches
 * neighbours, walls and jam. The table test hits a lone cell directly with each source in turn.
 * The others swap two pieces into a line of three, so that the hits come from a real match, and
 * then look at the cells around it.
 */
namespace Game.Tests.Board.Elimination;

public sealed class HitTests
{
    /// <summary>
    /// The order is that of the columns in the table below, so a source added or moved here needs
    /// the same change in each row.
    /// </summary>
    private static readonly ElimSource[] Sources =
    [
        ElimSource.Match, ElimSource.Side, ElimSource.Bomb, ElimSource.Bomb | ElimSource.ColorBomb, ElimSource.FireWork,
        ElimSource.Umbrella, ElimSource.Spoon, ElimSource.Lawnmower,
    ];

    /// <summary>What one hit of each kind leaves of a cell.</summary>
    [Theory]
    //           cell   match  side   blast  colour rocket shade  spoon  mower
    [InlineData("r      | _      | r      | _      | _      | _      | _      | _      | _")]
    [InlineData("r/i2   | _/i    | r/i2   | _/i    | _/i    | _/i    | _/i    | _/i    | _/i")]
    [InlineData("r/t3   | _/t2   | r/t3   | _/t2   | _/t2   | _/t2   | _/t2   | _/t2   | _/t2")]
    [InlineData("r/h    | _      | r/h    | _      | _      | _      | _      | _      | _")]
    [InlineData("r/c    | _      | r/c    | _      | _      | _      | _      | _      | _")]
    [InlineData("_/i2   | _/i    | _/i2   | _/i2   | _/i2   | _/i    | _/i2   | _/i    | _/i")]
    [InlineData("r/Pz2  | r/Pz   | r/Pz2  | r/Pz   | r/Pz   | r/Pz   | r/Pz   | r/Pz   | r/Pz")]
    [InlineData("r/Pz/i | r/i    | r/Pz/i | r/i    | r/i    | r/i    | r/i    | r/i    | r/i")]
    [InlineData("r/Ib   | r      | r/Ib   | r      | r      | r      | r      | r      | r")]
    [InlineData("r/Bb/i | _      | r/Bb/i | _      | _      | _      | _      | _      | _")]
    [InlineData("r/Ch   | r/Ch   | r/Ch   | r/Ch   | r/Ch   | r/Ch   | r/Ch   | r/Ch   | r/Ch")]
    [InlineData("r/Ja3  | r/Ja3  | r/Ja2  | r/Ja2  | r/Ja2  | r/Ja2  | r/Ja2  | r/Ja2  | r/Ja2")]
    [InlineData("W3/i2  | W2/i2  | W2/i2  | W2/i2  | W2/i2  | W2/i2  | W2/i2  | W2/i   | W2/i")]
    [InlineData("Ca/i2  | _/i2   | _/i2   | _/i2   | _/i2   | _/i2   | _/i2   | _/i    | _/i")]
    [InlineData("S2     | S      | S2     | S      | S      | S      | S      | S      | S")]
    [InlineData("S      | _      | _      | _      | _      | _      | _      | _      | _")]
    [InlineData("No/i2  | _/i2   | No/i2  | No/i2  | No/i2  | No/i2  | No/i2  | _/i    | No/i")]
    [InlineData("#/i2   | _/i    | #/i2   | _/i    | _/i    | _/i    | _/i    | _/i    | _/i")]
    [InlineData("-/Pz2  | -/Pz   | -/Pz2  | -/Pz   | _/Pz   | -/Pz   | -/Pz   | -/Pz   | -/Pz")]
    public void Each_layer_takes_its_hits(string row)
    {
        // The first entry is the cell to draw, the other eight are the results. Trimming lets the
        // table be padded into columns.
        var cells = row.Split('|', StringSplitOptions.TrimEntries);
        var left = Sources.Select(source =>
        {
            // A new board for each source, as the hits would otherwise add up. Nothing is played
            // afterwards, so the result shows the bare hit with no piece falling in.
            using var board = new TextBoard(cells[0]);
            board.Engine.EliminateCell(board[0, 0], source);
            return board.ToString();
        });
        Assert.Equal(cells[1..], left);
    }

    [Fact]
    public void A_match_hits_what_stands_beside_it_once()
    {
        using var board = new TextBoard("""
            W3 W3 W3 W3
            W3 r  r  g
            W3 W3 W3 r
            """);

        // The red at the bottom right goes up and completes the middle row. Each waffle that
        // shares an edge with the line loses one point, while the two in the left corners touch it
        // only diagonally and keep 3.
        Assert.True(board.Swap(0, 3, Direction.Up));

        Assert.Equal("""
            W3 W2 W2 W2
            W2 _ _ _
            W3 W2 W2 g
            """, board.ToString());
    }

    [Fact]
    public void Walls_break_under_matches_and_blasts()
    {
        using var board = new TextBoard("r r g\ng - r");
        // Borders have coordinates of their own: a row 2 would lie outside this board of two rows
        // if they were counted like cells.
        var between = new BorderModel(2, 1, new BorderConfig { isSteady = false, hp = 2 });
        var below = new BorderModel(1, 2, new BorderConfig { isSteady = false, hp = 2 });
        board.Grid.SetBorder(2, 1, between);
        board.Grid.SetBorder(1, 2, below);

        board.Swap(0, 2, Direction.Up);

        // The swap makes the top row red. The first wall loses one point, not one for each matched
        // cell next to it, and the second loses none.
        Assert.Equal((1, 2), (between.Hp, below.Hp));
    }

    [Fact]
    public void Jam_spreads_from_a_matched_cell_to_the_whole_match()
    {
        using var board = new TextBoard("r r g\ng b r");
        board[1, 0].hasJam = true;

        board.Swap(0, 2, Direction.Up);

        // Cells are listed from the bottom row, so the last three are the matched top row. Only
        // one of them had jam before the swap.
        Assert.Equal([false, false, false, true, true, true], board.Grid.AllCells().Select(cell => cell.hasJam));
    }
}
