namespace orvel.game;

/// <summary>A file that the asset manifest lists.</summary>
/// <param name="name">A plain file name, the same on the server and here.</param>
/// <param name="size">In bytes.</param>
/// <param name="hash">32 upper-case digits; empty for a file that is never checked.</param>
public sealed class AssetInfo(string name, int size, string hash)
{
    public string name { get; } = name;

    public int size { get; } = size;

    public string hash { get; } = hash;

    /// <summary>A copy that fits the manifest is on this machine.</summary>
    public bool exists { get; set; }

    /// <summary>Where that copy is, or will be.</summary>
    public string localFile { get; init; } = "";

    /// <summary>The address of a file that was missing at the start.</summary>
    public string serverFile { get; init; } = "";

    /// <summary>Where such a file grows while it is fetched.</summary>
    public string downloadFile { get; init; } = "";

    public int bytesDownloaded { get; set; }

    public float DownloadProgress => exists ? 1 : (float)bytesDownloaded / Math.Max(1, size);

    /// <summary>Takes over what an earlier run has fetched of it.</summary>
    public void EnsureBytesDownloaded()
    {
        if (exists) bytesDownloaded = size;
        else if (File.Exists(downloadFile)) bytesDownloaded = (int)Math.Min(new FileInfo(downloadFile).Length, int.MaxValue);
        else bytesDownloaded = 0;
    }

    public AssetInfo Clone() => (AssetInfo)MemberwiseClone();
}
