namespace orvel.game;

/// <summary>The side button of the feature promotion.</summary>
public sealed class FeatureGiftEntry : SaleEntry
{
    public const string Icon = "Other/Addon/Activity/CommonFeature/FeatureGiftEntryIcon";

    protected override IPromotion Promotion => PromotionFeature.Instance;

    protected override string IconPath => Icon;
}
