namespace orvel.game;

/// <summary>What a store is set up with.</summary>
public sealed class VaxoIPurchasePlatformInfo
{
    public bool debugInfo { get; set; }

    public int version { get; init; }

    /// <summary>By the store's id.</summary>
    public Dictionary<string, VaxoIPurchasePlatformItem> items { get; } = [];
}
