namespace orvel.game;

/// <summary>Stays as it is for a while.</summary>
public sealed class UIElementEffectStableAction : UIElementEffectActionList
{
    public float delayTime { get; set; }

    protected override KKFiniteTimeAction Build(SceneObject target) => new KDelayTime(delayTime);
}
