/*
 * Hits play a strike named after the old and the new hit points, and its completion leads to the
 * still pose for what is left. Both ShowStillAnim and the completion handler tell a strike by the
 * start of its animation name, so new strikes must keep that prefix.
 */
namespace orvel.game;

/// <summary>A statue, with an animation for each step from what it was to what is left.</summary>
public sealed class ElementStatue : Element
{
    internal override ElementLook Look => new(Pool: PoolGroup.Statue);

    protected override bool KeepsPose => true;

    protected override CollectFlight WayToCounter => new(
        EffectController.CURVE_STATUE, "show", "flying", Delay: 0.1f, Hold: 0.8f, HasBurst: true, Trail: CollectFlight.Sparks);

    public override Burst BurstOf(ElementModel piece) =>
        new("Effects/Particle/statue/statue_" + (piece.hp is 1 or 2 ? 1 : 2), 2.1f);

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) =>
        sounds.PlaySoundStatue(piece.isDead ? SoundManager.StatueSoundType.Clear : SoundManager.StatueSoundType.Decrease);

    /// <summary>While it breaks, the break itself shows what is left.</summary>
    public override void ShowStillAnim()
    {
        // A strike that has not completed is left alone; OnAnimCompleteDelegate shows the still
        // pose after it.
        if (anim?.Current() is not { HasCompleted: false } play || !IsStrike(play)) ShowAnim("still_" + model!.hp);
    }

    protected override float ReactToHit(ElementModel piece)
    {
        // A hit from 3 to 2 plays strike_3_2.
        ShowAnim($"strike_{piece.lastHp}_{piece.hp}");
        return 0.1f;
    }

    protected override void OnAnimCompleteDelegate(SkeletonPlay play)
    {
        // A dead statue gets no still pose after its last strike.
        if (IsStrike(play) && !model!.isDead) ShowAnim("still_" + model.hp);
    }

    private static bool IsStrike(SkeletonPlay play) => play.Animation.StartsWith("strike", StringComparison.Ordinal);
}
