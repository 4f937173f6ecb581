namespace orvel.game;

/// <summary>Gives the camera to the player, or takes it back.</summary>
public sealed class MapCameraOperationEvent : TimelineItem
{
    private bool _beforeOperable;

    public bool operable { get; set; }

    public override void Trigger()
    {
        if (BrumeEnvController.Current is not { } home) return;
        _beforeOperable = home.mapCamera.Operable;
        home.mapCamera.Operable = operable;
    }

    public override void Reverse() => BrumeEnvController.Current?.mapCamera.Operable = _beforeOperable;
}
