namespace orvel.game;

/// <summary>Holds the scene until the home is in a mode.</summary>
public sealed class BrumeEvncontrollerWaitStatusEvent : PausingItem
{
    public BrumeEnvStatus status { get; set; }

    protected override void StartAction() => OnStatus(BrumeEnvController.Current?.Status ?? status);

    protected override void OnCreated() =>
        Subscriptions.Of(this).On<BrumeEnvStatus>(BrumeEnvController.StatusUpdateEvent, OnStatus);

    private void OnStatus(BrumeEnvStatus now)
    {
        if (now == status) End();
    }
}
