namespace Velkit.Actions;

/// <summary>Base of the curves that swing like a spring. The period is the share of the run that one swing takes.</summary>
public abstract class KKEaseElastic(KKFiniteTimeAction action, float period) : CustomActionEase(action)
{
    public float Period { get; } = period;
}
