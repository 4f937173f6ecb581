namespace orvel.game;

/// <summary>
/// Deals the styles out to the prizes of one run. Cards, hints and payments all ask here, so a prize brings what it has promised.
/// Whoever has a prize's own style by now gets one from the neighbours, or its price in coins where they have none left.
/// </summary>
public sealed class PrizeStyles : SavedSection
{
    /// <summary>In place of a style: its price.</summary>
    private const string Coins = "";

    // What each prize brings, by the style that the tables name for it.
    private readonly Dictionary<string, string> _promised = [];
    private readonly Dictionary<string, string> _paid = [];

    private static UserModel User => GameManager.Instance.User!;

    /// <summary>What the presents of a running event hold.</summary>
    public static IEnumerable<SystemAwardItem[]> Tell(ActivityType type, IEnumerable<SystemAwardItem[]> prizes) =>
        ActivityManager.Instance.GetUserModel(type)?.prizeStyles is { } styles ? prizes.Select(styles.Of) : [];

    /// <summary>A prize of the tables as this run brings it.</summary>
    public SystemAwardItem[] Of(IEnumerable<SystemAwardItem> prize) =>
    [
        .. prize.Select(Deal).GroupBy(reward => (reward.type, reward.subType))
            .Select(kind => new SystemAwardItem(kind.First()) { num = kind.Sum(reward => reward.num) }),
    ];

    /// <summary>The same, to be handed over now. From here on it is what the prize has brought.</summary>
    public SystemAwardItem[] Pay(IReadOnlyList<SystemAwardItem> prize)
    {
        var paid = Of(prize);
        foreach (var reward in prize.Where(IsStyle)) _paid[$"{reward.subType}"] = StyleFor($"{reward.subType}");
        return paid;
    }

    /// <summary>The style that a prize brings, or the coins in its place; nothing where it never had one.</summary>
    public SystemAwardItem? StyleOf(IEnumerable<SystemAwardItem> prize) => prize.Where(IsStyle).Select(Deal).FirstOrDefault();

    /// <summary>For a prize that was paid before runs remembered what they brought.</summary>
    public void Remember(IEnumerable<SystemAwardItem> prize, string style)
    {
        foreach (var own in prize.Where(IsStyle).Select(reward => $"{reward.subType}"))
        {
            _paid.TryAdd(own, style.Length > 0 ? style : own);
        }
    }

    public override void Reset()
    {
        _promised.Clear();
        _paid.Clear();
    }

    protected override void ReadNothing() => Reset();

    protected override void KeepFields(SavedFields saved)
    {
        Keep("promised", _promised);
        Keep("paid", _paid);

        void Keep(string key, Dictionary<string, string> styles)
        {
            if (saved.IsWriting)
            {
                saved.Record.Set(key, JsonSets.Write(styles, static style => style));
                return;
            }

            styles.Clear();
            foreach (var (own, style) in JsonSets.Members(saved.Record.Get(key))) styles[own] = style.s;
        }
    }

    private static bool IsStyle(SystemAwardItem reward) => reward.type == SysteItemType.Skin;

    private SystemAwardItem Deal(SystemAwardItem reward)
    {
        if (!IsStyle(reward)) return reward;
        var own = $"{reward.subType}";
        return StyleFor(own) is { Length: > 0 } style
            ? new(reward) { subType = style }
            : new(SysteItemType.Diamond, 0, SkinConfig.Current.GetItem(own)?.coinCost ?? 0);
    }

    /// <summary>A promise holds until it is paid, unless the player has come by that style in another way.</summary>
    private string StyleFor(string own)
    {
        if (_paid.TryGetValue(own, out var style)) return style;
        if (_promised.TryGetValue(own, out style) && (style == Coins || SkinItem.IsLacking(style, User))) return style;
        return _promised[own] = SkinItem.IsLacking(own, User) ? own : DrawFor(own);
    }

    /// <summary>
    /// One of the neighbours' styles that no prize of any event has promised. Those that were found but not bought come first, so
    /// that visits go on finding. Otherwise each prize has an order of its own.
    /// </summary>
    private string DrawFor(string own)
    {
        var taken = ActivityManager.Instance.Controllers.Values.Select(controller => controller.GetUserModel()?.prizeStyles)
            .Append(this).SelectMany(run => run?._promised.Values.ToArray() ?? []);
        return User.GetNeighboursStyles().ExceptBy(taken, style => style.GetKey())
            .Where(style => SkinItem.IsLacking(style.GetKey(), User))
            .OrderBy(style => User.IsLockSkin(style.id, style.index))
            .ThenBy(style => RIZavozidu.Md5Sum(own + style.GetKey()), StringComparer.Ordinal).FirstOrDefault()?.GetKey() ?? Coins;
    }
}
