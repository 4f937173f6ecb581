/*
 * Checks how single kinds of pieces, covers and layers react when hit, and what they set off
 * elsewhere. The tests draw a small board, hit cells straight through EliminateCell without
 * needing a match, let the board play out and compare the drawing, the hit points or the goals.
 * Row 0 is the bottom line of a drawing, and AllCells goes through the cells from there, left to
 * right.
 */
namespace Game.Tests.Board.Elimination;

public sealed class FeatureTests
{
    [Theory]
    // The last of a button's hit points takes the whole group along, but no other.
    [InlineData("Bu:1 W3 Bu:1\nW3 Bu:2 Bu:1", 0, 2, "_ W3 _\nW3 Bu:2 _")]
    // A lock lets go of all chains of its colour that hang on it.
    [InlineData("Lo:r b/Ch:r b/Ch:r\nW3 b/Ch:g b/Ch:r", 1, 0, "_ b b\nW3 b/Ch:g b")]
    // A carpet roll lays carpet up to the first cell that can't take it.
    [InlineData("W3 W3/i W3 Cr W3 W3", 0, 3, "W3 W3/i W3/c _/c W3/c W3/c")]
    // A jar splashes honey along its row, past holes and over ice only where none lies yet.
    [InlineData("W3/i . Hj:1 W3 Jj W3\nW3 W3 W3 W3 W3 W3", 1, 2, "W3/i . _/h W3/h Jj W3/h\nW3 W3 W3 W3 W3 W3")]
    public void A_hit_spreads(string before, int row, int col, string after)
    {
        using var board = new TextBoard(before);

        // Row and column count from the bottom left, so 0, 2 in the first case is the Bu:1 that
        // ends the lower line.
        board.Engine.EliminateCell(board[row, col], ElimSource.Match);
        board.Play();

        Assert.Equal(after, board.ToString());
    }

    [Fact]
    public void A_jam_jar_throws_jam_on_one_cell_after_every_third_hit_open_ones_first()
    {
        using var board = new TextBoard("Jj r/Pz W3", targets: """{ "j": 2 }""");
        bool[] Jam() => [.. board.Grid.AllCells().Select(cell => cell.hasJam)];

        // Each call lets the board come to rest before the next, so the jar takes these as
        // separate hits.
        for (var i = 0; i < 2; i++) Hit(board, (0, 0));
        Assert.Equal([false, false, false], Jam());
        Hit(board, (0, 0));
        // The waffle gets the jam before the piece under the pretzel, which has to wait for the
        // sixth hit. The jar's own cell stays without.
        Assert.Equal([false, false, true], Jam());
        for (var i = 0; i < 3; i++) Hit(board, (0, 0));
        Assert.Equal([false, true, true], Jam());
        Assert.True(board.Level.isComplete);
    }

    [Fact]
    public void Lamps_go_out_once_all_are_lit()
    {
        using var board = new TextBoard("La2 W3 La2\nW3 W3 La2");

        Hit(board, (1, 0), (1, 0), (0, 2));
        // Lamps are listed from the bottom row up: 0,2 then 1,0 then 1,2. The lamp at 1,0 was hit
        // twice but stays at 1, since a lit lamp waits for the others.
        Assert.Equal([1, 1, 2], Hp(board, ElementType.Lamp));
        Hit(board, (1, 2));

        Assert.Equal("_ W3 _\nW3 W3 _", board.ToString());
    }

    [Fact]
    public void An_umbrella_opens_with_its_last_color_and_clears_the_window()
    {
        using var board = new TextBoard("W3 W3 W3 W3\nW3 _ _ W3\nW3 Um:7 _ W3\nr W3 W3 W3");
        var umbrella = board[1, 1].element!;

        ElementColor[] hits = [ElementColor.Red, ElementColor.Red, ElementColor.Blue, ElementColor.Yellow, ElementColor.Green];
        foreach (var color in hits)
        {
            // The hits land on a cell beside the one that holds the umbrella, yet count for it.
            // Red comes twice, and one more hit may arrive after the last colour needed.
            board.Engine.EliminateCell(board[1, 2], ElimSource.Side, sideElimData: new(color, new(1, 3)));
        }

        // All hits came in one frame, and still it blasts once.
        board.Play();
        Assert.True(umbrella.isDead);
        // Waffles go from 3 to 2; a second blast would have left them at 1.
        Assert.Equal("W2 W2 W2 W2\nW2 _ _ W2\nW2 _ _ W2\n_ W2 W2 W2", board.ToString());
    }

    [Fact]
    public void Keys_open_the_locks_of_a_door()
    {
        using var board = new TextBoard("_ _ Ke:r\nDo2 _ Ke:r\nW3 W3 Ke:r");
        var door = board[1, 0].element!;

        // Two keys for the two locks. Both are hit before the board runs, and the door must be
        // gone after it.
        Hit(board, (0, 2), (1, 2));
        Assert.True(door.isDead);
        // The top key has fallen to the bottom cell by now. With no door left to open it just
        // goes.
        Hit(board, (0, 2));

        Assert.Equal("_ _ _\n_ _ _\nW3 W3 _", board.ToString());
    }

    [Theory]
    [InlineData("Pz2")]
    [InlineData("Ib2")]
    [InlineData("Ja")]
    public void Keys_reach_a_covered_door_and_its_covers_go_with_it(string cover)
    {
        using var board = new TextBoard(
            $"r b Ke:r\n_ _ Ke:r\nDo2/{cover} _ W3", falling: "y g", targets: """{ "Do": 1 }""");
        Hit(board, (1, 2), (2, 2));
        Assert.True(board.Level.isComplete);
        // New pieces fall in, so the cells where the door stood must be filled as well, and no
        // cover may be left hanging over them.
        Assert.All(board.Grid.AllCells(), cell => Assert.True(cell is { obstacle: null, element: not null }));
    }

    [Theory]
    [InlineData("Fw", 3)]
    // Two fish, and the match itself hits the waffle beside it.
    [InlineData("Fi:r", 3)]
    public void Homing_pieces_hit_what_the_level_wants(string piece, int hits)
    {
        using var board = new TextBoard(
            $"W6 W6 r r\n{piece} W6 S2 r\nr W6 r r", targets: """{ "W": 6 }""");

        Hit(board, (1, 0));

        // Four waffles of 6 make 24. The stone keeps its 2, as the level does not ask for it.
        Assert.Equal((24 - hits, 2), (Hp(board, ElementType.Waffle).Sum(), Hp(board, ElementType.Stone)[0]));
    }

    [Fact]
    public void A_toy_comes_free_with_the_last_ice_over_it()
    {
        using var board = new TextBoard("r/Un1x2/i2 b/i W3", targets: """{ "Un": 1 }""");

        // The toy lies under both cells. This takes the single ice on the right but leaves one
        // layer on the left, so it is still held.
        Hit(board, (0, 0), (0, 1));
        Assert.False(board.Level.isComplete);
        Hit(board, (0, 0));

        Assert.True(board.Level.isComplete);
        Assert.Empty(board.Grid.collections);
    }

    [Fact]
    public void Bulbs_light_up_once_beside_an_open_power_supply()
    {
        using var board = new TextBoard("Bl Ps Bl r Ps/Ib Bl", targets: """{ "Bl": 3 }""");
        board.Play();
        Hit(board, (0, 3));
        // The open supply lights the bulbs on both its sides, and hitting the piece between them
        // and the covered supply does not count them again. The bulb at the far right remains.
        Assert.Equal(1, board.Level.targets[0].GetRemainNum());
    }

    [Fact]
    public void Extra_moves_count()
    {
        using var board = new TextBoard("Am:5 W3", moves: 96);
        Hit(board, (0, 0));
        Assert.Equal(99, board.Level.moves);
    }

    /// <summary>
    /// Hits all the cells before the board runs, so hits in one call come at once and hits that
    /// need a pause between them take separate calls.
    /// </summary>
    private static void Hit(TextBoard board, params ReadOnlySpan<(int Row, int Col)> cells)
    {
        foreach (var (row, col) in cells) board.Engine.EliminateCell(board[row, col], ElimSource.Match);
        board.Play();
    }

    /// <summary>
    /// Listed in the order of AllCells, the bottom row first; kinds that are no longer on the board
    /// give an empty array.
    /// </summary>
    private static int[] Hp(TextBoard board, ElementType type) =>
        [.. board.Grid.AllCells().Where(cell => cell.element?.type == type).Select(cell => cell.element!.hp)];
}
