namespace orvel.game;

/// <summary>The machine that spins cotton candy, before what it has spun.</summary>
public sealed class ElementCottonCandyCreator : Element
{
    internal override ElementLook Look => new("Level/Elements/CottonCandyCreator");

    public override void ShowStillAnim() => ShowAnim("still", true);

    protected override string SkinOf(ElementModel piece) => "CottonCandyCreator";

    protected override void InitView()
    {
        base.InitView();
        zOffset = -0.01f;
    }
}
