namespace orvel.game;

/// <summary>A ticket flies to the head of the toy train, which may then go a cell further.</summary>
public sealed class ElimTicketCmd(ElementModel ticket) : ElimElementCmd(ticket, 0)
{
    private const int EliminatedState = 4;

    private float timeLeft;

    public override string ToString() => "ElimTicketCmd";

    public override void Start()
    {
        base.Start();
        var train = engine.grid.trainModel;
        if (train.IsActive() && train.GetTrainHead() is { } head)
        {
            timeLeft = Flights.Seconds(element.position, head.position);
            view?.FlyTo(head, timeLeft);
        }
        else
        {
            view?.SetState(EliminatedState);
        }
    }

    public override void Update(float deltaTime)
    {
        timeLeft -= deltaTime;
        if (timeLeft <= 0) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.grid.trainModel.ticketCount++;
        if (engine.grid.trainModel.GetTrainHeadCell() is { } headCell) engine.currGridView.ShakeCurtain(headCell);
        base.Done();
    }
}
