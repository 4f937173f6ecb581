namespace orvel.game;

/// <summary>How far a player is with one renovation task.</summary>
public sealed class TaskInfo(UserModel user, string id)
{
    public const string NewTaskEvent = "TaskInfoNewTask";
    public const string FinishTaskEvent = "TaskInfoFinishTask";

    public string Id { get; } = id;

    public TaskStatus Status { get; private set; }

    /// <summary>When building began, in UTC seconds; -1 before.</summary>
    public long SBuildTime { get; set; } = -1;

    /// <summary>The stars that count as paid for it.</summary>
    public int starNum { get; set; } = TaskConfig.Current.GetItem(id)?.starCost ?? 0;

    public bool IsPaid => Status >= TaskStatus.Build;

    /// <summary>Of a running build; never below 0.</summary>
    public long SecondsLeft => Math.Max(0, SBuildTime + (Item?.buildTime ?? 0) - TimeUtil.GetUTCTimestamp(true));

    /// <summary>A free build stays so until the player finishes it.</summary>
    public bool IsStillBuilding => SecondsLeft > 0 || Item is { buildFree: true };

    /// <summary>The coins that finish it now.</summary>
    public int SpeedUpCost => Item is { buildFree: true } ? 0 : CommonConfig.GetBuildTimeCost(SecondsLeft);

    private TaskItem? Item => TaskConfig.Current.GetItem(Id);

    /// <summary>
    /// Changes the status and that of all tasks that wait for this one. With events, and for the running player, everybody who
    /// cares hears of it.
    /// </summary>
    public void SetStatus(TaskStatus value, bool triggerEvent)
    {
        Status = value == TaskStatus.Build && TaskConfig.Current.GetItem(Id) is { buildTime: < 1 } ? TaskStatus.Finish : value;
        if (Status == TaskStatus.Finish)
        {
            foreach (var dependant in TaskConfig.Current.GetEffectItems(Id) ?? [])
            {
                user.GetTaskInfo(dependant).AmendmentActiveStatus(triggerEvent);
            }
        }

        if (!triggerEvent || !user.CurrUser) return;
        if (value == TaskStatus.Build) Tracker.Instance?.TrackTaskBuild(Id);
        if (Status == TaskStatus.Finish)
        {
            EventCutsceneTrigger.Current?.OnComplete(Id);
            AchievementConfig.Current.TryGotAchievementIds(user);
            if (Item is { } item) user.GetDataModel<CharacterInfoUserModel>()!.Unlock(item, true);
            else GameDebug.LogError("The TaskConfig is not exist! id : " + Id);
            EventManager.ExecuteEvent(FinishTaskEvent, Id);
        }

        if (Status == TaskStatus.Active) EventManager.ExecuteEvent(NewTaskEvent, Id);
        ModelBinder.OnPropChanged(nameof(ModelPropKey.UserTask), Id);
    }

    /// <summary>Offers the task when everything before it is finished, and takes the offer back when it is not.</summary>
    public void AmendmentActiveStatus(bool triggerEvent)
    {
        if (IsPaid || TaskConfig.Current.GetItem(Id) is not { } item) return;
        var isOpen = true;
        foreach (var before in item.activeTaskArr) isOpen &= user.GetTaskInfo(before).Status == TaskStatus.Finish;
        if (isOpen != (Status == TaskStatus.Active)) SetStatus(isOpen ? TaskStatus.Active : TaskStatus.Unactive, triggerEvent);
    }

    public CustomJSONObject SerializeToJson() => SavedFields.Write(KeepFields);

    public void DeserializeFromJson(CustomJSONObject json) => KeepFields(new(json, false));

    public override string ToString() => $"[TaskInfo: Id={Id}, TaskStatus={Status}, sBuildTime={SBuildTime}]";

    private void KeepFields(SavedFields saved)
    {
        // A stored status never takes a task back.
        saved.Keep("status", (int)Status, stored =>
            SetStatus((TaskStatus)Math.Clamp(stored, (int)Status, (int)TaskStatus.Finish), false));
        saved.Keep("starNum", starNum, stars => starNum = stars < 0 ? starNum : stars);
        if (saved.IsWriting && SBuildTime <= 0) return;
        saved.Keep("sBuildTime", SBuildTime, time => SBuildTime = TimeUtil.GetFixUTCTimestamp(time, true));
    }
}
