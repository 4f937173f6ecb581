/*
 * Shrinks the element within a sixth of a second, relative to the scale it has when the effect
 * starts.
 */
namespace orvel.game;

/// <summary>Gives way under a finger.</summary>
public sealed class UIElementEffectClickDownAction : UIElementEffectActionList
{
    /// <summary>
    /// Also the scale from which UIElementEffectClickUpAction begins.
    /// </summary>
    public const float PressedScale = 0.85f;

    protected override KKFiniteTimeAction Build(SceneObject target) =>
        new KKEaseQuadOut(new KKScaleTo(1 / 6f, target.LocalScale * PressedScale));
}
