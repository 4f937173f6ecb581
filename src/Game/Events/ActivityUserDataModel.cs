using System.Globalization;

namespace orvel.game;

/// <summary>What the live events keep, each run under its own id, for good. It belongs to this machine.</summary>
public sealed class ActivityUserDataModel : IDataModel
{
    /// <summary>
    /// Where a record keeps its definition: the server forgets a run when it ends, and a prize or a letter may still be due.
    /// </summary>
    public const string DefinitionKey = "definition";

    /// <summary>Where the record of a race keeps the rivals, which are most of it.</summary>
    public const string RivalsKey = "npcData";

    public const string StylesKey = "prizeStyles";

    private UserModel? _user;

    public CustomJSONObject Data { get; private set; } = CustomJSONObject.CreateDict();

    public string GetMainKey() => "activityData";

    public int GetPriority() => 2;

    public void SetUserModel(UserModel user) => _user = user;

    public void ChangeUID()
    {
    }

    public CustomJSONObject? GetActivityData(string activityId) =>
        Data.Get(activityId) is { isDict: true } record ? record : null;

    public CustomJSONObject? GetActivityData(int activityId) => GetActivityData(KeyOf(activityId));

    /// <summary>
    /// Records are kept for ever, and saved each time. Those of runs that are over lose their rivals and styles, whatever is
    /// nothing, and, unless it was the last of its event, their definition: nobody asks for them again.
    /// </summary>
    public void TrimHistory()
    {
        var over = Data.dict!.Values.OfType<CustomJSONObject>().Where(IsOver).ToList();
        foreach (var record in over)
        {
            record.Remove(RivalsKey);
            record.Remove(StylesKey);
            foreach (var (key, _) in record.dict!.Where(field => IsNothing(field.Value)).ToList()) record.Remove(key);
        }

        var defined =
            over.Where(record => record.Get(DefinitionKey) is { isDict: true }).ToLookup(record => record.Get(DefinitionKey)!);
        foreach (var runs in defined.GroupBy(run => ActivityConfig.TypeOf(run.Key)))
        {
            foreach (var run in runs.OrderByDescending(run => run.Key.GetLong("startAt", 0)).Skip(1))
            {
                run.Single().Remove(DefinitionKey);
            }
        }
    }

    /// <summary>
    /// Lets the runs begin again that a wrong clock has closed before their time, which has come now. What was counted stays.
    /// </summary>
    public void ReopenRuns()
    {
        var now = TimeUtil.GetUTCTimestamp(true);
        foreach (var record in Data.dict!.Values.OfType<CustomJSONObject>()
            .Where(record => record.isDict && WasClosedEarly(record)))
        {
            var run = record.Get(DefinitionKey)!;
            if (!ActivityConfig.HasBegun(run) || run.GetLong("endAt", 0) <= now) continue;
            foreach (var mark in (string[])["isClosed", "isCloseCutsceneFinished", "hasSentMail"]) record.Set(mark, false);
            record.Set("startTime", 0L);
        }
    }

    /// <summary>Takes in the state of the events that run. A visited home's document gets nothing of ours.</summary>
    public void RefreshRecords()
    {
        if (_user is not { CurrUser: true }) return;
        foreach (var controller in ActivityManager.Instance.Controllers.Values)
        {
            if (controller.GetConfig() is not { } config || controller.GetUserModel()?.SerializeToJson() is not { } record)
            {
                continue;
            }

            record.Set(DefinitionKey, config.SerializeToJson());
            Data.Set(KeyOf(config.Id), record);
        }
    }

    /// <summary>A run's letter comes on a later day than its end.</summary>
    public void ForgetFuture(long now)
    {
        foreach (var record in Data.dict!.Values.OfType<CustomJSONObject>().Where(record => record.isDict))
        {
            if (record.GetBool("isClosed", false))
            {
                record.Set("lastRefreshTime", Math.Min(record.GetLong("lastRefreshTime", 0), now));
            }
        }

        if (_user is { CurrUser: true }) ActivityManager.Instance.ForgetFuture(now);
    }

    public CustomJSONObject SerializeToJson(UserDataSerializeType type)
    {
        if (type != UserDataSerializeType.Local) return CustomJSONObject.CreateDict();
        RefreshRecords();

        // Another thread writes the file. It must not see a prize marked as paid that the rest of the document does not hold yet.
        return Data.Clone()!;
    }

    public void DeserializeFromJson(CustomJSONObject? json, UserDataDeserializeType type)
    {
        if (type == UserDataDeserializeType.Local && json is { isDict: true }) Data = json;
    }

    public void Reset()
    {
        if (_user is { CurrUser: true }) Data = CustomJSONObject.CreateDict();
    }

    private static bool IsNothing(CustomJSONObject? value) => value?.o is null or false or 0L or 0 or 0d or 0f or "";

    private static bool IsOver(CustomJSONObject record) =>
        record.isDict
            && record.GetBool("isClosed", false)
            && record.GetBool("isCloseCutsceneFinished", false)
            && !WasClosedEarly(record);

    /// <summary>
    /// Before it had begun, since the clock was wrong then or is wrong now. Who has had its last prize is through with it.
    /// </summary>
    private static bool WasClosedEarly(CustomJSONObject record) =>
        record.Get(DefinitionKey) is { isDict: true } run && record.GetLong("lastRefreshTime", 0) < run.GetLong("startAt", 0)
        && record.GetBool("isClosed", false) && !record.GetBool("isCompleted", false);

    private static string KeyOf(int activityId) => activityId.ToString(CultureInfo.InvariantCulture);
}
