namespace orvel.game;

/// <summary>The sale of a gift card. It is switched off: it has no offer, no button of its own and no box.</summary>
public sealed class PromotionAmazonGift() : EventPromotion(nameof(PromotionAmazonGift), ActivityType.feature_promotion_amazon)
{
    public const string IAP_KEY_GIFT = "com.quillaby.kestrand.amazongiftcard4999";

    public static PromotionAmazonGift Instance => World.Current.Single<PromotionAmazonGift>();

    public override Type? MapButtonType => null;

    public override Type? GiftBoxType => null;

    public override void Init()
    {
    }

    public override PromotionCheckResult CheckToOpen(PromotionCheckPoint checkPoint) => default;

    public override bool ShowGiftBox(string source, bool auto) => false;

    protected override string? OfferAfter(int purchases) => null;
}
