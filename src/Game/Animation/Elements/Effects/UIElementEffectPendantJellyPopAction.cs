namespace orvel.game;

/// <summary>Plops out of nothing and wobbles like jelly.</summary>
public sealed class UIElementEffectPendantJellyPopAction : UIElementEffectActionList
{
    public float delayTime { get; set; }

    protected override KKFiniteTimeAction Build(SceneObject target)
    {
        var size = target.LocalScale;
        KKFiniteTimeAction To(float seconds, float x, float y) => ScaleTo(seconds, new(size.X * x, size.Y * y, 1));

        target.LocalScale = Vector3.Zero;
        return new KKSequence(
            new KDelayTime(delayTime), To(0.2f, 1.1f, 1.05f), To(0.0833f, 0.95f, 0.85f), To(0.0833f, 1, 1.05f), To(0.125f, 0.95f, 0.95f), To(0.167f, 1, 1));
    }
}
