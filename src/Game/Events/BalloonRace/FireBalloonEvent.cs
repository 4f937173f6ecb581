namespace orvel.game;

/// <summary>An item of scenes: the balloon plays an animation.</summary>
public sealed class FireBalloonEvent : TimelineItem
{
    public string animName { get; set; } = "";

    public override void Trigger() => FireBalloon.instance?.skeleton.Play(animName);

    /// <summary>Whoever skips its arrival finds it there.</summary>
    public override void Stop()
    {
        if (FireBalloon.instance is { skeleton.CurrentAnimation: FireBalloon.Away } balloon)
        {
            balloon.skeleton.Play(FireBalloon.Still, true);
        }
    }
}
