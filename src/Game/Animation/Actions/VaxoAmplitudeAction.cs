namespace Velkit.Actions;

/// <summary>Base of actions that swing: shakes and waves.</summary>
public abstract class VaxoAmplitudeAction(float duration, float amplitude) : KKFiniteTimeAction(duration)
{
    /// <summary>How far it swings.</summary>
    public float Amplitude { get; } = amplitude;
}
