using System.Reflection;

namespace Velkit.Utils;

/// <summary>The keys that this build disguises its files with; set in the project file.</summary>
public static class BuildKeys
{
    /// <summary>For the player's document and the other files in the player's folder.</summary>
    public static string Save { get; } = Read("SaveKey");

    /// <summary>For the two asset manifests.</summary>
    public static string Manifest { get; } = Read("ManifestKey");

    /// <summary>For loose configuration files.</summary>
    public static string Config { get; } = Read("ConfigKey");

    /// <summary>For the file with the id under which events are recorded.</summary>
    public static string DeviceCache { get; } = Read("DeviceCacheKey");

    /// <summary>The game's name with whoever would collect its events; empty for none.</summary>
    public static string TrackingApp { get; } = Read("TrackingApp");

    /// <summary>What a batch of events is signed with.</summary>
    public static string TrackingSign { get; } = Read("TrackingSignKey");

    /// <summary>For the list of open purchases; empty lets each installation make its own.</summary>
    public static string Purchase { get; } = Read("PurchaseKey");

    /// <summary>The game's key with whoever serves its videos; empty for none.</summary>
    public static string Videos { get; } = Read("VideosKey");

    /// <summary>Where statistics of levels go; empty for nowhere.</summary>
    public static string StatisticsHost { get; } = Read("StatisticsHost");

    /// <summary>Where files are fetched that did not come with the game; empty for nowhere.</summary>
    public static string AssetHost { get; } = Read("AssetHost");

    private static string Read(string name) => typeof(BuildKeys).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .FirstOrDefault(setting => setting.Key == name)?.Value
            ?? throw new InvalidOperationException($"This build has no {name}.");
}
