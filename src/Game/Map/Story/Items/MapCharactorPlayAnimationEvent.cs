namespace orvel.game;

/// <summary>Lets a person or a thing play an animation, once.</summary>
public sealed class MapCharactorPlayAnimationEvent : TimelineItem
{
    public string StateName { get; set; } = "";

    public override void Trigger() => Actor.OrNull()?.GetComponent<MapObject>()?.PlayAnim(StateName, false, 0);
}
