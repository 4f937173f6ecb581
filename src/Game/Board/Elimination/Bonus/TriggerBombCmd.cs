/*
 * Each shot eliminates the piece at the head of a queue through the engine, and the command ends
 * on the first Update that finds the queue empty.
 */
namespace orvel.game;

/// <summary>Sets special pieces off one after the other, colour bombs first.</summary>
public sealed class TriggerBombCmd(IEnumerable<ElementModel> elementsToBoom, float interval) : BaseCommand
{
    private readonly Queue<ElementModel> _waiting = new(elementsToBoom.OrderByDescending(piece => piece.isColorBomb));
    private float _timer;

    public override string ToString() => "TriggerBombCmd";

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (_waiting.Count == 0)
        {
            Done();
            return;
        }

        _timer -= deltaTime;
        if (_timer >= 0) return;
        var piece = _waiting.Dequeue();
        var cell = engine.grid.GetCellAt(piece.position);
        // A piece that has died, is locked or has left its cell is dropped without restarting the
        // timer, so the next one gets its turn on the following frame.
        if (piece.isDead || piece.isElimLocked || cell?.element != piece) return;
        engine.EliminateCell(cell, ElimSource.Undefined);
        engine.StartSideEliminate();
        _timer = interval;
    }
}
