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
        _timer -= deltaTime;
        while (_timer < 0 && _waiting.TryDequeue(out var piece))
        {
            var cell = engine.grid.GetCellAt(piece.position);
            if (piece.isDead || piece.isElimLocked || cell?.element != piece) continue;
            engine.EliminateCell(cell, ElimSource.Undefined);
            engine.StartSideEliminate();
            _timer = interval;
        }

        if (_waiting.Count == 0) Done();
    }
}
