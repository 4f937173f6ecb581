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

    /// <summary>For scripts that jump ahead, which leaves no time to bring pictures.</summary>
    public bool IsAllowed { get; set; }

    /// <param name="drawing">Whose pictures are watched.</param>
    /// <param name="isError">Without it, only developers are told.</param>
    public void Watch(DrawList drawing, bool isError) => drawing.Waited += (texture, shownBy) =>
    {
        // The first frame has nothing to interrupt.
        var isNoticed = World.Current.Clock.Frame > 1 && !LoadingTips.IsLoading && (isError || DevTools.Current.IsDeveloper);
        if (!isNoticed || IsAllowed || texture.Width * texture.Height <= FewPixels || Fresh.Contains(texture.Name.Split(' ')[0])) return;
        var said = FormattableString.Invariant($"After {World.Current.Clock.Now:0.0} s a frame had to wait for the picture {texture.Name}, which {shownBy.Object.Path} shows.");
        if (isError) Log.Error(said);
        else Log.Warning(said);
    };
}
