namespace orvel.game;

/// <content>What costs or brings money.</content>
public sealed partial class GameManager
{
    /// <summary>Tells the store of every product, and starts the videos. Only the first call does something.</summary>
    public void InitPurchaseSystem()
    {
        if (VaxoPurchaseManager.Instance != null) return;
        var info = new VaxoIPurchasePlatformInfo();
        foreach (var item in IAPConfig.Current.items.Concat(SrDataConfig.Instance.GetIapList()))
            info.items.TryAdd(item.iapID, new(item.iapID, item.defaultPrice, (VaxoIPurchasePlatformItemType)item.type));
        var purchases = Object.AddComponent<VaxoPurchaseManager>();
        purchases.debugInfo = true;
        purchases.Init(info);
        purchases.ForgetDelivered();
        _ = BrumeVideoAds.Instance;
    }

    /// <summary>
    /// Call it once the goods are handed over: they are saved in one write with the receipt, which is then no longer owed.
    /// </summary>
    public void CompletePurchase(IAPItem product, string receipt)
    {
        User!.AddPurchaseRecord(product, receipt);
        User.userPaid();
        User.userPaid1();
        SaveData();
        VaxoPurchaseManager.Instance?.ForgetDelivered();
    }
}
