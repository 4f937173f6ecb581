namespace orvel.game;

/// <summary>
/// Stacked climbers rise a cell, and the piece above them comes down to where the lowest of them was. The first cell is that
/// piece's, the others follow with the flow. They change places in the model once they are seen there.
/// </summary>
public class MoveClimberCmd(IReadOnlyList<CellModel> chain, float seconds = 0.933f) : TimedCommand(seconds)
{
    /// <summary>The piece that makes way.</summary>
    private readonly ElementModel _targetElem = chain[0].element!;

    public override void Start()
    {
        _targetElem.isMoving = true;
        for (var i = 0; i < chain.Count; i++)
        {
            chain[i].AddOneDropLocker();
            var to = chain[i > 0 ? i - 1 : chain.Count - 1];
            var way = i > 0 ? -to.direction : to.direction;

            // Through a portal or a shaft it comes from beyond the edge of the cell.
            var isCrossing = (i > 0 ? chain[i] : chain[^2]).pos.DistanceTo(to.row, to.col) > 1;
            foreach (var view in ViewsOf(chain[i]))
            {
                if (isCrossing) view.SetMasked(true, 0);
                if (i > 0 && view.Object is { } balloon) balloon.LocalPosition -= Vector3.UnitZ;
                // The piece just passes behind them: its own step would carry it a second cell.
                if (i > 0) view.ShowBubbleMove(way, 0);
                view.Glide(to.pos, way, timeLeft);
            }
        }
    }

    protected override void Finish()
    {
        _targetElem.isMoving = false;
        for (var i = 1; i < chain.Count; i++) Engine.SwapCell(chain[i - 1], chain[i], true, true);
        foreach (var cell in chain)
        {
            cell.RemoveOneDropLocker();
            engine.currGridView.GetElement(cell.element)?.ShowStillAnim();
            foreach (var view in ViewsOf(cell))
            {
                view.ResetPosition();
                view.SetMasked(!engine.grid.IsActiveCell(cell), 0);
            }
        }
    }

    private IEnumerable<IItemView> ViewsOf(CellModel cell) =>
        new IItemView?[] { engine.currGridView.GetElement(cell.element), engine.currGridView.GetObstacle(cell.obstacle) }
            .OfType<IItemView>();
}
