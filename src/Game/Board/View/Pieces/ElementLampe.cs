namespace orvel.game;

/// <summary>A bulb that shines once the current reaches it.</summary>
public sealed class ElementLampe : Element
{
    protected override string SkinOf(ElementModel piece) => piece.subType > 0 ? "Lampe_on" : "Lampe_off";
}
