/*
 * Eliminates the pieces in the rectangle that the collection covers, sets a receive delay on their
 * cells, and starts the side eliminations once, after the whole sweep.
 */
namespace orvel.game;

/// <summary>A freed collection hits what lies over it as it goes. Special pieces stay.</summary>
public sealed class OnCollectionCleanedCmd(CollectionModel model) : BaseCommand
{
    public override string ToString() => "OnCollectionCleanedCmd";

    public override void Start()
    {
        for (var row = model.row; row < model.row + model.rowSpan; row++)
        {
            for (var col = model.col; col < model.col + model.colSpan; col++)
            {
                // Skips missing cells and bombs; a cell without an element still matches and is
                // hit.
                if (engine.grid.GetCellAt(row, col) is not { element: not { isBomb: true } } cell) continue;
                engine.EliminateCell(cell, ElimSource.Bomb);
                engine.SetCellRecvDelayTime(cell, GameConfig.ELIMINATE_TIME);
            }
        }

        engine.StartSideEliminate();
        Done();
    }
}
