namespace orvel.game;

/// <summary>
/// The root of the interface. Every scene has one canvas called "UI", made where the scene brings none, and in it a holder
/// for each <see cref="UIHolderType"/>. What the scene put on the canvas becomes its HUD.
/// </summary>
public sealed partial class UIManager : Singleton<UIManager>
{
    private const string CanvasPath = "/UI";

    private readonly Dictionary<UIHolderType, SceneObject> _holders = [];
    private readonly Dictionary<Type, UICacheInfo> _cacheObjects = [];

    /// <summary>The part of the scene's interface, there from its first use on.</summary>
    public SceneObject GetHolderByType(UIHolderType type)
    {
        if (!_holders.TryGetValue(type, out var holder) || !holder.Exists()) CreateUIHierarchy();
        return _holders[type];
    }

    public void CreateUIHierarchy() =>
        SetCanvas(World.Scenes.Find(CanvasPath, true)?.GetComponent<Canvas>() ?? new SceneObject("UI").AddComponent<Canvas>());

    /// <summary>Arranges the interface of a scene on this canvas and puts everything kept from before into it.</summary>
    public void SetCanvas(Canvas uiCanvas)
    {
        _holders.Clear();
        var canvas = uiCanvas.Object;
        foreach (var type in Enum.GetValues<UIHolderType>())
            _holders[type] = Prepare(canvas.Find(type.ToString()) ?? AddHolder(canvas, type), type);
        foreach (var holder in _holders.Values) holder.SiblingIndex = canvas.Children.Count;
        foreach (var info in _cacheObjects.Values.ToArray()) AddToHolder(info);
    }

    /// <summary>Saves what outlives the scene. Runs by itself before another one is loaded.</summary>
    public void ResetUIHierarchy()
    {
        PopupPanelManager.Current?.Reset();
        _holders.Clear();
        _loadingOverlay.OrNull()?.Object.SetParent(Object, false);
        foreach (var (type, info) in _cacheObjects.ToArray())
        {
            if (info.GlobalCache && info.CacheGameObject.Exists())
            {
                (info as PopupPanel)?.CloseAtOnce();
                info.CacheGameObject.SetParent(Object, false);
            }
            else
            {
                _cacheObjects.Remove(type);
            }
        }
    }

    public void AddToHolder(UIHolderType type, SceneObject child, bool worldStay = false)
    {
        child.SetParent(GetHolderByType(type), worldStay);
        if (type == UIHolderType.Box) UIBoxOverlay.StaticUpdateView();
    }

    public void AddToHolder(UICacheInfo info) => AddToHolder(info.HolderType, info.CacheGameObject);

    public T? GetCacheGameObject<T>() where T : class, UICacheInfo => GetCacheGameObject(typeof(T)) as T;

    public UICacheInfo? GetCacheGameObject(Type type) =>
        _cacheObjects.TryGetValue(type, out var info) && info.CacheGameObject.Exists() ? info : null;

    /// <summary>Keeps the one object of its class. A second one is destroyed: false tells it to leave everything alone.</summary>
    public bool AddCacheGameObject<T>(T info) where T : class, UICacheInfo
    {
        if (GetCacheGameObject<T>() != null)
        {
            info.CacheGameObject.Destroy();
            return false;
        }

        _cacheObjects[typeof(T)] = info;
        AddToHolder(info);
        return true;
    }

    public void RemoveCacheGameObject<T>() where T : class, UICacheInfo
    {
        if (_cacheObjects.Remove(typeof(T), out var info)) info.CacheGameObject.Destroy();
    }

    protected override void OnCreated()
    {
        World.Scenes.Changing += ResetUIHierarchy;
        World.Scenes.Loaded += OnSceneLoaded;
        foreach (var path in UIRootTemplates.Lasting)
        {
            if (World.Templates.Knows(path)) World.Templates.Create(path, Object);
        }
    }

    protected override void OnDestroyed()
    {
        World.Scenes.Changing -= ResetUIHierarchy;
        World.Scenes.Loaded -= OnSceneLoaded;
        base.OnDestroyed();
    }

    /// <summary>What the scene has on its canvas becomes HUD, but for holders that it brings itself.</summary>
    private static SceneObject AddHolder(SceneObject canvas, UIHolderType type)
    {
        var content = type == UIHolderType.HUD ? canvas.Children.Where(static thing => !IsHolder(thing)).ToArray() : [];
        var holder = canvas.AddBox(type.ToString());
        holder.GetUiRect().Stretch();
        foreach (var thing in content) thing.SetParent(holder, false);
        return holder;
    }

    private static bool IsHolder(SceneObject thing) => Enum.IsDefined(typeof(UIHolderType), thing.Name);

    /// <summary>Boxes and what lies over them stand above the canvas, so that windows can lie between them.</summary>
    private static SceneObject Prepare(SceneObject holder, UIHolderType type)
    {
        if (type == UIHolderType.HUD || holder.GetComponent<Canvas>() != null) return holder;
        holder.AddComponent(new Canvas { StandsAlone = true, Order = UIOrder.Of(type) });
        if (type == UIHolderType.Box) holder.AddComponent<SquareFit>();
        return holder;
    }

    private void OnSceneLoaded(Scene scene)
    {
        if (scene == World.Scenes.Active && _holders.Count == 0) CreateUIHierarchy();
    }
}
