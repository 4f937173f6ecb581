namespace orvel.game;

/// <summary>A lamp. The first hit lights it; it goes with all the others.</summary>
public sealed class ElementLamp : Element
{
    protected override string SkinOf(ElementModel piece) => piece.hp > 1 ? "lamp_1" : "lamp_2";

    protected override float ReactToHit(ElementModel piece)
    {
        ShowAnim(piece.isDead ? "eliminate" : "strike");
        return piece.isDead ? 0.6f : 1;
    }
}
