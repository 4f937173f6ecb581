/*
 * Lets a flag spring up on the spot: the fly node plays the entrance at the flag's position, and
 * on completion makes way for the flag itself.
 */
namespace orvel.game;

/// <summary>One stage of the sand castle.</summary>
public sealed class IslandWishingTreeItem : MapWishingTreeItem
{
    public override void SetFlyRibbonAnimation(string skinName)
    {
        if (ribbonNeadToShow is not { } flag) return;
        SetFlyNodeVisiable(true);
        flyNode.Position = flag.Position;
        Play(skinName, "enter").Completed += _ =>
        {
            SetFlyNodeVisiable(false);
            flag.SetActive(true);
        };
    }
}
