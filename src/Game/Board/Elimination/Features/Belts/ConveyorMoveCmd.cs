namespace orvel.game;

/// <summary>Belts move a step: what lies in each cell goes on to the next, all at once.</summary>
public sealed class ConveyorMoveCmd(IReadOnlyList<ConveyorBelt> activeBelts) : BaseCommand
{
    public const float CONVEYOR_MOVE_START_DELAY = 0.7f;

    /// <summary>Seconds for a cell.</summary>
    private const float MoveTime = 1 / 6f;

    private float _timeLeft = MoveTime;

    public override string ToString() => "ConveyorMoveCmd";

    public override void Start()
    {
        foreach (var belt in activeBelts)
        {
            Carry(belt.conveyorCells);
            foreach (var cell in belt.conveyorCells) cell.AddOneDropLocker();
            engine.currGridView.ShowBeltMove(belt.conveyorCells, MoveTime);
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
        foreach (var cell in activeBelts.SelectMany(belt => belt.conveyorCells))
        {
            cell.RemoveOneDropLocker();
            engine.currGridView.GetElement(cell.element)?.ResetPosition();
            engine.currGridView.GetObstacle(cell.obstacle)?.ResetPosition();
            engine.currGridView.GetAddition(cell.addition)?.ResetPosition();
        }

        base.Done();
    }

    /// <summary>Lifts everything off the belt and puts it down a cell further on.</summary>
    private static void Carry(List<CellModel> belt)
    {
        var loads = belt.ConvertAll(BeltLoad.Take);
        for (var i = 0; i < belt.Count; i++) loads[i].PutDown(belt[(i + 1) % belt.Count], loads[(i + 1) % belt.Count].Progress);
    }
}
