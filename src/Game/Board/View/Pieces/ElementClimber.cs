/*
 * Takes both the skin and the burst of a balloon from its colour number, so that the two match.
 * When collected it bursts from its cell, plays Balloon_show once and then loops Balloon_flying on
 * its way to the counter.
 */
namespace orvel.game;

/// <summary>A balloon, which rises with every move.</summary>
public sealed class ElementClimber : Element
{
    /// <summary>
    /// The flying copy takes over only the colour, or None when there is no model to take it from.
    /// </summary>
    internal override ElementLook Look =>
        new(Flying: static one => new(ElementType.Climber, color: one?.color ?? ElementColor.None));

    public override string AnimPrefix => "Balloon_";

    protected override bool needToPlayStillAfterClick => true;

    protected override bool needToPlayStillAfterDrop => true;

    protected override float ElimTime => GameConfig.ELIMINATE_TIME;

    protected override CollectFlight WayToCounter => new(
        EffectController.CURVE_MUSIC_BALLOON, "Balloon_show", "Balloon_flying", Hold: 0.967f, HasBurst: true,
        Trail: CollectFlight.Sparks);

    public override Burst BurstOf(ElementModel piece) =>
        new("Effects/Particle/fly_mob/eliminate_effect_" + (int)piece.color);

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.BalloonFlyAway();

    public override void ShowStillAnim() => ShowAnim("Balloon_still", true);

    public override void ShowClickAnim()
    {
        // A click must not cut off the animation of rising.
        if (CurrentAnim != "Balloon_fly_up") ShowAnim("Balloon_click");
    }

    protected override string SkinOf(ElementModel piece) => "Balloon_" + (int)piece.color;
}
