namespace orvel.game;

/// <summary>Says in which mode the home is after the next visit.</summary>
public sealed class BrumeEvncontrollerVisitBackStatusEvent : TimelineItem
{
    public BrumeEnvStatus status { get; set; }

    public override void Trigger() => BrumeEnvController.Current?.VisitBackStatus = status;
}
