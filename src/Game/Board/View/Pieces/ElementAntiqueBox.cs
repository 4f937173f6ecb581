/*
 * Picks the skin, burst and break animation of a box from its hit points. One hit point is the
 * special case: only then do these depend on whether the collection at the box's cell is an
 * antique.
 */
namespace orvel.game;

/// <summary>A box that may hide an antique. The last layer lets it be seen.</summary>
public sealed class ElementAntiqueBox : Element
{
    internal override ElementLook Look => new("Level/Elements/SpineAntique", Pool: PoolGroup.AntiqueBox);

    private bool HasAntique =>
        element is { } piece && CellOf(piece)?.collectionModel is { type: CollectionType.Antique };

    public override Burst? BurstOf(ElementModel piece)
    {
        // A box left with 1 hit point bursts only over an antique, and null means no burst. 2 and
        // 3 share one effect.
        var broken = piece.hp switch { 0 => "1", 1 => HasAntique ? "2_has" : null, 2 or 3 => "4_3", _ => "5" };
        return broken == null ? null : new("Effects/Particle/antiquebox/antiquebox_break" + broken, 1.4f);
    }

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.ElimAntiqueBox(piece.hp + 1);

    public override void ShowClickAnim()
    {
        if (model!.hp == 1 && HasAntique) ShowAnim("antiquebox_click");
    }

    protected override string? SkinOf(ElementModel piece) => SkinOf(piece, HasAntique);

    protected override string SkinOf(ElementModel piece, bool hides) => piece.hp switch
    {
        0 => "antique",
        1 => "antiquebox_1" + Hidden(hides),
        _ => "antiquebox_" + piece.hp,
    };

    protected override float ReactToHit(ElementModel piece)
    {
        // The hit points are already lowered here, so the broken layer is hp + 1: a box now at 2
        // plays antiquebox_broken_3, and one now at 1 plays antiquebox_broken_2_has or
        // antiquebox_broken_2_none.
        ShowAnim($"antiquebox_broken_{piece.hp + 1}{(piece.hp == 1 ? Hidden(HasAntique) : "")}");
        return 0.633f;
    }

    private static string Hidden(bool hides) => hides ? "_has" : "_none";
}
