namespace orvel.game;

/// <summary>The curtain between two maps.</summary>
public sealed class MapSwitchAnim : LoadingAnimBase
{
    private const string FoldingAnimName = "in";
    private const string UnfoldingAnimName = "out";

    public required SkeletonRenderer Anim { get; init; }

    public override LoadingAnimType LoadingType => LoadingAnimType.MapSwitchAnim;

    public override void Play(bool isFolding) =>
        Anim.Play(isFolding ? FoldingAnimName : UnfoldingAnimName).Completed +=
            _ => (isFolding ? FoldingCallback : UnfoldingCallback)?.Invoke();
}
