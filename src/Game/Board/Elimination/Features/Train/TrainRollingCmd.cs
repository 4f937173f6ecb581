namespace orvel.game;

/// <summary>The train rolls a cell for each ticket, until it is blocked or stands before the station and drives in.</summary>
public sealed class TrainRollingCmd(ToyTrainModel train) : BaseCommand
{
    /// <summary>Seconds for a cell.</summary>
    public const float CellTime = 0.5f;

    private const float StartTime = 0.5f;

    private float _timeLeft = StartTime;
    private bool _hasMoved;

    public override string ToString() => "TrainRollingCmd";

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeLeft -= deltaTime;
        if (_timeLeft > 0) return;
        if (train.MoveTrainFordwardOneCell())
        {
            _hasMoved = true;
            _timeLeft += CellTime;
            return;
        }

        // First: letting go of the track would open the cells that the train still has to leave.
        Done();
        if (train.win) engine.commander.AddCommand(new CollectTrainCmd(train));
        else if (!_hasMoved) engine.currGridView.GetElement(train.GetTrainHead())?.PlayAffectedAni();
    }

    public override void Done()
    {
        if (isDone) return;
        train.ClearLockedCells();
        base.Done();
    }
}
