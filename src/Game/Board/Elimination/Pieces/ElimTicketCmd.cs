/*
 * Flies a ticket to the train's head if the train is active, or else shows it as wasted. Update
 * waits out the flight, and Done then counts the ticket whichever way Start took.
 */
namespace orvel.game;

/// <summary>A ticket flies to the head of the toy train, which may then go a cell further.</summary>
public sealed class ElimTicketCmd(ElementModel ticket) : ElimElementCmd(ticket, 0)
{
    /// <summary>
    /// Stays 0 for a wasted ticket, so its first Update ends the command.
    /// </summary>
    private float _timeLeft;

    public override string ToString() => "ElimTicketCmd";

    public override void Start()
    {
        base.Start();
        var train = engine.grid.trainModel;
        if (train.IsActive() && train.GetTrainHead() is { } head)
        {
            // A way of 3 columns and 4 rows takes about 1.16 seconds.
            _timeLeft = Flights.Seconds(element.position, head.position);
            (view as ICourierView)?.FlyTo(head, _timeLeft);
        }
        else
        {
            (view as ICourierView)?.ShowWasted();
        }
    }

    public override void Update(float deltaTime)
    {
        _timeLeft -= deltaTime;
        if (_timeLeft <= 0) Done();
    }

    public override void Done()
    {
        if (isDone) return;
        engine.grid.trainModel.ticketCount++;
        if (engine.grid.trainModel.GetTrainHeadCell() is { } headCell) engine.currGridView.ShakeCurtain(headCell);
        base.Done();
    }
}
