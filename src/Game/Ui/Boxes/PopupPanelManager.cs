using System.Reflection;

namespace orvel.game;

/// <summary>
/// Opens and closes boxes. One box is made at a time, in the order of the wishes; meanwhile the manager lies unseen over
/// everything and takes fingers and the back key. A box that can't be made is dropped with an error in the log.
/// </summary>
public sealed partial class PopupPanelManager : Component, UICacheInfo, IEscape
{
    private readonly List<PopupPanelAnimInfo> _popupPanelLoadInfoes = [];
    private PopupPanelAnimInfo? _currLoadInfo;

    /// <summary>The manager of the running game; none only where the game's templates are not registered.</summary>
    public static PopupPanelManager? Current => UIManager.Instance?.GetCacheGameObject<PopupPanelManager>();

    public UIHolderType HolderType => UIHolderType.Box;

    public bool GlobalCache => true;

    public SceneObject CacheGameObject => Object;

    /// <summary>A wish for a box of this class, with the template and number that the class names.</summary>
    public static PopupPanelAnimInfo CreateDefaultPopupPanelAnimInfo(Type box)
    {
        var about = box.GetCustomAttribute<BoxAttribute>();
        return new() { popupPanelType = box, url = about?.Url ?? "", trackV1 = about?.TrackId ?? PopupPanelType.Default };
    }

    public static PopupPanelAnimInfo CreateDefaultPopupPanelAnimInfo<T>() where T : PopupPanel =>
        CreateDefaultPopupPanelAnimInfo(typeof(T));

    /// <summary>While a box is being made nothing else hears the back key.</summary>
    public bool CanEscape() => Object.IsActive;

    /// <summary>
    /// Opens a box. One that is kept from before comes at once if its pictures are there, any other after those that were wished
    /// for earlier.
    /// </summary>
    public void ShowBox(PopupPanelAnimInfo? info)
    {
        if (info == null) return;
        if (KeptFrom(info) is { } kept && !ArtDelivery.Current.Lend(ArtOf(info)).MoveNext())
        {
            kept.ShowPopupPanel(info);
            return;
        }

        _popupPanelLoadInfoes.Add(info);
        CheckLoadBox();
    }

    /// <summary>Forgets every box that has not come yet.</summary>
    public void Reset()
    {
        StopRoutines();
        _popupPanelLoadInfoes.Clear();
        _currLoadInfo = null;
        UpdateView();
    }

    protected override void OnCreated()
    {
        if (!UIManager.Instance.AddCacheGameObject(this)) return;
        Reset();
    }

    private void CheckLoadBox()
    {
        if (_currLoadInfo != null) return;
        UpdateView();
        if (_popupPanelLoadInfoes.Count == 0) return;
        _currLoadInfo = _popupPanelLoadInfoes[0];
        StartRoutine(AsyncLoadBox(_currLoadInfo));
    }

    private IEnumerator<Wait?> AsyncLoadBox(PopupPanelAnimInfo info)
    {
        yield return null;
        for (var art = ArtDelivery.Current.Lend(ArtOf(info)); art.MoveNext();) yield return null;
        LoadFinished(info);
    }

    private void LoadFinished(PopupPanelAnimInfo info)
    {
        var isOpen = TryOpen(info);

        // The box may have changed the scene, and with that emptied the queue.
        if (_currLoadInfo != info) return;
        _currLoadInfo = null;
        _popupPanelLoadInfoes.RemoveAt(0);
        CheckLoadBox();
        if (!isOpen) info.onLoadFailed?.Invoke();
    }

    private static PopupPanel? KeptFrom(PopupPanelAnimInfo info) =>
        info.popupPanelType is { } type ? UIManager.Instance.GetCacheGameObject(type) as PopupPanel : null;

    private static IEnumerable<Texture> ArtOf(PopupPanelAnimInfo info) =>
        ArtDelivery.TexturesIn([.. info.popupPanelType?.GetCustomAttribute<BoxAttribute>()?.Art ?? [], .. info.Art]);

    private bool TryOpen(PopupPanelAnimInfo info)
    {
        if (KeptFrom(info) is { } kept)
        {
            kept.ShowPopupPanel(info);
            return true;
        }

        SceneObject? made = null;
        try
        {
            made = AssetUtility.InstantiatePrefab(info.url);
            if (made?.GetComponent<PopupPanel>() is { } box)
            {
                UIManager.Instance.AddToHolder(UIHolderType.Box, made);
                box.ShowPopupPanel(info);
                return true;
            }

            GameDebug.LogError($"[PopupPanelManager] \"{info.url}\" is no box and can't be opened.");
        }
        catch (Exception error) when (!World.Log.Rethrows)
        {
            GameDebug.LogError($"[PopupPanelManager] The box \"{info.url}\" failed to open: {error}");
        }

        made?.DestroyNow();
        return false;
    }

    /// <summary>Lies on top of the boxes while there is something to make. The screen keeps the darkness that it has.</summary>
    private void UpdateView()
    {
        if (_popupPanelLoadInfoes.Count == 0)
        {
            Object.SetActive(false);
            return;
        }

        Object.SiblingIndex = int.MaxValue;
        var darkness = UIBoxOverlay.Current?.Darkness ?? 0;
        Object.GetOrAddComponent<UIBoxOverlayInfo>().alphaValue =
            UIBoxOverlay.HasBox() ? UIBoxOverlayInfo.DefaultAlpha : darkness;
        Object.SetActive(true);
        UIBoxOverlay.StaticUpdateView();
    }
}
