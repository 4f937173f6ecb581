namespace orvel.game;

/// <summary>How a target's icon greets a piece that lands on it: with an animation of its own, or with a bounce.</summary>
public sealed class TargetCollectEffect
{
    private const int BounceTag = 100001;
    private const string Arrived = "arrived";
    private const double ShortestInterval = 0.06;

    private double lastAnimTime = double.NegativeInfinity;
    private Vector3 scale;
    private SceneObject? view;

    public void SetView(SceneObject? value)
    {
        if (value == view) return;
        ResetView();
        view = value;
        lastAnimTime = double.NegativeInfinity;
        if (value != null) scale = value.LocalScale;
    }

    /// <summary>Ends a running bounce.</summary>
    public void ResetView()
    {
        if (!view.Exists() || view.GetActionState(BounceTag) == null) return;
        view.StopAction(BounceTag);
        view.LocalScale = scale;
    }

    public void ShowAnimCollected()
    {
        if (!view.Exists()) return;
        if (view.GetComponentInChildren<SkeletonRenderer>(true) is { } skeleton && skeleton.Has(Arrived))
        {
            skeleton.Play(Arrived);
            return;
        }

        var now = view.World.Clock.Now;
        if (now - lastAnimTime < ShortestInterval) return;
        lastAnimTime = now;
        ResetView();
        view.RunAction(new KKSequence(
            new KKEaseOut(new KKScaleTo(0.15f, scale * 1.35f), 2), new KKEaseBackOut(new KKScaleTo(0.35f, scale))) { Tag = BounceTag });
    }
}
