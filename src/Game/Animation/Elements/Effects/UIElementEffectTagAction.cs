/*
 * Enlarges the target and makes it transparent at once, so it stays unseen through the delay, then
 * shrinks it while it fades in.
 */
namespace orvel.game;

/// <summary>Is stamped on from above.</summary>
public sealed class UIElementEffectTagAction : UIElementEffectActionList
{
    public float delayTime { get; set; }

    protected override KKFiniteTimeAction Build(SceneObject target)
    {
        // Read before the next line triples it, because each later step is a multiple of this
        // size.
        var size = target.LocalScale;
        target.LocalScale = size * 3;
        target.setOpacity(0);
        return new KKSequence(
            new KDelayTime(delayTime),
            new KKSpawn(
                new KKSequence(
                    new KKEaseQuadIn(new KKScaleTo(0.13333334f, size * 0.8f)),
                    ScaleTo(0.16666667f, size * 1.05f),
                    ScaleTo(0.16666667f, size)),
                new KKFadeIn(0.1f)));
    }
}
