namespace Game.Tests.Board;

public sealed class TransferTests
{
    [Fact]
    public void SpecialPiecesGoWithTheCameraToTheNextPart()
    {
        using var board = new TextBoard(
            """
            ? ? ? ? ?
            ? ? ?$2 ? ?
            ? ? ? ? ?
            - * + # |
            G B R$1 G B
            R R B B G
            """,
            shownRows: 3);

        board.Swap(0, 2, Direction.Up);

        Assert.Equal(3, board.Grid.activeRange.minRow);
        var carried = board.Grid.AllCells().Where(cell => cell.element is { isBomb: true }).ToList();
        Assert.Equal(5, carried.Count);
        Assert.All(carried, cell => Assert.True(board.Grid.IsActiveCell(cell)));
    }
}
