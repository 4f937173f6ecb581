namespace orvel.game;

/// <summary>Lets a point of the map act as soon as it can.</summary>
public sealed class SetMapPointEvent : TimelineItem
{
    public override void Trigger()
    {
        if (Actor.OrNull()?.GetComponent<MapPoint>() is { } point) MapManager.Current?.NextPoints = point;
    }
}
