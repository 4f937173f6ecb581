/*
 * Shows a hit on a button that lives on, or lets a dead one take its group along. Start then
 * claims the buttons of the same subType through elimLocker and sorts them by distance into
 * _batches; Update destroys one batch per interval, and Destroy checks the claim again before it
 * acts.
 */
namespace orvel.game;

/// <summary>A hit on a button. Its end takes every button of its group along, the nearest first.</summary>
public sealed class ElimButtonElemCmd(ElementModel button, int target) : ElimElementCmd(button, target)
{
    private const float CellDelay = 0.5f;
    private const float BatchInterval = 0.17f;

    /// <summary>The buttons left, those of one distance together.</summary>
    private readonly Queue<CellModel[]> _batches = [];

    private float _timeCount;

    public override string ToString() => "[ElimButtonElemCmd]";

    public override void Start()
    {
        if (!element.isDead)
        {
            base.Start();
            WobbleLines();
            return;
        }

        engine.SetCellRecvDelayTime(element.range, CellDelay);
        view?.OnHPChange();
        ClaimGroup();
        // The lines of a batch break one step ahead of its buttons: here for the nearest batch, in
        // Update for the one that follows.
        if (_batches.TryPeek(out var nearest)) BreakLines(nearest);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        // With no batches the wait is skipped, so a button that lives on, or an empty group, ends
        // on the first Update.
        if (_batches.Count > 0 && _timeCount <= BatchInterval) return;
        _timeCount = 0;
        if (_batches.TryDequeue(out var batch))
        {
            if (_batches.TryPeek(out var next)) BreakLines(next);
            foreach (var cell in batch) Destroy(cell);
        }

        if (_batches.Count == 0) Done();
    }

    /// <summary>Nobody else touches the group until its turn has come.</summary>
    private void ClaimGroup()
    {
        var group = engine.GetActiveCells(
            engine.grid,
            cell => cell is { obstacle: null, element: { isButton: true, isElimLocked: false } other }
                && other.subType == element.subType,
            false,
            int.MaxValue);
        foreach (var batch in (group ?? []).GroupBy(cell => cell.pos.DistanceTo(element.row, element.col))
            .OrderBy(batch => batch.Key))
        {
            foreach (var cell in batch) cell.element!.elimLocker = element;
            _batches.Enqueue([.. batch]);
        }
    }

    private void Destroy(CellModel cell)
    {
        // By now the cell may be empty or hold a piece that this button hasn't claimed; both are
        // left alone.
        if (cell.element is not { } other || other.elimLocker != element) return;
        other.elimLocker = null;
        var hp = other.hp;
        // However many hit points the button had, one is left for EliminateCell to take. The real
        // count goes into lastHp afterwards, before the view is told of the change.
        other.hp = 1;
        engine.EliminateCell(cell, ElimSource.Undefined, true);
        engine.SetCellRecvDelayTime(cell, CellDelay);
        other.lastHp = hp;
        engine.currGridView.GetElement(other)?.OnHPChange();
    }

    /// <summary>The lines from these buttons towards the one that was hit.</summary>
    private void BreakLines(CellModel[] buttons)
    {
        foreach (var cell in buttons)
        {
            // A button at row 5, column 2, with the hit one at row 3, column 4, gets -1 and 1, so
            // two lines break; in the same row only the column line does.
            var dRow = Math.Sign(element.row - cell.row);
            var dCol = Math.Sign(element.col - cell.col);
            if (dRow != 0) engine.currGridView.ShowButtonLine(cell.pos, cell.pos.Add(dRow, 0), true);
            if (dCol != 0) engine.currGridView.ShowButtonLine(cell.pos, cell.pos.Add(0, dCol), true);
        }
    }

    private void WobbleLines()
    {
        foreach (var side in Engine.SIDE_DIRECTIONS)
        {
            var beside = engine.grid.GetActiveCellByDirection(element.row, element.col, side);
            if (beside?.element is { isButton: true }) engine.currGridView.ShowButtonLine(beside.pos, element.position, false);
        }
    }
}
