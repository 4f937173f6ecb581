using System.Net;
using System.Net.Http.Headers;

namespace orvel.game;

/// <summary>
/// Fetches one file at a time into its partial file, from where an earlier attempt stopped. Only a file that fits the manifest
/// takes the place of an older one.
/// </summary>
public abstract class AssetDownloader
{
    /// <summary>So many bytes of the disk are left to what the player reaches.</summary>
    public const int RoomForSaves = 16 << 20;

    public enum State
    {
        Idle,
        Ready,
        Downloading,
        Complete,
        Error,
    }

    public enum ErrorType
    {
        None,
        Network,
        Disk,
    }

    /// <summary>Nothing is written that would leave fewer bytes free.</summary>
    public long RoomToLeave { get; init; } = RoomForSaves;

    public AssetInfo? Asset { get; protected set; }

    public int BytesDownloaded => Asset?.bytesDownloaded ?? 0;

    public float Progress => Asset?.DownloadProgress ?? 0;

    public virtual ErrorType Error => IsError ? LastError : ErrorType.None;

    public string? ErrorMessage => Error == ErrorType.None ? null : LastMessage;

    public virtual bool IsDownloading => Current == State.Downloading;

    public virtual bool IsComplete => Current == State.Complete;

    public bool IsError => Current == State.Error;

    public virtual bool IsIdle => Current == State.Idle;

    protected State Current { get; set; }

    /// <summary>Seconds allowed without progress; no limit below 1.</summary>
    protected int TimeLimit { get; private set; }

    private ErrorType LastError { get; set; }

    private string? LastMessage { get; set; }

    public void StartNew(AssetInfo? asset, int timeout)
    {
        if (!IsIdle || asset == null) return;
        Asset = asset;
        TimeLimit = timeout;
        Current = State.Ready;
        Start();
    }

    /// <summary>Goes on after a stop or an error.</summary>
    public abstract void Start();

    /// <summary>Once a frame.</summary>
    public virtual void Update()
    {
    }

    /// <summary>Pauses, and keeps what has come.</summary>
    public abstract void Stop();

    /// <summary>Stops and lets go of the asset.</summary>
    public abstract void Reset();

    /// <summary>Resets and lets go of everything else.</summary>
    public abstract void Quit();

    protected static bool IsFailure(Exception error) =>
        error is IOException or UnauthorizedAccessException or HttpRequestException
            or OperationCanceledException or InvalidOperationException or UriFormatException or NotSupportedException;

    /// <summary>Throws unless the server sends the file or a part of it.</summary>
    protected static async Task<Stream> OpenAsync(HttpClient client, AssetInfo asset, int? from, CancellationToken cancel)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, asset.serverFile);
        request.Headers.CacheControl = new() { NoCache = true, NoStore = true };
        if (from != null) request.Headers.Range = new RangeHeaderValue(from, null);
        var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancel).ConfigureAwait(false);

        // Until somebody logs in, the network of a hotel answers everything with a page of its own.
        var isPage = response.Content.Headers.ContentType?.MediaType == "text/html";
        var isAnswered = response.StatusCode is HttpStatusCode.OK or HttpStatusCode.PartialContent;
        if (isAnswered && !isPage) return await response.Content.ReadAsStreamAsync(cancel).ConfigureAwait(false);
        using (response)
            throw new HttpRequestException(isAnswered ? "A web page came." : response.ReasonPhrase, null, response.StatusCode);
    }

    protected static FileStream OpenPartial(AssetInfo asset, int position)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(asset.downloadFile)!);
        return new(asset.downloadFile, FileMode.OpenOrCreate, FileAccess.Write, FileShare.Read, 0) { Position = position };
    }

    /// <summary>Moves the partial file into place if it is right. A wrong one is deleted, and this throws.</summary>
    protected static void Install(AssetInfo asset)
    {
        if (asset.size == 0) OpenPartial(asset, 0).Dispose();
        if (new FileInfo(asset.downloadFile).Length != asset.size
            || (asset.hash.Length > 0 && RIZavozidu.Md5File(asset.downloadFile) != asset.hash))
        {
            File.Delete(asset.downloadFile);
            asset.bytesDownloaded = 0;
            throw new IOException("Checksum failed!");
        }

        File.Move(asset.downloadFile, asset.localFile, overwrite: true);
        asset.exists = true;
    }

    protected void Write(FileStream file, ReadOnlySpan<byte> bytes)
    {
        var left = NativeUtil.GetFreeDiskSpace(file.Name) - bytes.Length;
        if (left < RoomToLeave) throw new IOException("The disk is almost full.");
        file.Write(bytes);
    }

    protected void Fail(ErrorType kind, string message)
    {
        LastError = kind;
        LastMessage = message;
        Current = State.Error;
    }
}
