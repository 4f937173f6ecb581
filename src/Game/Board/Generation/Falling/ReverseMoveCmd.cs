/*
 * Moves the contents in the model at once in Start, lets the views glide after them for a quarter
 * of a second, and in Finish releases the piece and reopens the target cell.
 */
namespace orvel.game;

/// <summary>What lies in a cell goes a step against the flow into an empty one.</summary>
public sealed class ReverseMoveCmd(CellModel fromCell, CellModel toCell) : TimedCommand(0.25f)
{
    private ElementModel? _piece;

    public override void Start()
    {
        Engine.ReplaceCell(toCell, fromCell, true, true);
        fromCell.RemoveObstacle();
        fromCell.RemoveElement();
        toCell.WaitToReceive();
        _piece = toCell.element;
        // Without a live piece there is nothing to glide, so the command does not wait out its
        // time.
        if (_piece is not { isDead: false })
        {
            Done();
            return;
        }

        _piece.isMoving = true;
        var view = engine.currGridView.GetElement(_piece);
        view?.SetMasked(true, 0);
        // Negated, because the piece travels against the target cell's flow.
        view?.ShowFallingAnim(-toCell.direction);
        view?.Glide(toCell.pos, -toCell.direction, timeLeft);
        engine.currGridView.GetObstacle(toCell.obstacle)?.Glide(toCell.pos, -toCell.direction, timeLeft);
    }

    protected override void Finish()
    {
        _piece?.isMoving = false;
        toCell.ResetCellReceiveModeOnStable();
        var view = engine.currGridView.GetElement(_piece);
        view?.ResetPosition();
        // The mask stays on if the target is not an active cell.
        view?.SetMasked(!engine.grid.IsActiveCell(toCell), 0);
        view?.ShowDroppedAnim(-toCell.direction);
    }
}
