namespace orvel.game;

/// <summary>
/// Names each picture that a frame had to wait for: the game stutters there. Add its folder to the <c>Art</c> of the scene or
/// event that shows it. Behind the curtain nobody notices.
/// </summary>
public sealed class LateArt
{
    /// <summary>So many come within a frame.</summary>
    private const int FewPixels = 512 * 512;

    /// <summary>These are painted while the game runs.</summary>
    private static readonly string[] Fresh = ["letters", "snapshot"];

    private long _frame;
    private int _pixels;

    public static LateArt Current => World.Current.Single<LateArt>();

    /// <param name="drawing">Whose pictures are watched.</param>
    /// <param name="isError">Without it, only developers are told.</param>
    public void Watch(DrawList drawing, bool isError) => drawing.Waited += (texture, shownBy) =>
    {
        // The first frame has nothing to interrupt.
        var isNoticed = World.Current.Clock.Frame > 1 && !IsHidden && (isError || DevTools.Current.IsDeveloper);
        if (!isNoticed || Fresh.Contains(texture.Name.Split(' ')[0]) || AreFew(texture.Width * texture.Height)) return;
        var seconds = FormattableString.Invariant($"{World.Current.Clock.Now:0.0}");
        var said = $"After {seconds} s a frame had to wait for the picture {texture.Name}, which {shownBy.Object.Path} shows.";
        if (isError) Log.Error(said);
        else Log.Warning(said);
    };

    private bool AreFew(int pixels)
    {
        if (_frame != World.Current.Clock.Frame) _pixels = 0;
        _frame = World.Current.Clock.Frame;
        _pixels += pixels;
        return _pixels <= FewPixels;
    }

    private static bool IsHidden => HiddenFrames.Current is { IsCovered: true } or { IsJump: true };
}
