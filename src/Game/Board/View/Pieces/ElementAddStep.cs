/*
 * Supplies the skin, hit sound and removal time of a move-giving piece, the skin being picked by
 * its subType.
 */
namespace orvel.game;

/// <summary>A piece that gives moves.</summary>
public sealed class ElementAddStep : Element
{
    protected override float ElimTime => GameConfig.ELIMINATE_TIME;

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.ElimAddStep();

    protected override string SkinOf(ElementModel piece) => "AddStep_" + piece.subType;
}
