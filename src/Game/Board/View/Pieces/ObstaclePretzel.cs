/*
 * Shows a pretzel whose skin, click and break animations are numbered by its hit points.
 */
namespace orvel.game;

/// <summary>A pretzel round a piece.</summary>
public sealed class ObstaclePretzel : Obstacle
{
    public override Burst BurstOf(int hp) => new("game/particles/pretzel_break");

    public override void PlayHitSound(SoundManager sounds, int hp) => sounds.BreakPretzel();

    public override void ShowStillAnim() => ShowAnim("Pretzel1_still");

    public override void OnClick() => ShowAnim($"Pretzel{model!.hp}_click");

    protected override string SkinOf(ObstacleModel cover) => "Pretzel_" + cover.hp;

    protected override float ReactToHit(ObstacleModel cover)
    {
        // The model holds what is left, so the layer that breaks is one higher: with 1 left,
        // Pretzel2_break plays.
        ShowAnim($"Pretzel{cover.hp + 1}_break");
        return 1;
    }
}
