namespace Velkit.Actions;

/// <summary>A swinging run, whose strength may change while it goes on.</summary>
public abstract class VaxoAmplitudeActionState(VaxoAmplitudeAction action, SceneObject? target)
    : KKFiniteTimeActionState(action, target)
{
    public float Amplitude { get; } = action.Amplitude;

    /// <summary>The share of the amplitude that counts now.</summary>
    public float AmplitudeRate { get; set; } = 1;
}
