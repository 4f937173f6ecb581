namespace orvel.game;

/// <summary>A purchase that the store has been paid for.</summary>
/// <param name="Receipt">Tells it from every other. The player's document keeps it together with the awards.</param>
/// <param name="IapId">The store's id of the product.</param>
/// <param name="Awards">What it brought when it was paid: the saving pot may hold something else by the time of delivery.</param>
public sealed record PaidPurchase(string Receipt, string IapId, IReadOnlyList<SystemAwardItem> Awards)
{
    /// <summary>A payment that has just come in.</summary>
    public PaidPurchase(string iapId)
        : this(Guid.NewGuid().ToString("N"), iapId, [.. AwardsOf(iapId).Select(award => new SystemAwardItem(award))])
    {
    }

    /// <summary>Older lists hold only the product's id.</summary>
    public static PaidPurchase Read(string receipt, CustomJSONObject json)
    {
        if (!json.isDict) return new(receipt, json.s, AwardsOf(json.s));
        var id = json.GetString("iapId", "");
        return new(receipt, id, SystemAwardItem.ReadList(json.Get("awards")) is { Length: > 0 } awards ? awards : AwardsOf(id));
    }

    public CustomJSONObject SerializeToJson()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("iapId", IapId);
        json.Add("awards", Awards.WriteList(award => award.SerializeToJson()));
        return json;
    }

    private static IReadOnlyList<SystemAwardItem> AwardsOf(string iapId) =>
        IAPConfig.Current.GetIAPItemByID(iapId)?.awardItems ?? [];
}
