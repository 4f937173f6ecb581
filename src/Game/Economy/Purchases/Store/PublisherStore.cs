/*
 * Passes purchases on to IPublisherServices.Current and turns its answer into one of the base
 * class's end events. The price methods share PriceOf, which needs both a product in Info and a
 * publisher; where it gives null they fall back to the base class's defaults.
 */
namespace orvel.game;

/// <summary>The store of whoever sells the game. Without a publisher nothing has a price, so that nothing is offered.</summary>
public sealed class PublisherStore : VaxoIPurchasePlatform
{
    public override void PurchaseItem(string key)
    {
        // Reported before the check, so that an unknown product also gets a start ahead of its
        // error.
        InvokeOnPurchaseStarted(key);
        if (IPublisherServices.Current is not { } publisher || Info?.items.GetValueOrDefault(key) is not { } product)
        {
            InvokeOnPurchaseError(key, "No store sells this.");
            return;
        }

        publisher.Buy(product, answer =>
        {
            if (answer == ServiceAnswer.Success) InvokeOnPurchaseFinished(key, null);
            else if (answer == ServiceAnswer.Cancelled) InvokeOnPurchaseCancelled(key);
            else InvokeOnPurchaseError(key, "The payment failed.");
        });
    }

    public override string PriceStringOfItem(string key) => PriceOf(key)?.Text ?? base.PriceStringOfItem(key);

    /// <summary>
    /// A price of 499 cents gives 4.99. A missing price stays null through the division and so
    /// reaches the fallback.
    /// </summary>
    public override double PriceDoubleOfItem(string key) => PriceOf(key)?.Cents / 100.0 ?? base.PriceDoubleOfItem(key);

    public override bool PriceCentsAndCurrencyOfItem(string key, out int cents, out string currency)
    {
        if (PriceOf(key) is not { } price) return base.PriceCentsAndCurrencyOfItem(key, out cents, out currency);
        cents = price.Cents;
        currency = price.Currency;
        return true;
    }

    private StorePrice? PriceOf(string key) =>
        Info?.items.GetValueOrDefault(key) is { } product ? IPublisherServices.Current?.PriceOf(product) : null;
}
