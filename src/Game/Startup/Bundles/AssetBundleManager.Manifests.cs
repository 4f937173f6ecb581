/*
 * Fills the tables by which the rest of the class finds files, scenes and assets. Init sets the
 * policies, address and folder and starts ReadManifests, which reads the list of files first and
 * the dependencies a frame later, then reports the result. Both go through LoadManifest, which
 * prefers a fetched copy and falls back to the packed one. Tables are cleared only after their
 * manifest was read, so a failed read leaves the former entries in place.
 */
namespace orvel.game;

/// <content>Reading the two manifests.</content>
public sealed partial class AssetBundleManager
{
    /// <summary>What <see cref="Init"/> reports: both manifests were read, or which one is missing or damaged.</summary>
    public const int Ready = 0, NoAssets = 1, NoDependencies = 2;

    /// <summary>The manifests are called so, behind the name of the policy.</summary>
    public const string ASSETS_JSON_FILE_NAME = "map.dat", DEPENDENCIES_JSON_FILE_NAME = "item.dat";

    /// <summary>
    /// Under "bundles" a bundle leads to the list of those it needs; under the other two a path
    /// leads to the name of its bundle.
    /// </summary>
    private static readonly string[] _dependencyParts = ["bundles", "scenes", "assets"];

    private readonly Dictionary<string, AssetInfo> _assets = [];
    private readonly HashSet<string> _packAssets = [];
    private readonly Dictionary<string, string> _scenePaths = [];
    private readonly Dictionary<string, string> _abResPaths = [];
    private CustomJSONObject? _dependencies;

    /// <summary>Reads both manifests, one a frame, and reports once how that went.</summary>
    public void Init(string defaultPolicy, string policy, string serverUrl, string localPath, Action<int>? onInited)
    {
        // Set before the routine starts, since the manifests' file names begin with the policy and
        // the first use of the folder fixes it.
        defaultPolicyName = defaultPolicy;
        policyName = policy;
        serverAssetsUrl = serverUrl;
        localAssetsPath = localPath;
        StartRoutine(ReadManifests(onInited));
    }

    /// <summary>A routine that hands over the bytes of a file in the next frame; none where it can't be read.</summary>
    public static IEnumerator<Wait?> LoadLocalFile(string file, Action<byte[]?> callback)
    {
        yield return null;
        callback(FileUtil.ReadAllBytes(file));
    }

    private static CustomJSONObject? LoadLocalJsonFile(string file)
    {
        try
        {
            // The file is Base64 text around encrypted JSON. Text that is not Base64 throws
            // FormatException and ends like a missing file: logged, and null for the caller.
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

    /// <summary>Anything more than a plain file name could lead out of the folder.</summary>
    private static bool IsPlain(string name) => name is not ("." or "..") && name.AsSpan().IndexOfAny("/\\:\0") < 0;

    private IEnumerator<Wait?> ReadManifests(Action<int>? onInited)
    {
        yield return null;
        if (!ReadAssets())
        {
            onInited?.Invoke(NoAssets);
            yield break;
        }

        yield return null;
        var result = ReadDependencies() ? Ready : NoDependencies;
        onInited?.Invoke(result);
    }

    /// <summary>
    /// A fetched copy that is damaged must not keep the player out for good: then the one that came with the game holds.
    /// </summary>
    private CustomJSONObject? LoadManifest(string kind)
    {
        // At the first read of the file list nothing is known as packed yet, so a fetched copy is
        // used just for being there.
        var used = GetLocalAssetFile(policyName + kind);
        var packed = GetPackAssetFile(policyName + kind);
        return LoadLocalJsonFile(used) ?? (used == packed ? null : LoadLocalJsonFile(packed));
    }

    private bool ReadAssets()
    {
        if (LoadManifest(ASSETS_JSON_FILE_NAME)?.Get("assets")?.list is not { } listed)
            return false;
        _assets.Clear();
        _packAssets.Clear();
        ForgetDownloads();
        foreach (var entry in listed)
        {
            if (!TryAddAsset(entry)) GameDebug.LogError($"The asset manifest lists something that is no file: {entry}");
        }

        return true;
    }

    private bool TryAddAsset(CustomJSONObject? entry)
    {
        if (entry is not { isDict: true } || !int.TryParse(entry.Get("size")?.ToString(), out var size) || size < 0) return false;
        var name = entry.GetString("name", "");
        var hash = entry.GetString("hash", "");
        // The bare entry must be in the table before GetLocalAssetFile runs below, which reads a
        // packed file's hash from there. A name listed twice keeps its first entry. The hash must
        // be plain because it becomes part of a file name.
        if (name.Length == 0 || !IsPlain(name) || !IsPlain(hash) || !_assets.TryAdd(name, new(name, size, hash))) return false;
        if (entry.Get("pack")?.o is true) _packAssets.Add(name);

        // With the hash AB12, "big-a.dat" is fetched as "big-a.AB12.dat" and kept as "big-a.dat",
        // so bytes fetched under another hash are not counted for this one.
        var server = GetServerAssetFile(name, hash);
        _assets[name] = LocalAssetExists(name, hash)
            ? new(name, size, hash) { exists = true, localFile = GetLocalAssetFile(name) }
            : new(name, size, hash)
            {
                localFile = GetCurrentAssetFile(name),
                serverFile = server,
                downloadFile = GetCurrentAssetFile(server[(server.LastIndexOf('/') + 1)..]),
            };
        _assets[name].EnsureBytesDownloaded();
        if (!_assets[name].exists) _missingAssets.Add(_assets[name]);
        return true;
    }

    private bool ReadDependencies()
    {
        var document = LoadManifest(DEPENDENCIES_JSON_FILE_NAME);
        // Checked before anything is replaced, so the loops below can rely on their parts.
        if (document == null || !_dependencyParts.All(part => document.Get(part) is { isDict: true })) return false;
        _dependencies = document;
        _scenePaths.Clear();
        _abResPaths.Clear();
        foreach (var scene in document.Get("scenes")!.dict!.Keys) _scenePaths[scene[(scene.LastIndexOf('/') + 1)..]] = scene;
        foreach (var asset in document.Get("assets")!.dict!.Keys)
        {
            var start = asset.LastIndexOf(BUNDLE_RESOURCES_FOLDER, StringComparison.Ordinal);
            if (start < 0) continue;
            // "X/Addon/UI/Icon.png" gets the key "UI/Icon". Searching from the last slash keeps a
            // dot in a folder name from cutting the path short. Files that differ only in their
            // ending share a key, and the last one listed holds.
            var end = asset.IndexOf('.', asset.LastIndexOf('/'));
            _abResPaths[asset[(start + BUNDLE_RESOURCES_FOLDER.Length)..(end < 0 ? asset.Length : end)]] = asset;
        }

        return true;
    }
}
