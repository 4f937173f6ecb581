/*
 * Counts lit candles as 3 minus the hit points, and names the skin and the lighting animation by
 * that count.
 */
namespace orvel.game;

/// <summary>A candelabrum. Each hit lights a candle, and with the last they all shoot off.</summary>
public sealed class ElementFireWork : Element
{
    /// <summary>
    /// The flying copy has 0 hit points whatever the piece has, so its skin is candlelabra_3.
    /// </summary>
    internal override ElementLook Look => new(
        "Level/Elements/SpineCandle", Pool: PoolGroup.FireWork, Flying: static _ => new(ElementType.FireWork, hp: 0));

    protected override bool needToPlayStillAfterDrop => true;

    protected override CollectFlight WayToCounter => new(Show: "show", Flying: "flying", Hold: 0.967f);

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.PlayCandelabraSound(
        piece.isDead
            ? SoundManager.CandelabraSoundType.LitThirdCandle
            : SoundManager.CandelabraSoundType.LitFirstOrSecondCandle);

    public override void ShowStillAnim() => ShowAnim("still", true);

    /// <summary>A candle that was being lit burns at once.</summary>
    public override void ShowFallingAnim(Vector2 direction)
    {
        // Only if an update was still waiting is the base change carried out now, before the fall
        // is shown.
        if (CanShowFallingOrDroppedAnim() && StopUpdateLater()) CallBaseOnHPChange();
        base.ShowFallingAnim(direction);
    }

    protected override string SkinOf(ElementModel piece) => "candlelabra_" + (3 - piece.hp);

    protected override float ReactToHit(ElementModel piece)
    {
        StopUpdateLater();
        // From 3 to 2 hit points plays break_0_1, and from 1 to 0 plays break_2_3.
        ShowAnim($"break_{3 - piece.lastHp}_{3 - piece.hp}");
        return 1.2f;
    }
}
