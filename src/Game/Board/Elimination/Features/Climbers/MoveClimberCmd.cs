namespace orvel.game;

/// <summary>
/// Stacked climbers rise a cell, and the piece above them comes down to where the lowest of them was. The first cell is that
/// piece's, the others follow with the flow. The pieces change places at once and are seen to do so meanwhile.
/// </summary>
public sealed class MoveClimberCmd(IReadOnlyList<CellModel> chain) : BaseCommand
{
    private const float MoveTime = 0.933f;

    /// <summary>The piece that makes way.</summary>
    private readonly ElementModel _targetElem = chain[0].element!;

    private float _animTime;

    public override string ToString() => "MoveClimberCmd";

    public override void Start()
    {
        // A note that comes down to an exit leaves only once it is there.
        _targetElem.isMoving = true;
        for (var i = 1; i < chain.Count; i++) Engine.SwapCell(chain[i - 1], chain[i], true, true);
        for (var i = 0; i < chain.Count; i++)
        {
            chain[i].AddOneDropLocker();
            var from = chain[i < chain.Count - 1 ? i + 1 : 0].pos;
            var view = engine.currGridView.GetElement(chain[i].element);
            if (i < chain.Count - 1 && view?.Object is { } balloon)
            {
                engine.currGridView.SetBetweenItemTopAndEffect(balloon);
                view.ShowAnim("Balloon_fly_up");
            }

            view?.ComeFrom(from, MoveTime);
            engine.currGridView.GetObstacle(chain[i].obstacle)?.ComeFrom(from, MoveTime);
        }
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _animTime += deltaTime;
        if (_animTime > MoveTime) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        _targetElem.isMoving = false;
        foreach (var cell in chain)
        {
            cell.RemoveOneDropLocker();
            var view = engine.currGridView.GetElement(cell.element);
            view?.ResetPosition();
            view?.ShowStillAnim();
            engine.currGridView.GetObstacle(cell.obstacle)?.ResetPosition();
        }

        engine.currGridView.ResetElementZOrders();
        base.Done();
    }
}
