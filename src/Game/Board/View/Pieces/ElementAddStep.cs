namespace orvel.game;

/// <summary>A piece that gives moves.</summary>
public sealed class ElementAddStep : Element
{
    protected override float ElimTime => 0.334f;

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.ElimAddStep();

    protected override string SkinOf(ElementModel piece) => "AddStep_" + piece.subType;
}
