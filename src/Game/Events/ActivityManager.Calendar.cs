namespace orvel.game;

/// <content>From the server's answers to controllers.</content>
public sealed partial class ActivityManager
{
    private readonly ActivityConfigDataModel _confDataModel = new();
    private ActivityUserDataModel? _userDataModel;

    /// <summary>How each event's controller is made. A definition of a type without an entry starts nothing.</summary>
    public Dictionary<ActivityType, Func<IActivityController?>> Factory { get; } =
        LiveEvent.All.Where(each => each.IsAdmitted)
            .ToDictionary(each => each.Type, each => (Func<IActivityController?>)each.CreateController);

    /// <summary>The runs that this machine knows; they go with the next request for ids.</summary>
    public CustomJSONObject ClientActivityIDs { get; private set; } = CustomJSONObject.CreateList();

    public ActivityConfigDataModel GetActivityConfigDataModel() => _confDataModel;

    public ActivityUserDataModel? GetActivityUserModel() => _userDataModel;

    /// <summary>From now on definitions of this type start it.</summary>
    public void Admit(ActivityType type)
    {
        if (LiveEvent.All.FirstOrDefault(each => each.Type == type) is { } known) Factory.TryAdd(type, known.CreateController);
    }

    public IActivityController? GetController(ActivityType type, bool autoCreate = false)
    {
        if (Controllers.TryGetValue(type, out var known)) return known;
        return autoCreate && Factory.GetValueOrDefault(type)?.Invoke() is { } made ? Controllers[type] = made : null;
    }

    /// <summary>
    /// Closes the runs that the server no longer lists, and returns the ids whose definitions are still to be asked for.
    /// </summary>
    public IReadOnlyList<int> OnResponseActivityList(IEnumerable<CustomJSONObject?> orgActivityIDs)
    {
        var newest = new Dictionary<ActivityType, int>();
        foreach (var listed in orgActivityIDs.OfType<CustomJSONObject>().OrderBy(ActivityConfig.IdOf))
        {
            if (ActivityConfig.TypeOf(listed) is { } type) newest[type] = ActivityConfig.IdOf(listed);
        }

        var known = new HashSet<int>();
        foreach (var definition in _confDataModel.Definitions)
        {
            if (ActivityConfig.TypeOf(definition) is not { } type) continue;
            var id = ActivityConfig.IdOf(definition);
            known.Add(id);
            if (newest.TryGetValue(type, out var current) && current == id) continue;
            if (GetController(type) is { } running
                && running.GetConfig()?.Id == id
                && running.GetActivityStatus() != ActivityStatus.Closed)
                running.Close(true);
        }

        RefreshRecords();
        return [.. newest.Values.Where(id => !known.Contains(id))];
    }

    /// <summary>Applies definitions. A server time of 0 says that they are not fresh from the server.</summary>
    public void UpdateActivitiesInfo(IEnumerable<CustomJSONObject?> activities, long serverTime)
    {
        ClientActivityIDs = CustomJSONObject.CreateList();
        if (_userDataModel == null) return;

        // A controller is about to be read from its record, which must not be older than the controller.
        RefreshRecords();
        var now = TimeUtil.GetUTCTimestamp(true);
        foreach (var definition in activities.OfType<CustomJSONObject>())
        {
            if (ActivityConfig.TypeOf(definition) is not { } type) continue;
            var isOpen = definition.GetLong("startAt", 0) <= now && now < definition.GetLong("endAt", 0);
            if (serverTime > 0 && !isOpen) continue;

            var id = ActivityConfig.IdOf(definition);
            var record = _userDataModel.GetActivityData(id);
            var isClosed = record?.GetBool("isClosed", false) == true;
            if (!isClosed) ClientActivityIDs.Add(id);
            if (isClosed || (!isOpen && record?.GetLong("startTime", 0) == 0))
            {
                Controllers.Remove(type);
            }
            else if (GetController(type, true) is { } controller)
            {
                controller.Init();
                controller.SetConfigData(definition);
                controller.SetUserModelData(record, serverTime);
            }
        }

        RefreshRecords();
    }

    private void RequestActivityList() => GameServerHelper.Instance.GetVaildActivityIDs(ClientActivityIDs, listed =>
    {
        var unknown = CustomJSONObject.CreateList();
        foreach (var id in OnResponseActivityList(listed)) unknown.Add(id);
        if (unknown.count > 0) GameServerHelper.Instance.GetActivityInfo(unknown, OnDefinitions);
    });

    private void OnDefinitions(List<CustomJSONObject?> activities, long serverTime)
    {
        UpdateActivitiesInfo(activities, serverTime);

        // One whose window has not opened yet stays unknown, so that it is asked for again.
        var now = TimeUtil.GetUTCTimestamp(true);
        foreach (var definition in activities.OfType<CustomJSONObject>().Where(each => each.GetLong("startAt", 0) <= now))
        {
            if (_confDataModel.Definitions.All(known => ActivityConfig.IdOf(known) != ActivityConfig.IdOf(definition)))
                _confDataModel.Data.Add(definition);
        }
    }
}
