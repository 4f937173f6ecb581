namespace orvel.game;

/// <summary>While the ducks are out: the duckling's pack once a level has been started, and after it their mother's.</summary>
public sealed class PromotionFindDucks() : EventPromotion(nameof(PromotionFindDucks), ActivityType.DailyEvent_Ducks)
{
    public const string IAP_KEY_BABY_GIFT = "com.quillaby.kestrand.littleduck499";
    public const string IAP_KEY_MAMA_GIFT = "com.quillaby.kestrand.motherduck1199";

    private const string MothersIcon = "duck2";

    public static PromotionFindDucks Instance => World.Current.Single<PromotionFindDucks>();

    /// <summary>What tells its two packs apart in the shop.</summary>
    public static IEnumerable<string> Icons => ["duck1", MothersIcon];

    public override Type MapButtonType => typeof(FindDucksGiftEntry);

    public override Type GiftBoxType => typeof(FindDucksGiftBox);

    public static bool IsMothers(DiamondPayItem? offer) => offer?.icon == MothersIcon;

    public override bool ShowGiftBox(string source, bool auto) =>
        PopupPanelManager.Current?.ShowFindDucksGiftBox(CurrentGift, source, auto) == true;

    protected override string? OfferAfter(int purchases) => purchases switch
    {
        0 when FindDucksActivityController.Current?.GetUserModel().isOncePlayedLevel == true => IAP_KEY_BABY_GIFT,
        1 => IAP_KEY_MAMA_GIFT,
        _ => null,
    };
}
