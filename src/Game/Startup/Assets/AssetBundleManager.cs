namespace orvel.game;

/// <summary>
/// Knows the files that came with the game or were fetched later, by two manifests: one lists the files, the other says
/// which of them holds which scene and asset.
/// </summary>
public sealed class AssetBundleManager : Singleton<AssetBundleManager>
{
    /// <summary>What <see cref="Init"/> reports: both manifests were read, or which one is missing or damaged.</summary>
    public const int Ready = 0, NoAssets = 1, NoDependencies = 2;

    private const string Marker = "/Addon/";
    private const string BuiltInFolder = "comp";

    private readonly Dictionary<string, AssetInfo> _assets = [];
    private readonly Dictionary<string, string> _scenePaths = [];
    private readonly Dictionary<string, string> _assetPaths = [];
    private CustomJSONObject _dependencies = CustomJSONObject.CreateDict();
    private string _defaultPolicyName = "big";
    private string _serverAddress = "/";

    /// <summary>The kind of bundles in use: "big" or, for weak machines, "small".</summary>
    public string policyName { get; private set; } = "big";

    /// <summary>Always ends in a slash.</summary>
    public string serverAssetsUrl
    {
        get => _serverAddress;
        set
        {
            if (!string.IsNullOrEmpty(value)) _serverAddress = value.EndsWith('/') ? value : value + "/";
        }
    }
    /// <summary>Reads both manifests, one a frame, and reports how that went.</summary>
    public void Init(string defaultPolicy, string policy, string serverUrl, Action<int> onInited)
    {
        (_defaultPolicyName, policyName, serverAssetsUrl) = (defaultPolicy, policy, serverUrl);
        StartRoutine(ReadManifests(onInited));
    }

    /// <summary>Where a fetched copy is kept.</summary>
    public string GetCurrentAssetFile(string assetName) => Path.Combine(World.Folders.Data, "Assets", "Current", assetName);

    /// <summary>Where the copy that came with the game is.</summary>
    public string GetPackAssetFile(string assetName) => Path.Combine(World.Folders.Content, BuiltInFolder, assetName);

    /// <summary>The copy to use. A fetched one stands in for a built-in one only while it fits the manifest.</summary>
    public string GetLocalAssetFile(string assetName)
    {
        var fetched = GetCurrentAssetFile(assetName);
        if (!File.Exists(fetched)) return GetPackAssetFile(assetName);
        return _assets.TryGetValue(assetName, out var info) && !Fits(fetched, info.hash) ? GetPackAssetFile(assetName) : fetched;
    }

    /// <summary>The address of a file on the asset server: its hash stands before its ending.</summary>
    public string GetServerAssetFile(string assetName, string assetHash)
    {
        var dot = assetName.LastIndexOf('.');
        return serverAssetsUrl + (dot < 0 ? $"{assetName}.{assetHash}" : $"{assetName[..dot]}.{assetHash}{assetName[dot..]}");
    }

    /// <summary>The listed path of a scene, or the name itself.</summary>
    public string GetBundleScenePath(string sceneName) => _scenePaths.GetValueOrDefault(sceneName, sceneName);

    /// <summary>The listed path of an asset that is named without folder and ending, or the name itself.</summary>
    public string GetBundleAssetFullPath(string assetPath) => _assetPaths.GetValueOrDefault(assetPath, assetPath);

    public string? GetAssetBundleName(string assetPath, bool isFullPath = false) =>
        Listed("assets", isFullPath ? assetPath : GetBundleAssetFullPath(assetPath));

    public string? GetSceneBundleName(string sceneName, bool isPath = false) =>
        Listed("scenes", isPath ? sceneName : GetBundleScenePath(sceneName));

    public bool IsBundleAsset(string assetName) => GetBundleName(false, assetName) != null;

    /// <summary>The listed name of a bundle, or of the bundle that holds an asset or scene.</summary>
    public string? GetBundleName(bool isBundle, string assetName)
    {
        if (!isBundle) return GetAssetBundleName(assetName) ?? GetSceneBundleName(assetName);
        var own = $"{policyName}-{assetName}";
        return _assets.ContainsKey(own) ? own : $"{_defaultPolicyName}-{assetName}";
    }

    public AssetInfo? GetAssetInfo(bool isBundle, string assetName) =>
        GetBundleName(isBundle, assetName) is { } name ? _assets.GetValueOrDefault(name) : null;

    /// <summary>Never: the game plays without what has not been fetched yet.</summary>
    public bool HasMissingAssets(bool isBundle, IEnumerable<string> names) => false;

    /// <summary>Which files the named bundles and those they need still lack.</summary>
    public IReadOnlyList<AssetInfo> GetMissingAssets(bool isBundle, IEnumerable<string> names) => names
        .Select(name => GetBundleName(isBundle, name)).OfType<string>()
        .SelectMany(name => (_dependencies.Get("bundles")?.Get(name)?.list ?? []).Select(needed => needed!.s).Append(name))
        .Select(name => _assets.GetValueOrDefault(name)).OfType<AssetInfo>().Where(info => !info.exists).Distinct().ToList();

    private static bool Fits(string file, string hash) => hash.Length == 0 || RIZavozidu.Md5File(file) == hash;

    private static CustomJSONObject? ReadManifest(string file)
    {
        try
        {
            var text = Crypter.DecryptToString(Convert.FromBase64String(File.ReadAllText(file)), BuildKeys.Manifest);
            if (text != null && CustomJSON.Deserialize(text, false) is { isDict: true } document) return document;
            GameDebug.LogError($"The asset manifest {file} is damaged.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException)
        {
            GameDebug.LogError($"The asset manifest {file} can't be read: {error.Message}");
        }

        return null;
    }

    private string? Listed(string part, string path) => _dependencies.Get(part)?.Get(path)?.s;

    private IEnumerator<Wait?> ReadManifests(Action<int> onInited)
    {
        yield return null;
        var listed = ReadManifest(GetLocalAssetFile(policyName + "map.dat"))?.Get("assets")?.list;
        if (listed == null)
        {
            onInited(NoAssets);
            yield break;
        }

        _assets.Clear();
        foreach (var entry in listed) AddAsset(entry);
        yield return null;

        var document = ReadManifest(GetLocalAssetFile(policyName + "item.dat"));
        if (document == null || !new[] { "bundles", "scenes", "assets" }.All(part => document.Get(part) is { isDict: true }))
        {
            onInited(NoDependencies);
            yield break;
        }

        _dependencies = document;
        IndexPaths();
        onInited(Ready);
    }

    /// <summary>A name that is more than a plain file name could lead out of the folder.</summary>
    private void AddAsset(CustomJSONObject? entry)
    {
        var name = entry is { isDict: true } ? entry.GetString("name", "") : "";
        if (name.Length == 0 || name != Path.GetFileName(name) || name is "." or ".." || name.Contains('\\') || !entry!.TryGet("size", out var size))
        {
            GameDebug.LogError($"The asset manifest lists something that is no file: {entry}");
            return;
        }

        var hash = entry.GetString("hash", "");
        var isBuiltIn = entry.GetBool("pack", false);
        var fetched = GetCurrentAssetFile(name);
        var isFetched = File.Exists(fetched) && Fits(fetched, hash);
        _assets[name] = new(name, size.i, hash)
        {
            exists = isBuiltIn || isFetched,
            localFile = isBuiltIn && !isFetched ? GetPackAssetFile(name) : fetched,
        };
    }

    private void IndexPaths()
    {
        _scenePaths.Clear();
        _assetPaths.Clear();
        foreach (var scene in _dependencies.Get("scenes")!.dict!.Keys) _scenePaths[scene[(scene.LastIndexOf('/') + 1)..]] = scene;
        foreach (var asset in _dependencies.Get("assets")!.dict!.Keys)
        {
            var start = asset.LastIndexOf(Marker, StringComparison.Ordinal);
            if (start < 0) continue;
            var end = asset.IndexOf('.', asset.LastIndexOf('/'));
            _assetPaths[asset[(start + Marker.Length)..(end < 0 ? asset.Length : end)]] = asset;
        }
    }
}
