/*
 * Keeps the view of one target, its type and its scale at rest, and greets each landing piece on
 * that view. SetView comes first; without a living view ShowAnimCollected does nothing. A skeleton
 * that has the type's greeting plays it, and anything else swells and settles back to the kept
 * scale.
 */
namespace orvel.game;

/// <summary>How a target's icon greets a piece that lands on it: with an animation of its own, or with a bounce.</summary>
public sealed class TargetCollectEffect
{
    private const int BounceTag = 100001;
    private const double ShortestInterval = 0.06;

    private double _lastAnimTime = double.NegativeInfinity;
    private Vector3 _scale;
    private SceneObject? _view;

    public TargetType targetType { get; private set; }

    public SkeletonRenderer? anim => _view.Exists() ? _view.GetComponentInChildren<SkeletonRenderer>(true) : null;

    /// <summary>Sweets and tiles have none.</summary>
    private string? Greeting => targetType switch
    {
        TargetType.Waffle => "Waffle_arrived",
        TargetType.CupCake => "Cake_arrived",
        TargetType.Mice => "mice_arrived",
        TargetType.Envelope => "envelope_arrived",
        TargetType.Antique => "antiquebox_arrived",
        TargetType.Alternater => "safe_arrived",
        >= TargetType.EndlessWall and not TargetType.Tile => "arrived",
        _ => null,
    };

    public void SetView(SceneObject? value, TargetType type)
    {
        if (value == _view) return;
        ResetView();
        _view = value;
        targetType = type;
        _lastAnimTime = double.NegativeInfinity;
        // The scale at rest, which every bounce returns to and ResetView restores.
        if (value != null) _scale = value.LocalScale;
    }

    /// <summary>Ends a running bounce.</summary>
    public void ResetView()
    {
        // Without a running bounce the scale is left alone.
        if (!_view.Exists() || _view.GetActionState(BounceTag) == null) return;
        _view.StopAction(BounceTag);
        _view.LocalScale = _scale;
    }

    public void ShowAnimCollected()
    {
        if (!_view.Exists()) return;
        if (Greeting is { } greeting && anim is { } skeleton && skeleton.Has(greeting))
        {
            skeleton.Play(greeting);
            return;
        }

        var now = _view.World.Clock.Now;
        // Only bounces are held to this interval; a skeleton's greeting restarts with each piece.
        if (now - _lastAnimTime < ShortestInterval) return;
        _lastAnimTime = now;
        // A bounce lasts 0.5 seconds, so the next piece may land during it; the new one then
        // starts from the scale at rest.
        ResetView();
        var swell = new KKEaseOut(new KKScaleTo(0.15f, _scale * 1.7f), 2);
        _view.RunAction(new KKSequence(swell, new KKEaseBackOut(new KKScaleTo(0.35f, _scale))) { Tag = BounceTag });
    }
}
