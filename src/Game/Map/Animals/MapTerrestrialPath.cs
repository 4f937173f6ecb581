namespace orvel.game;

/// <summary>
/// A way from a burrow to where an animal turns back. It is taken while the camera is nearer to this place than to that of any
/// other.
/// </summary>
public sealed record MapTerrestrialPath(Vector2 cameraPos, IReadOnlyList<MapTerrestrialPoint> points);
