namespace Game.Tests.Board.Elimination;

public sealed class TransferTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SpecialPiecesGoWithTheCameraToTheNextPart(bool cameraNeverReports)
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

        if (cameraNeverReports) board.Engine.camera = new LostCamera(board.Grid);
        board.Swap(0, 2, Direction.Up);

        Assert.Equal(3, board.Grid.activeRange.minRow);
        var carried = board.Grid.AllCells().Where(cell => cell.element is { isBomb: true }).ToList();
        Assert.Equal(5, carried.Count);
        Assert.All(carried, cell => Assert.True(board.Grid.IsActiveCell(cell)));
    }

    private sealed class LostCamera(GridModel grid) : IBoardCamera
    {
        public bool LookAtSequence(IReadOnlyList<GridCameraPointConfig> points, Action arrived)
        {
            grid.cameraInfo.curCameraTarget = points[^1].predefinedId;
            return true;
        }
    }
}
