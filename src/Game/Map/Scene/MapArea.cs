namespace orvel.game;

/// <summary>
/// One area on the map: its room once it is open, and until then its cover. It never closes again while the map lives.
/// </summary>
public sealed class MapArea(AreaItem item, MapManager mapManager)
{
    private SceneObject? _lockView;

    public AreaItem Item => item;

    public SceneObject? UnLockView { get; private set; }

    /// <summary>What is seen of the area while it is shut; none once it is open.</summary>
    public SceneObject? Cover => IsUnlock ? null : _lockView.OrNull();

    /// <summary>Open in the home that is shown.</summary>
    public bool IsActive => item.IsActive(mapManager.User);

    public bool IsUnlock => UnLockView != null;

    /// <param name="loadData">Also makes what is in the room known to the map.</param>
    public void LoadResource(bool loadData)
    {
        if (IsUnlock) return;
        if (IsActive || AreaConfig.Current.IsEntrance(item))
        {
            var path = AreaItem.UnlockResourcePath(item.id);
            var view = GameManager.Instance.GetCashObject(path);
            if (view == null && !item.HasUnlockMissingAsset()) view = AssetUtility.InstantiatePrefab(path);
            UnLockView = Place(view, "Prefab");
        }

        if (!IsUnlock)
        {
            _lockView ??= Place(AssetUtility.InstantiatePrefab(AreaItem.LockResourcePath(item.id)), "Lock");
            UpdateSpinner();
            return;
        }

        RemoveLockView();
        if (loadData) LoadData();
    }

    public void LoadData()
    {
        if (UnLockView != null) mapManager.LoadDataOfGameObject(UnLockView);
    }

    /// <summary>Keeps the room for the next time that the map is shown.</summary>
    public void CashGameObject()
    {
        if (UnLockView != null) GameManager.Instance.AddCashObject(AreaItem.UnlockResourcePath(item.id), UnLockView);
        else RemoveLockView();
    }

    public void RemoveLockView()
    {
        _lockView?.SetActive(false);
        _lockView?.Destroy();
        _lockView = null;
    }

    /// <summary>Only a friend's rooms are fetched for a visit.</summary>
    private void UpdateSpinner()
    {
        if (_lockView?.GetComponentInChildren<UIRotateLoading>(true) is not { } spinner) return;
        spinner.Object.SetActive(IsActive
            && (mapManager.IsSelfMap() || BrumeEnvController.Current?.VisitFriendType == VisitFriendType.FacebookFriend));
        if (spinner.Object.ActiveSelf) spinner.UpdateView();
    }

    private SceneObject? Place(SceneObject? view, string ending)
    {
        view?.Name = item.id + ending;
        view?.SetParent(mapManager.Object, false);
        return view;
    }
}
