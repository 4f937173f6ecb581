/*
 * Plays the closing or the opening clip of the curtain and, once it has completed, invokes the
 * callback that belongs to it. The callback is looked up at the clip's end, not at its start.
 */
namespace orvel.game;

/// <summary>The curtain between two maps.</summary>
public sealed class MapSwitchAnim : LoadingAnimBase
{
    private const string FoldingAnimName = "in";
    private const string UnfoldingAnimName = "out";

    public required SkeletonRenderer Anim { get; init; }

    public override LoadingAnimType LoadingType => LoadingAnimType.MapSwitchAnim;

    public override void Play(bool isFolding)
    {
        if (isFolding) Anim.Play(FoldingAnimName).Completed += _ => FoldingCallback?.Invoke();
        else Anim.Play(UnfoldingAnimName).Completed += _ => UnfoldingCallback?.Invoke();
    }
}
