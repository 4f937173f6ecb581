namespace OrvelCore;

/// <summary>The windows that open with a scene.</summary>
/// <param name="scenePath_">The name by which the scene is loaded.</param>
public sealed record UI_SceneRegisterAtomData(string scenePath_)
{
    /// <summary>Window names by layer, both in the order in which they open.</summary>
    public OrderedDictionary<string, List<string>> sceneLayerDic_ { get; } = [];

    public void deleteLayerDataByName(string name) => sceneLayerDic_.Remove(name);

    /// <summary>A layer goes with its last window.</summary>
    public void deleteWindowDataByName(string layerName, string windowName)
    {
        if (!sceneLayerDic_.TryGetValue(layerName, out var windows)) return;
        windows.Remove(windowName);
        if (windows.Count == 0) deleteLayerDataByName(layerName);
    }

    public void moveForwardWindowDataByName(string layerName, string windowName) => Move(layerName, windowName, -1);

    public void moveBackwardWindowDataByName(string layerName, string windowName) => Move(layerName, windowName, 1);

    private void Move(string layerName, string windowName, int step)
    {
        if (!sceneLayerDic_.TryGetValue(layerName, out var windows)) return;
        var from = windows.IndexOf(windowName);
        var to = from + step;
        if (from >= 0 && to >= 0 && to < windows.Count) (windows[from], windows[to]) = (windows[to], windows[from]);
    }
}
