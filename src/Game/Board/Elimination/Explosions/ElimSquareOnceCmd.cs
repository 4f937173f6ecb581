namespace orvel.game;

/// <summary>Blows up the three by three cells round a cell in one frame, without a piece of its own.</summary>
public sealed class ElimSquareOnceCmd(CellModel cell, CellModel? jamSource) : BaseCommand
{
    public override void Update(float deltaTime)
    {
        if (isDone) return;
        var row = cell.row;
        var col = cell.col;
        engine.effects.ShowSBombEffect(cell.element is { isDead: false } piece ? piece.color : ElementColor.Blue, row, col);
        engine.sounds.QuadSquareBombExplode();
        foreach (var border in engine.grid.GetRectBorders(row - 1, row + 1, col - 1, col + 1, true))
            engine.EliminateBorder(border);

        // The middle is hit once more, for the piece that its cover has just given up.
        foreach (var hit in engine.GetAdjacentCells(row, col, 1, 0, null, true, true, 1).Append(cell))
        {
            engine.EliminateCell(hit, ElimSource.Bomb, jamSourceCell: jamSource);
            engine.SetCellRecvDelayTime(hit, GameConfig.SQUARE_EXPLODE_RECV_DELAY);
        }

        engine.StartSideEliminate();
        Done();
    }
}
