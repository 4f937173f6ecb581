/*
 * Keeps a time-ordered log of pending reminders beside the alarms handed to Device, and saves that
 * log to a file. OnCreated reads the file and then listens for pausing and quitting. Leaving the
 * game and logging in both go through Reschedule, which swaps the reminders of a set of ids for
 * new ones and saves. New reminders pass ScheduleLocalNotification, which compares them with their
 * neighbours in the log, so _logs has to stay sorted by TimeSec.
 */
namespace orvel.game;

/// <summary>Reminds a player who is away: never at night, and never twice in half an hour.</summary>
public sealed partial class NotificationManager : Singleton<NotificationManager>
{
    private const int LeastApart = 1800;

    /// <summary>In the order in which they are due.</summary>
    private readonly List<Entry> _logs = [];

    public NotificationRecord Device { get; } = new();

    private string LogFile => Path.Combine(World.Folders.Data, "local_notification_log.db");

    /// <summary>By the clock on the wall.</summary>
    private double Now => (World.Clock.LocalNow - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>The earlier of two that are too close stays. With the id -1 it is called by its time.</summary>
    public void ScheduleLocalNotification(int id, string? message, int delaySec)
    {
        if (string.IsNullOrEmpty(message) || delaySec < 0 || IsNightTime(delaySec)) return;
        var due = Now + delaySec;
        // As the log is sorted, the last entry at or before the new time is the nearest one. With
        // an entry at 10000, a reminder due at 11799 is dropped and one due at 11800 is kept.
        if (_logs.FindLast(entry => entry.TimeSec <= due) is { } before && due - before.TimeSec < LeastApart) return;
        // Here the new reminder is the earlier one, so the later neighbour gives way, and every
        // entry that shares its id goes with it.
        if (_logs.Find(entry => entry.TimeSec > due) is { } after && after.TimeSec - due < LeastApart)
            CancelScheduledLocalNotification(after.Id);

        var added = new Entry(id == -1 ? (int)due : id, MiscUtils.DecodeUTF16(message), due);
        // With no earlier entry FindLastIndex gives -1, and the new one lands at index 0.
        _logs.Insert(_logs.FindLastIndex(entry => entry.TimeSec <= due) + 1, added);
        Device.SendNotification(added.Id, delaySec, added.Message);
    }

    public void CancelScheduledLocalNotification(int id)
    {
        Device.CancelNotification(id);
        _logs.RemoveAll(entry => entry.Id == id);
    }

    public void ScheduleLocalNotifications(IEnumerable<int> ids)
    {
        foreach (var id in ids)
        {
            foreach (var delay in GetNotificationDelaySec(id)) ScheduleLocalNotification(id, GetNotificationContent(id), delay);
        }
    }

    public void CancelScheduledLocalNotifications(IEnumerable<int> ids)
    {
        foreach (var id in ids) CancelScheduledLocalNotification(id);
    }

    public void CleanNotifications() => Device.ClearAllNotifications();

    public void TestNotification(int id) => Device.Test(id);

    /// <summary>Sets the reminders for players who stay away for days.</summary>
    public void OnUserLogin()
    {
        // These ids are set again on leaving. Their old entries go first, since one shortly before
        // a login reminder would turn it away.
        CancelScheduledLocalNotifications(WhatCanScheduleDuringGame);
        Reschedule(WhatScheduleBeforeGame);
    }

    public void Serialize()
    {
        var list = CustomJSONObject.CreateList();
        foreach (var entry in _logs)
        {
            var json = CustomJSONObject.CreateDict();
            json.Add("id", entry.Id);
            json.Add("msg", entry.Message);
            json.Add("timeSec", entry.TimeSec);
            list.Add(json);
        }

        FileUtil.SafeWriteAllText(LogFile, CustomJSON.Serialize(list, true));
    }

    /// <summary>What is past is forgotten, and so is a log that can't be read.</summary>
    public void DeSerialize()
    {
        _logs.Clear();
        foreach (var json in StringUtil.DeserializeFromStringToQKJson(FileUtil.SafeReadAllText(LogFile))?.list ?? [])
        {
            // An entry whose time is missing or is no number is dropped.
            if (json is { isDict: true }
                && json.Get("timeSec")?.o is double or long or int
                && json.GetDouble("timeSec", 0) is var due
                && due >= Now)
                _logs.Add(new(StringUtil.TryParseString(json.GetString("id", ""), 0), json.GetString("msg", ""), due));
        }
    }

    protected override void OnCreated()
    {
        // The log is read before listening, because a pause ends in Serialize, which would write
        // over the saved entries.
        DeSerialize();
        World.PauseChanged += OnPauseChanged;
        World.Quitting += OnLeaving;
    }

    protected override void OnDestroyed()
    {
        World.PauseChanged -= OnPauseChanged;
        World.Quitting -= OnLeaving;
        base.OnDestroyed();
    }

    private void OnPauseChanged(bool paused)
    {
        if (paused) OnLeaving();
        else CleanNotifications();
    }

    private void OnLeaving() => Reschedule(WhatCanScheduleDuringGame);

    private void Reschedule(int[] ids)
    {
        CleanNotifications();
        // Entries left from the last round would otherwise count as earlier neighbours and block
        // the new ones.
        CancelScheduledLocalNotifications(ids);
        ScheduleLocalNotifications(ids);
        Serialize();
    }

    private sealed record Entry(int Id, string Message, double TimeSec);
}
