namespace Velkit.Purchase;

/// <summary>
/// Sells coin packs for money: one at a time, and credited even where the shop has gone before the answer comes.
/// </summary>
public sealed class CoinPayments
{
    private bool _isPaying;

    public static CoinPayments Current => World.Current.Single<CoinPayments>();

    /// <summary>Buys a pack, counted from 1. The coins are there before the answer is passed on.</summary>
    public void Buy(int pack, Action<ServiceAnswer> answered)
    {
        if (_isPaying || IPublisherServices.Current is not { } services) return;
        var offer = OrvelCnfManager.Instance.getShopGoldData()[pack - 1];
        _isPaying = true;
        services.Pay(pack, answer =>
        {
            _isPaying = false;
            if (answer == ServiceAnswer.Success)
            {
                GameManager.Instance.User!.AddCash(offer.count, TrackGotSource.none);
                GameManager.Instance.OnPurchaseSucceeded();
            }

            answered(answer);
        });
    }
}
