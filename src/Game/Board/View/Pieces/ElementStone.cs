/*
 * Skin, burst and sound follow the hit points of the stone. A hit that it survives plays its own
 * animation and returns 0.45 seconds, while a fatal one is left to the reaction of the base class.
 */
namespace orvel.game;

/// <summary>A stone, which the first hit cracks.</summary>
public sealed class ElementStone : Element
{
    internal override ElementLook Look => new(Pool: PoolGroup.Stone);

    protected override float ElimTime => GameConfig.ELIMINATE_TIME;

    public override Burst BurstOf(ElementModel piece) => new("game/particles/Stone/stone_eliminate_" + piece.hp);

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.StoneElim(piece.hp);

    protected override string SkinOf(ElementModel piece) => "Stone_" + piece.hp;

    protected override float ReactToHit(ElementModel piece)
    {
        if (piece.isDead) return base.ReactToHit(piece);
        ShowAnim("hit");
        return 0.45f;
    }
}
