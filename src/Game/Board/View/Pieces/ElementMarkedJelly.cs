/*
 * A tagged sweet flies to the counter by its own route until it has turned into something else,
 * and by that of the plain sweet afterwards. It can also send a plain sweet in its stead.
 */
namespace orvel.game;

/// <summary>A sweet with a tag.</summary>
public sealed class ElementMarkedJelly : ElementJelly, IMarkedJellyView
{
    internal override ElementLook Look => new(Flying: static _ => ElementModel.CreateMarkedJelly(ElementColor.Red));

    protected override CollectFlight WayToCounter =>
        HasTurned ? base.WayToCounter : new(Flying: "flying", Trail: CollectFlight.Sparks);

    protected override Vector3 CollectStart => base.CollectStart - new Vector3(0, 0, 0.1f);

    public void ShowCollectAnimOriginal(int targetIndex)
    {
        if (grid?.scene is not { } scene) return;
        if (AssetUtility.CreateElement(ElementModel.CreateJelly(element!.color), false) is not { } plain) return;
        plain.Object.Position = Object.Position;
        scene.effects.ItemFlyToTargetByAnimCurve(plain.Object, targetIndex, inform: true);
        ShowCollectFlyEffect(plain.Object, targetIndex, EffectController.CURVE_ITEM_FLY, scene.effects);
    }

    protected override string SkinOf(ElementModel piece) => $"sign_brick{(int)piece.color}_1";

    /// <summary>The tag is stiff.</summary>
    protected override void ShowPressed()
    {
    }
}
