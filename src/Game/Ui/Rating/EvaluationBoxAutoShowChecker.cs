namespace orvel.game;

/// <summary>Watches the player's progress for a good moment to ask for a rating. There is one for the whole run.</summary>
public sealed class EvaluationBoxAutoShowChecker
{
    public const int LEVEL_FLAG = 47, HOURS_FLAG = 20;
    public const string TRIGGER_TASK = "T_BedroomTakeanap";

    /// <summary>
    /// Comes with the key of the area's name. No scene sends it: each room of the story would ask anew.
    /// </summary>
    public const string RoomCompletedEvent = "RoomCompleted";

    public EvaluationBoxAutoShowChecker()
    {
        ModelBinder.BindProp(nameof(ModelPropKey.UserLevel), HandleLevelFinished);
        EventManager.RegisterEvent<string>(TaskInfo.FinishTaskEvent, HandleTaskFinished);
        EventManager.RegisterEvent<string>(RoomCompletedEvent, HandleRoomFinished);
    }

    /// <summary>It watches from the first time that it is asked for.</summary>
    public static EvaluationBoxAutoShowChecker Current => World.Current.Single<EvaluationBoxAutoShowChecker>();

    private static UserModel? User => GameManager.Instance?.User;

    public static bool HasPlayedGameForCertainHours() =>
        User is { } user && TimeUtil.GetUTCTimestamp(true) - user.InstallTime > HOURS_FLAG * 3600;

    /// <summary>Opens the box if it is due.</summary>
    public bool ShouldPopupBox()
    {
        if (User?.RateStatus is not { NeedPopUpBox: true } status) return false;
        status.NeedPopUpBox = status.TriggerOnAnyTaskFinished = false;
        PopupPanelManager.Current?.ShowEvaluationBox();
        return true;
    }

    private static void MakeDue(bool isGoodMoment)
    {
        if (isGoodMoment && HasPlayedGameForCertainHours() && User!.RateStatus is { Times: < 1 } status)
        {
            status.NeedPopUpBox = true;
        }
    }

    private static void HandleLevelFinished(object? value)
    {
        if (User is { CurrMaxLevel: LEVEL_FLAG } user) user.RateStatus.TriggerOnAnyTaskFinished = true;
    }

    private static void HandleTaskFinished(string task) =>
        MakeDue(task == TRIGGER_TASK || User?.RateStatus.TriggerOnAnyTaskFinished == true);

    private static void HandleRoomFinished(string areaKey) => MakeDue(areaKey != "Name.Entrance");
}
