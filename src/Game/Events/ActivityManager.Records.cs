namespace orvel.game;

/// <content>What is still owed from runs that began before this start of the program, or that are over.</content>
public sealed partial class ActivityManager
{
    /// <summary>A copy of the state of the last run that the player saw open and that is over.</summary>
    public T? GetLastCloseUserModel<T>(ActivityType type) where T : ActivityUserModel, new()
    {
        if (LastClosedRun(type) is not var (_, record)) return null;
        var state = new T();
        state.DeserializeFromJson(record.Clone());
        return state;
    }

    private (int Id, CustomJSONObject Record)? LastClosedRun(ActivityType type)
    {
        foreach (var id in _confDataModel.Definitions
            .Where(definition => ActivityConfig.TypeOf(definition) == type && ActivityConfig.HasBegun(definition))
            .OrderByDescending(definition => definition.GetLong("startAt", 0))
            .ThenByDescending(ActivityConfig.IdOf).Select(ActivityConfig.IdOf))
        {
            if (_userDataModel?.GetActivityData(id) is { } record
                && record.GetBool("isClosed", false)
                && record.GetBool("isOpenCutsceneTriggered", false))
                return (id, record);
        }

        return null;
    }

    private void RefreshRecords() => _userDataModel?.RefreshRecords();

    /// <summary>
    /// Makes every run that began known again, and returns those that go on: of each event the last one, unless it has said
    /// goodbye.
    /// </summary>
    private List<CustomJSONObject> RestoreRuns()
    {
        var last = new Dictionary<ActivityType, CustomJSONObject>();
        foreach (var record in (_userDataModel?.Data.dict?.Values.OfType<CustomJSONObject>() ?? [])
            .Where(record => record.isDict))
        {
            if (record.Get(ActivityUserDataModel.DefinitionKey) is not { isDict: true } definition
                || ActivityConfig.TypeOf(definition) is not { } type)
            {
                continue;
            }

            // One that never began is asked for again.
            if (record.GetLong("startTime", 0) == 0) continue;
            Admit(type);
            _confDataModel.Data.Add(definition);
            if (!last.TryGetValue(type, out var other) || Recency(record).CompareTo(Recency(other)) >= 0) last[type] = record;
        }

        // One that owes its closing scene is opened again; it closes at its first tick, and plays it.
        var unfinished =
            last.Values.Where(
                record => !record.GetBool("isClosed", false) || !record.GetBool("isCloseCutsceneFinished", false)).ToList();
        foreach (var record in unfinished) record.Set("isClosed", false);
        return [.. unfinished.Select(record => record.Get(ActivityUserDataModel.DefinitionKey)!)];

        // After a wrong clock, a run that is over may seem later than the one that goes on.
        static (bool, long) Recency(CustomJSONObject record) =>
            (!record.GetBool("isClosed", false), record.GetLong("lastRefreshTime", 0));
    }

    /// <summary>Sends each event's letter once, on a later day than the one on which it ended.</summary>
    private void CheckDelayOperations()
    {
        RefreshRecords();
        if (GameManager.Instance.User?.CurrentMap.IsHome() != true) return;
        foreach (var each in LiveEvent.All.Where(each => each.ClosingMail.Length > 0))
        {
            if (LastClosedRun(each.Type) is not var (id, record) || record.GetBool("hasSentMail", false)
                || !TimeManager.Instance.IsCrossDayLocal(record.GetLong("lastRefreshTime", 0), false)) continue;
            MailManager.current.AddLocalMail(each.ClosingMail);
            record.Set("hasSentMail", true);
            if (GetController(each.Type) is { } ended && ended.GetConfig()?.Id == id) ended.GetUserModel()?.hasSentMail = true;
        }
    }
}
