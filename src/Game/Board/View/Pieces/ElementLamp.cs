/*
 * The lamp changes by hit points: above 1 it wears lamp_1, otherwise lamp_2. A hit picks the
 * animation and the seconds it returns by whether the lamp is dead. The flight to the counter uses
 * a new model with no hit points, hence lamp_2.
 */
namespace orvel.game;

/// <summary>A lamp. The first hit lights it; it goes with all the others.</summary>
public sealed class ElementLamp : Element
{
    internal override ElementLook Look => new(Pool: PoolGroup.Lamp, Flying: static _ => new(ElementType.Lamp, hp: 0));

    protected override CollectFlight WayToCounter => new(
        EffectController.CURVE_LAMP_FLY, Flying: "flying", Delay: 0.15f, Trail: "Effects/Particle/Lamp/Lamp_flying");

    public override Burst BurstOf(ElementModel piece) => new("Effects/Particle/Lamp/Lamp_eliminate", 1.5f);

    public override void PlayHitSound(SoundManager sounds, ElementModel piece)
    {
        // Only a hit that it survives is heard from here; a fatal one stays silent in this method.
        if (!piece.isDead) sounds.PlayLampSound(SoundManager.LampSoundType.TurnOn);
    }

    protected override string SkinOf(ElementModel piece) => piece.hp > 1 ? "lamp_1" : "lamp_2";

    protected override float ReactToHit(ElementModel piece)
    {
        ShowAnim(piece.isDead ? "eliminate" : "strike");
        return piece.isDead ? 0.6f : 1;
    }
}
