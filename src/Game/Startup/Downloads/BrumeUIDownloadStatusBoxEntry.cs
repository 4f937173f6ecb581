/*
 * Keeps a map button visible while missing assets are outstanding, and opens the download box when
 * it is pressed. UpdateView decides this from the bundle manager alone. It runs on the first
 * frame, on a click and on the run events subscribed to in OnCreated.
 */
namespace orvel.game;

/// <summary>The side button that is there while wanted files are missing, and shows whether they are on their way.</summary>
public sealed class BrumeUIDownloadStatusBoxEntry : MapButtonEntry
{
    private static AssetBundleManager Bundles => AssetBundleManager.Instance;

    public override void OnClick()
    {
        // Refreshing first may hide the button, in which case the click ends here and no box opens
        // for a finished download.
        UpdateView();
        if (state == State.Hide || UIBoxOverlay.HasBox()) return;
        base.OnClick();
        PopupPanelManager.Current?.ShowResourcesDownloadBox();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscriptions.Of(this)
            .On<bool>(AssetBundleManager.RunStartEvent, _ => UpdateView())
            .On<bool>(AssetBundleManager.RunStoppedEvent, _ => UpdateView())
            .On<bool>(AssetBundleManager.RunCompleteEvent, _ => UpdateView())
            .On<AssetDownloader.ErrorType>(AssetBundleManager.RunFailedEvent, _ => UpdateView());
    }

    protected override void OnFirstFrame() => UpdateView();

    private void UpdateView()
    {
        if (Bundles.IsMissingAssetsDownloadComplete())
        {
            Hide();
            return;
        }

        Show();
        GetContent()?.Find("buttonDownload/connectStatus")?.SetActive(Bundles.isDownloadingMissingAssets);
        GetContent()?.Find("buttonDownload/disconnectStatus")?.SetActive(!Bundles.isDownloadingMissingAssets);
    }
}
