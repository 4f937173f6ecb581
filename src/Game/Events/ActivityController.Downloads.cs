/*
 * Fetches missing bundles and reports once they have come. UpdateStatus calls DownloadAB while the
 * event is not ready; OnAssetDownloaded then counts the missing bundles down, and BundlesAreThere
 * leads back to UpdateStatus, which may start the run at once.
 */
namespace orvel.game;

/// <content>Fetching the event's bundles, once the player has come far enough to need them.</content>
public abstract partial class ActivityController
{
    public const string EVT_AB_DOWNLOAD_COMPLETE = "ActivityController.EVT_AB_DOWNLOAD_COMPLETE";

    private bool _isDownloadingRes;
    private int _missingABCount;

    /// <summary>
    /// Asked for once and then kept, so GetABNames must not depend on state that changes later.
    /// </summary>
    private IReadOnlyList<string> ABNames => field ??= GetABNames();

    private static AssetBundleManager Bundles => AssetBundleManager.Instance;

    protected abstract IReadOnlyList<string> GetABNames();

    /// <summary>
    /// An override that skips the base call also skips the status update that can start the run.
    /// </summary>
    protected virtual void OnABDownloadComplete()
    {
        EventManager.ExecuteEvent(EVT_AB_DOWNLOAD_COMPLETE, GetActivityType());
        UpdateStatus();
        UpdateEntry();
    }

    private void DownloadAB()
    {
        if (_isDownloadingRes) return;
        _missingABCount = ABNames.Count(name => Bundles.HasMissingAssets(true, [name]));
        if (_missingABCount == 0)
        {
            // An event that is held back by something else must not be told again and again.
            if (!_isActivityABReady) BundlesAreThere();
            return;
        }

        _isDownloadingRes = true;
        EventManager.RegisterEvent<AssetInfo>(AssetBundleManager.AssetCompleteEvent, OnAssetDownloaded);
        Bundles.SetMissingAssetsHighestPriority(true, ABNames);
        Bundles.DownloadMissingAssets(true, ABNames);
    }

    private void OnAssetDownloaded(AssetInfo asset)
    {
        var isWanted = !GetUserModel().isClosed && GetIsStartConditionPassed();
        // Assets of other owners match no name and subtract nothing. Either prefix counts, the
        // current policy's or "d".
        _missingABCount -=
            ABNames.Count(name => asset.name == $"{GameConfig.CurrABPolicy()}-{name}" || asset.name == $"d-{name}");
        // A run that was closed meanwhile, or whose start condition no longer holds, stops
        // listening at the next finished asset and announces nothing.
        if (isWanted && _missingABCount > 0) return;
        _isDownloadingRes = false;
        EventManager.UnregisterEvent<AssetInfo>(AssetBundleManager.AssetCompleteEvent, OnAssetDownloaded);
        if (isWanted) BundlesAreThere();
    }

    private void BundlesAreThere()
    {
        _isActivityABReady = true;
        MapManager.Current?.BringArt();
        OnABDownloadComplete();
    }
}
