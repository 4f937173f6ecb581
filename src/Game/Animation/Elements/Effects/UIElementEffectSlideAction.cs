namespace orvel.game;

/// <summary>Slides in from beyond the edge and a little past its place, or leans back and slides off.</summary>
public sealed class UIElementEffectSlideAction : UIElementEffectBaseAction
{
    private const float InSeconds = 0.35f, OutSeconds = 0.25f;

    private SceneObject? _target;

    /// <summary>From its place to where it can't be seen.</summary>
    public Vector2 way { get; set; }

    public bool comesIn { get; set; }

    public override float StartAction(SceneObject target, Action? callback)
    {
        _target = target;
        base.StartAction(target, callback);
        var rest = target.LocalPosition;
        var away = rest + new Vector3(way, 0);
        if (comesIn) target.LocalPosition = away;
        target.RunActions(
            comesIn ? new KKEaseBackOut(new KKMoveTo(InSeconds, rest)) : new KKEaseBackIn(new KKMoveTo(OutSeconds, away)),
            new VaxoCallFunc(FinishAction));
        return comesIn ? InSeconds : OutSeconds;
    }

    public override void StopAction() => _target.OrNull()?.StopAllActions();
}
