namespace orvel.game;

/// <summary>An item of scenes: the camera goes to the balloon, which is too tall to be seen whole from its place on the ground.</summary>
public sealed class FireBalloonCameraEvent : TimelineItem
{
    private const float Height = 1.6f;

    public override void Trigger() => Look(Duration);

    public override void EndSpan() => Look(-1);

    private static void Look(float seconds)
    {
        if (FireBalloon.instance?.Object.Position is { } foot) MapManager.Current?.mapCamera.MoveToLocalPosition(new(foot.X, foot.Y + Height), seconds);
    }
}
