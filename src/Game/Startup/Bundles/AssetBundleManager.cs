namespace orvel.game;

/// <summary>
/// Knows the files that came with the game or were fetched later, by two manifests: one lists the files, the other says
/// which of them holds which scene and asset.
/// </summary>
public sealed partial class AssetBundleManager : Singleton<AssetBundleManager>
{
    public const string BUNDLE_RESOURCES_FOLDER = "/Addon/";
    public const string platform = "Android";

    private const string BuiltInFolder = "comp";

    private string? _currentAssetsPath;

    /// <summary>The kind of bundles that stands in where the kind in use lacks one.</summary>
    public string defaultPolicyName { get; private set; } = "big";

    /// <summary>The kind of bundles in use: "big" or, for weak machines, "small".</summary>
    public string policyName { get; private set; } = "big";

    /// <summary>
    /// Scheme and host of the asset server. Without one all that the game needs comes with it, and nothing waits for what is
    /// missing.
    /// </summary>
    public string Host { get; set => field = value.TrimEnd('/'); } = BuildKeys.AssetHost.TrimEnd('/');

    /// <summary>Always ends in a slash. An empty one changes nothing.</summary>
    public string serverAssetsUrl
    {
        get;
        set
        {
            if (string.IsNullOrEmpty(value)) return;
            field = value.EndsWith('/') ? value : value + "/";
        }
    } = $"http://127.0.0.1:8000/{platform}/";

    /// <summary>
    /// The folder for what is fetched. An empty one changes nothing, and neither does one that comes after the first
    /// use.
    /// </summary>
    public string localAssetsPath
    {
        get => field ?? Path.Combine(World.Folders.Data, "Assets");
        set => field = string.IsNullOrEmpty(value) ? field : value;
    }

    /// <summary>Where a fetched copy is kept; their folder for no name.</summary>
    public string GetCurrentAssetFile(string? assetName) =>
        Path.Combine(_currentAssetsPath ??= Path.Combine(localAssetsPath, "Current"), assetName ?? "");

    /// <summary>Where the copy that came with the game is.</summary>
    public string GetPackAssetFile(string assetName) => Path.Combine(World.Folders.Content, BuiltInFolder, assetName);

    /// <summary>The copy to use. A fetched one stands in for a built-in one only while it fits the manifest.</summary>
    public string GetLocalAssetFile(string assetName)
    {
        var fetched = GetCurrentAssetFile(assetName);
        var hash = _packAssets.Contains(assetName) ? _assets[assetName].hash : "";
        return Fits(fetched, hash) ? fetched : GetPackAssetFile(assetName);
    }

    public bool LocalAssetExists(string assetName, string hash) =>
        _packAssets.Contains(assetName) || Fits(GetCurrentAssetFile(assetName), hash);

    /// <summary>The address of a file on the asset server: its hash stands before its ending.</summary>
    public string GetServerAssetFile(string assetName, string assetHash)
    {
        var dot = assetName.LastIndexOf('.');
        return serverAssetsUrl + (dot < 0 ? $"{assetName}.{assetHash}" : $"{assetName[..dot]}.{assetHash}{assetName[dot..]}");
    }

    /// <summary>The listed path of a scene, or the name itself.</summary>
    public string GetBundleScenePath(string sceneName) => _scenePaths.GetValueOrDefault(sceneName, sceneName);

    /// <summary>The listed path of an asset that is named without folder and ending, or the name itself.</summary>
    public string GetBundleAssetFullPath(string assetPath) => _abResPaths.GetValueOrDefault(assetPath, assetPath);

    public string? GetAssetBundleName(string assetPath, bool isFullPath = false) =>
        Listed("assets", isFullPath ? assetPath : GetBundleAssetFullPath(assetPath))?.s;

    public string? GetSceneBundleName(string sceneName, bool isPath = false) =>
        Listed("scenes", isPath ? sceneName : GetBundleScenePath(sceneName))?.s;

    public bool IsBundleAsset(string assetName) => GetBundleName(false, assetName) != null;

    /// <summary>The listed name of a bundle, or of the bundle that holds an asset or scene.</summary>
    public string? GetBundleName(bool isBundle, string assetName)
    {
        if (!isBundle) return GetAssetBundleName(assetName) ?? GetSceneBundleName(assetName);
        var own = $"{policyName}-{assetName}";
        return _assets.ContainsKey(own) ? own : $"{defaultPolicyName}-{assetName}";
    }

    public AssetInfo? GetAssetInfo(bool isBundle, string assetName) =>
        GetBundleName(isBundle, assetName) is { } name ? _assets.GetValueOrDefault(name) : null;

    public bool HasMissingAssets(bool isBundle, IEnumerable<string> names) =>
        Host.Length > 0 && GetMissingAssets(isBundle, names).Count > 0;

    /// <summary>Which files the named bundles and those they need still lack.</summary>
    public IReadOnlyList<AssetInfo> GetMissingAssets(bool isBundle, IEnumerable<string> names) => names
        .Select(name => GetBundleName(isBundle, name)).OfType<string>().SelectMany(WithNeeded)
        .Select(name => _assets.GetValueOrDefault(name)).OfType<AssetInfo>().Where(info => !info.exists).Distinct().ToList();

    private static bool Fits(string file, string hash) =>
        File.Exists(file) && (hash.Length == 0 || RIZavozidu.Md5File(file) == hash);

    private CustomJSONObject? Listed(string part, string path) => _dependencies?.Get(part)?.Get(path);

    /// <summary>A bundle behind all that it needs, in the order of loading.</summary>
    private IEnumerable<string> WithNeeded(string bundle) =>
        (Listed("bundles", bundle)?.list ?? []).Select(needed => needed?.s ?? "").Append(bundle);
}
