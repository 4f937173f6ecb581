namespace orvel.game;

/// <summary>
/// A card of a strip. Its place stands still; its content comes from the right and leaves to the left, each a little after the
/// last.
/// </summary>
public sealed class SlidingCard : Component
{
    private const float Stagger = 0.04f;
    private const float OutSeconds = 0.3f;
    private const float Near = 100;

    private CurveTemplate? _curve;

    public required SceneObject content { get; init; }

    public float InSeconds { get; init; } = 1;

    public float OffScreen { get; init; } = 3000;

    /// <summary>It has come, but for less than half a button's width: what is clicked is what was meant.</summary>
    public bool HasArrived => Math.Abs(content.LocalPosition.X) < Near;

    public void SetContentOutScreenPos(int index, float itemWidth)
    {
        StopCurves();
        content.LocalPosition = new((index * itemWidth) + OffScreen, 0, 0);
    }

    public void Rest()
    {
        StopCurves();
        content.LocalPosition = Vector3.Zero;
    }

    public void SlideIn(int moveIndex, float itemWidth)
    {
        SetContentOutScreenPos(moveIndex, itemWidth);
        MoveContent(moveIndex, null);
    }

    /// <summary>Brings the content to its place: from where it is, or from a place in the world.</summary>
    public void MoveContent(int moveIndex, Vector3? from)
    {
        var start = from is { } place ? Object.WorldToLocal(place) : content.LocalPosition;
        Run("window2_in", InSeconds, moveIndex, start.X, -start.X);
    }

    public void SlideOut(int moveIndex, float itemWidth) =>
        Run("window2_out", OutSeconds, moveIndex, content.LocalPosition.X, -((moveIndex * itemWidth) + OffScreen));

    protected override void OnDisabled() => StopCurves();

    private void StopCurves()
    {
        _curve.OrNull()?.Object.DestroyNow();
        _curve = null;
    }

    private void Run(string curve, float seconds, int moveIndex, float from, float way)
    {
        StopCurves();
        content.LocalPosition = new(from, 0, 0);
        _curve = AssetUtility.CreateCurveTemplate(curve);
        if (_curve is not { } slide) return;
        slide.target = content;
        slide.info.autoDestroy = false;
        slide.info.duration = seconds;
        slide.info.delay = Stagger * moveIndex;
        slide.info.distanceX = way;
        slide.isExecute = true;
    }
}
