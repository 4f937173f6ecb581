/*
 * Starts or stops the fetching of missing files as the network, the player's consent or the needs
 * of the home change. The two properties, the network events, the start of a run and the retry
 * routine all lead to UpdateDownloadResourceStatus, which decides. A failed run comes back to it
 * after a pause that grows with each failure and falls back when a file completes. InitDownloads
 * has to run for the events to be heard.
 */
namespace orvel.game;

/// <content>Whether missing files may be fetched now.</content>
public sealed partial class GameManager
{
    public const string ResourceDownloadStatusChange = "GameManagerResourceDownloadStatusChange";

    private const double FirstDownloadPause = 1, LongestDownloadPause = 60;

    /// <summary>
    /// Seconds before the next retry: 1, 2, 4, 8, 16, 32, then 60, as 64 is capped. A completed
    /// asset sets it back to 1.
    /// </summary>
    private double _downloadPause = FirstDownloadPause;
    private Routine? _downloadRetry;

    /// <summary>The player allows fetching over a mobile network.</summary>
    public bool CanDownloadAtCarrierData
    {
        get;
        set
        {
            field = value;
            UpdateDownloadResourceStatus();
        }
    }

    /// <summary>What the home needs is here. Until then any network will do.</summary>
    public bool HasDownloadSmallNecessaryAssetBundle
    {
        get;
        set
        {
            field = value;
            UpdateDownloadResourceStatus();
        }
    }

    public void UpdateDownloadResourceStatus()
    {
        if (!isLaunched) return;
        var bundles = AssetBundleManager.Instance;
        var network = NetworkStatus.Instance;
        // On a mobile network, with the necessary bundle here and no consent, this is false and
        // the run is stopped.
        var mayRun = !HasDownloadSmallNecessaryAssetBundle
            || (network.CanFetchFiles && (network.ConnectType == NetworkStatusConnectType.Wifi || CanDownloadAtCarrierData));
        if (!mayRun) bundles.StopDownloadMissingAssets(false);
        else if (!bundles.isDownloadingMissingAssets) bundles.StartDownloadMissingAssets(true);
        EventManager.ExecuteEvent(ResourceDownloadStatusChange);
    }

    private void InitDownloads()
    {
        WatchForNewAreas();
        EventManager.RegisterEvent(NetworkStatus.ConnectivityChange, UpdateDownloadResourceStatus);
        EventManager.RegisterEvent(NetworkStatus.ConnectTypeChange, UpdateDownloadResourceStatus);

        // Whatever asks for files starts a run, without knowing which network this is.
        EventManager.RegisterEvent<bool>(AssetBundleManager.RunStartEvent, _ => UpdateDownloadResourceStatus());
        EventManager.RegisterEvent<AssetDownloader.ErrorType>(AssetBundleManager.RunFailedEvent, OnDownloadFailed);
        EventManager.RegisterEvent<AssetInfo>(AssetBundleManager.AssetCompleteEvent, _ => _downloadPause = FirstDownloadPause);
        if (AssetBundleManager.Instance.Host.Length > 0) NetworkStatus.Instance.Watch();
    }

    /// <summary>A server that is down is asked ever less often.</summary>
    private void OnDownloadFailed(AssetDownloader.ErrorType error)
    {
        // A further failure replaces the waiting retry, so no more than one is pending.
        _downloadRetry?.Stop();
        _downloadRetry = StartRoutine(Retry());

        IEnumerator<Wait?> Retry()
        {
            yield return Wait.UnscaledSeconds(_downloadPause);
            _downloadPause = Math.Min(_downloadPause * 2, LongestDownloadPause);
            UpdateDownloadResourceStatus();
        }
    }
}
