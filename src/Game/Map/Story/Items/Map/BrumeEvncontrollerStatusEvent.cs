/*
 * Swaps the home's mode on Trigger and keeps the earlier one for Reverse; where there is no
 * current home, both leave everything as it is.
 */
namespace orvel.game;

/// <summary>Puts the home into a mode.</summary>
public sealed class BrumeEvncontrollerStatusEvent : TimelineItem
{
    private BrumeEnvStatus _beforeStatus;

    public BrumeEnvStatus status { get; set; }

    public override void Trigger()
    {
        if (BrumeEnvController.Current is not { } home) return;
        _beforeStatus = home.Status;
        home.Status = status;
    }

    public override void Reverse() => BrumeEnvController.Current?.Status = _beforeStatus;
}
