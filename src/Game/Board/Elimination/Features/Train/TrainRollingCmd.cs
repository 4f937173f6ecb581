namespace orvel.game;

/// <summary>
/// The train rolls a cell for each ticket, until it is blocked or stands before the station and drives in. The model goes the
/// whole way at once; the carriages follow, each a little after the one before it.
/// </summary>
public sealed class TrainRollingCmd(ToyTrainModel train) : BaseCommand
{
    /// <summary>Seconds between what one carriage does and the next.</summary>
    public const float CARRIAGE_ANIM_DELAY = 0.1f;

    private const float StartTime = 0.5f, StopTime = 0.533f;

    /// <summary>A station that is entered from below has its gate further back.</summary>
    private const float DeepGate = 0.24f;

    private CarriageRide[]? _rides;
    private float _timeLeft = StartTime;

    public override string ToString() => "TrainRollingCmd";

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeLeft -= deltaTime;
        if (_rides == null)
        {
            if (_timeLeft <= 0) BeginRoll();
            return;
        }

        for (var i = 0; i < _rides.Length; i++)
        {
            if (!_rides[i].IsOver) Roll(i, _rides[i], deltaTime);
        }

        if (_timeLeft <= 0 && Array.TrueForAll(_rides, ride => ride.IsOver)) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        train.ClearLockedCells();
        base.Done();
    }

    private void BeginRoll()
    {
        var cells = 0;
        while (train.MoveTrainFordwardOneCell()) cells++;
        var gate = train.trainTracks[^1].element is { subType: 4 } ? DeepGate : 0;
        _rides = [.. train.trainCarriages.Select(
            (_, i) => new CarriageRide(cells, train.win ? i + 1 + gate : 0, i * CARRIAGE_ANIM_DELAY))];
        engine.currGridView.toyTrain?.BeginRoll(cells);
    }

    private void Roll(int carriage, CarriageRide ride, float deltaTime)
    {
        ride.Update(deltaTime);
        if (ride.HasStarted) engine.currGridView.toyTrain?.ShowRolling(carriage, ride.Distance, ride.SpeedShare);
        if (!ride.IsOver) return;
        engine.currGridView.toyTrain?.ShowStop(carriage);
        if (train.win) engine.currGridView.DestroyItem(engine.CollectCarriage(carriage));
        else _timeLeft = StopTime;
    }
}
