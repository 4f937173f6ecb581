namespace orvel.game;

/// <summary>Says in which mode the home is after the next visit.</summary>
public sealed class BrumeEvncontrollerVisitBackStatusEvent : TimelineItem
{
    private BrumeEnvStatus _beforeStatus;

    public BrumeEnvStatus status { get; set; }

    public override void Trigger()
    {
        if (BrumeEnvController.Current is not { } home) return;
        _beforeStatus = home.VisitBackStatus;
        home.VisitBackStatus = status;
    }

    public override void Reverse() => BrumeEnvController.Current?.VisitBackStatus = _beforeStatus;
}
