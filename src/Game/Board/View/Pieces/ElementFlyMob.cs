/*
 * The view takes its skin and death effect from the colour of the piece, and its animations from
 * the hit points of the model. A hit that it survives is shown here and has no burst; a fatal one
 * goes on to the reaction of the base class.
 */
namespace orvel.game;

/// <summary>A little monster. The first hit stuns it.</summary>
public sealed class ElementFlyMob : Element
{
    private const int IdlePercent = 15;

    protected override string MoveMood => model!.hp == 1 ? "B" : "A";

    protected override float ElimTime => 0.767f;

    public override Burst? BurstOf(ElementModel piece) =>
        piece.isDead ? new("Effects/Particle/fly_mob/eliminate_effect_" + (int)piece.color) : null;

    public override void PlayHitSound(SoundManager sounds, ElementModel piece)
    {
        if (piece.isDead) sounds.ElimMonster();
        else sounds.MonsterDizzy();
    }

    public override void ShowStillAnim()
    {
        if (model!.hp == 1) ShowAnim("stun_A", true);
        else ShowAnim(LookChance.Int(0, 100) < IdlePercent ? "idle" : "still");
    }

    public override void ShowInPlatform(int index) => ShowAnim("entrance_" + (index + 1));

    protected override string SkinOf(ElementModel piece) => "FlyMob" + (int)piece.color;

    protected override float ReactToHit(ElementModel piece)
    {
        if (piece.isDead)
        {
            // It leaves the board for the holder of effects before it dies. Without a grid or a
            // scene it is given the parent it already has, so the base reaction runs either way.
            Object.SetParent(grid?.scene?.effects.gridEffectsHolder ?? Object.Parent, false);
            return base.ReactToHit(piece);
        }

        ShowAnim("hit");
        return 0.467f;
    }
}
