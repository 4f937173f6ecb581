namespace Game.Tests.Board.Elimination;

public sealed class FeatureTests
{
    [Theory]
    // The last of a button's hit points takes the whole group along, but no other.
    [InlineData("b W3 b\nW3 c b", 0, 2, "_ W3 _\nW3 Button _")]
    // A lock lets go of all chains of its colour that hang on it.
    [InlineData("l r r\nW3 g r", 1, 0, "_ B B\nW3 Bx B")]
    // A carpet roll lays carpet up to the first cell that can't take it.
    [InlineData("W3 W3~ W3 e W3 W3", 0, 3, "W3 W3~ W3t _t W3t W3t")]
    // A jar splashes honey along its row, past holes and over ice only where none lies yet.
    [InlineData("W3~ . ( W3 J W3\nW3 W3 W3 W3 W3 W3", 1, 2, "W3~ . _h W3h JamJar W3h\nW3 W3 W3 W3 W3 W3")]
    public void AHitSpreads(string before, int row, int col, string after)
    {
        using var board = new TextBoard(before, legend: Features.Legend);

        board.Engine.EliminateCell(board[row, col], ElimSource.Match);
        board.Play();

        Assert.Equal(after, board.ToString());
    }

    [Fact]
    public void AJamJarThrowsJamOnOneCellAfterEveryThirdHitOpenOnesFirst()
    {
        using var board = new TextBoard("J R% W3", targets: """[{"type":7,"subType":0,"num":2}]""", legend: Features.Legend);
        bool[] Jam() => [.. board.Grid.AllCells().Select(cell => cell.hasJam)];

        for (var i = 0; i < 2; i++) Hit(board, (0, 0));
        Assert.Equal([false, false, false], Jam());
        Hit(board, (0, 0));
        Assert.Equal([false, false, true], Jam());
        for (var i = 0; i < 3; i++) Hit(board, (0, 0));
        Assert.Equal([false, true, true], Jam());
        Assert.True(board.Level.isComplete);
    }

    [Fact]
    public void LampsGoOutOnceAllAreLit()
    {
        using var board = new TextBoard("i W3 i\nW3 W3 i", legend: Features.Legend);

        Hit(board, (1, 0), (1, 0), (0, 2));
        Assert.Equal([1, 1, 2], Hp(board, ElementType.Lamp));
        Hit(board, (1, 2));

        Assert.Equal("_ W3 _\nW3 W3 _", board.ToString());
    }

    [Fact]
    public void AnUmbrellaOpensWithItsLastColorAndClearsTheWindow()
    {
        using var board = new TextBoard("W3 W3 W3 W3\nW3 _ _ W3\nW3 u _ W3\nR W3 W3 W3", legend: Features.Legend);
        var umbrella = board[1, 1].element!;

        ElementColor[] hits = [ElementColor.Red, ElementColor.Red, ElementColor.Blue, ElementColor.Yellow, ElementColor.Green];
        foreach (var color in hits)
        {
            board.Engine.EliminateCell(board[1, 2], ElimSource.Side, sideElimData: new(color, new(1, 3)));
        }

        // All hits came in one frame, and still it blasts once.
        board.Play();
        Assert.True(umbrella.isDead);
        Assert.Equal("W2 W2 W2 W2\nW2 _ _ W2\nW2 _ _ W2\n_ W2 W2 W2", board.ToString());
    }

    [Fact]
    public void KeysOpenTheLocksOfADoor()
    {
        using var board = new TextBoard("_ _ k\nD _ k\nW3 W3 k", legend: Features.Legend);
        var door = board[1, 0].element!;

        Hit(board, (0, 2), (1, 2));
        Assert.True(door.isDead);
        Hit(board, (0, 2));

        Assert.Equal("_ _ _\n_ _ _\nW3 W3 _", board.ToString());
    }

    [Theory]
    [InlineData("f", 3)]
    // Two fish, and the match itself hits the waffle beside it.
    [InlineData("q", 3)]
    public void HomingPiecesHitWhatTheLevelWants(string piece, int hits)
    {
        using var board = new TextBoard(
            $"W6 W6 R R\n{piece} W6 S2 R\nR W6 R R", targets: """[{"type":3,"subType":4,"num":6}]""", legend: Features.Legend);

        Hit(board, (1, 0));

        Assert.Equal((24 - hits, 2), (Hp(board, ElementType.Waffle).Sum(), Hp(board, ElementType.Stone)[0]));
    }

    [Fact]
    public void AToyComesFreeWithTheLastIceOverIt()
    {
        Dictionary<char, string> legend = new()
        {
            ['t'] = """
                "collection":{"type":1,"direction":1,"rowSpan":1,"colSpan":2},"element":{"type":1,"color":1}
                """,
        };
        using var board = new TextBoard("t~2 B~ W3", targets: """[{"type":1,"subType":1,"num":1}]""", legend: legend);

        Hit(board, (0, 0), (0, 1));
        Assert.False(board.Level.isComplete);
        Hit(board, (0, 0));

        Assert.True(board.Level.isComplete);
        Assert.Empty(board.Grid.collections);
    }

    [Fact]
    public void BulbsLightUpOnceBesideAnOpenPowerSupply()
    {
        Dictionary<char, string> legend = new() { ['p'] = "\"element\":{\"type\":15}", ['l'] = "\"element\":{\"type\":16}" };
        using var board = new TextBoard("l p l R p& l", targets: """[{"type":3,"subType":16,"num":3}]""", legend: legend);
        board.Play();
        Hit(board, (0, 3));
        Assert.Equal(1, board.Level.targets[0].GetRemainNum());
    }

    [Fact]
    public void ExtraMovesCount()
    {
        using var board = new TextBoard("a W3", moves: 96, legend: Features.Legend);
        Hit(board, (0, 0));
        Assert.Equal(99, board.Level.moves);
    }

    private static void Hit(TextBoard board, params ReadOnlySpan<(int Row, int Col)> cells)
    {
        foreach (var (row, col) in cells) board.Engine.EliminateCell(board[row, col], ElimSource.Match);
        board.Play();
    }

    private static int[] Hp(TextBoard board, ElementType type) =>
        [.. board.Grid.AllCells().Where(cell => cell.element?.type == type).Select(cell => cell.element!.hp)];
}
