namespace Velkit.Effects;

/// <summary>
/// Where the bend of a trail may lie: how far off the straight line, in degrees, and at which share of its length.
/// </summary>
public readonly record struct TrailConfig(int MinAngle, int MaxAngle, float MinDistRatio, float MaxDistRatio);
