/*
 * Draws a pot whose skin and burst both carry the number of its colour: colour 3 takes Gift_3 and
 * eliminate_effect_3.
 */
namespace orvel.game;

/// <summary>A pot that holds up the water.</summary>
public sealed class ElementWaterPot : Element
{
    internal override ElementLook Look => new(Scale: 0.4f, IconCells: 1.5f);

    protected override float ElimTime => GameConfig.ELIMINATE_TIME;

    public override Burst BurstOf(ElementModel piece) =>
        new("Effects/Particle/fly_mob/eliminate_effect_" + (int)piece.color);

    protected override string SkinOf(ElementModel piece) => "Gift_" + (int)piece.color;
}
