namespace orvel.game;

/// <summary>Gives its object one layout in a wide window and another in a tall one, for as long as it is enabled.</summary>
public sealed class TransformInfo : Component
{
    public TransformProperties propertiesPortrait { get; set; } = new();

    public TransformProperties propertiesLandscape { get; set; } = new();

    public void SetTransformBaseScreen(bool isLand) =>
        (isLand ? propertiesLandscape : propertiesPortrait).SetTransformBaseProperties(Object);

    protected override void OnEnabled()
    {
        DeviceOrientationInfo.Instance.orientationChanged += SetTransformBaseScreen;
        SetTransformBaseScreen(DeviceOrientationInfo.Instance.isLandscape);
    }

    protected override void OnDisabled()
    {
        if (DeviceOrientationInfo.IsInstantiated) DeviceOrientationInfo.Instance.orientationChanged -= SetTransformBaseScreen;
    }
}
