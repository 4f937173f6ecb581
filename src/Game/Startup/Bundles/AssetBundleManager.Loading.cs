namespace orvel.game;

/// <content>
/// Taking things out of bundles. A bundle stays while it bears a tag: that of a user, or else the path of what was
/// taken.
/// </content>
public sealed partial class AssetBundleManager
{
    private readonly Dictionary<string, LoadedAssetBundle> _loadedBundles = [];

    /// <summary>Who waits for which path.</summary>
    private readonly Dictionary<string, List<Delegate>> _waiting = [];

    /// <summary>
    /// Loads a bundle behind those it needs and tags them all. Null at the first one that is not on this machine.
    /// </summary>
    public LoadedAssetBundle? LoadAssetBundle(string bundleName, string? tag = null)
    {
        foreach (var name in WithNeeded(bundleName))
        {
            if (!_loadedBundles.TryGetValue(name, out var bundle))
            {
                // An outdated copy serves until the new one is fetched.
                if (!_assets.TryGetValue(name, out var info) || !(info.exists || File.Exists(info.localFile))) return null;
                _loadedBundles[name] = bundle = new(name);
            }

            bundle.AddTag(tag);
        }

        return _loadedBundles[bundleName];
    }

    /// <summary>Null, with an error in the log, where no bundle that is here holds it.</summary>
    public T? LoadAsset<T>(string assetPath, string? tag = null) where T : class =>
        Take<T>(GetBundleAssetFullPath(assetPath), tag, "Load asset");

    /// <summary>Calls back in the next frame. All who ask for a path until then share one load.</summary>
    public void LoadAssetAsync<T>(string assetPath, Action<T?> onLoadDone, string? tag = null) where T : class
    {
        var path = GetBundleAssetFullPath(assetPath);
        if (IsFirstToWait($"{typeof(T)} {path}", onLoadDone)) StartRoutine(Steps());

        IEnumerator<Wait?> Steps()
        {
            yield return null;
            var asset = Take<T>(path, tag, "Load asset async");
            foreach (var callback in EndWaiting<Action<T?>>($"{typeof(T)} {path}")) callback(asset);
        }
    }

    /// <summary>Replaces the scene by one of a bundle, if that is here.</summary>
    public void LoadScene(string sceneName, string? tag = null)
    {
        var path = GetBundleScenePath(sceneName);
        if (OpenSceneBundle(path, tag)) World.Scenes.Load(path);
    }

    /// <summary>
    /// Tells whether it worked. A scene that is held back comes with its load, through which the caller lets it in.
    /// </summary>
    public void LoadSceneAsync(
        string sceneName, bool allowSceneActivation, Action<bool, SceneLoad?> onLoadDone, string? tag = null)
    {
        var path = GetBundleScenePath(sceneName);
        if (IsFirstToWait(path, onLoadDone)) StartRoutine(Steps());

        IEnumerator<Wait?> Steps()
        {
            var load = OpenSceneBundle(path, tag) ? World.Scenes.LoadInBackground(path) : null;
            load?.AllowActivation = allowSceneActivation;
            while (allowSceneActivation && load is { IsDone: false }) yield return null;
            yield return null;
            foreach (var callback in EndWaiting<Action<bool, SceneLoad?>>(path))
                callback(load != null, allowSceneActivation ? null : load);
        }
    }

    /// <summary>Takes a tag off all bundles and unloads those that had no other.</summary>
    /// <param name="tag">The name of what was loaded, or a tag of the caller's own.</param>
    /// <param name="unloadAllLoadedObjects">Frees what was taken from them as well.</param>
    /// <param name="isCustomTag">The tag is the caller's own.</param>
    public void UnloadBundlesByTag(string tag, bool unloadAllLoadedObjects, bool isCustomTag = false)
    {
        if (!isCustomTag) tag = _abResPaths.GetValueOrDefault(tag) ?? GetBundleScenePath(tag);
        foreach (var bundle in _loadedBundles.Values.ToArray())
        {
            if (bundle.RemoveTag(tag) && bundle.unloadable) Unload(bundle.name, unloadAllLoadedObjects);
        }
    }

    public void UnloadAssetsByTag(string tag, bool isCustomTag = false) => UnloadBundlesByTag(tag, true, isCustomTag);

    /// <summary>Unloads a bundle, named without its policy, whoever still needs it.</summary>
    public void UnloadBundle(string bundleName, bool unloadAllLoadedObjects) =>
        Unload(GetBundleName(true, bundleName)!, unloadAllLoadedObjects);

    private void Unload(string name, bool withObjects)
    {
        if (_loadedBundles.Remove(name, out var bundle) && withObjects) bundle.ReleaseObjects();
    }

    private LoadedAssetBundle? Open(string? bundleName, string path, string? tag)
    {
        if (bundleName == null) return null;
        return LoadAssetBundle(bundleName, string.IsNullOrEmpty(tag) ? path : tag);
    }

    private bool OpenSceneBundle(string path, string? tag) =>
        Open(GetSceneBundleName(path, true), path, tag) != null && World.Scenes.Knows(path);

    private T? Take<T>(string path, string? tag, string doing) where T : class
    {
        var name = GetAssetBundleName(path, true);
        var bundle = Open(name, path, tag);
        if (bundle?.Take<T>(path) is { } asset) return asset;
        GameDebug.LogError($"[ABM] {doing} failed!\n{name}({bundle != null}) : {path}");
        return null;
    }

    private bool IsFirstToWait(string key, Delegate callback)
    {
        if (_waiting.TryAdd(key, [callback])) return true;
        if (!_waiting[key].Contains(callback)) _waiting[key].Add(callback);
        return false;
    }

    /// <summary>Who asks again from within a callback starts a load of their own.</summary>
    private IEnumerable<T> EndWaiting<T>(string key) => _waiting.Remove(key, out var callbacks) ? callbacks.Cast<T>() : [];
}
