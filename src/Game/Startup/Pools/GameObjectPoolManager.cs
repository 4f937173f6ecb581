namespace orvel.game;

/// <summary>
/// Keeps copies of templates ready, so that effects, pieces and boxes are taken and given back instead of made and destroyed.
/// What a level or the map needs is prepared behind their loading screens. Objects are taken and given back through
/// <see cref="AssetUtility"/>.
/// </summary>
public class GameObjectPoolManager : Component
{
    /// <summary>An entry takes well under a millisecond; one a frame would keep the player waiting for a second.</summary>
    private const int EntriesPerFrame = 8;

    private readonly Dictionary<PoolPlace, SceneObject> _holders = [];
    private readonly Dictionary<string, GameObjectPool> _pools = [];
    private PoolPlace _curPlace;
    private int _sceneChangeCount;

    /// <summary>The manager of this game, or null where copies are made and destroyed as needed.</summary>
    public static GameObjectPoolManager? instance
    {
        get => World.Current.Single<Registration>().Manager.OrNull();
        private set => World.Current.Single<Registration>().Manager = value;
    }

    /// <summary>What each place keeps.</summary>
    public Dictionary<PoolPlace, List<PoolObjConfig>> poolConfig { get; init; } = [];

    /// <summary>How far the last preparation is; 1 when everything waits.</summary>
    public float preloadProgress { get; private set; }

    protected PoolPlace CurPlace => _curPlace;

    /// <summary>
    /// Prepares the pools of the map or of a level, a few entries a frame. Delayed releases that are still due are
    /// dropped.
    /// </summary>
    public void OnSceneLoad(PoolPlace place, List<PoolObjConfig>? neadAdded = null)
    {
        AddPoolConfig(place, neadAdded);
        preloadProgress = 0;
        StopRoutines();
        if (place == _curPlace && !ForceRefreshReloadCurScene())
        {
            preloadProgress = 1;
            return;
        }

        _curPlace = place;
        DynamicConfigPool();
        RemovePools(pool => (pool.place & place) == 0);
        StartRoutine(Preload(place));
    }

    /// <summary>Drops all pools that are not used everywhere.</summary>
    public void ClearExceptGlobal()
    {
        RemovePools(static pool => pool.place != PoolPlace.Global);
        preloadProgress = 1;
        _curPlace = PoolPlace.None;
    }

    /// <summary>A woken copy, or null where no pool holds this template.</summary>
    public PooledObj? Get(string path) => _pools.TryGetValue(path, out var pool) ? pool.Get() : null;

    /// <summary>Takes a copy back at once.</summary>
    public void Release(PooledObj obj)
    {
        if (obj.pool.Exists()) obj.pool.Release(obj);
        else GameDebug.LogError("obj pool is null:" + obj.Object.Name);
    }

    /// <summary>
    /// Takes any object back after so many seconds: a pooled one to its pool, any other is destroyed. With the flag, pooled
    /// objects below it go back to theirs first.
    /// </summary>
    public void Release(SceneObject? obj, float delay = 0, bool checkChildren = false)
    {
        if (!obj.Exists())
        {
            GameDebug.LogErrorFormat("你想销毁的物体为空：{0}", delay);
            return;
        }

        if (checkChildren)
        {
            var pooled = obj.GetComponentsInChildren<PooledObj>(true);
            for (var i = pooled.Count - 1; i >= 0; i--)
            {
                if (pooled[i].Object != obj) Release(pooled[i], delay);
            }
        }

        if (obj.GetComponent<PooledObj>() is { } own) Release(own, delay);
        else obj.Destroy(delay);
    }

    public void AddPoolConfig(PoolPlace place, List<PoolObjConfig>? neadAdded)
    {
        if (neadAdded is { Count: > 0 }) poolConfig[place] = [.. GetConfig(place), .. neadAdded];
    }

    /// <summary>The entries of the place in use by their groups.</summary>
    public Dictionary<PoolGroup, List<PoolObjConfig>> GroupedPool() =>
        Enum.GetValues<PoolGroup>().ToDictionary(
            group => group, group => GetConfig(_curPlace).Where(entry => entry.pGroup == group).ToList());

    protected List<PoolObjConfig> GetConfig(PoolPlace place) => poolConfig.GetValueOrDefault(place) ?? [];

    /// <summary>True prepares a place again that is already prepared.</summary>
    protected virtual bool ForceRefreshReloadCurScene() => false;

    /// <summary>Says how many copies the place being prepared needs.</summary>
    protected virtual void DynamicConfigPool()
    {
    }

    protected override void OnCreated()
    {
        if (instance != null)
        {
            Object.Destroy();
            return;
        }

        instance = this;
        World.Scenes.KeepAlways(Object);
        foreach (var place in new[] { PoolPlace.Map, PoolPlace.Level, PoolPlace.Global })
            _holders[place] = new(place.ToString(), Object);
        foreach (var entry in GetConfig(PoolPlace.Global)) PoolOneObjType(PoolPlace.Global, entry);
        World.Scenes.Loaded += WhenLevelWasLoaded;
    }

    protected override void OnDestroyed() => World.Scenes.Loaded -= WhenLevelWasLoaded;

    private IEnumerator<Wait?> Preload(PoolPlace place)
    {
        var entries = GetConfig(place);
        for (var i = 0; i < entries.Count; i++)
        {
            PoolOneObjType(place, entries[i]);
            preloadProgress = (i + 1f) / entries.Count;
            if (i % EntriesPerFrame == EntriesPerFrame - 1) yield return null;
        }

        preloadProgress = 1;
    }

    private void PoolOneObjType(PoolPlace place, PoolObjConfig entry)
    {
        if (_pools.TryGetValue(entry.path, out var pool))
        {
            pool.CutOff(entry.countReal);
            if (entry.countReal < 1)
            {
                _pools.Remove(entry.path);
                return;
            }

            pool.Object.SetParent(_holders[place], false);
            pool.PreLoad(entry.countReal - pool.countInactive);
            return;
        }

        if (entry.countReal < 1) return;
        var template = entry.resource == PoolObjectResource.AssetsBundle
            ? AssetBundleManager.Instance.LoadAsset<SceneObject>(entry.path)
            : AssetUtility.LoadAsset(entry.path, false);
        if (template == null) return;
        var marker = template.GetComponent<PooledObj>();
        if (marker == null) GameDebug.LogError($"pooled obj not contain pooledObj script:{entry.path} {template.Name}");
        pool = new SceneObject(entry.path, _holders[place]).AddComponent<GameObjectPool>();
        pool.Init(template, marker?.place ?? place);
        pool.PreLoad(entry.countReal);
        _pools.Add(entry.path, pool);
    }

    private void RemovePools(Func<GameObjectPool, bool> isLeft)
    {
        foreach (var pool in _pools.Values.Where(isLeft).ToArray())
        {
            _pools.Remove(pool.path);
            pool.Object.DestroyNow();
        }
    }

    private void Release(PooledObj obj, float delay)
    {
        if (delay > 0) StartRoutine(ReleaseLater(obj, delay));
        else if (obj.pool.Exists()) Release(obj);
        else obj.Object.DestroyNow();
    }

    private IEnumerator<Wait?> ReleaseLater(PooledObj obj, float delay)
    {
        var hasPool = obj.pool.Exists();
        var change = _sceneChangeCount;
        var complaint = hasPool
            ? "delay release obj,but obj is null!"
            : "[GameObjectPoolManager],delay destroy obj, but obj is null ";
        yield return Wait.Seconds(delay);
        if (obj.Exists()) Release(obj, 0);
        else if (change == _sceneChangeCount) GameDebug.LogErrorFormat("{0}{1}", complaint, delay);
    }

    private void WhenLevelWasLoaded(Scene scene) => _sceneChangeCount++;

    private sealed class Registration
    {
        public GameObjectPoolManager? Manager { get; set; }
    }
}
