namespace Game.Tests.Board.Elimination;

public sealed class HitTests
{
    private static readonly ElimSource[] Sources =
    [
        ElimSource.Match, ElimSource.Side, ElimSource.Bomb, ElimSource.Bomb | ElimSource.ColorBomb, ElimSource.FireWork,
        ElimSource.Umbrella, ElimSource.Spoon, ElimSource.Lawnmower,
    ];

    /// <summary>What one hit of each kind leaves of a cell.</summary>
    [Theory]
    //           cell   match  side   blast  colour rocket shade  spoon  mower
    [InlineData("R    | _    | R    | _    | _    | _    | _    | _    | _")]
    [InlineData("R~2  | _~   | R~2  | _~   | _~   | _~   | _~   | _~   | _~")]
    [InlineData("R=3  | _=2  | R=3  | _=2  | _=2  | _=2  | _=2  | _=2  | _=2")]
    [InlineData("Rh   | _    | Rh   | _    | _    | _    | _    | _    | _")]
    [InlineData("Rt   | _    | Rt   | _    | _    | _    | _    | _    | _")]
    [InlineData("_~2  | _~   | _~2  | _~2  | _~2  | _~   | _~2  | _~   | _~")]
    [InlineData("R%2  | R%   | R%2  | R%   | R%   | R%   | R%   | R%   | R%")]
    [InlineData("R%~  | R~   | R%~  | R~   | R~   | R~   | R~   | R~   | R~")]
    [InlineData("R&   | R    | R&   | R    | R    | R    | R    | R    | R")]
    [InlineData("Ro~  | _    | Ro~  | _    | _    | _    | _    | _    | _")]
    [InlineData("Rx   | Rx   | Rx   | Rx   | Rx   | Rx   | Rx   | Rx   | Rx")]
    [InlineData("R[3  | R[3  | R[2  | R[2  | R[2  | R[2  | R[2  | R[2  | R[2")]
    [InlineData("W3~2 | W2~2 | W2~2 | W2~2 | W2~2 | W2~2 | W2~2 | W2~  | W2~")]
    [InlineData("C~2  | _~2  | _~2  | _~2  | _~2  | _~2  | _~2  | _~   | _~")]
    [InlineData("S2   | S    | S2   | S    | S    | S    | S    | S    | S")]
    [InlineData("S    | _    | _    | _    | _    | _    | _    | _    | _")]
    [InlineData("M~2  | _~2  | M~2  | M~2  | M~2  | M~2  | M~2  | _~   | M~")]
    [InlineData("#~2  | _~   | #~2  | _~   | _~   | _~   | _~   | _~   | _~")]
    [InlineData("-%2  | -%   | -%2  | -%   | _%   | -%   | -%   | -%   | -%")]
    public void EachLayerTakesItsHits(string row)
    {
        var cells = row.Split('|', StringSplitOptions.TrimEntries);
        var left = Sources.Select(source =>
        {
            using var board = new TextBoard(cells[0]);
            board.Engine.EliminateCell(board[0, 0], source);
            return board.ToString();
        });
        Assert.Equal(cells[1..], left);
    }

    [Fact]
    public void AMatchHitsWhatStandsBesideItOnce()
    {
        using var board = new TextBoard("""
            W3 W3 W3 W3
            W3 R  R  G
            W3 W3 W3 R
            """);

        Assert.True(board.Swap(0, 3, Direction.Up));

        Assert.Equal("""
            W3 W2 W2 W2
            W2 _ _ _
            W3 W2 W2 G
            """, board.ToString());
    }

    [Fact]
    public void WallsBreakUnderMatchesAndBlasts()
    {
        using var board = new TextBoard("R R G\nG - R");
        var between = new BorderModel(2, 1, new BorderConfig { isSteady = false, hp = 2 });
        var below = new BorderModel(1, 2, new BorderConfig { isSteady = false, hp = 2 });
        board.Grid.SetBorder(2, 1, between);
        board.Grid.SetBorder(1, 2, below);

        board.Swap(0, 2, Direction.Up);

        Assert.Equal((1, 2), (between.Hp, below.Hp));
    }

    [Fact]
    public void JamSpreadsFromAMatchedCellToTheWholeMatch()
    {
        using var board = new TextBoard("R R G\nG B R");
        board[1, 0].hasJam = true;

        board.Swap(0, 2, Direction.Up);

        Assert.Equal([false, false, false, true, true, true], board.Grid.AllCells().Select(cell => cell.hasJam));
    }
}
