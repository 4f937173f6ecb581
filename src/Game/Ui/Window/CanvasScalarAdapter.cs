namespace orvel.game;

/// <summary>Turns the design size of its canvas with the window, for interfaces that are drawn for both ways.</summary>
public sealed class CanvasScalarAdapter : Component
{
    protected override void OnCreated()
    {
        DeviceOrientationInfo.Instance.orientationChanged += OrientationChanged;
        OrientationChanged(DeviceOrientationInfo.Instance.isLandscape);
    }

    protected override void OnDestroyed()
    {
        if (DeviceOrientationInfo.IsInstantiated) DeviceOrientationInfo.Instance.orientationChanged -= OrientationChanged;
    }

    private void OrientationChanged(bool isLandscape)
    {
        var canvas = GetComponent<Canvas>()!;
        var longer = Math.Max(canvas.Design.X, canvas.Design.Y);
        var shorter = Math.Min(canvas.Design.X, canvas.Design.Y);
        canvas.Design = isLandscape ? new(longer, shorter) : new(shorter, longer);
    }
}
