namespace orvel.game;

/// <summary>A waffle. Each hit bites off a layer.</summary>
public sealed class ElementWaffle : Element
{
    internal override ElementLook Look => new(Pool: PoolGroup.Book);

    protected override string ElimAnim => "Waffle_broken_" + (model!.hp + 1);

    protected override CollectFlight WayToCounter => new(
        EffectController.CURVE_COLLECTION, "Waffle_show", Hold: 0.6666666f, HasBurst: true, Trail: CollectFlight.Sparks);

    public override Burst BurstOf(ElementModel piece)
    {
        var bite = piece.hp switch { 5 => "5", 6 => "6", 2 or 3 or 4 => "4_2", _ => "1" };
        return new($"Effects/Particle/Waffle/waffle{bite}_break");
    }

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.ElimBook();

    protected override string? SkinOf(ElementModel piece) => piece.hp > 0 ? "Waffle" + piece.hp : null;

    protected override float ReactToHit(ElementModel piece)
    {
        // A second hit on the way first shows what the one before left.
        if (StopUpdateLater()) SetAnimSkin("Waffle" + (piece.hp + 1));
        ShowElimAnim();
        return 0.7f;
    }
}
