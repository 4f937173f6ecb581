namespace orvel.game;

/// <summary>How the purchase of a product ended.</summary>
/// <param name="exitEvent">Asked with the parameter when the box goes; true lets it leave quietly.</param>
public sealed record PurchasePromptBoxInfo(
    VaxoPurchaseResult type, IAPItem? item, Func<object?, bool>? exitEvent = null, object? parameter = null)
{
    public PurchasePromptBoxInfo(
        VaxoPurchaseResult type, string iapId, Func<object?, bool>? eEvent = null, object? parameter = null)
        : this(type, IAPConfig.Current.GetIAPItemByID(iapId), eEvent, parameter)
    {
    }

    private readonly PaidPurchase? _paid = item == null ? null : VaxoPurchaseManager.Instance?.Owed(item.iapID);

    /// <summary>The payment that a success stands for; empty where the store had no part in it.</summary>
    public string Receipt => _paid?.Receipt ?? "";

    public IReadOnlyList<SystemAwardItem> Awards => _paid?.Awards ?? item?.awardItems ?? [];
}
