namespace Stage;

/// <summary>A particle effect as its file describes it: one or more layers that play together. Nothing in it changes.</summary>
/// <param name="Name">Its path below content/particles.</param>
/// <param name="Layers">From back to front.</param>
/// <param name="InWorld">True leaves particles behind in the world when their object moves.</param>
public sealed record ParticleEffect(string Name, IReadOnlyList<ParticleLayer> Layers, bool InWorld);
