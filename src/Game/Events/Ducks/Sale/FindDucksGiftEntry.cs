namespace orvel.game;

/// <summary>The side button of the ducks' packs.</summary>
public sealed class FindDucksGiftEntry : SaleEntry
{
    protected override IPromotion Promotion => PromotionFindDucks.Instance;

    protected override string IconPath =>
        PromotionFindDucks.IsMothers(Promotion.CurrentGift) ? DuckSaleTemplates.MotherIcon : DuckSaleTemplates.BabyIcon;
}
