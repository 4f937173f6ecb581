namespace orvel.game;

/// <summary>How a target's icon greets a piece that lands on it: with an animation of its own, or with a bounce.</summary>
public sealed class TargetCollectEffect
{
    private const int BounceTag = 100001;
    private const string Arrived = "arrived";
    private const double ShortestInterval = 0.06;

    private double _lastAnimTime = double.NegativeInfinity;
    private Vector3 _scale;
    private SceneObject? _view;

    public void SetView(SceneObject? value)
    {
        if (value == _view) return;
        ResetView();
        _view = value;
        _lastAnimTime = double.NegativeInfinity;
        if (value != null) _scale = value.LocalScale;
    }

    /// <summary>Ends a running bounce.</summary>
    public void ResetView()
    {
        if (!_view.Exists() || _view.GetActionState(BounceTag) == null) return;
        _view.StopAction(BounceTag);
        _view.LocalScale = _scale;
    }

    public void ShowAnimCollected()
    {
        if (!_view.Exists()) return;
        if (_view.GetComponentInChildren<SkeletonRenderer>(true) is { } skeleton && skeleton.Has(Arrived))
        {
            skeleton.Play(Arrived);
            return;
        }

        var now = _view.World.Clock.Now;
        if (now - _lastAnimTime < ShortestInterval) return;
        _lastAnimTime = now;
        ResetView();
        _view.RunAction(new KKSequence(
            new KKEaseOut(new KKScaleTo(0.15f, _scale * 1.35f), 2), new KKEaseBackOut(new KKScaleTo(0.35f, _scale))) { Tag = BounceTag });
    }
}
