/*
 * Wears a skin picked by colour, and when collected sends a plain jelly of that colour to the
 * target in its place.
 */
namespace orvel.game;

/// <summary>A sweet with a tag.</summary>
public sealed class ElementMarkedJelly : Element, IMarkedJellyView
{
    public void ShowCollectAnimOriginal(int targetIndex)
    {
        if (grid?.scene is not { } scene) return;
        if (AssetUtility.CreateElement(ElementModel.CreateJelly(element!.color), false) is not { } plain) return;
        // The flight starts from where the copy stands, so it is placed on this sweet first.
        plain.Object.Position = Object.Position;
        scene.effects.ItemFlyToTargetByAnimCurve(plain.Object, targetIndex, inform: true);
        ShowCollectFlyEffect(Type, plain.Object, targetIndex, EffectController.CURVE_ITEM_FLY, scene.effects);
    }

    protected override string SkinOf(ElementModel piece) => $"sign_brick{(int)piece.color}_1";
}
