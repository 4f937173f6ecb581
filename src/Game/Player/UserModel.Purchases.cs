namespace orvel.game;

// What the player paid real money for.
public sealed partial class UserModel
{
    private const int AdsLevel = 50;
    private const int AdsLevel1 = 114;

    private readonly List<PurchaseRecord> _purchaseRecords = [];

    /// <summary>Paid before level 50.</summary>
    public bool adsPaid { get; set; }

    /// <summary>Paid before level 114.</summary>
    public bool adsPaid1 { get; set; }

    /// <summary>The awards of this payment have arrived.</summary>
    public bool HasReceipt(string receipt) => receipt.Length > 0 && _purchaseRecords.Exists(record => record.Receipt == receipt);

    public void AddPurchaseRecord(IAPItem item, string receipt = "")
    {
        _purchaseRecords.Add(new(item, CurrMaxLevel + 1) { Receipt = receipt });
        EventManager.ExecuteEvent(PurchaseRecord.PurchaseRecordUpdateEvent);
    }

    public bool HasPurchased() => _purchaseRecords.Count > 0;

    /// <summary>The key of the dearest product bought between two times, the first of equal ones.</summary>
    public string? GetExpensivestPurchaseRecord(int startTime, int endTime) =>
        _purchaseRecords.Where(record => record.Time >= startTime && record.Time <= endTime)
            .MaxBy(record => record.Price)?.IapKey;

    /// <summary>Cents spent between two times.</summary>
    public int GetPurchaseRMCount(int startTime, int endTime) =>
        _purchaseRecords.Where(record => record.Time >= startTime && record.Time <= endTime).Sum(record => record.Price);

    /// <summary>When this product was last bought; -1 for never.</summary>
    public int GetPurchaseKeyLastTime(string iapKey) =>
        (int)(_purchaseRecords.Where(record => record.IapKey == iapKey).Max(record => (long?)record.Time) ?? -1);

    public bool UserPaidBeforeLevel(int level) => _purchaseRecords.Exists(record => record.Level < level);

    /// <summary>Notes that the player pays now.</summary>
    public void userPaid() => adsPaid |= CurrMaxLevel + 1 < AdsLevel;

    public void userPaid1() => adsPaid1 |= CurrMaxLevel + 1 < AdsLevel1;
}
