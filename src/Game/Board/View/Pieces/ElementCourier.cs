namespace orvel.game;

/// <summary>A piece that a hit sends over the board to another one, where it fades.</summary>
/// <param name="aim">Where it flies to, from the lower left cell of the other piece.</param>
/// <param name="fadeTime">The last seconds of its flight.</param>
public abstract class ElementCourier(Vector2 aim, float fadeTime) : Element, ICourierView
{
    private const float GoneTime = 1.5f;

    private float? _flightLeft;

    /// <summary>Its command says what becomes of it.</summary>
    public override void OnHPChange()
    {
    }

    public virtual void FlyTo(ElementModel target, float seconds)
    {
        if (grid?.scene is not { } scene) return;
        grid.RemoveFromMap(this);
        ResetPosition();
        grid.SetBetweenItemTopAndEffect(Object);
        this.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        this.SetSortingOrder(GridDisplayData.SortingOrder_Flying_Key_For_Door);
        ShowAnim("flying", true);
        AnimCurveManager.Current?.CurveFlyTo(
            new(Object, target.col - col + aim.X, target.row - row + aim.Y, 1, 1, seconds), "KeyCurve");
        scene.effects.ShowEffectAndDestroy("Effects/Particle/Door/key_flying", Vector3.Zero, duration: seconds, parent: Object);
        _flightLeft = seconds;
    }

    public void ShowWasted()
    {
        ShowElimAnim();
        grid?.scene?.effects.PlayElimElementEffect(this);
        UpdateLater(GoneTime);
    }

    /// <summary>A frame of its fading, from above 0 to 1.</summary>
    protected abstract void Fade(float share);

    /// <summary>It is there, and must see to its own end.</summary>
    protected abstract void Arrive();

    protected override void OnUpdate(float delta)
    {
        _flightLeft -= delta;
        if (_flightLeft is not { } left || left >= fadeTime) return;
        Fade(Math.Min(1 - (left / fadeTime), 1));
        if (left > 0) return;
        _flightLeft = null;
        Arrive();
    }
}
