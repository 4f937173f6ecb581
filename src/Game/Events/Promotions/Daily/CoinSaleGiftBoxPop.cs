/*
 * Fills the box from the offer and reports its life to ScientificRevenueManager through the hooks
 * of SaleBox: viewed, purchase begun, closed, then success or abort. The base closes the box
 * before it calls OnBought, so the wall is reported closed before the result.
 */
namespace orvel.game;

/// <summary>The offer of the coin sale: a chest, its coins, and perhaps unlimited lives and a booster.</summary>
[Box(Path, PopupPanelType.CoinSaleGiftBox)]
public sealed class CoinSaleGiftBoxPop : SaleBox
{
    public const string Folder = "Other/Addon/MapUI/CoinSaleGiftBox/";
    public const string Path = Folder + "CoinScaleGiftBox";

    public required UITextLanguage Title { get; init; }

    /// <summary>Each is named like the icon of the offers that it stands for.</summary>
    public required SceneObject[] GoldBoxes { get; init; }

    public required SaleReward Gold { get; init; }

    public required SaleReward UnlimiLife { get; init; }

    public required SaleReward Item { get; init; }

    protected override void OnShowEffectStart()
    {
        // The base has to run first: it sets payItem and sourse, which the next two lines read.
        base.OnShowEffectStart();
        Title.langKeyTail = payItem.iapKey;
        ScientificRevenueManager.NotifyPaymentWallViewed(payItem.srAdKey, sourse);
    }

    protected override void ShowRewards(IAPItem item)
    {
        // No chest stays active if none bears the icon's name.
        foreach (var chest in GoldBoxes) chest.SetActive(chest.Name == payItem.icon);
        // Awards other than coins and unlimited energy share the one Item place.
        foreach (var award in item.awardItems)
            (award.type switch
            {
                SysteItemType.Diamond => Gold,
                SysteItemType.UnlimitEnergy => UnlimiLife,
                _ => Item,
            }).Show(award);
    }

    protected override void OnClosing() => ScientificRevenueManager.NotifyPaymentWallClosed();

    protected override void OnBuying() => ScientificRevenueManager.makeAPurchase(payItem.srAdKey, payItem.iapId);

    protected override void OnBought(VaxoPurchaseResult result)
    {
        if (result == VaxoPurchaseResult.Succ) ScientificRevenueManager.receivePurchaseSuccess(payItem.iapId);
        else ScientificRevenueManager.receivePurchaseAbort(payItem.iapId);
    }
}
