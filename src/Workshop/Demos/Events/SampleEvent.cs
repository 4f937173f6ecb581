namespace orvel.game;

/// <summary>Events for demos and small tests, which have no home and no server.</summary>
public static class SampleEvent
{
    private const int Seconds = 50 * 3600;

    /// <summary>A run that has begun and been opened, with two days to go.</summary>
    public static T Run<T>(ActivityType type) where T : class, IActivityController
    {
        var events = ActivityManager.Instance;
        var now = TimeUtil.GetUTCTimestamp(true);
        var controller =
            events.GetController<T>(type, true) ?? throw new ArgumentException($"{type} has no controller of this class.");
        controller.Init();
        controller.SetConfigData(
            CustomJSON.Deserialize(
                $$"""{"type":"{{type}}","activityID":{{(int)type}},"startAt":{{now}},"endAt":{{now + Seconds}},"duration":-1}""",
                false));
        controller.SetUserModelData(
            CustomJSON.Deserialize(
                $$"""{"startTime":{{now}},"lastRefreshTime":{{now}},"timeLeft":{{Seconds}},"isOpenCutsceneTriggered":true,"""
                    + $$""" "isOpenCutsceneFinished":true}""", false),
            now);
        return controller;
    }
}
