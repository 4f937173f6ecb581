/*
 * Sets the element to the pressed scale at once, then eases it back.
 */
namespace orvel.game;

/// <summary>Springs back when the finger is lifted.</summary>
public sealed class UIElementEffectClickUpAction : UIElementEffectActionList
{
    protected override KKFiniteTimeAction Build(SceneObject target)
    {
        // Read before the shrink below, because this is the size to return to.
        var size = target.LocalScale;
        target.LocalScale = size * UIElementEffectClickDownAction.PressedScale;
        return new KKEaseBackOut(new KKScaleTo(0.1f, size));
    }
}
