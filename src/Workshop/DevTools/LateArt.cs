namespace orvel.game;

/// <summary>
/// Names each picture that a frame had to wait for: the game stutters there. Add its folder to the <c>Art</c> of the scene or
/// event that shows it. Behind the curtain nobody notices.
/// </summary>
public sealed class LateArt
{
    /// <summary>Smaller ones come within a frame.</summary>
    private const int FewPixels = 512 * 512;

    /// <summary>These are painted while the game runs.</summary>
    private static readonly string[] Fresh = ["letters", "snapshot"];

    public static LateArt Current => World.Current.Single<LateArt>();

    /// <param name="drawing">Whose pictures are watched.</param>
    /// <param name="isError">Without it, only developers are told.</param>
    public void Watch(DrawList drawing, bool isError) => drawing.Waited += (texture, shownBy) =>
    {
        // The first frame has nothing to interrupt.
        var isNoticed = World.Current.Clock.Frame > 1 && !IsHidden && (isError || DevTools.Current.IsDeveloper);
        var isSmall = texture.Width * texture.Height <= FewPixels;
        if (!isNoticed || isSmall || Fresh.Contains(texture.Name.Split(' ')[0])) return;
        var seconds = FormattableString.Invariant($"{World.Current.Clock.Now:0.0}");
        var said = $"After {seconds} s a frame had to wait for the picture {texture.Name}, which {shownBy.Object.Path} shows.";
        if (isError) Log.Error(said);
        else Log.Warning(said);
    };

    private static bool IsHidden => HiddenFrames.Current is { IsCovered: true } or { IsJump: true };
}
