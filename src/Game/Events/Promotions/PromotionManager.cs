/*
 * Checks the promotions at two moments: when the diamond shop opens, through the handler that Init
 * registers, and on the map, through Execute as an order action. Both use CheckToOpen, which stops
 * at the first open promotion, so those after it are not asked and begin nothing.
 */
namespace orvel.game;

/// <summary>Asks the promotions in their order; the first that is open wins.</summary>
public sealed class PromotionManager : IOrderAction
{
    /// <summary>
    /// The order also ranks the side buttons: SaleEntry compares these indexes, and the lower one
    /// goes first.
    /// </summary>
    private readonly List<IPromotion> _promotions =
    [
        PromotionFeature.Instance,
        PromotionAmazonGift.Instance,
        PromotionFindDucks.Instance,
        PromotionDaily.Instance,
    ];

    private bool _isInited;

    public static PromotionManager Instance => World.Current.Single<PromotionManager>();

    /// <summary>Both ways of starting may come by here in one run.</summary>
    public void Init()
    {
        // A second pass would register the event handlers twice.
        if (_isInited) return;
        _isInited = true;
        foreach (var promotion in _promotions) promotion.Init();
        EventManager.RegisterEvent(DiamondShopBox.OpeningEvent, () => CheckToOpen(PromotionCheckPoint.DiamondShop));
    }

    public PromotionCheckResult CheckToOpen(PromotionCheckPoint checkPoint)
    {
        PromotionCheckResult result = default;
        foreach (var promotion in _promotions)
        {
            result = promotion.CheckToOpen(checkPoint);
            if (result.IsOpen) break;
        }

        return result;
    }

    public int GetPromotionPriority(IPromotion promotion) => _promotions.IndexOf(promotion);

    public int GetPromotionPriorityByMapButtonType(Type type) =>
        _promotions.FindIndex(promotion => promotion.MapButtonType == type);

    public IOrderActionType CurrOrderActionType() => IOrderActionType.Promotion;

    public bool Execute()
    {
        // Returning false here leaves the action registered, so it can be tried again.
        if (GameManager.Instance.isMapScene && BrumeEnvController.Current?.Status != BrumeEnvStatus.Normal) return false;
        if (CheckToOpen(PromotionCheckPoint.MapScene) is not { IsOpen: true } result) return false;
        // An open offer ends the action even if no box came up; only the return value tells of the
        // box.
        OrderActionManager.UnRegisterAction(this);
        return result.HasPopup;
    }
}
