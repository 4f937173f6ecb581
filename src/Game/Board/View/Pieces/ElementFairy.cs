namespace orvel.game;

/// <summary>The fairy on the road to the lollipop. She is glad of each piece of road, and worries when moves run short.</summary>
public sealed class ElementFairy : Element
{
    private const int FewMoves = 5, PatientMoves = 4;
    private const float IdleShare = 0.4f;
    private const double ShortestInterval = 0.2;

    private double _lastCheer = double.NegativeInfinity;
    private int _movesToIdle = PatientMoves;

    public override void ShowStillAnim() => ShowAnim(grid?.scene?.level.moves <= FewMoves ? "worried" : "still", true);

    public void OnRoadCleaned()
    {
        if (World.Clock.Real - _lastCheer < ShortestInterval) return;
        _lastCheer = World.Clock.Real;
        ShowAnim("happy");
    }

    /// <summary>A move with a swap is over. Now and then she passes the time.</summary>
    public void OnRoundEnded()
    {
        _movesToIdle--;
        if (_movesToIdle > 0 || LookChance.Float(0, 1) >= IdleShare) return;
        _movesToIdle = PatientMoves;
        ShowAnim("idle");
    }

    public void ResetRemainingRoundCount() => _movesToIdle = PatientMoves;

    public void Walk(NextRoadNodeDirection direction)
    {
        if (direction != NextRoadNodeDirection.None) ShowAnim("walk_" + direction.ToString()[0], true);
    }

    /// <summary>She leaves one stretch of her road.</summary>
    public void ShowPortalAnim() => ShowAnim("portal");

    /// <summary>She comes out on the next.</summary>
    public void ShowEnterAnim() => ShowAnim("enter");

    public void ShowCheersAnim() => ShowAnim("cheer");

    protected override void OnAnimCompleteDelegate(SkeletonPlay play)
    {
        if (play.Animation is "idle" or "happy") ShowStillAnim();
    }
}
