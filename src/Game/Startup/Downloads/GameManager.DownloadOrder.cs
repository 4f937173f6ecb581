namespace orvel.game;

/// <content>Which missing files are asked for, and which of them first.</content>
public sealed partial class GameManager
{
    private bool _currUserModelTaskChanged = true;

    /// <summary>The areas up to the first one that fits, and so many more; all of them where none does.</summary>
    public static IEnumerable<AreaItem> AreasUpTo(Predicate<AreaItem> isLast, int preNum)
    {
        var areas = AreaConfig.Current.items;
        return areas.FindIndex(isLast) is >= 0 and var last ? areas.Take(last + 1 + Math.Max(0, preNum)) : areas;
    }

    /// <summary>Each is put before all others, so the most urgent ones come last here.</summary>
    public void UpdateABResouceAssetsOrder()
    {
        foreach (var area in Enumerable.Reverse(AreaConfig.Current.items))
        {
            Push(false, AreaItem.UnlockResourcePath(area.id), asks: false);
        }

        foreach (var name in GameConfig.AUTO_DOWNLOAD_AB.Concat(RoomAbInfo.NeededBy(User!))) Push(true, name.ToLowerInvariant());

        static void Push(bool isBundle, string name, bool asks = true)
        {
            var bundles = AssetBundleManager.Instance;
            if (!bundles.HasMissingAssets(isBundle, [name])) return;
            bundles.SetMissingAssetsHighestPriority(isBundle, [name]);
            if (asks) bundles.DownloadMissingAssets(isBundle, [name]);
        }
    }

    /// <summary>Asks for the areas that a player has opened, the next one, and so many more.</summary>
    public void UpdateMapResouceAssetsDownloader(UserModel? user, int preNum)
    {
        if (user != null) AskFor(AreasUpTo(area => !area.IsActive(user), preNum));
    }

    public void UpdateMapResouceAssetsDownloader(string maxAreaId, int preNum)
    {
        if (maxAreaId.Length > 0) AskFor(AreasUpTo(area => area.id == maxAreaId, preNum));
    }

    /// <summary>So that friends' homes are ready for a visit.</summary>
    public void UpdateMapResouceAssetsDownloaderByFriends()
    {
        foreach (var room in (User?.GetFriendsByType(FriendActionType.None, FriendType.Facebook) ?? [])
            .Select(friend => friend.MaxRoom).Distinct())
            UpdateMapResouceAssetsDownloader(room, 0);
    }

    public void MarkUpdateMapResouceAssetsDownloaderByCurrUser() => _currUserModelTaskChanged = true;

    private static void AskFor(IEnumerable<AreaItem> areas)
    {
        string[] paths = [.. areas.Select(area => AreaItem.UnlockResourcePath(area.id))];
        if (AssetBundleManager.Instance.HasMissingAssets(false, paths))
        {
            AssetBundleManager.Instance.DownloadMissingAssets(false, paths);
        }
    }

    private void WalkAreasIfDue()
    {
        if (!_currUserModelTaskChanged) return;
        _currUserModelTaskChanged = false;
        UpdateMapResouceAssetsDownloader(User, 1);
    }

    private void WatchForNewAreas()
    {
        ModelBinder.BindProp(nameof(ModelPropKey.UserTask), _ => MarkUpdateMapResouceAssetsDownloaderByCurrUser());
        EventManager.RegisterEvent(UserModel.FACEBOOK_TAG_CHANGED, UpdateMapResouceAssetsDownloaderByFriends);
        EventManager.RegisterEvent<UserModel>(UserModel.FRIEND_LIST_CHANGE_EVENT, user =>
        {
            if (user == User) UpdateMapResouceAssetsDownloaderByFriends();
        });
    }
}
