/*
 * Ties an offer to one run of a live event, known by the id in its configuration.
 * UpdateCurrentGift compares that id with the saved one, clears the state of an older run and asks
 * OfferAfter for a pack by the number of purchases. CheckToOpen does this on the map while there
 * is no offer, then sets IsOpen and may show the box. A purchase of the pack or the end of the
 * event withdraws the offer. The preference keys begin with the sale's name, so names must differ
 * between sales.
 */
namespace orvel.game;

/// <summary>
/// A sale that lasts as long as a live event. What was bought in a run is kept in the preferences, under the sale's name.
/// </summary>
public abstract class EventPromotion(string name, ActivityType type) : IPromotion
{
    private readonly string _lastActivityIdKey = name + ".LastActivityId";
    private readonly string _lastAutoPopupDateKey = name + ".LastAutoPopupDate";
    private readonly string _purchaseStateKey = name + ".PurchaseState";
    private bool _isOpen;

    public abstract Type? MapButtonType { get; }

    public abstract Type? GiftBoxType { get; }

    public string StateChangedEvent { get; } = name + ".StateChanged";

    public DiamondPayItem? CurrentGift { get; private set; }

    public bool IsOpen
    {
        get => _isOpen && GetCurrentGiftLeftTime() > 0;
        set
        {
            if (value == _isOpen) return;
            _isOpen = value;
            EventManager.ExecuteEvent(StateChangedEvent, value);
        }
    }

    public bool CanShow => IsOpen && AssetsReady;

    public bool AssetsReady => ActivityManager.Instance.GetIsResReady(type);

    private static Preferences Saved => Preferences.Current;

    /// <summary>
    /// Null unless the event has started and its controller has a configuration; null equals no
    /// saved id, so the time left is then -1.
    /// </summary>
    private int? RunningId => ActivityManager.Instance.GetActivityStatus(type) == ActivityStatus.Started
        ? ActivityManager.Instance.GetController(type)?.GetConfig()?.Id
        : null;

    public abstract bool ShowGiftBox(string source, bool auto);

    public int GetCurrentGiftLeftTime() =>
        CurrentGift != null && RunningId == Saved.GetInt(_lastActivityIdKey)
            ? (int)ActivityManager.Instance.GetTimeLeft(type)
            : -1;

    public virtual void Init()
    {
        UpdateCurrentGift(true);
        IsOpen = GetCurrentGiftLeftTime() > 0;
        EventManager.RegisterEvent<ActivityType>(ActivityManager.EVT_ACTIVITY_CLOSE, OnActivityClosed);
        EventManager.RegisterEvent<string, VaxoPurchaseResult, string>(VaxoPurchaseManager.PurchaseFinished, OnPurchaseResult);
    }

    public virtual PromotionCheckResult CheckToOpen(PromotionCheckPoint checkPoint)
    {
        // At other points it answers as if closed, even while an offer runs, so the manager asks
        // the next promotion.
        if (checkPoint != PromotionCheckPoint.MapScene) return default;
        // After a purchase this finds the following offer, as OfferAfter now gets the raised
        // count.
        if (CurrentGift == null) UpdateCurrentGift(false);
        IsOpen = GetCurrentGiftLeftTime() > 0;
        var hasPopup = CheckToAutoPopup(checkPoint);
        return new(IsOpen, hasPopup);
    }

    /// <summary>Without a store that names a price there is no offer.</summary>
    /// <param name="init">At the start only an offer that was open before comes back.</param>
    public void UpdateCurrentGift(bool init)
    {
        // Cleared first, so that each early return below leaves no offer.
        CurrentGift = null;
        if (RunningId is not { } id) return;
        if (Saved.GetInt(_lastActivityIdKey) is var last && last != id)
        {
            if (init) return;
            // A saved id of 0 means no earlier run. Reset deletes the id key, so it must come
            // before the new id is written.
            if (last != 0) Reset();
            Saved.SetInt(_lastActivityIdKey, id);
            Saved.Save();
        }

        if (IPublisherServices.Current != null && OfferAfter(Saved.GetInt(_purchaseStateKey)) is { } key)
            CurrentGift = DiamondPayConfig.Current.GetPayItem(key);
    }

    /// <summary>Each offer's box opens by itself once a day.</summary>
    public virtual bool CheckToAutoPopup(PromotionCheckPoint checkPoint)
    {
        if (checkPoint != PromotionCheckPoint.MapScene || !CanShow) return false;
        // CanShow has made sure of CurrentGift, since time is left only with one. The icon is part
        // of the mark, so an offer with another icon can still open on the same UTC day.
        var today = CurrentGift!.icon + World.Current.Clock.UtcNow.ToShortDateString();
        // The day is saved only after the box has opened; a failed try is repeated at the next
        // check.
        if (today == Saved.GetString(_lastAutoPopupDateKey) || !ShowGiftBox(SaleBox.AutoPop, true)) return false;
        Saved.SetString(_lastAutoPopupDateKey, today);
        Saved.Save();
        return true;
    }

    public void Reset()
    {
        foreach (var key in (string[])[_lastActivityIdKey, _lastAutoPopupDateKey, _purchaseStateKey]) Saved.DeleteKey(key);
        Withdraw();
    }

    public void OnActivityClosed(ActivityType closed)
    {
        if (closed == type) Reset();
    }

    public void OnPurchaseResult(string iapId, VaxoPurchaseResult result, string message)
    {
        if (result != VaxoPurchaseResult.Succ || CurrentGift?.iapId != iapId) return;
        // Counted before Withdraw, which writes the preferences to disk.
        Saved.SetInt(_purchaseStateKey, Saved.GetInt(_purchaseStateKey) + 1);
        Withdraw();
    }

    /// <summary>The key of the pack that is offered after so many purchases in this run; none for no offer.</summary>
    protected abstract string? OfferAfter(int purchases);

    private void Withdraw()
    {
        Saved.Save();
        // Cleared before IsOpen changes, so listeners to the event already find no offer.
        CurrentGift = null;
        IsOpen = false;
    }
}
