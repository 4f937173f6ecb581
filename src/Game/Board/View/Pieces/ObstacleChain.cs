namespace orvel.game;

/// <summary>A chain that a lock of its colour holds.</summary>
public sealed class ObstacleChain : Obstacle
{
    public override Burst BurstOf(int hp) => new("game/particles/pretzel_break");

    public override void PlayHitSound(SoundManager sounds, int hp) => sounds.BreakPretzel();

    public override void ShowStillAnim()
    {
    }

    protected override string SkinOf(ObstacleModel cover) => "ColorChain_" + (int)cover.color;
}
