/*
 * Keeps one cover across scenes: ResetUIHierarchy hangs it under the manager before a change, and
 * the next CreateUILoadingOverlay moves it to the root given.
 */
namespace orvel.game;

/// <content>The cover for loading. Until somebody makes it, showing and hiding it do nothing.</content>
public sealed partial class UIManager
{
    private UILoadingOverlay? _loadingOverlay;

    public void CreateUILoadingOverlay(SceneObject root)
    {
        // A cover that still exists is used again; otherwise a new one is made.
        var cover = _loadingOverlay.OrNull()?.Object ?? root.AddBox(nameof(UILoadingOverlay));
        cover.SetParent(root, false);
        var canvas = cover.GetOrAddComponent<Canvas>();
        canvas.StandsAlone = true;
        canvas.SortingLayer = UILoadingOverlay.Layer;
        _loadingOverlay = cover.GetOrAddComponent<UILoadingOverlay>();
    }

    public void ShowUILoadingOverlay() => _loadingOverlay.OrNull()?.Object.SetActive(true);

    public void HideUILoadingOverlay() => _loadingOverlay.OrNull()?.Object.SetActive(false);
}
