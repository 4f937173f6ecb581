namespace orvel.game;

/// <summary>What a run of the ducks keeps.</summary>
public sealed class FindDucksActivityUserModel : ActivityUserModel
{
    public int ducksCount { get; set; }

    /// <summary>Ducks that are won, but have not been counted and paid for yet.</summary>
    public int ducksCache { get; set; }

    public int awardReceivedCount { get; set; }

    /// <summary>When the ducks last hid anew, in Unix seconds.</summary>
    public long lastPutDucksTime { get; set; }

    public bool isOncePlayedLevel { get; set; }
    public int ducksCountOneDay { get; set; }
    public bool hasAlertedMaxDuckCount { get; set; }

    /// <summary>The ducks towards the next award.</summary>
    public int Progress => ducksCount - (FindDucksActivityController.REWARD_DUCK_COUNT * awardReceivedCount);

    public bool IsDayFull => ducksCountOneDay >= FindDucksActivityController.MAX_DUCK_COUNT_ONE_DAY;

    public override void Reset() => DeserializeFromJson(CustomJSONObject.CreateDict());

    public override CustomJSONObject SerializeToJson()
    {
        base.SerializeToJson();
        data.Set("ducksCount", ducksCount);
        data.Set("ducksCache", ducksCache);
        data.Set("awardReceivedCount", awardReceivedCount);
        data.Set("lastPutDucksTime", lastPutDucksTime);
        data.Set("isOncePlayedLevel", isOncePlayedLevel);
        data.Set("ducksCountOneDay", ducksCountOneDay);
        data.Set("hasAlertedMaxDuckCount", hasAlertedMaxDuckCount);
        return data;
    }

    public override void DeserializeFromJson(CustomJSONObject? json)
    {
        base.DeserializeFromJson(json);
        ducksCount = data.GetInt("ducksCount", 0);
        ducksCache = data.GetInt("ducksCache", 0);
        awardReceivedCount = data.GetInt("awardReceivedCount", 0);
        lastPutDucksTime = data.GetLong("lastPutDucksTime", 0);
        isOncePlayedLevel = data.GetBool("isOncePlayedLevel", false);
        ducksCountOneDay = data.GetInt("ducksCountOneDay", 0);
        hasAlertedMaxDuckCount = data.GetBool("hasAlertedMaxDuckCount", false);
    }
}
