namespace orvel.game;

/// <summary>A mushroom. A little one has yet to grow.</summary>
public sealed class ElementMushroom : Element
{
    protected override float ElimTime => GameConfig.ELIMINATE_TIME;

    public override Burst BurstOf(ElementModel piece) => new("Effects/Particle/mushroom/mushroom_break");

    protected override string SkinOf(ElementModel piece) => piece.subType != 0 ? "Mushroom_little" : "Mushroom_normal";
}
