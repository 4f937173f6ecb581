/*
 * Runs the download one frame at a time while `isDownloadingMissingAssets` is set. `AdvancePool`
 * updates the members, raises their events and sorts them anew into idle ones and assets in work.
 * Then `Survives` weighs failures, progress is reported and the end of the run is tested, before
 * `ResizePool` and `HandOutWork` give idle members new files. The order matters, since the later
 * steps rely on the lists as `AdvancePool` left them. What is wanted comes from the lists of
 * missing assets that the class shares.
 */
using static orvel.game.AssetDownloader;

namespace orvel.game;

/// <content>Driving the downloaders, once a frame while a run goes on.</content>
public sealed partial class AssetBundleManager
{
    private const int DownloadTimeout = 15, SwitchKindAfter = 60;

    private readonly List<AssetDownloader> _assetDownloaders = [];
    private readonly List<AssetDownloader> _idleDownloaders = [];
    private readonly List<AssetInfo> _downloadingAssets = [];
    /// <summary>
    /// The bytes that had come when a failure was first noticed, or -1 while none is being waited
    /// out.
    /// </summary>
    private int _bytesDownloadedWhenError = -1;
    private int _lastDlProgressInt = -1;
    private float _noDownloadTime;
    private bool _switchDownloader;

    /// <summary>
    /// At least 1, so 0 or -3 gives 1; with an empty pool nothing would ever be fetched.
    /// </summary>
    public int maxAssetDownloaders { get; set => field = Math.Max(1, value); } = 2;

    protected override void OnUpdate(float delta)
    {
        if (!isDownloadingMissingAssets) return;
        if (HasNothingToFetch)
        {
            StopDownloadMissingAssets(false);
            return;
        }

        _noDownloadTime += World.Clock.UnscaledDelta;
        if (AdvancePool() is not { } failed) return;
        var done = GetMissingAssetsBytesDownloaded();
        var total = GetMissingAssetsBytesTotal();
        if (failed > 0 && !Survives(failed, done)) return;
        ReportProgress(total < 1 ? 1 : (float)done / total, total);

        // All bytes are there before they are checked, so the bytes alone don't tell.
        if (_idleDownloaders.Count == _assetDownloaders.Count && Wanted(null).TrueForAll(asset => asset.exists))
        {
            _userMissingAssets.Clear();
            if (!onlyUserSpecified) _missingAssets.Clear();
            // The run is stopped before completion is announced, so a listener may start the next
            // run without having it stopped again here.
            StopDownloadMissingAssets(false);
            EventManager.ExecuteEvent(RunCompleteEvent, onlyUserSpecified);
            return;
        }

        ResizePool();
        HandOutWork();
    }

    protected override void OnDestroyed()
    {
        EmptyPool();
        base.OnDestroyed();
    }

    /// <summary>How many members have failed; null where the disk has ended the run.</summary>
    private int? AdvancePool()
    {
        var failed = 0;
        _downloadingAssets.Clear();
        _idleDownloaders.Clear();
        foreach (var member in _assetDownloaders)
        {
            member.Update();
            var asset = member.Asset;
            var error = member.Error;
            if (error != ErrorType.None)
            {
                EventManager.ExecuteEvent(AssetFailedEvent, error, asset, member.ErrorMessage);
                failed++;
                if (error == ErrorType.Disk)
                {
                    StopDownloadMissingAssets(false);
                    EventManager.ExecuteEvent(RunFailedEvent, error);
                    return null;
                }
            }
            else if (member.IsComplete)
            {
                // `asset` was taken before `Reset`, which lets go of it, so the event can still
                // carry it.
                _priorMissingAssets.Remove(asset!);
                member.Reset();
                EventManager.ExecuteEvent(AssetCompleteEvent, asset);
            }
            else if (member.IsDownloading)
            {
                EventManager.ExecuteEvent(AssetProgressEvent, asset);
            }

            // A failed member isn't idle, so its asset stays among those in work and isn't handed
            // to a second member.
            if (member.IsIdle) _idleDownloaders.Add(member);
            else if (asset != null) _downloadingAssets.Add(asset);
        }

        return failed;
    }

    /// <summary>Failed members try again once the others have got further. With none left at work the run ends.</summary>
    private bool Survives(int failed, int done)
    {
        if (failed + _idleDownloaders.Count == _assetDownloaders.Count)
        {
            StopDownloadMissingAssets(false);
            // Emptying the pool is what makes the switch work: `ResizePool` creates members only
            // below the maximum, and then of the other kind.
            if (_noDownloadTime > SwitchKindAfter)
            {
                _noDownloadTime = 0;
                _switchDownloader = !_switchDownloader;
                EmptyPool();
            }

            EventManager.ExecuteEvent(RunFailedEvent, ErrorType.Network);
            return false;
        }

        // The first failure notes the bytes, and failed members wait until the number changes.
        // Noted at 5000, they rest while it stays 5000 and all start again at 5200.
        if (_bytesDownloadedWhenError == -1) _bytesDownloadedWhenError = done;
        if (_bytesDownloadedWhenError == done) return true;
        _bytesDownloadedWhenError = -1;
        foreach (var member in _assetDownloaders)
        {
            if (member.Error != ErrorType.None) member.Start();
        }

        return true;
    }

    private void ReportProgress(float progress, int total)
    {
        var millionths = (int)(progress * 1_000_000);
        if (millionths == _lastDlProgressInt) return;
        // The first report of a run, marked by -1, is no sign of progress. The waiting time thus
        // adds up over several fruitless runs until it passes `SwitchKindAfter`.
        if (_lastDlProgressInt != -1) _noDownloadTime = 0;
        _lastDlProgressInt = millionths;
        EventManager.ExecuteEvent(RunProgressEvent, progress, total);
    }

    private void ResizePool()
    {
        // Goes backwards so that `RemoveAt` shifts no member still to be visited. Busy members
        // stay: with 4 members, 3 of them busy, and a maximum of 2, one goes now and another once
        // it is idle.
        for (var i = _assetDownloaders.Count - 1; i >= 0 && _assetDownloaders.Count > maxAssetDownloaders; i--)
        {
            if (!_idleDownloaders.Remove(_assetDownloaders[i])) continue;
            _assetDownloaders[i].Quit();
            _assetDownloaders.RemoveAt(i);
        }

        while (_assetDownloaders.Count < maxAssetDownloaders)
            _assetDownloaders.Add(_switchDownloader ? new WebRequestAssetDownloader() : new ThreadAssetDownloader());
    }

    private void HandOutWork()
    {
        foreach (var member in _idleDownloaders)
        {
            // Priority comes first, but in a limited run only for what was asked for; then
            // everything asked for, then the rest of what is wanted.
            var next = _priorMissingAssets.Find(
                asset => IsOpen(asset) && (!onlyUserSpecified || _userMissingAssets.Contains(asset)))
                ?? _userMissingAssets.Find(IsOpen) ?? Wanted(null).Find(IsOpen);
            if (next == null) return;
            member.StartNew(next, DownloadTimeout);
            EventManager.ExecuteEvent(AssetStartEvent, next);
            // Keeps the next idle member in this loop from taking the same file.
            _downloadingAssets.Add(next);
        }

        bool IsOpen(AssetInfo asset) => !asset.exists && !_downloadingAssets.Contains(asset);
    }

    /// <summary>The manifest is read anew, and what was wanted of the former one means nothing any more.</summary>
    private void ForgetDownloads()
    {
        foreach (var list in (List<AssetInfo>[])[_missingAssets, _userMissingAssets, _priorMissingAssets]) list.Clear();
        EmptyPool();
    }

    private void EmptyPool()
    {
        foreach (var member in _assetDownloaders) member.Quit();
        _assetDownloaders.Clear();
    }
}
