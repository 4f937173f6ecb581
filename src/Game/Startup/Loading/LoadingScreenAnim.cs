/*
 * Runs three skeletons, left, middle and right, as one curtain. LoadingTips hands over its
 * callbacks first, then puts on a style and calls Play to close or open. Every part starts the
 * same animation, but just one of them reports the end.
 */
namespace orvel.game;

/// <summary>The curtain of cloth: two halves that meet, and the cord that ties them.</summary>
public sealed class LoadingScreenAnim : LoadingAnimBase
{
    private const string FoldingAnimName = "tie";
    private const string UnfoldingAnimName = "si";
    private const float WidestDesign = 16 / 9f;

    public SkeletonRenderer Left { get; set; } = null!;

    public SkeletonRenderer Mid { get; set; } = null!;

    public SkeletonRenderer Right { get; set; } = null!;

    private SkeletonRenderer[] Parts => [Left, Mid, Right];

    /// <summary>
    /// The smallest count wins, so that an index below it exists in each part: 5, 4 and 6 skins
    /// give 4.
    /// </summary>
    public override int GetSkinCount() => Parts.Min(part => part.Skins.Count);

    public override bool SetSkin(int skinIndex)
    {
        // Index 0 stays out of the draw.
        if (skinIndex < 0) skinIndex = World.Chance.Int(1, GetSkinCount());
        foreach (var part in Parts)
        {
            if (skinIndex >= part.Skins.Count) return false;
            part.Skin = part.Skins[skinIndex].Name;
        }

        return true;
    }

    public override void Play(bool isFolding)
    {
        var plays = Parts.Select(part => part.Play(isFolding ? FoldingAnimName : UnfoldingAnimName)).ToArray();
        // The right part reports the closing and the left one the opening, so each callback runs
        // once and not three times.
        if (isFolding) plays[^1].Completed += _ => FoldingCallback?.Invoke();
        else plays[0].Completed += _ => UnfoldingCallback?.Invoke();
    }

    protected override void OnCreated()
    {
        // The small margin keeps a 16:9 screen, about 1.778, from counting as wider through
        // rounding; a 2:1 screen is stretched by a fifth.
        if (World.Screen.Aspect <= WidestDesign + 0.001f) return;
        foreach (var part in Parts) part.Object.LocalScale = new(1.2f, 1, 1);
    }
}
