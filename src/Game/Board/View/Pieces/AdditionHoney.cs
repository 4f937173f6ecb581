/*
 * Gives honey its one skin and two particle bursts, the spreading one held back by 0.2 seconds.
 */
namespace orvel.game;

/// <summary>Honey under a piece.</summary>
public sealed class AdditionHoney : Addition
{
    public override Burst CrushBurst => new("Effects/Particle/honey/honey_break");

    public override Burst SpreadBurst => new("Effects/Particle/honey/honey_spread", Delay: 0.2f);

    protected override string SkinOf(AdditionModel layer) => "Honey";
}
