namespace orvel.game;

/// <summary>The picture of a colour bomb at work. Without a view it shows nothing.</summary>
internal sealed class ColorBombLook
{
    private const string Particles = "Effects/Particle/Color_ColorBomb_brume/";
    private const float FadeTime = 0.1f;
    private const float MergeTime = 0.25f;
    private const float BurstTime = 1.6f;

    private readonly Engine _engine;
    private readonly BombType _partner;
    private readonly Vector3 _place;
    private readonly IElementView? _view;
    private readonly List<SceneObject> _effects = [];

    /// <param name="partner">The kind of the line, area or cross piece it was swapped with, or None.</param>
    public ColorBombLook(Engine engine, ElementModel bomb, BombType partner)
    {
        _engine = engine;
        _partner = partner;
        _place = new(bomb.col, bomb.row, 0);
        _view = engine.currGridView.CreateElement(bomb, false);
        engine.currGridView.AddItem(_view);
        if (_view?.Object is { } shown) engine.currGridView.SetBetweenItemTopAndEffect(shown);
    }

    private string Kind => _partner == BombType.None ? "yuansu" : "zhadan";

    /// <summary>The booster's bomb shows only when it opens.</summary>
    public void OpenLater() => _view?.Object?.RunActions(new KKSpineFadeOut(0));

    public void Open() => _view?.Object?.RunActions(new KKSpineFadeIn(FadeTime));

    /// <summary>The bomb draws its partner in.</summary>
    public void Combine(IElementView? partnerView)
    {
        if (_partner != BombType.None) partnerView?.Object?.RunActions(new KKSpineFadeOut(MergeTime));
        if (_view?.Object is not { } bomb) return;
        _view.ShowShakeAnim();

        // Only its art swells: the lasers hang in the view and must keep their lengths.
        if (bomb.Children is [var art, ..]) art.RunActions(new KKEaseBackOut(new KKScaleBy(MergeTime, 1.25f)));
        Keep(_engine.effects.ShowEffectAndDestroy($"{Particles}ColorBomb_{Kind}_1_a", new(0, 0, 1), parent: bomb));
        Keep(_engine.effects.ShowEffectAndDestroy($"{Particles}ColorBomb_{Kind}_1_b", new(0, 0, 1), parent: bomb));
        Keep(_engine.effects.ShowColorBombCharge(bomb, _partner));
    }

    /// <summary>Sends a laser to a target so many columns and rows away.</summary>
    public void Shoot(Vector2 offset)
    {
        if (_view?.Object is { } bomb) Keep(_engine.effects.ShowColorLaser(bomb, offset));
    }

    public void Land(ElementModel target)
    {
        if (_engine.currGridView.GetElement(target) is not { } hit) return;
        _engine.effects.PlayComplexBornEffect(hit);
        if (target.isBomb || _engine.grid.GetCellAt(target.position) is { obstacle.isPassElim: false }) return;
        hit.ShowShakeAnim();
        Keep(_engine.effects.ShowEffectAndDestroy($"{Particles}ColorBomb_yuansu_2", Vector3.Zero, parent: hit.Object));
    }

    public void Burst()
    {
        _view?.ShowExplodeColor();
        _engine.effects.ShowEffectAndDestroy($"{Particles}ColorBomb_{Kind}_4", _place, duration: BurstTime);
    }

    public void End()
    {
        foreach (var effect in _effects) _engine.effects.DestroyEffect(effect);
        _effects.Clear();
        _engine.effects.ShowEffectAndDestroy($"{Particles}ColorBomb_end", _place, duration: BurstTime);
        _engine.currGridView.DestroyItem(_view);
    }

    private void Keep(SceneObject? effect)
    {
        if (effect != null) _effects.Add(effect);
    }
}
