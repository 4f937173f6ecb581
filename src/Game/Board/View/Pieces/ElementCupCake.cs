/*
 * Holds the fixed look and sound of a cup cake, none of which reads the model. When collected it
 * plays Cake_show, stays for about two thirds of a second and then flies, followed by sparks.
 */
namespace orvel.game;

/// <summary>A cup cake.</summary>
public sealed class ElementCupCake : Element
{
    internal override ElementLook Look => new(Pool: PoolGroup.Cake);

    public override string AnimPrefix => "Cake_";

    protected override float ElimTime => 0.4f;

    protected override CollectFlight WayToCounter => new(
        EffectController.CURVE_COLLECTION, "Cake_show", Hold: 0.6666666f, HasBurst: true, Trail: CollectFlight.Sparks);

    public override Burst BurstOf(ElementModel piece) => new("game/particles/cake_break", 1.4f);

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.ElimTeaCup();

    public override void ShowClickAnim() => ShowAnim("Cake_click");

    protected override string SkinOf(ElementModel piece) => "Cake";
}
