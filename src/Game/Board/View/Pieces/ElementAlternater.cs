/*
 * Dresses a safe in one of two skins by its subType and names the animations for rest, click and
 * collection. When collected it plays safe_show once before it flies.
 */
namespace orvel.game;

/// <summary>A safe that opens and closes from move to move.</summary>
public sealed class ElementAlternater : Element
{
    internal override ElementLook Look => new(Flying: static _ => ElementModel.CreateAlternater(1));

    public override string AnimPrefix => "safe_";

    protected override bool needToPlayStillAfterClick => true;

    protected override bool needToPlayStillAfterDrop => true;

    protected override float ElimTime => 0.4f;

    protected override CollectFlight WayToCounter => new(
        EffectController.CURVE_COLLECTION, "safe_show", Hold: 0.833f, HasBurst: true, Trail: CollectFlight.Sparks);

    public override void ShowStillAnim() => ShowAnim("safe_still", true);

    public override void ShowClickAnim() => ShowAnim("safe_click");

    /// <summary>
    /// A subType of 0 gives safe_layer1 and 1 gives safe_layer2; any other value gives null, so no
    /// skin is named.
    /// </summary>
    protected override string? SkinOf(ElementModel piece) =>
        piece.subType is 0 or 1 ? "safe_layer" + (piece.subType + 1) : null;
}
