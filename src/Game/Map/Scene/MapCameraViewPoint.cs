namespace orvel.game;

/// <summary>A place for the map's camera, and how much it shows there.</summary>
public sealed record MapCameraViewPoint(Vector3 TargetView, float cameraOrthographicSize);
