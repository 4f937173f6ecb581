namespace orvel.game;

/// <summary>A template of which copies wait, and how many.</summary>
public sealed class PoolObjConfig(string path, int countConfig = 5, PoolGroup pGroup = PoolGroup.Default)
{
    public string path { get; } = path;

    public int countConfig { get; } = countConfig;

    /// <summary>How many the place being prepared needs.</summary>
    public int countReal { get; set; } = countConfig;

    public PoolGroup pGroup { get; } = pGroup;

    public PoolObjectResource resource { get; init; }
}
