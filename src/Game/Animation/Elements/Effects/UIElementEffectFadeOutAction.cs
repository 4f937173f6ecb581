/*
 * Waits, then shrinks and fades together; the final size is fixed before the delay, from the scale
 * at the start.
 */
namespace orvel.game;

/// <summary>Fades out and shrinks a little.</summary>
public sealed class UIElementEffectFadeOutAction : UIElementEffectActionList
{
    public float delayTime { get; set; }

    protected override KKFiniteTimeAction Build(SceneObject target) => new KKSequence(
        new KDelayTime(delayTime), new KKSpawn(ScaleTo(0.1f, target.LocalScale * 0.9f), new KKFadeOut(0.1f)));
}
