namespace orvel.game;

/// <summary>A product that the dynamic prices may offer.</summary>
public sealed class SRIAP(CustomJSONObject row) : IAPItem(row.GetString("IapKey", ""), row, "Contents")
{
    /// <summary>Seconds that an offer of it stays open.</summary>
    public const int DurationTime = 3600;

    private PaymentWallSlot? _slot;

    /// <summary>Seconds until the next offer, such as "3600~7200".</summary>
    public string IntervalTime { get; } = row.GetString("IntervalTime", "");

    public int Position => _slot?.Position ?? 0;

    public int Badge => int.TryParse(_slot?.Badge, out var badge) ? badge : 0;

    public string OriginalPrice => _slot?.PreDiscountPrice ?? "";

    public void SetSrData(PaymentWallSlot slot) => _slot = slot;
}
