namespace orvel.game;

/// <summary>Plays an animation on all skeletons of its actor.</summary>
public sealed class SkeletonAnimationPlayAnimationEvent : SkeletonItem
{
    public string animName { get; set; } = "";

    protected override string Animation => animName;
}
