namespace Velkit.Actions;

/// <summary>Plays an action along any function of the time.</summary>
public sealed class KKEaseCustom(KKFiniteTimeAction action, Func<float, float> easeFunc) : CustomActionEase(action)
{
    public Func<float, float> EaseFunc { get; } = easeFunc;

    public override float Ease(float time) => EaseFunc(time);

    public override KKFiniteTimeAction Reverse() => new KKReverseTime(this);
}
