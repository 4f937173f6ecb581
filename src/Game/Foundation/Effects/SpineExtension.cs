namespace orvel.game;

/// <summary>Lets one skeleton look like another, such as a piece of the board on a panel.</summary>
public static class SpineExtension
{
    /// <summary>Takes over the skeleton and its skin, and loops what it plays.</summary>
    public static void CopyDataFrom(this SkeletonRenderer target, SkeletonRenderer source)
    {
        target.ClearTracks();
        target.Skeleton = source.Skeleton;
        target.Skin = source.Skin;
        target.ToSetupPose();
        if (source.CurrentAnimation.Length > 0) target.Play(source.CurrentAnimation, true);
    }
}
