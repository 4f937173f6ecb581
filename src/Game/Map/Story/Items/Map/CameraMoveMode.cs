namespace orvel.game;

/// <summary>How the camera gets to its place.</summary>
public enum CameraMoveMode
{
    Smooth,
    Instant,
}
