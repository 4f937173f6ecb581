namespace orvel.game;

/// <summary>
/// Lets a pressed piece give way to the finger with what lies over it, so that it is felt at once, and glide back when it is
/// let go.
/// </summary>
internal sealed class PieceLift
{
    private const float Reach = 0.34f;
    private const float GlideTime = 0.1f;

    private Element? _piece;
    private Obstacle? _cover;

    public void Follow(Element? piece, Obstacle? cover, Vector2 way)
    {
        if (_piece != piece) Release();
        _piece = piece;
        _cover = cover;
        // Only along one axis: pieces travel in rows and columns.
        way = Math.Abs(way.Y) >= Math.Abs(way.X) ? way with { X = 0 } : way with { Y = 0 };
        way = Vector2.Clamp(way, new(-Reach), new(Reach));
        Shift(piece, way);
        Shift(cover, way);
    }

    public void Release()
    {
        GlideBack(_piece);
        GlideBack(_cover);
        _piece = null;
        _cover = null;
    }

    private static void Shift(ItemView? view, Vector2 way)
    {
        if (view?.childNode is not { } art || !art.Exists()) return;
        art.StopAllActions();
        art.LocalPosition = view.childNodeInitLocalPos + new Vector3(way, 0);
    }

    private static void GlideBack(ItemView? view)
    {
        if (view?.childNode is { } art && art.Exists() && art.LocalPosition != view.childNodeInitLocalPos)
            art.RunActions(new KKEaseOut(new KKMoveTo(GlideTime, view.childNodeInitLocalPos), 2));
    }
}
