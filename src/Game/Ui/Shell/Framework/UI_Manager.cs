namespace OrvelCore;

/// <summary>
/// Opens windows by name, knows which are open and closes them. Which layers and windows there are, and which of them
/// open with a scene, stands in <see cref="WindowRegistries"/>.
/// </summary>
public sealed partial class UI_Manager : Singleton<UI_Manager>, IWindowSteps
{
    /// <summary>By layer, the oldest window first.</summary>
    private readonly Dictionary<string, List<SceneObject>> _uiFindWindowsDic = [];

    /// <summary>How the opener means a window to join its layer. For now each kind lies over what is there.</summary>
    public enum UIAddType
    {
        eNone,
        eMonopolize,
        eSuperposition,
    }

    /// <summary>
    /// Opens a window and returns its part of type <typeparamref name="T"/>. Its <c>Init</c> runs after this call, so that the
    /// caller may fill its fields. Null where the layer or the window is unknown or the window can't be built.
    /// </summary>
    public T? CreateAndAddWindowByName<T>(
        string windowName, string layerName, UIAddType addType = UIAddType.eNone, string? cameraName = null) where T : class
    {
        if (Create(windowName, layerName, addType) is not { } window) return null;
        if (window.GetComponent<UI_Window>() is { canvasRenderModeUseCamera_: true }
            && window.GetComponent<Canvas>() is { } canvas)
            canvas.Camera = GetRegisterCamera(cameraName) ?? GetDefaultRegisterCamera();
        return PartOf<T>(window);
    }

    /// <summary>The newest window that popped up and is still open.</summary>
    public SceneObject? TopPopUp => Living(WindowLayer.PopUp).LastOrDefault();

    /// <summary>Opens a window over all others.</summary>
    public T? OpenPopUp<T>(string windowName) where T : class =>
        CreateAndAddWindowByName<T>(windowName, WindowLayer.PopUp, UIAddType.eSuperposition);

    /// <summary>
    /// Puts a window into a layer; one that stands there already stays where it is. False for an unknown layer.
    /// </summary>
    public bool AddWindowToLayer(SceneObject window, string layerName, UIAddType addType = UIAddType.eNone)
    {
        if (!_uiLayerNameNodeDic.TryGetValue(layerName, out var node) || !node.Exists()) return false;
        if (IsListed(window)) return true;
        window.SetParent(node);
        if (window.GetComponent<Canvas>() is { } canvas) canvas.Order = _uiLayerNameOrderDic[layerName];
        if (!_uiFindWindowsDic.TryGetValue(layerName, out var windows)) _uiFindWindowsDic[layerName] = windows = [];
        windows.Add(window);
        return true;
    }

    public bool IsListed(SceneObject window) => _uiFindWindowsDic.Values.Any(windows => windows.Contains(window));

    /// <summary>The oldest open window of this name in a layer.</summary>
    public T? GetWindow<T>(string windowName, string layerName) where T : class =>
        Living(layerName).FirstOrDefault(window => window.Name == windowName) is { } found ? PartOf<T>(found) : null;

    /// <summary>Takes the oldest window of this name off the lists, and destroys it if asked, so many seconds later.</summary>
    public bool RemoveWindowByName(string windowName, bool releaseObj, double delayTime = 0) =>
        Remove(Named(windowName), releaseObj, delayTime);

    public bool RemoveWindowByName(string layerName, string windowName, bool releaseObj) =>
        Remove(Named(windowName, layerName), releaseObj);

    public bool RemoveWindowByObj(SceneObject obj, bool releaseObj) => IsListed(obj) && Remove(obj, releaseObj);

    /// <summary>Lets the oldest window of this name play its way in or out.</summary>
    public bool NotifyWindowRunEnterOrOutAction(string windowName, bool enterActionRun) =>
        NotifyWindowRunEnterOrOutAction("", windowName, enterActionRun);

    public bool NotifyWindowRunEnterOrOutAction(string layerName, string windowName, bool enterActionRun)
    {
        if (Living(layerName).Where(window => window.Name == windowName).Select(window => window.GetComponent<UI_Window>())
            .FirstOrDefault(window => window != null) is not { } found) return false;
        if (enterActionRun) found.RunEnterAction();
        else found.RunOutAction();
        return true;
    }

    void IWindowSteps.RemoveWindow(string layer, string window, SceneObject obj)
    {
        if (window.Length == 0) Remove(obj.GetComponentInParent<UI_Window>()?.Object, true);
        else Remove(Named(window, layer), true);
    }

    void IWindowSteps.RunOutAction(string layer, string window, SceneObject obj)
    {
        if (window.Length == 0) obj.GetComponentInParent<UI_Window>()?.RunOutAction();
        else NotifyWindowRunEnterOrOutAction(layer, window, false);
    }

    private static T? PartOf<T>(SceneObject window) where T : class => window as T ?? window.GetComponent<T>();

    private SceneObject? Create(string windowName, string layerName, UIAddType addType)
    {
        if (!_uiLayerNameNodeDic.TryGetValue(layerName, out var node) || !node.Exists()) return null;
        if (!_uiWindowNamePrefabObjDic.TryGetValue(windowName, out var template)) return null;
        SceneObject? window = null;
        try
        {
            window = World.Templates.Create(template);
        }
        catch (Exception error) when (!World.Log.Rethrows)
        {
            Log.Error(error.ToString());
        }

        if (window == null)
        {
            Log.Error($"Window Create Faild : Name = {windowName} LayerName = {layerName}");
            return null;
        }

        window.Name = windowName;
        AddWindowToLayer(window, layerName, addType);
        return window;
    }

    /// <summary>The windows of a layer, or of all where none is named, without those that were destroyed meanwhile.</summary>
    private IEnumerable<SceneObject> Living(string layerName = "")
    {
        foreach (var windows in _uiFindWindowsDic.Values) windows.RemoveAll(window => !window.Exists());
        if (layerName.Length == 0) return _uiFindWindowsDic.Values.SelectMany(windows => windows);
        return _uiFindWindowsDic.GetValueOrDefault(layerName) ?? [];
    }

    private SceneObject? Named(string windowName, string layerName = "") =>
        Living(layerName).FirstOrDefault(window => window.Name == windowName);

    private bool Remove(SceneObject? window, bool releaseObj, double delayTime = 0)
    {
        if (window == null) return false;
        foreach (var windows in _uiFindWindowsDic.Values) windows.Remove(window);
        if (releaseObj) window.Destroy(delayTime);
        return true;
    }
}
