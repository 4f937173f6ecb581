namespace Stage;

/// <summary>Particles that come at one moment.</summary>
public readonly record struct ParticleBurst(float Time, ParticleRange Count);
