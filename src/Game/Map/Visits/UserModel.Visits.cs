using static orvel.game.WishingTreeModel;

namespace orvel.game;

// The homes of neighbours, and the styles in them that the running player does not have.
public sealed partial class UserModel
{
    private readonly HashSet<string> _noticeSkinIds = [];

    private static Chance Chance => World.Current.Chance;

    /// <summary>This piece of a visited home gets a mark.</summary>
    public bool IsNoticeSkin(string id) => _noticeSkinIds.Contains(id);

    /// <summary>All styles have been found, and there are rooms to finish that will bring more.</summary>
    public bool AwaitsStyles => !GetStylesToFind().Any() && GetNeighboursStyles(false).Any();

    /// <summary>The styles for the finished rooms, or for the others, that only neighbours have.</summary>
    public IEnumerable<SkinItem> GetNeighboursStyles(bool areFinished = true) =>
        from id in SkinConfig.Current.GetItemKeys()
        where SkinConfig.Current.IsActive(id, this) == areFinished
        from style in SkinConfig.Current.GetItems(id)
        where style.CanUnlockByVisit() && !style.initFree
        select style;

    /// <summary>Those of them that visits can still bring.</summary>
    public IEnumerable<SkinItem> GetStylesToFind() => GetNeighboursStyles().Where(style => IsLockSkin(style.id, style.index));

    /// <summary>A visit shows only the map on which the player stands, so nothing hides elsewhere.</summary>
    public bool IsOnThisMap(SkinItem style) => AreaConfig.Current.GetItem(style.location)?.MapType == $"{CurrentMap}";

    /// <summary>
    /// Makes up a neighbour: as far along as this player, with a taste of his own and perhaps a style or two to find.
    /// </summary>
    /// <param name="lockSkin">The key of the one style that is to be found there; empty leaves that to chance.</param>
    public UserModel GenerateVisit(string lockSkin)
    {
        var visit = Create(false);
        visit._objNames["P0"] = LangConfig.Current.GetRandomUserName();
        foreach (var (id, task) in _tasks) visit.GetTaskInfo(id).DeserializeFromJson(task.SerializeToJson());
        var (locked, unlocked) = LendSkins(visit);

        var finds = Chance.Int(0, CommonConfig.VisitingGeneratedRandomLockSkinMaxCount + 1);
        var changes = 1 + (visit._skins.Count is > 0 and var count ? Chance.Int(count / 3, count) : 0);
        if (SkinItem.GetIdAndIndex(lockSkin, out var wanted, out var index) && SkinConfig.Current.IsActive(wanted, this))
        {
            Flag(wanted, index);
        }
        else
        {
            for (; finds > 0 && locked.Count > 0; finds--, changes--)
            {
                var (id, style) = TakeAny(locked);
                Flag(id, style);
            }
        }

        for (; changes > 0 && unlocked.Count > 0; changes--)
        {
            var (id, style) = TakeAny(unlocked);
            visit.GetSkinStatus(id).CurrSkin = style;
        }

        visit._avatarId = Chance.Int(1, GameConfig.AVATAR_COUNT + 1);
        foreach (var tree in (WishTreeType[])[WishTreeType.House, WishTreeType.Island])
            visit.GetDataModel<WishingTreeModel>()!.SetVisitsNum(tree, RandomGeneratedPlayerWishingTreeTapsCount(tree));
        return visit;

        void Flag(string id, int style)
        {
            visit.GetSkinStatus(id).CurrSkin = style;
            visit._noticeSkinIds.Add(id);
            unlocked.Remove(id);
        }
    }

    /// <summary>A tree about as big as this player's, with five ribbons or more.</summary>
    public int RandomGeneratedPlayerWishingTreeTapsCount(WishTreeType type)
    {
        const int Ribbons = 5;
        var config = GetWishingTreeConfig(type);
        if (config?.GetCurTreeConfigItem(GetDataModel<WishingTreeModel>()!.GetVisitsNum(type)) is not { } item) return 0;
        var first = config.items.ElementAtOrDefault(item.treeVersion - 1) ?? item;
        var low = item.treeVersion == 1 ? Ribbons * item.tapsPerRibbon : first.minTaps + (Ribbons * first.tapsPerRibbon);
        return Chance.Int(Math.Min(low, item.maxTaps) - 1, item.maxTaps) + 1;
    }

    /// <summary>
    /// Marks what this home shows and the visitor can't choose yet. A style that this version lacks becomes the first one.
    /// </summary>
    public void UpdateNoticeSkin(UserModel user)
    {
        _noticeSkinIds.Clear();
        foreach (var (id, status) in _skins)
        {
            if (SkinConfig.Current.GetItem(id, status.CurrSkin) == null && SkinConfig.Current.GetItems(id) is [var first, ..])
            {
                status.CurrSkin = first.index;
            }

            if (SkinConfig.Current.IsActive(id, user) && user._skins.ContainsKey(id) && user.IsLockSkin(id, status.CurrSkin))
            {
                _noticeSkinIds.Add(id);
            }
        }
    }

    private static KeyValuePair<string, int> TakeAny(OrderedDictionary<string, int> picks)
    {
        var pick = picks.GetAt(Chance.Int(0, picks.Count));
        picks.Remove(pick.Key);
        return pick;
    }

    /// <summary>
    /// Furnishes the other home like this one, and draws for each piece another style that is locked here, and one that is not.
    /// </summary>
    private (OrderedDictionary<string, int> Locked, OrderedDictionary<string, int> Unlocked) LendSkins(UserModel visit)
    {
        var config = SkinConfig.Current;
        var locked = new OrderedDictionary<string, int>();
        var unlocked = new OrderedDictionary<string, int>();
        foreach (var (id, status) in _skins.ToList())
        {
            if (GetSkinGroupStatus(config.GetGroupIdBySkinId(id)) == null || !config.IsActive(id, this)) continue;
            visit.GetSkinStatus(id)
                .DeserializeFromJson(status.SerializeToJson(UserDataSerializeType.Local), UserDataDeserializeType.Local);
            var isLocked =
                config.GetItems(id).Where(item => item.CanUnlockByVisit())
                    .ToLookup(item => IsLockSkin(id, item.index), item => item.index);
            if (config.GetItems(id).Any(IsOnThisMap)) Draw(locked, [.. isLocked[true]]);
            Draw(unlocked, [.. isLocked[false].Where(style => style != status.CurrSkin)]);

            void Draw(OrderedDictionary<string, int> picks, int[] styles)
            {
                if (styles.Length > 0) picks[id] = styles[Chance.Int(0, styles.Length)];
            }
        }

        return (locked, unlocked);
    }
}
