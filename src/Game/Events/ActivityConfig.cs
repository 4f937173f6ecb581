namespace orvel.game;

/// <summary>One run of an event as the server defines it. Times are Unix seconds.</summary>
public class ActivityConfig
{
    private CustomJSONObject? _data;

    public int Id { get; private set; }

    /// <summary>The name of an <see cref="ActivityType"/>.</summary>
    public string Type { get; set; } = "";

    public long OpenTime { get; private set; }

    /// <summary>The first second in which a run may no longer begin.</summary>
    public long CloseTime { get; private set; }

    /// <summary>Minutes from the player's own start; negative lasts until <see cref="CloseTime"/>.</summary>
    public int Duration { get; private set; }

    public int Level { get; private set; }

    public CustomJSONObject? Furnitures { get; private set; }

    public IReadOnlyList<string> Tasks { get; private set; } = [];

    public IReadOnlyList<string> UnlockCharacters { get; private set; } = [];

    public IReadOnlyList<string> UnlockFunFacts { get; private set; } = [];

    /// <summary>The event that a definition names; none for a name that this version does not know.</summary>
    public static ActivityType? TypeOf(CustomJSONObject definition) =>
        definition.GetString("type", "") is var name && Enum.IsDefined(typeof(ActivityType), name)
            ? Enum.Parse<ActivityType>(name)
            : null;

    public static int IdOf(CustomJSONObject definition) => definition.GetInt("activityID", 0);

    /// <summary>Its window has opened, by the device's clock.</summary>
    public static bool HasBegun(CustomJSONObject run) => run.GetLong("startAt", 0) <= TimeUtil.GetUTCTimestamp(true);

    /// <summary>The player has come far enough for it, and knows whom he meets in it.</summary>
    public bool IsOpenTo(UserModel? user) =>
        user != null && user.CurrMaxLevel >= Level && Tasks.All(id => user.GetTaskInfo(id).Status == TaskStatus.Finish);

    public bool IsOpenAt(long time) => OpenTime <= time && time < CloseTime;

    public virtual void DeserializeFromJson(CustomJSONObject? data)
    {
        if (data is null) return;
        _data = data;
        Id = IdOf(data);
        Type = data.GetString("type", "");
        Level = data.GetInt("level", 0);
        OpenTime = data.GetLong("startAt", 0);
        CloseTime = data.GetLong("endAt", 0);
        Duration = data.GetInt("duration", 0);
        Furnitures = data.Get("furniture");
        Tasks = Ids("task");
        UnlockCharacters = Ids("unlockCharacters");
        UnlockFunFacts = Ids("unlockFunFacts");

        string[] Ids(string key) => data.GetString(key, "") is { Length: > 0 } text ? text.Split(',') : [];
    }

    public virtual CustomJSONObject SerializeToJson()
    {
        _data ??= CustomJSONObject.CreateDict();
        _data.Set("activityID", Id);
        _data.Set("type", Type);
        _data.Set("level", Level);
        _data.Set("startAt", OpenTime);
        _data.Set("endAt", CloseTime);
        _data.Set("duration", Duration);
        _data.Set("furniture", Furnitures);
        _data.Set("task", string.Join(',', Tasks));
        _data.Set("unlockCharacters", string.Join(',', UnlockCharacters));
        _data.Set("unlockFunFacts", string.Join(',', UnlockFunFacts));
        return _data;
    }
}
