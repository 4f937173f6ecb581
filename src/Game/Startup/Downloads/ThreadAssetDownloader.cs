/*
 * Downloads one asset at a time on a background thread that Start creates when there is none.
 * Callers set flags and state under _gate, and the worker loops between WaitForWork, which turns
 * the flags into states, and Attempt, which fetches and installs. An attempt cut short leaves the
 * state at Downloading, so the loop takes the same asset again. While a stop, reset or quit is
 * pending, the state queries answer false and Error answers None.
 */
namespace orvel.game;

/// <summary>
/// Fetches on a thread of its own, straight into the file. Stop, reset and quit are wishes that the thread carries out.
/// </summary>
public sealed class ThreadAssetDownloader : AssetDownloader
{
    private readonly object _gate = new();
    /// <summary>
    /// Used by the worker alone; its length is also the mark below which an attempt counts as
    /// crumbs and is followed by a rest.
    /// </summary>
    private readonly byte[] _loadingBuffer = new byte[4096];
    private Thread? _loadingThread;
    /// <summary>
    /// Volatile because Fetch reads it between blocks without taking the gate.
    /// </summary>
    private volatile bool _isStopping;
    private bool _isResetting;
    private bool _isQuitting;

    /// <summary>A server that sends next to nothing each time is not asked hundreds of times a second.</summary>
    public int MillisecondsAfterCrumbs { get; init; } = 1000;

    public override ErrorType Error
    {
        get
        {
            lock (_gate) return _isStopping ? ErrorType.None : base.Error;
        }
    }

    public override bool IsDownloading => Is(State.Downloading);

    public override bool IsComplete => Is(State.Complete);

    public override bool IsIdle => Is(State.Idle);

    public override void Start()
    {
        lock (_gate)
        {
            // While a stop is pending the state is still Downloading, so a Start made then has no
            // effect.
            if (Current is not (State.Ready or State.Error) || _isQuitting) return;
            Current = State.Downloading;
            if (_loadingThread == null)
            {
                _loadingThread = new(Work) { IsBackground = true, Name = "Asset download" };
                _loadingThread.Start();
            }

            Monitor.Pulse(_gate);
        }
    }

    public override void Stop()
    {
        lock (_gate) _isStopping |= Current == State.Downloading;
    }

    public override void Reset()
    {
        lock (_gate)
        {
            if (Current != State.Idle) _isStopping = _isResetting = true;
            Monitor.Pulse(_gate);
        }
    }

    public override void Quit()
    {
        lock (_gate)
        {
            if (_loadingThread != null) _isStopping = _isResetting = _isQuitting = true;
            Monitor.Pulse(_gate);
        }
    }

    private bool Is(State state)
    {
        lock (_gate) return Current == state && !_isStopping;
    }

    private void Work()
    {
        using var client = new HttpClient { Timeout = Timeout.InfiniteTimeSpan };
        while (WaitForWork() is { } asset) Attempt(client, asset);
    }

    /// <summary>Null once the thread is to end.</summary>
    private AssetInfo? WaitForWork()
    {
        lock (_gate)
        {
            while (true)
            {
                // Reset sets the stopping flag too, so it is looked at first; otherwise the asset
                // would stay and the state become Ready.
                if (_isResetting)
                {
                    Asset = null;
                    Current = State.Idle;
                }
                else if (_isStopping) Current = State.Ready;
                _isStopping = _isResetting = false;
                if (_isQuitting)
                {
                    _isQuitting = false;
                    _loadingThread = null;
                    return null;
                }

                if (Current == State.Downloading) return Asset;
                Monitor.Wait(_gate);
            }
        }
    }

    /// <summary>Where the body ends early the state stays as it is, and the next attempt asks for the rest.</summary>
    private void Attempt(HttpClient client, AssetInfo asset)
    {
        // Names the side at fault if something throws; Fetch gets it by reference, so its last
        // value survives the exception.
        var blame = ErrorType.Disk;
        try
        {
            asset.EnsureBytesDownloaded();
            var start = asset.bytesDownloaded;
            if (start < asset.size) Fetch(client, asset, ref blame);
            if (asset.bytesDownloaded < asset.size)
            {
                if (asset.bytesDownloaded - start < _loadingBuffer.Length) Rest();
                return;
            }

            blame = ErrorType.Disk;
            Install(asset);
            lock (_gate) Current = State.Complete;
        }
        catch (Exception error) when (IsFailure(error))
        {
            lock (_gate) Fail(blame, "[TAD] " + error.Message);
        }
    }

    private void Rest()
    {
        lock (_gate)
        {
            // A pulse sent before the wait goes unheard, so the flag is checked first.
            if (!_isStopping) Monitor.Wait(_gate, MillisecondsAfterCrumbs);
        }
    }

    private void Fetch(HttpClient client, AssetInfo asset, ref ErrorType blame)
    {
        var start = asset.bytesDownloaded;
        // A TimeLimit of 30 gives 30000 ms; below 1 there is no limit.
        var limit = TimeLimit < 1 ? Timeout.Infinite : TimeLimit * 1000;
        using var file = OpenPartial(asset, start);
        using var patience = new CancellationTokenSource(limit);
        blame = ErrorType.Network;
        using var body = OpenAsync(client, asset, start, patience.Token).GetAwaiter().GetResult();
        while (!_isStopping && asset.bytesDownloaded < asset.size)
        {
            // Starts the clock anew for each read, so the limit is on silence, not on the whole
            // download.
            patience.CancelAfter(limit);
            var count = body.ReadAsync(_loadingBuffer, patience.Token).AsTask().GetAwaiter().GetResult();
            if (count == 0 && asset.bytesDownloaded == start) throw new IOException("The server sent nothing.");
            // Some bytes came before the end, so the next attempt goes on from there.
            if (count == 0) return;
            blame = ErrorType.Disk;
            Write(file, _loadingBuffer.AsSpan(0, count));
            // Counted after the write, so a write that throws adds nothing to the count.
            asset.bytesDownloaded += count;
            blame = ErrorType.Network;
        }
    }
}
