/*
 * Shows a cage whose skin and sound follow its hit points: with 2 left the skin is Container_2.
 */
namespace orvel.game;

/// <summary>A cage over a piece.</summary>
public sealed class ObstacleContainer : Obstacle
{
    public override Burst BurstOf(int hp) => new("Effects/Particle/Container/container_break");

    public override void PlayHitSound(SoundManager sounds, int hp) => sounds.ElimMiceBox(hp);

    protected override string SkinOf(ObstacleModel cover) => "Container_" + cover.hp;
}
