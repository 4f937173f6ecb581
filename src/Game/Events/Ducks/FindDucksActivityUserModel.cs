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

    public override void ForgetFuture(long now) => lastPutDucksTime = Math.Min(lastPutDucksTime, now);

    protected override void KeepFields(SavedFields saved)
    {
        base.KeepFields(saved);
        ducksCount = saved.Keep("ducksCount", ducksCount);
        ducksCache = saved.Keep("ducksCache", ducksCache);
        awardReceivedCount = saved.Keep("awardReceivedCount", awardReceivedCount);
        lastPutDucksTime = saved.Keep("lastPutDucksTime", lastPutDucksTime);
        isOncePlayedLevel = saved.Keep("isOncePlayedLevel", isOncePlayedLevel);
        ducksCountOneDay = saved.Keep("ducksCountOneDay", ducksCountOneDay);
        hasAlertedMaxDuckCount = saved.Keep("hasAlertedMaxDuckCount", hasAlertedMaxDuckCount);
    }
}
