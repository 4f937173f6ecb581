/*
 * Runs one offer at a time. CheckToOpen closes one that has run out, asks Choose for another and
 * starts it with Begin; a purchase of the offered pack closes it early. The time left is worked
 * out from _lastGiftTime and the offer's duration, while _isOpen remembers the last state that was
 * announced. Init reads the saved fields, so they should be loaded before it runs.
 */
namespace orvel.game;

/// <summary>
/// The sale of coins that comes by itself every few days, for players who are short of them. It is saved with the player.
/// </summary>
public sealed partial class PromotionDaily : SavedSection, IPromotion
{
    public const string EVENT_STATE_CHANGED = "PromotionDaily.StateChanged";

    private static readonly string[] Bundle = ["coinsalegiftbox.ab"];

    private long _nextGiftTime;
    private long _lastGiftTime;
    private DiamondPayItem? _lastIap;
    private bool _isOpen;
    private bool _isDownloadingAssets;

    public static PromotionDaily Instance => World.Current.Single<PromotionDaily>();

    public Type MapButtonType => typeof(BrumeUIDiamondGiftEntry);

    public Type GiftBoxType => typeof(CoinSaleGiftBoxPop);

    public string StateChangedEvent => EVENT_STATE_CHANGED;

    /// <summary>Coins spent since the last offer began.</summary>
    public int CostCoins { get; set; }

    public DiamondPayItem? CurrentGift { get; private set; }

    public bool IsOpen
    {
        // The clock is asked as well, so an offer that has run out reads as closed even before a
        // check lowers the flag and raises the event.
        get => _isOpen && GetCurrentGiftLeftTime() > 0;
        private set
        {
            if (value == _isOpen) return;
            _isOpen = value;
            EventManager.ExecuteEvent(EVENT_STATE_CHANGED, value);
        }
    }

    public bool CanShow => IsOpen && !IsBundleMissing && IPublisherServices.Current != null;

    protected override bool StaysHere => true;

    private static bool IsBundleMissing => AssetBundleManager.Instance.HasMissingAssets(true, Bundle);

    private static long Now => TimeUtil.GetUTCTimestamp(true);

    private static UserModel User => GameManager.Instance.User!;

    /// <summary>
    /// Here 0 means run out and -1 no offer. With a duration of 3600 and a start at 1000, the time
    /// 1600 leaves 3000; a clock set back to 500 leaves 3600, not 4100.
    /// </summary>
    public int GetCurrentGiftLeftTime() =>
        CurrentGift == null ? -1 : (int)Math.Clamp(CurrentGift.DurationTime - (Now - _lastGiftTime), 0, CurrentGift.DurationTime);

    public void Init()
    {
        IsOpen = GetCurrentGiftLeftTime() > 0;
        EventManager.RegisterEvent<string, VaxoPurchaseResult, string>(VaxoPurchaseManager.PurchaseFinished, OnPurchaseResult);
    }

    public PromotionCheckResult CheckToOpen(PromotionCheckPoint checkPoint)
    {
        // The first check that misses the bundle only starts the download. Later checks pass on
        // even if it is still missing, and CanShow then keeps the offer hidden.
        if (IsBundleMissing && !_isDownloadingAssets)
        {
            _isDownloadingAssets = true;
            AssetBundleManager.Instance.DownloadMissingAssets(true, Bundle);
            return default;
        }

        // Must come before the test for a null CurrentGift, so that a new offer can follow in the
        // same check.
        if (GetCurrentGiftLeftTime() == 0) CloseCurrentGift();
        var isNew = false;
        // The price is asked last: a chosen gift without one is dropped, and the next check
        // chooses again.
        if (CurrentGift == null && IPublisherServices.Current != null && Choose() is { } gift && SaleBox.PriceAvailable(gift))
        {
            Begin(gift);
            isNew = true;
        }

        IsOpen = GetCurrentGiftLeftTime() > 0;
        // ShowGiftBox opens the box as it is evaluated, so it stands last, behind the tests for a
        // new offer, the map and the assets.
        return new(IsOpen, isNew && checkPoint == PromotionCheckPoint.MapScene && CanShow && ShowGiftBox(SaleBox.AutoPop, true));
    }

    /// <summary>Opens an offer, whether it is due or not.</summary>
    public void Begin(DiamondPayItem gift)
    {
        // Has to come before _lastGiftTime is set below, since BoughtSinceLastOffer looks at
        // purchases from that time on.
        if (BoughtSinceLastOffer != null) ScientificRevenueManager.AddUserTag(ScientificRevenueManager.TAG_PURCHASELASTINTERVAL);
        else ScientificRevenueManager.RemoveUserTag(ScientificRevenueManager.TAG_PURCHASELASTINTERVAL);
        CostCoins = 0;
        _lastIap = gift;
        CurrentGift = gift;
        _lastGiftTime = Now;
        // The interval counts from the planned end: a duration of 3600 and an interval of 172800
        // make the next offer due 176400 seconds from now.
        _nextGiftTime = Now + gift.GetIntervalTime() + gift.DurationTime;
        IsOpen = GetCurrentGiftLeftTime() > 0;
    }

    public bool ShowGiftBox(string source, bool auto) =>
        PopupPanelManager.Current?.ShowSaleBox<CoinSaleGiftBoxPop>(CurrentGift, source, auto) == true;

    public override void Reset()
    {
        CostCoins = 0;
        _nextGiftTime = 0;
        _lastGiftTime = 0;
        _lastIap = null;
        CurrentGift = null;
    }

    /// <summary>The offer itself stays: should the clock be wrong only now, it would be over once that is mended.</summary>
    public override void ForgetFuture(long now)
    {
        // A due time saved under a clock that ran ahead is cut to one full wait from now; an
        // earlier one is kept.
        if (_lastIap is { } last) _nextGiftTime = Math.Min(_nextGiftTime, now + last.GetIntervalTime() + last.DurationTime);
    }

    protected override void KeepFields(SavedFields saved)
    {
        _nextGiftTime = saved.Keep("DiamondGift_NextGiftTime", _nextGiftTime);
        CostCoins = saved.Keep("DiamondGift_CostCoin", CostCoins);
        _lastIap = KeepOffer(saved, "DiamondGift_lastIap", _lastIap);
        CurrentGift = KeepOffer(saved, "DiamondGift_currentIap", CurrentGift);
        _lastGiftTime = saved.Keep("DiamondGift_lastGiftTime", _lastGiftTime);
    }

    private static DiamondPayItem? KeepOffer(SavedFields saved, string key, DiamondPayItem? offer)
    {
        if (saved.IsWriting && offer != null) saved.Record.Set(key, offer.SerializeToJson());
        if (saved.IsWriting) return offer;
        // A missing or malformed record loads as no offer.
        if (saved.Record.Get(key) is not { isDict: true } json) return null;
        offer = new();
        offer.DeserializeFromJson(json);
        return offer;
    }

    /// <summary>The next offer is due as much earlier as this one still had to run.</summary>
    private void CloseCurrentGift()
    {
        // The time left must be read before CurrentGift is cleared, as it would be -1 afterwards.
        // With 600 seconds left the next offer comes 600 seconds sooner; after a full run nothing
        // changes.
        _nextGiftTime -= GetCurrentGiftLeftTime();
        CurrentGift = null;
        IsOpen = false;
    }

    private void OnPurchaseResult(string iapId, VaxoPurchaseResult result, string message)
    {
        if (result == VaxoPurchaseResult.Succ && CurrentGift?.iapId == iapId) CloseCurrentGift();
    }
}
