/*
 * Replaces Init and CheckToOpen of the base with versions that do nothing, so no offer is picked
 * on those paths and the base's listeners for purchases and closed events are not registered.
 * CheatPopup goes round this state: it hands the pack straight to the box, without setting
 * CurrentGift.
 */
namespace orvel.game;

/// <summary>
/// The sale of one pack during a feature event. It is switched off: nothing opens it, so no player sees its button or box.
/// </summary>
public sealed class PromotionFeature() : EventPromotion(nameof(PromotionFeature), ActivityType.Apple_Feature_0801)
{
    public const string IAP_KEY_GIFT = "com.quillaby.kestrand.summerprojectsale499";

    private const int AutoPopupLevel = 18;

    public static PromotionFeature Instance => World.Current.Single<PromotionFeature>();

    public override Type MapButtonType => typeof(FeatureGiftEntry);

    public override Type GiftBoxType => typeof(CoinSaleFeatureGiftBoxPop);

    public static void CheatPopup() =>
        PopupPanelManager.Current?.ShowSaleBox<CoinSaleFeatureGiftBoxPop>(
            DiamondPayConfig.Current.GetPayItem(IAP_KEY_GIFT), "Cheat", false);

    public override void Init()
    {
    }

    /// <summary>
    /// A default result has IsOpen false, so the manager goes on to the next promotion.
    /// </summary>
    public override PromotionCheckResult CheckToOpen(PromotionCheckPoint checkPoint) => default;

    public override bool CheckToAutoPopup(PromotionCheckPoint checkPoint) =>
        GameManager.Instance.User?.CurrMaxLevel >= AutoPopupLevel && base.CheckToAutoPopup(checkPoint);

    public override bool ShowGiftBox(string source, bool auto) =>
        PopupPanelManager.Current?.ShowSaleBox<CoinSaleFeatureGiftBoxPop>(CurrentGift, source, auto) == true;

    protected override string? OfferAfter(int purchases) => purchases == 0 ? IAP_KEY_GIFT : null;
}
