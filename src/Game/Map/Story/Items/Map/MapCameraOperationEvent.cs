namespace orvel.game;

/// <summary>Gives the camera to the player, or takes it back.</summary>
public sealed class MapCameraOperationEvent : TimelineItem
{
    public bool operable { get; set; }

    public override void Trigger() => BrumeEnvController.Current?.mapCamera.Operable = operable;
}
