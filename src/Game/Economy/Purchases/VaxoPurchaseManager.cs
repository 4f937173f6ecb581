/*
 * Links the game's purchase calls to a store platform that is created from a template. Init has to
 * succeed before PurchaseItem or the price queries reach a store; until then purchases are ignored
 * and prices fall back to the defaults. PurchaseItem notes the pending key and locks, the platform
 * answers through its events, and End passes the outcome to the event bus and the listener, then
 * unlocks. A paid purchase also stays in the pending list, where Owed finds it until
 * ForgetDelivered sees its receipt in the saved user data.
 */
namespace orvel.game;

/// <summary>Runs one purchase at a time through the store, and knows its prices. It grants nothing itself.</summary>
public sealed class VaxoPurchaseManager : Component
{
    public const string InitEvent = "QKPURCHASEMANAGER_Init_Event";
    public const string PurchaseEvent = "QKPURCHASEMANAGER_Purchase_Event";
    public const string PurchaseFinished = "QKPURCHASEMANAGER_Purchase_Finished";
    public const string DEFAULT_PRICEOFITEM_STRING = "";
    public const double DEFAULT_PRICEOFITEM_DOUBLE = 0;
    public const string DEFAULT_PRICEOFITEM_CURRENCY = "USD";
    public const int DEFAULT_PRICEOFITEM_CENT = 0;
    public const string PlatformPath = "VaxoPurchaseManager/VaxoIPurchasePlatformItem";

    private readonly PendingPurchases _pending = new();
    /// <summary>
    /// Null until Init has found a platform, which is also how Init knows whether it still has work
    /// to do.
    /// </summary>
    private VaxoIPurchasePlatform? _purchasePlatform;
    private VaxoPurchaseManagerPurchaseListener? _currPurchaseListener;
    /// <summary>
    /// True from an accepted PurchaseItem until End gets an answer for the same key.
    /// </summary>
    private bool _lockPurchase;

    /// <summary>None before the game has started it.</summary>
    public static VaxoPurchaseManager? Instance =>
        World.Current.TryGetSingle<VaxoPurchaseManager>(out var one) ? one.OrNull() : null;

    /// <summary>
    /// Copied into the platform's info during Init, so it has to be set before that call.
    /// </summary>
    public bool debugInfo { get; set; }

    public string qkIPurchasePlatfomPath { get; set; } = PlatformPath;

    /// <summary>Acts once; after a failure it may be tried again.</summary>
    public void Init(VaxoIPurchasePlatformInfo purchasePlatformInfo)
    {
        // Failures told as ManagerInitFailed return before the field is set, so only those leave
        // the way open for another call.
        if (_purchasePlatform != null) return;
        Tell(VaxoPurchaseInitEvent.ManagerInit);
        purchasePlatformInfo.debugInfo = debugInfo;
        if (!World.Templates.Knows(qkIPurchasePlatfomPath))
        {
            Tell(VaxoPurchaseInitEvent.ManagerInitFailed, $"qkIPurchasePlatfomPath = {qkIPurchasePlatfomPath}, not exit!");
            return;
        }

        // Loaded before the platform exists, so that a purchase it reports is added to the list
        // already on record.
        _pending.Load();
        if (World.Templates.Create(qkIPurchasePlatfomPath)?.GetComponent<VaxoIPurchasePlatform>() is not { } platform)
        {
            Tell(VaxoPurchaseInitEvent.ManagerInitFailed,
                $"qkIPurchasePlatfomPath = {qkIPurchasePlatfomPath}, payPlatform == null!");
            return;
        }

        _purchasePlatform = platform;
        Tell(VaxoPurchaseInitEvent.ManagerInitSucc);
        platform.Object.SetParent(Object);
        // All handlers are attached before platform.Init, since the platform may report while that
        // call is still running.
        platform.onInit += static () => Tell(VaxoPurchaseInitEvent.PlatformInit);
        platform.onInitSucc += static () => Tell(VaxoPurchaseInitEvent.PlatformInitSucc);
        platform.onInitFailed += static message => Tell(VaxoPurchaseInitEvent.PlatformInitFailed, message);
        platform.onPurchaseStarted += OnPurchaseStarted;
        platform.onPurchaseCancelled += key => End(VaxoPurchasePurchaseEvent.Cancel, key, VaxoPurchaseResult.Cancel, "");
        platform.onPurchaseError += (key, error) => End(VaxoPurchasePurchaseEvent.Error, key, VaxoPurchaseResult.Failed, error);
        platform.onPurchaseFinished += (key, _) => OnPurchaseFinished(key);
        platform.Init(purchasePlatformInfo);
    }

    /// <summary>Does nothing while another purchase runs, or without a store.</summary>
    /// <param name="key">The store's id of the product.</param>
    /// <param name="source">Where in the game it is bought.</param>
    /// <param name="listener">Hears how it goes.</param>
    public void PurchaseItem(string? key, string source, VaxoPurchaseManagerPurchaseListener? listener)
    {
        // A refused call is silent: the listener hears nothing, and the running purchase keeps its
        // own key, source and listener.
        if (_lockPurchase || _purchasePlatform == null || string.IsNullOrEmpty(key)) return;
        _pending.Key = key;
        _pending.SourceVia = source;
        _lockPurchase = true;
        // Key and source are written out before the store is asked, and lock and listener are set
        // by then too, because the answer may come inside the platform's PurchaseItem.
        _pending.Save();
        _currPurchaseListener = listener;
        _purchasePlatform.PurchaseItem(key);
    }

    /// <summary>
    /// Knows the source only while the purchase is pending. End clears it after the events and the
    /// listener, so both can still ask for it.
    /// </summary>
    public string PurchaseSourceVia(string key) => key == _pending.Key ? _pending.SourceVia : "";

    public string PriceStringOfItem(string key) => StoreFor(key)?.PriceStringOfItem(key) ?? DEFAULT_PRICEOFITEM_STRING;

    public double PriceDoubleOfItem(string key) => StoreFor(key)?.PriceDoubleOfItem(key) ?? DEFAULT_PRICEOFITEM_DOUBLE;

    public bool PriceCentsAndCurrencyOfItem(string key, out int cents, out string currency)
    {
        // Set first because the call below is skipped without a store or a key; the caller then
        // gets false with 0 cents and "USD".
        cents = DEFAULT_PRICEOFITEM_CENT;
        currency = DEFAULT_PRICEOFITEM_CURRENCY;
        return StoreFor(key)?.PriceCentsAndCurrencyOfItem(key, out cents, out currency) == true;
    }

    /// <summary>The oldest purchase that is paid and that the player has not got; of one product, or of any known one.</summary>
    public PaidPurchase? Owed(string? iapId = null)
    {
        foreach (var paid in _pending.Paid)
        {
            // Without an id, products missing from the catalogue are passed over; with an id, the
            // catalogue is not asked.
            var isMeant = iapId == null ? IAPConfig.Current.GetIAPItemByID(paid.IapId) != null : paid.IapId == iapId;
            // Comparing with false matters: without a user the result is null, so nothing counts
            // as owed.
            if (isMeant && GameManager.Instance.User?.HasReceipt(paid.Receipt) == false) return paid;
        }

        return null;
    }

    /// <summary>Forgets what was delivered, but only once the player's document with it is on the disk.</summary>
    public void ForgetDelivered()
    {
        // Flush comes before the removal. If it fails, the entries stay, and their receipts keep
        // Owed from returning them again.
        if (GameManager.Instance.User is not { } user || !UserDataFile.Instance.Flush()) return;
        if (_pending.Paid.RemoveAll(paid => user.HasReceipt(paid.Receipt)) > 0) _pending.Save();
    }

    protected override void OnCreated()
    {
        // The first manager becomes the single one; a later one destroys its own object and leaves
        // the first in place.
        if (Instance == null) World.SetSingle(this);
        else Object.Destroy();
    }

    private static void Tell(VaxoPurchaseInitEvent step, string message = "") =>
        EventManager.ExecuteEvent(InitEvent, step, message);

    private VaxoIPurchasePlatform? StoreFor(string key) => string.IsNullOrEmpty(key) ? null : _purchasePlatform;

    private void OnPurchaseStarted(string key)
    {
        EventManager.ExecuteEvent(PurchaseEvent, VaxoPurchasePurchaseEvent.Start, key, "");
        _currPurchaseListener?.OnPurchaseStarted(key);
    }

    /// <summary>The money is gone: that is on the disk before anybody hears of it.</summary>
    private void OnPurchaseFinished(string key)
    {
        // Added before End runs, so a listener can already fetch the receipt through Owed, as
        // CoinPayments does.
        _pending.Paid.Add(new(key));
        _pending.Save();
        End(VaxoPurchasePurchaseEvent.Succ, key, VaxoPurchaseResult.Succ, "");
    }

    private void End(VaxoPurchasePurchaseEvent report, string key, VaxoPurchaseResult result, string message)
    {
        EventManager.ExecuteEvent(PurchaseEvent, report, key, message);
        EventManager.ExecuteEvent(PurchaseFinished, key, result, message);
        // An answer for another key is still announced above, but must not release the lock or use
        // up the listener of the purchase that is running.
        if (key != _pending.Key) return;
        _currPurchaseListener?.OnPurchaseFinished(key, result);
        // Released only after the listener returns, so a PurchaseItem called from inside its
        // OnPurchaseFinished is ignored.
        _lockPurchase = false;
        _currPurchaseListener = null;
        _pending.Key = "";
        _pending.SourceVia = "";
        _pending.Save();
    }
}
