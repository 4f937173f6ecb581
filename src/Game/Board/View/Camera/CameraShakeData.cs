namespace orvel.game;

/// <summary>One prepared shake: how far the camera goes aside and how much its picture grows, over the seconds.</summary>
public sealed record CameraShakeData(string name)
{
    public Curve animX { get; init; } = Curve.None;

    public Curve animY { get; init; } = Curve.None;

    public Curve CameraSize { get; init; } = Curve.None;

    /// <summary>World units where the curve of x is 1.</summary>
    public float distanceX { get; init; }

    public float distanceY { get; init; }

    public float sizeOffset { get; init; }

    public float GetMaxDuration() => Math.Max(animX.Length, Math.Max(animY.Length, CameraSize.Length));
}
