namespace orvel.game;

/// <summary>The products sold for real money.</summary>
public sealed class IAPConfig
{
    public static IAPConfig Current => World.Current.Single<IAPConfig>();

    /// <summary>In the table's order, without those that the store has no id for.</summary>
    public IReadOnlyList<IAPItem> items { get; private set; } = [];

    public static string? GetIAPIDByItem(IAPItem? item) => item?.iapID;

    public void Init() => items =
    [
        .. ConfigSheet.Rows("IAP", "IAPConfig::Init: Config").Select(row => new IAPItem(row.Id, row.Row))
            .Where(item => item.iapID.Length > 0),
    ];

    public IAPItem? GetIAPItemByKey(string key) => items.FirstOrDefault(item => item.iapKey == key);

    /// <summary>Also finds the products of the dynamic prices.</summary>
    public IAPItem? GetIAPItemByID(string id) =>
        items.FirstOrDefault(item => item.iapID == id) ?? SrDataConfig.Instance.GetIap(id);
}
