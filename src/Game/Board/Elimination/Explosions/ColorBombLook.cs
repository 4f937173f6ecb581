namespace orvel.game;

/// <summary>The picture of a colour bomb at work. Without a view it shows nothing.</summary>
internal sealed class ColorBombLook
{
    private const string Particles = "Effects/Particle/Color_ColorBomb_brume/";
    private const float FadeTime = 0.1f;
    private const float MergeTime = 0.25f;
    private const float BurstTime = 1.6f;

    private readonly Engine engine;
    private readonly BombType partner;
    private readonly Vector3 place;
    private readonly IElementView? view;
    private readonly List<SceneObject> effects = [];

    /// <param name="partner">The kind of the line, area or cross piece it was swapped with, or None.</param>
    public ColorBombLook(Engine engine, ElementModel bomb, BombType partner)
    {
        this.engine = engine;
        this.partner = partner;
        place = new(bomb.col, bomb.row, 0);
        view = engine.currGridView.CreateElement(bomb, false);
        engine.currGridView.AddItem(view);
    }

    private string Kind => partner == BombType.None ? "yuansu" : "zhadan";

    /// <summary>The booster's bomb shows only when it opens.</summary>
    public void OpenLater() => view?.Object?.RunActions(new KKSpineFadeOut(0));

    public void Open() => view?.Object?.RunActions(new KKSpineFadeIn(FadeTime));

    /// <summary>The bomb draws its partner in.</summary>
    public void Combine(IElementView? partnerView)
    {
        if (partner != BombType.None) partnerView?.Object?.RunActions(new KKSpineFadeOut(MergeTime));
        if (view?.Object is not { } bomb) return;
        Keep(engine.effects.ShowEffectAndDestroy($"{Particles}ColorBomb_{Kind}_1_a", new(0, 0, 1), parent: bomb));
        Keep(engine.effects.ShowEffectAndDestroy($"{Particles}ColorBomb_{Kind}_1_b", new(0, 0, 1), parent: bomb));
        Keep(engine.effects.ShowColorBombCharge(bomb, partner));
    }

    /// <summary>Sends a laser to a target so many columns and rows away.</summary>
    public void Shoot(Vector2 offset)
    {
        if (view?.Object is { } bomb) Keep(engine.effects.ShowColorLaser(bomb, offset));
    }

    public void Land(ElementModel target)
    {
        if (engine.currGridView.GetElement(target) is not { } hit) return;
        engine.effects.PlayComplexBornEffect(hit);
        if (target.isBomb || engine.grid.GetCellAt(target.position) is { obstacle.isPassElim: false }) return;
        hit.ShowShakeAnim();
        Keep(engine.effects.ShowEffectAndDestroy($"{Particles}ColorBomb_yuansu_2", Vector3.Zero, parent: hit.Object));
    }

    public void Burst()
    {
        view?.ShowExplodeColor();
        engine.effects.ShowEffectAndDestroy($"{Particles}ColorBomb_{Kind}_4", place, duration: BurstTime);
    }

    public void End()
    {
        foreach (var effect in effects) engine.effects.DestroyEffect(effect);
        effects.Clear();
        engine.currGridView.DestroyItem(view);
    }

    private void Keep(SceneObject? effect)
    {
        if (effect != null) effects.Add(effect);
    }
}
