namespace Velkit.Utils;

/// <summary>
/// Where a control point of a curved flight may lie: how far off the straight line, in degrees, and at which share of its length.
/// </summary>
public readonly record struct BesizeControlConfig(int MinAngle, int MaxAngle, float MinDistRatio, float MaxDistRatio);
