namespace orvel.game;

/// <summary>How many levels the player won today, and on the last day with any win.</summary>
public sealed class DailyPassLevelCountUserModel : IDataModel
{
    private int lastDailyPassLevelCount;
    private int currDailyPassLevelCount;
    private long currDailyPassLevelCheckTime;
    private long lastCheckTime;

    /// <summary>The wins of the latest earlier day that had any.</summary>
    public int DailyPassLevelCount
    {
        get
        {
            CheckCrossDay();
            return lastDailyPassLevelCount;
        }
    }

    public string GetMainKey() => "DailyPassLevelCount";

    public int GetPriority() => 2;

    public void SetUserModel(UserModel user)
    {
    }

    public void ChangeUID()
    {
    }

    public void OnPassLevel()
    {
        CheckCrossDay();
        currDailyPassLevelCount++;
    }

    /// <summary>Begins a new day where one has begun; at most once a second.</summary>
    public void CheckCrossDay()
    {
        var now = TimeUtil.GetUTCTimestamp(true);
        if (now == lastCheckTime) return;
        lastCheckTime = now;
        if (!TimeManager.Instance.IsCrossDayLocal(currDailyPassLevelCheckTime, false)) return;
        if (currDailyPassLevelCount > 0) lastDailyPassLevelCount = currDailyPassLevelCount;
        currDailyPassLevelCount = 0;
        currDailyPassLevelCheckTime = now;
    }

    /// <summary>For developers. Returns whether the text is a number.</summary>
    public bool CheatSetDailyPassLevelCount(string countText)
    {
        if (!int.TryParse(countText, out var count)) return false;
        lastDailyPassLevelCount = Math.Max(0, count);
        return true;
    }

    public void Reset()
    {
        lastDailyPassLevelCount = currDailyPassLevelCount = 0;
        currDailyPassLevelCheckTime = lastCheckTime = 0;
    }

    public CustomJSONObject? SerializeToJson(UserDataSerializeType type)
    {
        if (type != UserDataSerializeType.Local) return null;
        var json = CustomJSONObject.CreateDict();
        json.Add(nameof(lastDailyPassLevelCount), lastDailyPassLevelCount);
        json.Add(nameof(currDailyPassLevelCount), currDailyPassLevelCount);
        json.Add(nameof(currDailyPassLevelCheckTime), currDailyPassLevelCheckTime);
        return json;
    }

    public void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type)
    {
        if (type != UserDataDeserializeType.Local || json is not { isDict: true }) return;
        lastDailyPassLevelCount = json.GetInt(nameof(lastDailyPassLevelCount), 0);
        currDailyPassLevelCount = json.GetInt(nameof(currDailyPassLevelCount), 0);
        currDailyPassLevelCheckTime = json.GetLong(nameof(currDailyPassLevelCheckTime), 0);
        lastCheckTime = 0;
    }

    public override string ToString() =>
        $"lastDailyPassLevelCount = {lastDailyPassLevelCount}, currDailyPassLevelCount = {currDailyPassLevelCount}," +
        $" currDailyPassLevelCheckTime = {currDailyPassLevelCheckTime}, lastCheckTime = {lastCheckTime}";
}
