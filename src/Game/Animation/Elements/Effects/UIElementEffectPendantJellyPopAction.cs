namespace orvel.game;

/// <summary>Plops out of nothing and wobbles like jelly.</summary>
public sealed class UIElementEffectPendantJellyPopAction : UIElementEffectActionList
{
    public float delayTime { get; set; }

    protected override KKFiniteTimeAction Build(SceneObject target) => EffectUtil.CreateJellyPopAction(target, delayTime);
}
