namespace Stage;

/// <summary>
/// The generator that all effects of a world draw from. It is their own, so that what is only seen never changes what happens.
/// </summary>
public sealed class ParticleChance
{
    public Chance Numbers { get; } = new(1);
}
