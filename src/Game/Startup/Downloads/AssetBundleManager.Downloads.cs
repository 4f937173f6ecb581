namespace orvel.game;

/// <content>Which missing files are wanted, in which order, and how far they are.</content>
public sealed partial class AssetBundleManager
{
    /// <summary>A run starts or is complete; with whether it is limited to what was asked for.</summary>
    public const string RunStartEvent = "AssetBundleManager.DownloadMissingAssetsStart",
        RunCompleteEvent = "AssetBundleManager.DownloadMissingAssetsComplete";

    /// <summary>With the progress from 0 to 1 and the total of bytes.</summary>
    public const string RunProgressEvent = "AssetBundleManager.DownloadMissingAssetsProgress";

    /// <summary>With the kind of error.</summary>
    public const string RunFailedEvent = "AssetBundleManager.DownloadMissingAssetsFailed";

    /// <summary>With whether what was asked for goes on.</summary>
    public const string RunStoppedEvent = "AssetBundleManager.DownloadMissingAssetsStopped";

    /// <summary>With the <see cref="AssetInfo"/>.</summary>
    public const string AssetStartEvent = "AssetBundleManager.DownloadMissingAssetStart",
        AssetProgressEvent = "AssetBundleManager.DownloadMissingAssetProgress",
        AssetCompleteEvent = "AssetBundleManager.DownloadMissingAssetComplete";

    /// <summary>With the kind of error, the <see cref="AssetInfo"/> and a message.</summary>
    public const string AssetFailedEvent = "AssetBundleManager.DownloadMissingAssetFailed";

    private readonly List<AssetInfo> _missingAssets = [];
    private readonly List<AssetInfo> _userMissingAssets = [];
    private readonly List<AssetInfo> _priorMissingAssets = [];

    public bool isDownloadingMissingAssets { get; private set; }

    /// <summary>Only what was asked for is fetched, and not everything that is missing.</summary>
    public bool onlyUserSpecified
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) StopDownloadMissingAssets(true);
        }
    } = true;

    private bool HasNothingToFetch => _userMissingAssets.Count == 0 && (onlyUserSpecified || _missingAssets.Count == 0);

    /// <summary>Asks for the named bundles and all they need. False where none of it is missing.</summary>
    public bool DownloadMissingAssets(bool isBundle, IEnumerable<string> names)
    {
        var missing = GetMissingAssets(isBundle, names);
        if (missing.Count == 0) return false;
        _userMissingAssets.AddRange([.. missing.Except(_userMissingAssets)]);
        StartDownloadMissingAssets(onlyUserSpecified);
        return true;
    }

    public void SetMissingAssetsHighestPriority(bool isBundle, IEnumerable<string> names)
    {
        var missing = GetMissingAssets(isBundle, names);
        _priorMissingAssets.RemoveAll(missing.Contains);
        _priorMissingAssets.InsertRange(0, missing);
    }

    public void StartDownloadMissingAssets(bool onlyUserSpecified)
    {
        this.onlyUserSpecified = onlyUserSpecified;
        if (isDownloadingMissingAssets || HasNothingToFetch) return;
        isDownloadingMissingAssets = true;
        _lastDlProgressInt = -1;
        EventManager.ExecuteEvent(RunStartEvent, onlyUserSpecified);
    }

    public void StopDownloadMissingAssets(bool excludeUserSpecified)
    {
        if (!isDownloadingMissingAssets) return;
        isDownloadingMissingAssets = excludeUserSpecified;
        var stopped = _assetDownloaders.FindAll(
            member => member.Asset is { } asset && !(excludeUserSpecified && _userMissingAssets.Contains(asset)));
        foreach (var member in HasNothingToFetch ? _assetDownloaders : stopped) member.Quit();
        if (stopped.Count == 0) return;
        _bytesDownloadedWhenError = -1;
        EventManager.ExecuteEvent(RunStoppedEvent, excludeUserSpecified);
    }

    public int GetMissingAssetsCount(bool? onlyUserSpecified = null) => Wanted(onlyUserSpecified).Count;

    public int GetMissingAssetsCountDownloaded(bool? onlyUserSpecified = null) =>
        Wanted(onlyUserSpecified).Count(one => one.exists);

    public int GetMissingAssetsBytesTotal(bool? onlyUserSpecified = null) => Wanted(onlyUserSpecified).Sum(one => one.size);

    public int GetMissingAssetsBytesDownloaded(bool? onlyUserSpecified = null) =>
        Wanted(onlyUserSpecified).Sum(one => one.exists ? one.size : Math.Min(one.size, one.bytesDownloaded));

    public float GetMissingAssetsDownloadProgress(bool? onlyUserSpecified = null) =>
        GetMissingAssetsBytesTotal(onlyUserSpecified) is > 0 and var total
            ? (float)GetMissingAssetsBytesDownloaded(onlyUserSpecified) / total
            : 1;

    public bool IsMissingAssetsDownloadComplete(bool? onlyUserSpecified = null) => Wanted(onlyUserSpecified).Count == 0;

    private List<AssetInfo> Wanted(bool? onlyAsked) => onlyAsked ?? onlyUserSpecified ? _userMissingAssets : _missingAssets;
}
