using System.Globalization;

namespace orvel.game;

/// <summary>What the live events keep, each run under its own id, for good. It belongs to this machine.</summary>
public sealed class ActivityUserDataModel : IDataModel
{
    /// <summary>Where a record keeps its definition: the server forgets a run when it ends, and a prize or a letter may still be due.</summary>
    public const string DefinitionKey = "definition";

    /// <summary>Where the record of a race keeps the rivals, which are most of it.</summary>
    public const string RivalsKey = "npcData";

    private UserModel? _user;

    public CustomJSONObject Data { get; private set; } = CustomJSONObject.CreateDict();

    public string GetMainKey() => "activityData";

    public int GetPriority() => 2;

    public void SetUserModel(UserModel user) => _user = user;

    public void ChangeUID()
    {
    }

    public CustomJSONObject? GetActivityData(string activityId) => Data.Get(activityId) is { isDict: true } record ? record : null;

    public CustomJSONObject? GetActivityData(int activityId) => GetActivityData(KeyOf(activityId));

    /// <summary>
    /// Records are kept for ever, and saved each time. Those of runs that are over lose their rivals, whatever is nothing, and, unless
    /// it was the last of its event, their definition: nobody asks for them again. A run that is over before its time was shown by a
    /// clock that was ahead: it is forgotten, and comes again.
    /// </summary>
    public void TrimHistory()
    {
        foreach (var (id, _) in Data.dict!.Where(run => run.Value is { } record && IsOver(record) && IsStillToCome(record)).ToList()) Data.Remove(id);
        var over = Data.dict!.Values.OfType<CustomJSONObject>().Where(IsOver).ToList();
        foreach (var record in over)
        {
            record.Remove(RivalsKey);
            foreach (var (key, _) in record.dict!.Where(field => IsNothing(field.Value)).ToList()) record.Remove(key);
        }

        var defined = over.Where(record => record.Get(DefinitionKey) is { isDict: true }).ToLookup(record => record.Get(DefinitionKey)!);
        foreach (var runs in defined.GroupBy(run => ActivityConfig.TypeOf(run.Key)))
        {
            foreach (var run in runs.OrderByDescending(run => run.Key.GetLong("startAt", 0)).Skip(1)) run.Single().Remove(DefinitionKey);
        }
    }

    /// <summary>Takes in the state of the events that run. A visited home's document gets nothing of ours.</summary>
    public void RefreshRecords()
    {
        if (_user is not { CurrUser: true }) return;
        foreach (var controller in ActivityManager.Instance.Controllers.Values)
        {
            if (controller.GetConfig() is not { } config || controller.GetUserModel()?.SerializeToJson() is not { } record) continue;
            record.Set(DefinitionKey, config.SerializeToJson());
            Data.Set(KeyOf(config.Id), record);
        }
    }

    /// <summary>A run's letter comes on a later day than its end.</summary>
    public void ForgetFuture(long now)
    {
        foreach (var record in Data.dict!.Values.OfType<CustomJSONObject>().Where(record => record.isDict))
        {
            if (record.GetBool("isClosed", false)) record.Set("lastRefreshTime", Math.Min(record.GetLong("lastRefreshTime", 0), now));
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
        record.isDict && record.GetBool("isClosed", false) && record.GetBool("isCloseCutsceneFinished", false);

    /// <summary>Who has had its prizes doesn't get them again, and a letter that is still owed comes first.</summary>
    private static bool IsStillToCome(CustomJSONObject record) =>
        record.Get(DefinitionKey) is { isDict: true } definition && definition.GetLong("startAt", 0) > TimeUtil.GetUTCTimestamp(true)
        && !record.GetBool("isCompleted", false)
        && (record.GetBool("hasSentMail", false) || LiveEvent.All.All(each => each.Type != ActivityConfig.TypeOf(definition) || each.ClosingMail.Length == 0));

    private static string KeyOf(int activityId) => activityId.ToString(CultureInfo.InvariantCulture);
}
