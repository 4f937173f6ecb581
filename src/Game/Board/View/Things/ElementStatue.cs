namespace orvel.game;

/// <summary>A statue, with an animation for each step from what it was to what is left.</summary>
public sealed class ElementStatue : Element
{
    protected override bool KeepsPose => true;

    /// <summary>While it breaks, the break itself shows what is left.</summary>
    public override void ShowStillAnim()
    {
        if (anim?.Current() is not { HasCompleted: false } play || !IsStrike(play)) ShowAnim("still_" + model!.hp);
    }

    protected override float ReactToHit(ElementModel piece)
    {
        ShowAnim($"strike_{piece.lastHp}_{piece.hp}");
        return 0.1f;
    }

    protected override void OnAnimCompleteDelegate(SkeletonPlay play)
    {
        if (IsStrike(play) && !model!.isDead) ShowAnim("still_" + model.hp);
    }

    private static bool IsStrike(SkeletonPlay play) => play.Animation.StartsWith("strike", StringComparison.Ordinal);
}
