namespace orvel.game;

/// <summary>Starts every row of skeletons below its actor that plays one after the other.</summary>
public sealed class SpineOneByOnePlayAnimationEvent : TimelineItem
{
    public override void Trigger()
    {
        foreach (var row in Actor.OrNull()?.GetComponentsInChildren<SpineAnimOneByOne>().ToArray() ?? [])
        {
            row.PlayAnim(null, true, null);
        }
    }
}
