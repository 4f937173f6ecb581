namespace orvel.game;

/// <summary>A jar of honey, which it spills when it breaks.</summary>
public sealed class ElementHoneyJar : Element
{
    protected override float ElimTime => GameConfig.ELIMINATE_TIME;

    public override Burst BurstOf(ElementModel piece) => new("Effects/Particle/honeyJar/honey_jar_break");

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.BreakHoneyJar();

    protected override string SkinOf(ElementModel piece) => piece.subType < 2 ? "HoneyJar" : "HoneyJar" + piece.subType;
}
