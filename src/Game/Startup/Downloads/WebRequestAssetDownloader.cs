/*
 * Downloads an asset through a Request that Start sends and Update follows until it is done.
 * EndRequest then moves the bytes from memory to the file, and Install finishes the asset. Stop
 * also goes through EndRequest, so it too saves what has been received. The Request runs as a task
 * and hands back its body, count and failure.
 */
namespace orvel.game;

/// <summary>Gathers the body in memory, looks at it once a frame, and writes it to the file when the request ends.</summary>
public sealed class WebRequestAssetDownloader : AssetDownloader
{
    private Request? _loader;
    private int _bytesStart;
    private float _timeCount;

    public override void Start()
    {
        if (Current is not (State.Ready or State.Error) || Asset is not { } asset) return;
        asset.EnsureBytesDownloaded();
        Current = State.Downloading;
        _timeCount = 0;
        _bytesStart = asset.bytesDownloaded;
        // A file that is already whole sends no request; Update then finds no loader and goes on
        // to Install.
        if (_bytesStart < asset.size) _loader = Request.Send(asset, _bytesStart);
    }

    public override void Update()
    {
        if (!IsDownloading || Asset is not { } asset) return;
        if (_loader is { IsDone: false })
        {
            Watch(asset, _bytesStart + _loader.Count);
            return;
        }

        try
        {
            // EndRequest writes the bytes even when the request failed, so the next Start can ask
            // for the rest only.
            if (EndRequest(asset) is { } failure) Fail(ErrorType.Network, "[UAD] " + failure);
            if (IsError) return;
            Install(asset);
            Current = State.Complete;
        }
        catch (Exception error) when (IsFailure(error))
        {
            Fail(ErrorType.Disk, "[UAD] " + error.Message);
        }
    }

    public override void Stop()
    {
        if (!IsDownloading) return;
        Current = State.Ready;
        try
        {
            EndRequest(Asset!);
        }
        catch (Exception error) when (IsFailure(error))
        {
            Log.Warning($"What had come of {Asset!.name} is fetched again: {error.Message}");
        }
    }

    public override void Reset()
    {
        // Stop needs Asset to save the bytes, so it comes before the asset is let go.
        Stop();
        Asset = null;
        Current = State.Idle;
    }

    public override void Quit() => Reset();

    private void Watch(AssetInfo asset, int bytes)
    {
        // A change in the byte count sets the silence back to 0; only frames without new bytes add
        // up.
        _timeCount = bytes == asset.bytesDownloaded ? _timeCount + World.Current.Clock.Delta : 0;
        asset.bytesDownloaded = bytes;
        if (TimeLimit < 1 || _timeCount <= TimeLimit) return;
        // Stop saves the bytes and sets Ready; the failure is set after it so that it is what
        // remains.
        Stop();
        Fail(ErrorType.Network, "[UAD] 0 : The server has stopped sending.");
    }

    /// <summary>Saves what has come, and tells what went wrong with the request, if anything.</summary>
    private string? EndRequest(AssetInfo asset)
    {
        // Disposed on leaving, after the failure has been read, so the cancelling in Dispose
        // cannot show up in the return value.
        using var loader = _loader;
        _loader = null;
        if (loader?.Received() is { Length: > 0 } body)
        {
            using var file = OpenPartial(asset, _bytesStart);
            Write(file, body);
        }

        asset.EnsureBytesDownloaded();
        return loader?.Failure;
    }

    private sealed class Request : IDisposable
    {
        private readonly CancellationTokenSource _abort = new();
        private readonly List<byte> _body = [];
        private readonly Task _task;

        private Request(AssetInfo asset, int start) => _task = RunAsync(asset, start, _abort.Token);

        public bool IsDone => _task.IsCompleted;

        public int Count { get; private set; }

        public string? Failure { get; private set; }

        public static Request Send(AssetInfo asset, int start) => new(asset, start);

        public byte[] Received()
        {
            // The task may still be adding bytes on another thread when Stop cuts it short.
            lock (_body) return [.. _body];
        }

        public void Dispose()
        {
            _abort.Cancel();
            _abort.Dispose();
        }

        private async Task RunAsync(AssetInfo asset, int start, CancellationToken abort)
        {
            try
            {
                using var client = new HttpClient { Timeout = Timeout.InfiniteTimeSpan };
                using var stream = await OpenAsync(client, asset, start > 0 ? start : null, abort).ConfigureAwait(false);
                var buffer = new byte[16384];
                // With 100000 bytes in all and a start of 40000, the loop ends after 60000; an
                // earlier end of the stream throws.
                while (start + Count < asset.size)
                {
                    var count = await stream.ReadAsync(buffer, abort).ConfigureAwait(false);
                    if (count == 0) throw new IOException("The file ends early.");
                    lock (_body) _body.AddRange(buffer.AsSpan(0, count));
                    Count += count;
                }
            }
            catch (Exception error) when (IsFailure(error))
            {
                // The number is the HTTP status, such as 404, or 0 where the exception carries
                // none.
                Failure = $"{(int?)(error as HttpRequestException)?.StatusCode ?? 0} : {error.Message}";
            }
        }
    }
}
