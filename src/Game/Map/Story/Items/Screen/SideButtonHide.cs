namespace orvel.game;

/// <summary>Takes a button off the side bar.</summary>
public sealed class SideButtonHide : TimelineItem
{
    public override void Trigger() => Actor.OrNull()?.GetComponent<MapButtonEntry>()?.Hide();
}
