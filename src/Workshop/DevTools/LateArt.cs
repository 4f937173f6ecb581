namespace orvel.game;

/// <summary>
/// Names each picture that a frame had to wait for: the game stutters there. Add its folder to the <c>Art</c> of the scene that
/// shows it. Behind the curtain nobody notices.
/// </summary>
public static class LateArt
{
    /// <summary>Smaller ones come within a frame.</summary>
    private const int FewPixels = 512 * 512;

    /// <param name="drawing">Whose pictures are watched.</param>
    /// <param name="always">Without it, only developers are told.</param>
    public static void Watch(DrawList drawing, bool always) => drawing.Waited += texture =>
    {
        // The first frame has nothing to interrupt, and letters are painted as they are needed.
        var isNoticed = World.Current.Clock.Frame > 1 && !LoadingTips.IsLoading && !texture.Name.StartsWith("letters ", StringComparison.Ordinal);
        if (!isNoticed || texture.Width * texture.Height <= FewPixels || !(always || DevTools.Current.IsDeveloper)) return;
        Log.Error(FormattableString.Invariant($"After {World.Current.Clock.Now:0.0} s a frame had to wait for the picture {texture.Name}."));
    };
}
