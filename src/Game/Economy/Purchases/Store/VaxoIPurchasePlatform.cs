namespace orvel.game;

/// <summary>
/// The way to a store; this one knows no prices and sells nothing. A subclass reports that a purchase has started, and then
/// exactly one of its three ends, on the game's thread.
/// </summary>
public class VaxoIPurchasePlatform : Component
{
    public event Action? onInit;

    public event Action? onInitSucc;

    public event Action<string>? onInitFailed;

    public event Action<string>? onPurchaseStarted;

    public event Action<string>? onPurchaseCancelled;

    public event Action<string, string>? onPurchaseError;

    public event Action<string, IReadOnlyDictionary<string, string>?>? onPurchaseFinished;

    protected VaxoIPurchasePlatformInfo? Info { get; private set; }

    public virtual void Init(VaxoIPurchasePlatformInfo info) => Info = info;

    public virtual void PurchaseItem(string key)
    {
    }

    /// <summary>Empty while the price is unknown.</summary>
    public virtual string PriceStringOfItem(string key) => VaxoPurchaseManager.DEFAULT_PRICEOFITEM_STRING;

    public virtual bool PriceCentsAndCurrencyOfItem(string key, out int cents, out string currency)
    {
        cents = VaxoPurchaseManager.DEFAULT_PRICEOFITEM_CENT;
        currency = VaxoPurchaseManager.DEFAULT_PRICEOFITEM_CURRENCY;
        return false;
    }

    public virtual double PriceDoubleOfItem(string key) => VaxoPurchaseManager.DEFAULT_PRICEOFITEM_DOUBLE;

    public void InvokeOnInit() => onInit?.Invoke();

    public void InvokeOnInitSucc() => onInitSucc?.Invoke();

    public void InvokeOnInitFailed(string message) => onInitFailed?.Invoke(message);

    public void InvokeOnPurchaseStarted(string key) => onPurchaseStarted?.Invoke(key);

    public void InvokeOnPurchaseCancelled(string key) => onPurchaseCancelled?.Invoke(key);

    public void InvokeOnPurchaseError(string key, string errorInfo) => onPurchaseError?.Invoke(key, errorInfo);

    public void InvokeOnPurchaseFinished(string key, IReadOnlyDictionary<string, string>? extra) =>
        onPurchaseFinished?.Invoke(key, extra);
}
