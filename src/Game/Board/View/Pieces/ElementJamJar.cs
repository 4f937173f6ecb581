/*
 * The jar is drawn by its countdown, while the dispenser it derives from handles the trigger. To
 * that trigger it adds a launch effect at its own column and row, if there is a scene.
 */
namespace orvel.game;

/// <summary>A jam jar. It boils over onto other cells.</summary>
public sealed class ElementJamJar : ElementDispenser
{
    internal override ElementLook Look => new("Level/Elements/JamJar");

    public override Burst BurstOf(ElementModel piece) => new("Effects/Particle/jam/jam_jar_strike");

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.JamJarGrowUp();

    public override void ShowTriggerAnim()
    {
        base.ShowTriggerAnim();
        grid?.scene?.effects.ShowEffectAndDestroy("Effects/Particle/jam/jam_launch", new(col, row, 0), duration: 1.5f);
    }

    /// <summary>
    /// The number rises as the countdown falls: 3 gives JamJar_0, 1 gives JamJar_2, and 0 or less
    /// gives JamJar_3.
    /// </summary>
    protected override string SkinOf(ElementModel piece) => "JamJar_" + (3 - Math.Clamp(piece.triggerCD, 0, 3));
}
