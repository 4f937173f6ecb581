namespace orvel.game;

/// <summary>Puts the home into a mode.</summary>
public sealed class BrumeEvncontrollerStatusEvent : TimelineItem
{
    public BrumeEnvStatus status { get; set; }

    public override void Trigger() => BrumeEnvController.Current?.Status = status;
}
