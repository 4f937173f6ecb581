/*
 * Makes up pricing data on the spot: GetAds lists the ad keys, and GetSlots turns one of them into
 * wall slots whose positions count from 0 in the order of the product numbers.
 */
using System.Globalization;

namespace orvel.game;

/// <summary>A sample of what the pricing service answers.</summary>
public static class ScientificRevenueServerData
{
    public static IReadOnlyList<string> GetAds() =>
        [ScientificRevenueManager.DEFAULT_ADKEY, ScientificRevenueManager.PROMO_ADKEY,
            ScientificRevenueManager.NEWNEIGHBOR_ADKEY];

    /// <summary>The wall's products, with prices and badges by chance.</summary>
    public static IReadOnlyList<PaymentWallSlot> GetSlots(string adKey)
    {
        int[] products = adKey switch
        {
            ScientificRevenueManager.DEFAULT_ADKEY => [2, 3, 4, 5, 6, 7],
            ScientificRevenueManager.PROMO_ADKEY => [20],
            ScientificRevenueManager.NEWNEIGHBOR_ADKEY => [18],
            _ => [],
        };
        // Each call rolls badges and prices anew. A roll of 69 gives no badge, 70 gives "1" and 85
        // gives "2"; the invariant culture keeps a point in the price.
        var chance = World.Current.Chance;
        return
        [
            .. products.Select((number, position) => new PaymentWallSlot(
                $"com.quillaby.kestrand.sr_01_{number}",
                position,
                chance.Int(0, 100) switch { < 70 => "", < 85 => "1", _ => "2" },
                chance.Float(1, 5).ToString("$0.00", CultureInfo.InvariantCulture))),
        ];
    }
}
