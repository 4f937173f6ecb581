namespace OrvelCore;

/// <content>What the registries say, and the layers and windows that every scene gets from it.</content>
public sealed partial class UI_Manager
{
    public const string uiRootNodeName_ = "ORVEL_UI_ROOT_NODE";

    private readonly OrderedDictionary<string, int> _uiLayerNameOrderDic = [];
    private readonly Dictionary<string, string> _uiWindowNamePrefabObjDic = [];
    private readonly Dictionary<string, List<(string Layer, string Window)>> _uiSceneLayerWindowDic = [];
    private readonly Dictionary<string, SceneObject> _uiLayerNameNodeDic = [];

    /// <summary>From here on every scene opens its windows. To be called before the first one loads.</summary>
    public static void OnInitializeLoad() => _ = Instance;

    public IReadOnlyList<string> GetRegisterLayerNames() => _uiLayerNameOrderDic.Keys;

    /// <summary>Forgets which windows are open.</summary>
    public void clearDataWhenSceneChanged() => _uiFindWindowsDic.Clear();

    protected override void OnCreated()
    {
        World.SetSingle<IWindowSteps>(this);
        World.Scenes.Loaded += OnSceneChange;
        InitWhenEngineInitialize();

        // Demos and tests come to it in the middle of a scene.
        BuildLayers();
    }

    protected override void OnDestroyed()
    {
        World.Scenes.Loaded -= OnSceneChange;
        World.RemoveSingle<IWindowSteps>();
        base.OnDestroyed();
    }

    private static List<T> Read<T>(RegisterData<T>? registry, string what)
    {
        if (registry == null) Log.Error(what + "加载失败");
        else GameDebug.Log(what + "加载完毕");
        return registry?.dataList_ ?? [];
    }

    private void InitWhenEngineInitialize()
    {
        foreach (var layer in Read(UI_LayerRegisterData.getData(), "UI层级数据"))
            _uiLayerNameOrderDic[layer.registName_] = layer.order_;
        foreach (var window in Read(UI_WindowRegisterData.getData(), "UI窗体数据"))
            _uiWindowNamePrefabObjDic[window.registName_] = window.windowPrefab_;
        foreach (var scene in Read(UI_SceneRegisterData.getData(), "UI场景关联数据"))
        {
            _uiSceneLayerWindowDic.TryAdd(scene.scenePath_, []);
            foreach (var (layer, windows) in scene.sceneLayerDic_)
                _uiSceneLayerWindowDic[scene.scenePath_].AddRange(windows.Select(window => (layer, window)));
        }
    }

    private void OnSceneChange(Scene scene)
    {
        if (scene == World.Scenes.Active) InitWhenSceneChange(scene);
    }

    private void InitWhenSceneChange(Scene scene)
    {
        clearDataWhenSceneChanged();
        GameDebug.Log("创建层级节点");
        BuildLayers();

        // The cameras come first: a window of the scene may ask for one of them.
        RefreshRegisterCamera();
        foreach (var (layer, window) in _uiSceneLayerWindowDic.GetValueOrDefault(scene.Name) ?? [])
            CreateAndAddWindowByName<SceneObject>(window, layer);
    }

    private void BuildLayers()
    {
        var root = new SceneObject(uiRootNodeName_);
        foreach (var layer in GetRegisterLayerNames()) _uiLayerNameNodeDic[layer] = new(layer, root);
    }
}
