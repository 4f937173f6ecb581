namespace orvel.game;

/// <summary>A fish that swims its rounds in any order, and now and then leaps.</summary>
public sealed class MapFish : Component
{
    private SkeletonRenderer _fishAnim = null!;

    public IReadOnlyList<string> AnimName { get; init; } = ["moren_1", "moren_2", "moren_3", "moren_4", "tiaoyue"];

    protected override void OnFirstFrame()
    {
        if (GetComponent<SkeletonRenderer>() is not { } skeleton) return;
        _fishAnim = skeleton;
        skeleton.Completed += _ => PlayFishAnim();
        PlayFishAnim();
    }

    /// <summary>Where every draw gives the same again, that goes round once more.</summary>
    private void PlayFishAnim()
    {
        for (var i = 0; i < AnimName.Count; i++)
        {
            if (AnimName[World.Chance.Int(0, AnimName.Count)] is var name && name == _fishAnim.CurrentAnimation) continue;
            _fishAnim.Play(name, true);
            return;
        }
    }
}
