namespace orvel.game;

/// <summary>A bulb that shines once the current reaches it.</summary>
public sealed class ElementLampe : Element
{
    internal override ElementLook Look => new("Level/Elements/Lampe", Flying: static _ => new(ElementType.Lampe, 1));

    protected override string SkinOf(ElementModel piece) => piece.subType > 0 ? "Lampe_on" : "Lampe_off";
}
