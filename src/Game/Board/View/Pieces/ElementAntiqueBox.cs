namespace orvel.game;

/// <summary>A box that may hide an antique. The last layer lets it be seen.</summary>
public sealed class ElementAntiqueBox : Element
{
    private bool HasAntique =>
        element is { } piece && CellOf(piece)?.collectionModel is { type: CollectionType.Antique };

    private string Hidden => HasAntique ? "_has" : "_none";

    public override Burst? BurstOf(ElementModel piece)
    {
        var broken = piece.hp switch { 0 => "1", 1 => HasAntique ? "2_has" : null, 2 or 3 => "4_3", _ => "5" };
        return broken == null ? null : new("Effects/Particle/antiquebox/antiquebox_break" + broken, 1.4f);
    }

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.ElimAntiqueBox(piece.hp + 1);

    public override void ShowClickAnim()
    {
        if (model!.hp == 1 && HasAntique) ShowAnim("antiquebox_click");
    }

    protected override string SkinOf(ElementModel piece) => piece.hp switch
    {
        0 => "antique",
        1 => "antiquebox_1" + Hidden,
        _ => "antiquebox_" + piece.hp,
    };

    protected override float ReactToHit(ElementModel piece)
    {
        ShowAnim($"antiquebox_broken_{piece.hp + 1}{(piece.hp == 1 ? Hidden : "")}");
        return 0.633f;
    }
}
