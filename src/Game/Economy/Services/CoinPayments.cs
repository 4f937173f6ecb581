namespace Velkit.Purchase;

/// <summary>
/// Sells the shell's coin packs, which are the packs of the home's shop in the same order. They are credited even where the
/// window has gone before the answer comes; where the program has, they arrive at home like every purchase that is owed.
/// </summary>
public sealed class CoinPayments : VaxoPurchaseManagerPurchaseListener
{
    private readonly int _coins;
    private readonly IAPItem _product;
    private readonly Action _credited;

    private CoinPayments(int coins, IAPItem product, Action credited)
    {
        _coins = coins;
        _product = product;
        _credited = credited;
    }

    /// <summary>
    /// Buys a pack, counted from 1, and calls back once its coins are there. Does nothing while another purchase runs.
    /// </summary>
    public static void Buy(int pack, Action credited)
    {
        var offer = DiamondPayConfig.Current.diamondPayItems.ElementAtOrDefault(pack - 1);
        if (offer == null || IAPConfig.Current.GetIAPItemByID(offer.iapId) is not { } product) return;
        var payment = new CoinPayments(OrvelCnfManager.Instance.getShopGoldData()[pack - 1].count, product, credited);
        VaxoPurchaseManager.Instance?.PurchaseItem(product.iapID, nameof(PaySourceVia.None), payment);
    }

    public void OnPurchaseStarted(string key)
    {
    }

    public void OnPurchaseFinished(string key, VaxoPurchaseResult result)
    {
        if (result != VaxoPurchaseResult.Succ) return;
        var game = GameManager.Instance;
        game.User!.AddCash(_coins, TrackGotSource.none);
        game.CompletePurchase(_product, VaxoPurchaseManager.Instance?.Owed(key)?.Receipt ?? "");
        _credited();
    }
}
