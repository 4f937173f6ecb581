namespace orvel.game;

/// <summary>Cotton candy. The board draws it as one cloud, and its own art shows only while it breaks.</summary>
public sealed class ElementCottonCandy : Element
{
    internal override ElementLook Look => new(Pool: PoolGroup.CottonCandy);

    public override Burst BurstOf(ElementModel piece) => new("game/particles/CottonCandy/CottonCandy_eliminate", 1.6f);

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.ElimCotton();

    protected override string SkinOf(ElementModel piece) => "CottonCandy";

    protected override float ReactToHit(ElementModel piece)
    {
        Object.SetActive(true);
        ShowAnim("cottin_break");
        return 0.3f;
    }

    protected override void InitView()
    {
        base.InitView();
        if (grid != null) Object.SetActive(false);
    }
}
