namespace orvel.game;

/// <summary>Lets a pressed piece give way to the finger, so that it is felt at once, and glide back when it is let go.</summary>
internal sealed class PieceLift
{
    private const float Reach = 0.34f;
    private const float GlideTime = 0.1f;

    private Element? _piece;

    public void Follow(Element? view, Vector2 way)
    {
        if (_piece != view) Release();
        _piece = view;
        if (view?.childNode is not { } art || !art.Exists()) return;
        // Only along one axis: pieces travel in rows and columns.
        way = Math.Abs(way.Y) >= Math.Abs(way.X) ? way with { X = 0 } : way with { Y = 0 };
        art.StopAllActions();
        art.LocalPosition = view.childNodeInitLocalPos + new Vector3(Vector2.Clamp(way, new(-Reach), new(Reach)), 0);
    }

    public void Release()
    {
        if (_piece?.childNode is { } art && art.Exists() && art.LocalPosition != _piece.childNodeInitLocalPos)
            art.RunActions(new KKEaseOut(new KKMoveTo(GlideTime, _piece.childNodeInitLocalPos), 2));
        _piece = null;
    }
}
