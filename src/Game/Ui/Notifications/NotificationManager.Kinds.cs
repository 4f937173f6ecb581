/*
 * Decides for each kind of reminder in how many seconds it is due and which text it carries.
 * GetNotificationDelaySec turns an id into its delays, an empty list where there is nothing to
 * remind of, and GetNotificationContent draws one of the keys from KeysOf. Times of day come from
 * the local clock through SecondOfDay. A new kind needs a case in both switches.
 */
namespace orvel.game;

/// <content>What there is to remind of, and when.</content>
public sealed partial class NotificationManager
{
    public const int LIFE_FULL = 10;
    public const int LOGIN_DAILY = 11;
    public const int TASK_BUILD_COMPLETE = 12;
    public const int LAUNCH_TIME = 13;
    public const int DAYS_NOT_COME_3 = 14;
    public const int DAYS_NOT_COME_7 = 15;
    public const int DAYS_NOT_COME_15 = 16;
    public const int PROMO_NEAR_FINISH = 17;
    public const int EVENT_NEAR_FINISH = 18;

    private const int Hour = 3600, Day = 24 * Hour;
    private const int Lunch = (12 * Hour) + 60;
    /// <summary>
    /// escapeNightTime stays on the same date, so 23:30 moves back by 5400 seconds but 03:00 moves
    /// on by 19 hours. It takes off less than two hours, which keeps delays of a day or more
    /// positive.
    /// </summary>
    private const int Evening = 22 * Hour;

    private static int[] WhatScheduleBeforeGame => [LOGIN_DAILY, DAYS_NOT_COME_3, DAYS_NOT_COME_7, DAYS_NOT_COME_15];

    private static int[] WhatCanScheduleDuringGame =>
        [LIFE_FULL, TASK_BUILD_COMPLETE, LAUNCH_TIME, PROMO_NEAR_FINISH, EVENT_NEAR_FINISH];

    /// <summary>One of its texts, by chance; none for an unknown id.</summary>
    public string? GetNotificationContent(int id) => KeysOf(id) is [_, ..] keys
        ? LangConfig.Current.GetLangByKey(keys[World.Chance.Int(0, keys.Length)])
        : null;

    public List<int> GetNotificationDelaySec(int id)
    {
        // Without a current user, LIFE_FULL and TASK_BUILD_COMPLETE end in the empty list.
        var user = GameManager.Instance.User is { CurrUser: true } own ? own : null;
        // With one life missing the factor in LIFE_FULL is 0 and lastEnergyCount alone is the
        // delay. LAUNCH_TIME aims at 12:01: at 11:00 that is 3660 seconds away, but from 12:00 on
        // it means tomorrow's. A promotion is told of 900 seconds before its end, so with 900 or
        // less left there is no reminder.
        return id switch
        {
            LIFE_FULL when user?.EnergyStatus is { IsFull: false } lives =>
                [lives.lastEnergyCount + (EnergyStatus.MaxEnergyTime * (EnergyStatus.MaxEnergy - lives.Energy - 1))],
            LOGIN_DAILY => [escapeNightTime(Day)],
            TASK_BUILD_COMPLETE when user != null => [
                .. user.GetTasks(TaskStatus.Build).Select(user.GetTaskInfo).Select(SecondsToBuild)],
            LAUNCH_TIME => [(SecondOfDay(0) < 12 * Hour ? Lunch : Lunch + Day) - SecondOfDay(0)],
            DAYS_NOT_COME_3 => [escapeNightTime(3 * Day)],
            DAYS_NOT_COME_7 => [escapeNightTime(7 * Day)],
            DAYS_NOT_COME_15 => [escapeNightTime(15 * Day)],
            PROMO_NEAR_FINISH when PromotionDaily.Instance.GetCurrentGiftLeftTime() - (Hour / 4) is >= 1 and var delay => [delay],
            EVENT_NEAR_FINISH => [.. ActivityManager.Instance.Controllers.Keys
                .Select(type => (int)(ActivityManager.Instance.GetTimeLeft(type) - Hour)).Where(left => left >= 1)],
            _ => [],
        };
    }

    /// <summary>From eleven to six.</summary>
    public bool IsNightTime(int delaySec) => SecondOfDay(delaySec) / Hour is < 6 or > 22;

    /// <summary>Moves a time at night to ten in the evening of the same date.</summary>
    public int escapeNightTime(int delaySec) => IsNightTime(delaySec) ? delaySec + Evening - SecondOfDay(delaySec) : delaySec;

    /// <summary>
    /// The task's id must have a row in TaskConfig.
    /// </summary>
    private static int SecondsToBuild(TaskInfo task) =>
        (int)(task.SBuildTime + TaskConfig.Current.GetItem(task.Id)!.buildTime - TimeUtil.GetUTCTimestamp(true));

    private static string[] KeysOf(int id) => id switch
    {
        LIFE_FULL => ["notification_fullEnergy1", "notification_fullEnergy2", "notification_fullEnergy3"],
        LOGIN_DAILY => ["notification_login1", "notification_login2"],
        TASK_BUILD_COMPLETE => ["notification_build1", "notification_build2"],
        LAUNCH_TIME => ["notification_lunchtime1", "notification_lunchtime2"],
        DAYS_NOT_COME_3 => ["notification_3daysnotcome"],
        DAYS_NOT_COME_7 => ["notification_7daysnotcome"],
        DAYS_NOT_COME_15 => ["notification_15daysnotcome"],
        PROMO_NEAR_FINISH => ["notification_promonearfinish1", "notification_promonearfinish2"],
        EVENT_NEAR_FINISH => ["notification_eventnearfinish1", "notification_eventnearfinish2"],
        _ => [],
    };

    /// <summary>
    /// Wraps at midnight: at 23:00 a delay of 7200 gives 3600, one in the morning.
    /// </summary>
    private int SecondOfDay(int delaySec) => (int)World.Clock.LocalNow.AddSeconds(delaySec).TimeOfDay.TotalSeconds;
}
