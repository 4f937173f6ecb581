/*
 * Plays animations and sets skins on the first skeleton found in the wall's object tree.
 */
namespace orvel.game;

/// <summary>The view of a single wall between two cells.</summary>
public sealed class BorderView : Component
{
    public required BorderModel model { get; init; }

    public SkeletonRenderer? anim => field ??= Object.GetComponentInChildren<SkeletonRenderer>(true);

    public void ShowAnim(string animName, bool loop = false, float startTime = 0)
    {
        // Resets the pose first, so nothing of the previous animation shows through.
        anim?.ToSetupPose();
        anim?.Play(animName, loop);
        anim?.Advance(startTime);
    }

    public void UpdateSkin(string skinName) => anim?.Skin = skinName;
}
