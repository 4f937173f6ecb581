namespace orvel.game;

/// <summary>A file that the asset manifest lists.</summary>
public sealed class AssetInfo(string name, int size, string hash)
{
    public string name { get; } = name;

    /// <summary>In bytes.</summary>
    public int size { get; } = size;

    /// <summary>32 upper-case digits; empty for a file that is never checked.</summary>
    public string hash { get; } = hash;

    /// <summary>A copy that fits the manifest is on this machine.</summary>
    public bool exists { get; init; }

    /// <summary>Where that copy is, or will be.</summary>
    public string localFile { get; init; } = "";
}
