/*
 * Sets the small, invisible first pose at once, so it already holds during the delay; then growth
 * and fade run together.
 */
namespace orvel.game;

/// <summary>Fades in and grows a little.</summary>
public sealed class UIElementEffectFadeInAction : UIElementEffectActionList
{
    private SceneObject? _target;

    public float delayTime { get; set; }

    public override void StopAction()
    {
        // Stopping midway would otherwise leave the element partly transparent.
        _target.setOpacity(1);
        base.StopAction();
    }

    protected override KKFiniteTimeAction Build(SceneObject target)
    {
        _target = target;
        var size = target.LocalScale;
        target.LocalScale = size * 0.9f;
        target.setOpacity(0);
        return new KKSequence(new KDelayTime(delayTime), new KKSpawn(ScaleTo(0.1f, size), new KKFadeIn(0.1f)));
    }
}
