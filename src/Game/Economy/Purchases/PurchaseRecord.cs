namespace orvel.game;

/// <summary>Something that the player paid for with real money.</summary>
/// <param name="Time">UTC seconds.</param>
/// <param name="Level">The level that the player was about to play.</param>
/// <param name="Price">In cents.</param>
/// <param name="IapId">The store's id of the product.</param>
/// <param name="IapKey">The game's key of it.</param>
public sealed record PurchaseRecord(long Time, int Level, int Price, string IapId, string IapKey)
{
    public const string PurchaseRecordUpdateEvent = "PurchaseRecordUpdate";

    public PurchaseRecord(IAPItem item, int level)
        : this(TimeUtil.GetUTCTimestamp(true), level, (int)item.defaultPrice, item.iapID, item.iapKey)
    {
    }

    public PurchaseRecord(CustomJSONObject json)
        : this(json.GetLong("time", 0), json.GetInt("level", 0), json.GetInt("price", 0), json.GetString("iapId", ""),
            json.GetString("iapKey", "")) => Receipt = json.GetString("receipt", "");

    /// <summary>Tells this payment from every other, so that it is delivered once; empty in older saves.</summary>
    public string Receipt { get; init; } = "";

    public CustomJSONObject SerializeToJson()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("time", Time);
        json.Add("level", Level);
        json.Add("price", Price);
        json.Add("iapId", IapId);
        json.Add("iapKey", IapKey);
        if (Receipt.Length > 0) json.Add("receipt", Receipt);
        return json;
    }
}
