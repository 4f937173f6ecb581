namespace orvel.game;

/// <summary>Tells when the window becomes wide or tall.</summary>
public sealed class DeviceOrientationInfo : Singleton<DeviceOrientationInfo>
{
    /// <summary>Called with true when the window has become wider than high.</summary>
    public event Action<bool>? orientationChanged;

    public bool isLandscape { get; private set; }

    private bool IsWide => World.Screen.Size.X >= World.Screen.Size.Y;

    protected override void OnCreated() => isLandscape = IsWide;

    protected override void OnUpdate(float delta)
    {
        if (isLandscape == IsWide) return;
        isLandscape = !isLandscape;
        orientationChanged?.Invoke(isLandscape);
    }
}
