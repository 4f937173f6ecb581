/*
 * Checks which cells a match takes and which special piece it forms, on boards drawn as text. One
 * path asks for the match at the cell a player moved into, the other searches the whole active
 * range as a cascade does. The last line of a drawing is row 0, so rows count upwards.
 */
namespace Game.Tests.Board;

public sealed class MatcherTests
{
    /// <summary>The match at a cell that the player moved into: how many cells go, and what is formed there.</summary>
    [Theory]
    [InlineData("r r r r r r r", 0, 2, "0_0 0_1 0_2 0_3 0_4", BombType.Color)]
    [InlineData("r r r r r r r", 0, 0, "0_0 0_1 0_2 0_3 0_4", BombType.Color)]
    [InlineData("b r b|y r y|r r r|g r p", 1, 1, "1_0 1_1 1_2 0_1 2_1 3_1", BombType.Cross)]
    [InlineData("b y r y b|b y r y b|r r r r r|b y r y b|b y r y b", 2, 2, "2_0 2_1 2_2 2_3 2_4", BombType.Color)]
    [InlineData("r r r|r r r", 0, 1, "0_1 0_2 1_1 1_2 0_0 1_0", BombType.Square)]
    [InlineData("r r r r|r r b g", 1, 1, "1_0 1_1 1_2 1_3", BombType.Vertical)]
    [InlineData("g g g r|r r r b", 0, 0, "0_0 0_1 0_2", BombType.None)]
    [InlineData("r r/Ch r r", 0, 2, "", BombType.None)]
    [InlineData("No No No No", 0, 1, "", BombType.None)]
    public void Shapes_decide_what_goes_and_what_is_formed(string rows, int row, int col, string cells, BombType formed)
    {
        // The bar keeps a drawing on one line of the test data and becomes a line break here.
        using var board = new TextBoard(rows.Replace('|', '\n'));
        var match = board.Engine.matcher.GetMatchAt(board.Grid, board[row, col], new(row, col));
        // Both sides are sorted, so the order of cells is free. An empty text and a missing match
        // both become an empty list.
        var expected = cells.Split(' ', StringSplitOptions.RemoveEmptyEntries).Order();
        Assert.Equal(expected, (match?.matchCells ?? []).Select(cell => $"{cell.row}_{cell.col}").Order());
        Assert.Equal(formed, (BombType)(match?.complex?.subType ?? 0));
        if (match?.complex != null) Assert.Equal(board[row, col], match.complexFixedCell);
    }

    [Fact]
    public void A_special_piece_is_born_where_a_piece_makes_room_for_it()
    {
        using var board = new TextBoard("r r r/Pz r");
        var match = board.Engine.matcher.GetMatchAt(board.Grid, board[0, 2], new(0, 2))!;
        // The piece forms at column 2, but the Pz there keeps its place, so it lands at column 3.
        Assert.Equal((board[0, 2], board[0, 3]), (match.complexCell, match.complexFixedCell));
    }

    [Fact]
    public void Cascades_take_crossing_lines_as_one_match_and_no_cell_twice()
    {
        using var board = new TextBoard("r b g b|r y p y|r r r g|y p b b|p p b b".Replace('|', '\n'));
        // The red column and row share cell 2_0, so 3 + 3 cells count as 5.
        var matches = board.Engine.matcher.GetCollapseMatchInfos(board.Grid, board.Grid.activeRange)!;
        Assert.Equal([BombType.Cross, BombType.Square], matches.Select(match => (BombType)match.complex!.subType));
        Assert.Equal([5, 4], matches.Select(match => match.matchCells.Count));
        Assert.Equal(board[2, 0], matches[0].complexFixedCell);
        Assert.Equal(board[0, 2], matches[1].complexFixedCell);
    }
}
