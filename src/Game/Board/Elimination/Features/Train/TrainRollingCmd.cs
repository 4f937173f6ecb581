namespace orvel.game;

/// <summary>The train rolls a cell for each ticket, until it is blocked or stands before the station and drives in.</summary>
public sealed class TrainRollingCmd(ToyTrainModel train) : BaseCommand
{
    /// <summary>Seconds for a cell.</summary>
    public const float CellTime = 0.6f;

    private const float StartTime = 0.5f;

    private float timeLeft = StartTime;
    private bool hasMoved;

    public override string ToString() => "TrainRollingCmd";

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeLeft -= deltaTime;
        if (timeLeft > 0) return;
        if (train.MoveTrainFordwardOneCell())
        {
            hasMoved = true;
            timeLeft += CellTime;
            return;
        }

        if (train.win) engine.commander.AddCommand(new CollectTrainCmd(train));
        else if (!hasMoved) engine.currGridView.GetElement(train.GetTrainHead())?.PlayAffectedAni();
        Done();
    }

    public override void Done()
    {
        if (isDone) return;
        train.ClearLockedCells();
        base.Done();
    }
}
