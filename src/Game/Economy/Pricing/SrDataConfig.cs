namespace orvel.game;

/// <summary>The products of the dynamic prices.</summary>
public sealed class SrDataConfig
{
    private List<SRIAP> _srIapList = [];

    public static SrDataConfig Instance => World.Current.Single<SrDataConfig>();

    public void Init() => _srIapList =
    [
        .. (ConfigSheet.Read("SRIAP", "SrDataConfig::Init: Config") ?? []).Values.OfType<CustomJSONObject>()
            .Select(row => new SRIAP(row)).Where(product => product.iapID.Length > 0),
    ];

    public IReadOnlyList<SRIAP> GetIapList() => _srIapList;

    public SRIAP? GetIap(string iapId) => _srIapList.Find(product => product.iapID == iapId);

    /// <summary>The slot's product, which takes the slot's place, badge and former price.</summary>
    public SRIAP? GetIap(PaymentWallSlot slot)
    {
        var product = GetIap(slot.Sku);
        product?.SetSrData(slot);
        return product;
    }
}
