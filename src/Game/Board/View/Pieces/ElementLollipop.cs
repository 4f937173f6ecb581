namespace orvel.game;

/// <summary>What waits for the fairy at the end of a stretch of her road.</summary>
public class ElementLollipop : Element
{
    public override void ShowStillAnim() => ShowAnim("still", true);
}
