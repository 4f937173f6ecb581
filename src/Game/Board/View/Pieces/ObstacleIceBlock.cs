namespace orvel.game;

/// <summary>A block of ice that falls with its piece.</summary>
public sealed class ObstacleIceBlock : Obstacle
{
    public override Burst BurstOf(int hp) => new("Effects/Particle/ice_layer/ice_layer_break");

    public override void PlayHitSound(SoundManager sounds, int hp) => sounds.CrushIceLayer(false);

    protected override string SkinOf(ObstacleModel cover) => "IceBlock_" + cover.hp;
}
