namespace orvel.game;

/// <summary>
/// Pools that somebody fills by hand and that belong to no place, and the way back for things that carry pooled
/// effects.
/// </summary>
public sealed class ObjectPool : Singleton<ObjectPool>
{
    private readonly Dictionary<string, (GameObjectPool Pool, int Count)> _poolDict = [];

    /// <summary>Gives an object back, with everything pooled that hangs in it.</summary>
    public static void PoolDestroy(SceneObject? obj, float delay = 0) => AssetUtility.PoolDestroy(obj, delay, true);

    /// <summary>Makes a pool with so many copies, unless the path has one.</summary>
    public static void Preload(string path, int count)
    {
        if (Instance._poolDict.ContainsKey(path)) return;
        if (AssetUtility.LoadAsset(path, false) is not { } template)
        {
            GameDebug.LogError("DoLoad a null prefab: " + path);
            return;
        }

        var pool = new SceneObject(path, Instance.Object).AddComponent<GameObjectPool>();
        pool.Init(template, PoolPlace.Global);
        pool.PreLoad(count);
        Instance._poolDict[path] = (pool, count);
    }

    /// <summary>Brings every pool back to the number that it began with.</summary>
    public static void RefillPool()
    {
        foreach (var (pool, count) in Instance._poolDict.Values) pool.PreLoad(count - pool.countInactive);
    }

    public static void Reset()
    {
        foreach (var (pool, _) in Instance._poolDict.Values) pool.CutOff(0);
        Instance._poolDict.Clear();
    }

    /// <summary>
    /// A woken copy, to be given back with <see cref="PoolDestroy"/>. Null without a pool, or where none waits and that
    /// was asked for.
    /// </summary>
    public static SceneObject? GetGameObject(string path, bool onlyPooled = false) =>
        Instance._poolDict.TryGetValue(path, out var entry) && !(onlyPooled && entry.Pool.countInactive == 0)
            ? entry.Pool.Get().Object
            : null;
}
