namespace orvel.game;

/// <summary>The island's tree is a sand castle. Its ribbons are flags, and a new one springs up where it belongs.</summary>
public sealed class IslandMapWishingTree : MapWishingTree
{
    public override void PlayRibbonAnimation()
    {
        if (CurTree is not { } castle || TargetRibbon is not { } flag) return;
        castle.ribbonNeadToShow = flag;
        castle.SetFlyRibbonAnimation(Path.GetFileName(flag.Children[0].GetComponent<SpriteRenderer>()!.Sprite!.Name));
    }
}
