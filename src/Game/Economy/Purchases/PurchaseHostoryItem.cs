namespace orvel.game;

/// <summary>One purchase in the older list.</summary>
/// <param name="IAPId">The store's id of the product.</param>
/// <param name="price">In cents.</param>
/// <param name="time">UTC seconds.</param>
/// <param name="level">The level that the player was at.</param>
public readonly record struct PurchaseHostoryItem(string IAPId, int price, int time, int level, int grade = 1)
{
    /// <summary>A purchase made now, at the store's price; 0 without a store.</summary>
    public PurchaseHostoryItem(string IapId)
        : this(IapId, (int)((decimal)(VaxoPurchaseManager.Instance?.PriceDoubleOfItem(IapId) ?? 0) * 100),
            (int)TimeUtil.GetUTCTimestamp(), GameManager.Instance.User?.LevelStatus.Level ?? 0)
    {
    }

    public static PurchaseHostoryItem DeserializeFromJson(CustomJSONObject json) => new(
        json.GetString("IAPId", ""), json.GetInt("price", 0), json.GetInt("time", 0),
        json.GetInt("level", 0), json.GetInt("grade", 0));

    public CustomJSONObject SerializeToJson()
    {
        var json = CustomJSONObject.CreateDict();
        json.Add("price", price);
        json.Add("time", time);
        json.Add("level", level);
        json.Add("IAPId", IAPId);
        json.Add("grade", grade);
        return json;
    }
}
