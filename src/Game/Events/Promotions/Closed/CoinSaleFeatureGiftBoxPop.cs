namespace orvel.game;

/// <summary>The offer of the feature promotion: coins, and as many other things as it has places for.</summary>
[Box(Path, PopupPanelType.CoinSaleFeatureGiftBoxPop)]
public sealed class CoinSaleFeatureGiftBoxPop : SaleBox
{
    public const string Path = "Other/Addon/Activity/CommonFeature/CoinScaleFeatureGiftBox";

    public required SaleReward Gold { get; init; }

    public required SaleReward[] Items { get; init; }

    protected override void ShowRewards(IAPItem item)
    {
        foreach (var coins in item.awardItems.Where(award => award.type == SysteItemType.Diamond)) Gold.Show(coins);
        foreach (var (slot, award) in Items.Zip(item.awardItems.Where(award => award.type != SysteItemType.Diamond)))
        {
            slot.Show(award);
        }
    }
}
