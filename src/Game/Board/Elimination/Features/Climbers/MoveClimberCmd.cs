namespace orvel.game;

/// <summary>
/// Stacked climbers rise a cell, and the piece above them comes down to where the lowest of them was. The first cell is that
/// piece's, the others follow with the flow. The pieces change places at once and are seen to do so meanwhile.
/// </summary>
public sealed class MoveClimberCmd(IReadOnlyList<CellModel> chain) : BaseCommand
{
    private const float MoveTime = 0.933f;

    private float _timeLeft = MoveTime;

    public override string ToString() => "MoveClimberCmd";

    public override void Start()
    {
        for (var i = 1; i < chain.Count; i++) Engine.SwapCell(chain[i - 1], chain[i], true, true);
        for (var i = 0; i < chain.Count; i++)
        {
            chain[i].AddOneDropLocker();
            var from = chain[i < chain.Count - 1 ? i + 1 : 0].pos;
            var view = engine.currGridView.GetElement(chain[i].element);
            view?.ComeFrom(from, MoveTime);
            if (i < chain.Count - 1) view?.ShowAnim("Balloon_fly_up");
            engine.currGridView.GetObstacle(chain[i].obstacle)?.ComeFrom(from, MoveTime);
        }
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeLeft -= deltaTime;
        if (_timeLeft <= 0) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        foreach (var cell in chain)
        {
            cell.RemoveOneDropLocker();
            var view = engine.currGridView.GetElement(cell.element);
            view?.ResetPosition();
            view?.ShowStillAnim();
            engine.currGridView.GetObstacle(cell.obstacle)?.ResetPosition();
        }

        base.Done();
    }
}
