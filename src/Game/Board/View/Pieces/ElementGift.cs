/*
 * The colour alone decides the skin and the burst of a gift; the rest is left to the base class.
 */
namespace orvel.game;

/// <summary>A wrapped gift.</summary>
public sealed class ElementGift : Element
{
    protected override float ElimTime => GameConfig.ELIMINATE_TIME;

    public override Burst BurstOf(ElementModel piece) => new(EffectController.GiftPath(piece.color));

    protected override string SkinOf(ElementModel piece) => "Gift_" + (int)piece.color;
}
