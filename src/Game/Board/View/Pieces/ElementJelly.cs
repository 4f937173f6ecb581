namespace orvel.game;

/// <summary>A sweet. One of a magic-mirror match turns into a special piece as it goes off, and then leaves no crumbs.</summary>
public class ElementJelly : Element
{
    internal override ElementLook Look => new("Level/Elements/SpineBrick");

    protected override bool KeepsPose => HasTurned;

    protected override float ElimTime => GameConfig.ELIMINATE_TIME;

    protected override CollectFlight WayToCounter => HasTurned ? new() : new(Flying: "flying");

    protected bool HasTurned => element is { IsJellyOrMarkedJelly: false };

    public override Burst? BurstOf(ElementModel piece) => HasTurned ? null : new(EffectController.JellyPath(piece.color));

    public override void ShowIdleAnim() => ShowAnim("brick_idle" + LookChance.Int(1, 4));

    protected override string SkinOf(ElementModel piece) =>
        piece.color == ElementColor.MagicMirror ? "FireworkPillows" : $"brick{(int)piece.color}_0";

    protected override void ShowPressed() => ShowAnim("pressed");
}
