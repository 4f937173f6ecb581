namespace orvel.game;

/// <content>What others ask of the map.</content>
public sealed partial class MapManager
{
    public const string WishingTreeRefreshEvent = "WishingTree_ReFrush_Event";

    /// <summary>Rooms come with the game, so nothing ever has to wait for one.</summary>
    public static bool AreaResouceIsOK() => true;

    public static void RefreshMapWishingTree() => EventManager.ExecuteEvent(WishingTreeRefreshEvent);

    public static void SetObjectName(string key) => PopupPanelManager.Current?.ShowInputNameBox(key);

    /// <summary>False while an area that should be open is still covered, and files are being fetched.</summary>
    public bool AreaResourceIsDownloaded() =>
        !mapArea.Values.Any(area => area is { IsActive: true, IsUnlock: false })
            || AssetBundleManager.Instance.IsMissingAssetsDownloadComplete();

    public void RecoverCharactorDefaultSkin(string charactorKey) => GetMapCharactorObject(charactorKey)?.SetSkin(0);

    /// <summary>
    /// The point of the floor below a point of the world. Beside all plots there is no floor, and the point stays.
    /// </summary>
    public Vector3 GetEnvColliderVector(Vector3 source)
    {
        var place = HomePlan.FromWorld(source);
        if (HomePlan.Current.Areas.Any(area => mapArea.ContainsKey(area.Id) && area.Plot.Contains(place)))
        {
            return HomePlan.ToWorld(place);
        }

        GameDebug.LogError("[MapManager]GetEnvColliderVector not found pos, source = " + source);
        return source;
    }
}
