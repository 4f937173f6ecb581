/*
 * Keeps two counts for each wishing tree, all its visits and the part of them not yet shown to the
 * player, in two dictionaries keyed by tree. GetVisitsInfoResult takes over a server's totals and
 * raises the change event, while the two JSON methods carry both counts through the local save.
 * Once the new visits have been shown, ResetWishingTreeLastVisibleCount sets the second count back
 * to 0. The static methods touch neither count: they lead from the player's map to a tree, its
 * unlock task and its growth table.
 */
namespace orvel.game;

/// <summary>How often others visited the player's homes: the wishing trees grow with it.</summary>
public sealed class WishingTreeModel : IDataModel
{
    public const string WISHING_TREE_TAPS_COUNT_CHANGE_EVENT = "WISHING_TREE_TAPS_COUNT_CHANGE_EVENT";

    private readonly Dictionary<WishTreeType, int> _visitInfoDic = [];
    private readonly Dictionary<WishTreeType, int> _visitInfoAddDic = [];

    public enum WishTreeType
    {
        InVaild = -1,
        House = 1,
        Island = 2,
    }

    /// <summary>The tree of the map that the player is on.</summary>
    public static WishTreeType GetCurrentTreeType() => GameManager.Instance?.User?.CurrentMap switch
    {
        MapType.House => WishTreeType.House,
        MapType.Island => WishTreeType.Island,
        _ => WishTreeType.InVaild,
    };

    public static string GetUnlockTask(WishTreeType type) => type switch
    {
        WishTreeType.House => "T_BedroomCleanWishtree",
        WishTreeType.Island => "T_IMEntranceExamineSandCastle",
        _ => "",
    };

    /// <summary>The table by which a tree grows.</summary>
    public static WishingTreeConfig? GetWishingTreeConfig(WishTreeType type) => type switch
    {
        WishTreeType.House => HouseWishTreeConfig.Current,
        WishTreeType.Island => IslandWishTreeConfig.Current,
        _ => null,
    };

    public static bool IsUnlock(WishTreeType type) => IsUnlock(GameManager.Instance?.User, type);

    /// <summary>
    /// False without a user, since a null answer is not equal to true.
    /// </summary>
    public static bool IsUnlock(UserModel? user, WishTreeType type) => user?.IsActive(GetUnlockTask(type)) == true;

    public string GetMainKey() => "visitsInfo";

    public int GetPriority() => 1;

    public void SetUserModel(UserModel user)
    {
    }

    public int GetVisitsNum(WishTreeType type) => _visitInfoDic.GetValueOrDefault(type);

    public void SetVisitsNum(WishTreeType type, int visits) => _visitInfoDic[type] = visits;

    /// <summary>Visits that the player has not been shown yet.</summary>
    public int GetVisitsAddNum(WishTreeType type) => _visitInfoAddDic.GetValueOrDefault(type);

    public void SetVisitsAddNum(WishTreeType type, int visits) => _visitInfoAddDic[type] = visits;

    public bool HasNewVisitorWishingTree(WishTreeType type) => GetVisitsAddNum(type) > 0;

    /// <summary>
    /// The count as the player last saw it: 12 visits of which 3 are unshown give 9. A tree without
    /// a total gives 0.
    /// </summary>
    public int LastWishingTreeTapsCount(WishTreeType type) =>
        _visitInfoDic.TryGetValue(type, out var all) ? all - GetVisitsAddNum(type) : 0;

    public void ResetWishingTreeLastVisibleCount(WishTreeType type)
    {
        // Writes only where there is an entry, so that a tree never counted does not gain one.
        if (_visitInfoAddDic.ContainsKey(type)) _visitInfoAddDic[type] = 0;
    }

    /// <summary>Takes over what a server counted.</summary>
    public void GetVisitsInfoResult(CustomJSONObject data)
    {
        foreach (var entry in (data.Get("visitsInfo")?.list ?? []).OfType<CustomJSONObject>())
        {
            var type = (WishTreeType)entry.GetInt("type", 0);
            var all = entry.GetInt("visits", 0);
            // Unshown visits pile up over several replies: 2 new ones on top of 3 still unshown
            // make 5.
            var added = entry.GetInt("visitsAdd", 0) + GetVisitsAddNum(type);
            // With nothing reported and nothing pending, the growth of the total counts instead:
            // 10 stored and 14 sent give 4. This must come before the next line, which overwrites
            // the stored total.
            if (added == 0) added = all - GetVisitsNum(type);
            _visitInfoDic[type] = all;
            _visitInfoAddDic[type] = added;
            // Raised once per tree, after both counts are stored, so a listener can read them
            // here. The argument is the total and does not say which tree it belongs to.
            if (added > 0) EventManager.ExecuteEvent(WISHING_TREE_TAPS_COUNT_CHANGE_EVENT, all);
        }
    }

    public void Reset()
    {
        _visitInfoDic.Clear();
        _visitInfoAddDic.Clear();
    }

    public void ChangeUID() => Reset();

    public CustomJSONObject? SerializeToJson(UserDataSerializeType type)
    {
        if (type != UserDataSerializeType.Local) return null;
        var list = CustomJSONObject.CreateList();
        // The totals decide which trees are saved; a tree without an unshown count is written with
        // 0.
        foreach (var (tree, all) in _visitInfoDic)
        {
            var json = CustomJSONObject.CreateDict();
            json.Add("type", (int)tree);
            json.Add("visits", all);
            json.Add("visitsAdd", GetVisitsAddNum(tree));
            list.Add(json);
        }

        return list;
    }

    public void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type)
    {
        // Returns before Reset, so a server override or data that holds no list leaves the present
        // counts alone.
        if (type == UserDataDeserializeType.ServerOverride || json?.list is not { } list) return;
        Reset();
        foreach (var entry in list.OfType<CustomJSONObject>())
        {
            var tree = (WishTreeType)entry.GetInt("type", 0);
            _visitInfoDic[tree] = entry.GetInt("visits", 0);
            _visitInfoAddDic[tree] = entry.GetInt("visitsAdd", 0);
        }
    }
}
