/*
 * Draws a chest that covers three by three cells and chooses its skin, sound and burst by the hit
 * points that are left.
 */
namespace orvel.game;

/// <summary>A chest over nine cells.</summary>
public sealed class ElementTreasure : Element
{
    /// <summary>What flies is as large as one cell.</summary>
    private const float SmallChest = 1 / 3f;

    internal override ElementLook Look => new(Scale: AssetUtility.ArtScale * 3, IconCells: 1);

    protected override float ElimTime => GameConfig.ELIMINATE_TIME;

    public override Burst BurstOf(ElementModel piece) =>
        new("Effects/Particle/" + (piece.hp > 0 ? "antiquebox/antiquebox_break5" : "treasure/treasure_open"), 1.4f);

    /// <summary>
    /// A chest with 2 points left asks for sound 3, and one with none left for sound 1.
    /// </summary>
    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.ElimAntiqueBox(piece.hp + 1);

    protected override string? SkinOf(ElementModel piece) => piece.hp > 0 ? "Waffle" + piece.hp : null;

    protected override float ReactToHit(ElementModel piece)
    {
        // Death keeps the base reaction; a hit that leaves points plays its own animation and
        // reports 0.45.
        if (piece.isDead) return base.ReactToHit(piece);
        ShowAnim("hit");
        return 0.45f;
    }

    protected override SceneObject? MakeFlyingView(ElementModel piece, LevelBoard scene, int index)
    {
        var chest = base.MakeFlyingView(piece, scene, index);
        chest?.LocalScale = new(SmallChest, SmallChest, 1);
        return chest;
    }
}
