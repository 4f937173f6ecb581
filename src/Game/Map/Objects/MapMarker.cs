namespace orvel.game;

/// <summary>
/// Something that floats over the map, grows as the camera goes back, and can be clicked. Its object's name is its id.
/// </summary>
public abstract class MapMarker : Component
{
    private const float MinScale = 1, MaxScale = 2;

    public string id => Object.Name;

    protected abstract void OnClick();

    protected override void OnCreated()
    {
        EventTriggerListener.Get(Object).onClick += _ =>
        {
            if (BrumeEnvController.Current is not { IsChangingMode: true }) OnClick();
        };
        Subscriptions.Of(this).On(MapCamera.OrthographicUpdateEvent, OnOrthographicUpdate);
    }

    protected override void OnEnabled() => OnOrthographicUpdate();

    private void OnOrthographicUpdate()
    {
        if (MapManager.Current?.mapCamera is { } camera)
        {
            Object.LocalScale = new(float.Lerp(MinScale, MaxScale, camera.CurrOrthographicSizePercent()));
        }
    }
}
