namespace orvel.game;

/// <summary>The gift card's side button, which stays hidden.</summary>
public sealed class AmazonGiftEntry : SaleEntry
{
    public const string Icon = "Other/Addon/Activity/AmazonGift/AmazonGiftEntry";

    protected override IPromotion Promotion => PromotionAmazonGift.Instance;

    protected override string IconPath => Icon;
}
