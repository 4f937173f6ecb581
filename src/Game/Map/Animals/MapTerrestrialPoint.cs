namespace orvel.game;

/// <summary>A point of a walking animal's path, and whether it may stay there for a while.</summary>
public readonly record struct MapTerrestrialPoint(Vector3 pos, bool canIdel);
