namespace Velkit.Actions;

/// <summary>Base of the curves whose bend is a power of the time.</summary>
public abstract class KKEaseRateAction(KKFiniteTimeAction action, float rate) : CustomActionEase(action)
{
    public float Rate { get; } = rate;
}
