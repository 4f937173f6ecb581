/*
 * Picks the pack for CheckToOpen, which asks only while no offer runs. Choose sends pricing users
 * to the payment walls, and others to ChooseFirst until an offer has set _nextGiftTime, then to
 * ChooseNext. A null at any step means no offer now, and none of the sale's own fields change
 * here.
 */
namespace orvel.game;

/// <content>Which pack is offered: a dearer one after a purchase, the same after spending coins, and else a cheaper
/// one.</content>
public sealed partial class PromotionDaily
{
    private const int Day = 86400;

    /// <summary>The grade of the dearest purchase since the last offer began; -1 for none.</summary>
    public int PurchasedGrade => BoughtSinceLastOffer is { } key ? Catalogue.GetPayItem(key)?.Grade ?? -1 : -1;

    private static DiamondPayConfig Catalogue => DiamondPayConfig.Current;

    /// <summary>
    /// Whole days only: 86399 seconds give 0, 86400 give 1.
    /// </summary>
    private static long DaysSinceInstall => (Now - User.InstallTime) / Day;

    private static bool IsOldEnough => DaysSinceInstall >= CommonConfig.FirstPromotionComeOutDay;

    private static bool IsFarEnough => User.CurrMaxLevel >= CommonConfig.FirstPromotionComeOutLevel;

    private string? BoughtSinceLastOffer => User.GetExpensivestPurchaseRecord((int)_lastGiftTime, (int)Now);

    private static DiamondPayItem? FromWall(string adKey) =>
        ScientificRevenueManager.GetSolts(adKey) is [var slot, ..] ? ScientificRevenueManager.GetPayMent(slot, adKey) : null;

    private DiamondPayItem? Choose()
    {
        if (Now <= _nextGiftTime) return null;
        if (ScientificRevenueManager.isSrUser) return ChooseByPricing();
        return _nextGiftTime == 0 ? ChooseFirst() : ChooseNext();
    }

    private DiamondPayItem? ChooseFirst()
    {
        if (!IsFarEnough) return null;
        // In the early days only the grade 0 gift can come, and only after a grade 0 purchase.
        if (DaysSinceInstall < CommonConfig.OtherPromotionComeOutDay)
            return IsOldEnough && User.CashBase < CommonConfig.FirstPromotionComeOutCoins && PurchasedGrade == 0
                ? Catalogue.Grade0GiftDiamondPayItem
                : null;
        if (User.CashBase >= CommonConfig.OtherPromotionComeOutCoins) return null;
        return PurchasedGrade == 0 ? Catalogue.Grade0GiftDiamondPayItem : Catalogue.GetPayGiftItemNextGrace(PurchasedGrade, true);
    }

    private DiamondPayItem? ChooseNext()
    {
        var gift = GiftAfter(_lastIap?.Grade ?? 0);
        // Comparing with a null gift gives false, so a missing gift ends as null too.
        return User.CashBase < gift?.ComeOutCoins ? gift : null;
    }

    private DiamondPayItem? GiftAfter(int grade)
    {
        // The grade is that of the last offer, not of the purchase. With a last grade of 3, a
        // purchase asks for the one after 3, no purchase and no spending for the one before, and
        // spending for 3 again.
        if (PurchasedGrade >= 0) return Catalogue.GetPayGiftItemNextGrace(grade, true);
        if (CostCoins < 1) return Catalogue.GetPayGiftItemPreviousGrace(grade, false);
        return Catalogue.GetPayGiftItemByGrace(grade == 0 ? 2 : grade, false);
    }

    private DiamondPayItem? ChooseByPricing()
    {
        if (!IsFarEnough || !IsOldEnough) return null;
        var welcome = !User.HasPurchased() && _nextGiftTime == 0 ? FromWall(ScientificRevenueManager.NEWNEIGHBOR_ADKEY) : null;
        return welcome ?? FromWall(ScientificRevenueManager.PROMO_ADKEY);
    }
}
