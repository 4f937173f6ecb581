namespace Velkit.Actions;

/// <summary>Base of the curves whose bend is a power of the time. By itself it arrives exponentially.</summary>
public class KKEaseRateAction(KKFiniteTimeAction action, float rate) : CustomActionEase(action)
{
    public float Rate { get; } = rate;

    public override float Ease(float time) => KKEaseMath.ExpoOut(time);

    public override KKFiniteTimeAction Reverse() => new KKEaseRateAction(InnerAction.Reverse(), 1 / Rate);
}
