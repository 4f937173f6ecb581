namespace orvel.game;

/// <summary>
/// On the cover of an area that should be open: turns while its files are on their way, and then offers to load the map anew.
/// </summary>
public sealed class UIRotateLoading : Component
{
    private const float DegreesASecond = 360;

    public required SceneObject loadingView { get; init; }

    public required SceneObject finishedView { get; init; }

    public void UpdateView()
    {
        if (MapManager.Current is not { } map) return;
        finishedView.SetActive(map.AreaResourceIsDownloaded());
        loadingView.SetActive(!finishedView.ActiveSelf);
    }

    public void OnClick()
    {
        if (MapManager.Current?.IsPause() != false) return;
        if (loadingView.ActiveSelf) PopupPanelManager.Current?.ShowResourcesDownloadBox();
        else GameManager.ReloadingMapSceneWithAlert();
    }

    protected override void OnCreated()
    {
        EventTriggerListener.Get(Object).onClick += _ => OnClick();
        Subscriptions.Of(this)
            .On<bool>(AssetBundleManager.RunCompleteEvent, _ => UpdateView())
            .On<float, int>(AssetBundleManager.RunProgressEvent, (_, _) => UpdateView());
    }

    protected override void OnUpdate(float delta)
    {
        if (loadingView.ActiveSelf) loadingView.LocalAngle -= DegreesASecond * delta;
    }
}
