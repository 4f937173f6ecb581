namespace orvel.game;

/// <summary>Where the lives box leads back to; none where it was opened from its counter.</summary>
public sealed record EnergyBoxInfo(Type? backType = null);
