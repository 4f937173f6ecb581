namespace orvel.game;

/// <summary>How the camera of a large board goes on.</summary>
public enum CameraTrackType
{
    None = 0,
    First = 1,
    Last = 2,
    TargetCompelete = 3,
}
