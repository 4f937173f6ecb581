namespace orvel.game;

/// <summary>An item of scenes: the balloon plays an animation.</summary>
public sealed class FireBalloonEvent : TimelineItem
{
    public string animName { get; set; } = "";

    public override void Trigger() => FireBalloon.instance?.skeleton.Play(animName);
}
