using System.Globalization;

namespace orvel.game;

/// <summary>
/// Stands in for the pricing service: it offers a fixed sample, and what it is told stays in <see cref="Record"/>.
/// </summary>
public sealed class LocalPricing : IPricingService
{
    private const int LongestRecord = 500;

    public event Action<IReadOnlyList<string>>? WallsChanged;

    /// <summary>The latest notices, such as "Balance Coins 500".</summary>
    public List<string> Record { get; } = [];

    public void Start(PricingSession session) => Tell("Start", session);

    public void EndSession()
    {
        Tell("Stop");
        WallsChanged?.Invoke([]);
    }

    public void Tell(string notice, params object[] details)
    {
        if (Record.Count == LongestRecord) Record.RemoveAt(0);
        Record.Add(string.Join(
            ' ', details.Select(detail => Convert.ToString(detail, CultureInfo.InvariantCulture)).Prepend(notice)));
    }

    public IReadOnlyList<string> GetWalls() => ScientificRevenueServerData.GetAds();

    public IReadOnlyList<PaymentWallSlot> GetSlots(string adKey) => ScientificRevenueServerData.GetSlots(adKey);
}
