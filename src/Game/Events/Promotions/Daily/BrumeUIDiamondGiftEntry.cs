namespace orvel.game;

/// <summary>The side button of the coin sale.</summary>
public sealed class BrumeUIDiamondGiftEntry : SaleEntry
{
    public const string Icon = CoinSaleGiftBoxPop.Folder + "Entry";

    protected override IPromotion Promotion => PromotionDaily.Instance;

    protected override string IconPath => Icon;
}
