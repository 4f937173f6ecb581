/*
 * Sets the world's clock to a known time and checks which reminders are scheduled and when. The
 * manager is one shared instance, and its Device holds the alarms that the tests read back. The
 * last test goes through the world's pause and return instead of calling the manager itself.
 */
namespace Game.Tests.Ui;

public sealed class NotificationTests : BoxTestBase
{
    private static NotificationManager Manager => NotificationManager.Instance;

    /// <summary>
    /// At 11:59:30 the launch reminder is due in 90 seconds, at 12:01:00; from 12:00:00 on it moves
    /// to 12:01 of the next day. The daily login one comes at 22:00 of the next day, from 02:00 as
    /// from 23:30.
    /// </summary>
    [Theory]
    [InlineData("11:59:30", NotificationManager.LAUNCH_TIME, 90)]
    [InlineData("12:00:00", NotificationManager.LAUNCH_TIME, 86460)]
    [InlineData("02:00:00", NotificationManager.LOGIN_DAILY, 86400 + (20 * 3600))]
    [InlineData("23:30:00", NotificationManager.LOGIN_DAILY, 86400 - 5400)]
    public void Reminders_keep_to_the_time_of_day(string now, int id, int delay)
    {
        At(now);
        Assert.Equal([delay], Manager.GetNotificationDelaySec(id));
    }

    /// <summary>
    /// 1200 seconds apart is too close, 1800 is not. Thirteen hours after 10:00 is 23:00, which is
    /// night. The first reminder is saved and loaded before the second is compared with it.
    /// </summary>
    [Theory]
    [InlineData(3600, 4800, new[] { 1 })]
    [InlineData(4800, 3600, new[] { 2 })]
    [InlineData(3600, 5400, new[] { 1, 2 })]
    [InlineData(3600, 13 * 3600, new[] { 1 })]
    public void Of_two_that_are_close_the_earlier_stays_and_none_comes_at_night(int first, int second, int[] left)
    {
        At("10:00:00");
        Manager.ScheduleLocalNotification(1, "one", first);
        Manager.Serialize();
        Manager.DeSerialize();
        Manager.ScheduleLocalNotification(2, "two", second);
        Assert.Equal(left, Manager.Device.Alarms.Keys.Order());
    }

    [Fact]
    public void A_pause_sets_the_reminders_even_after_a_torn_log_and_coming_back_clears_them()
    {
        At("08:00:00");
        File.WriteAllText(Path.Combine(World.Folders.Data, "local_notification_log.db"), """[{"id": 1, "ms""");
        var lives = (GameManager.Instance.User = UserModel.Create(true)).EnergyStatus;
        lives.FullEnergy();
        lives.ReduceEnergy(3);
        lives.RecoverLife(false);
        var alarms = Manager.Device.Alarms;
        World.SetPaused(true);
        Assert.Equal(3 * EnergyStatus.MaxEnergyTime, alarms[NotificationManager.LIFE_FULL].DelaySeconds);
        Assert.Contains(NotificationManager.LAUNCH_TIME, alarms);
        World.SetPaused(false);
        Assert.Empty(alarms);
    }

    private void At(string time) =>
        World.Clock.UtcNow = new DateTime(2027, 3, 1, 0, 0, 0, DateTimeKind.Utc) + TimeSpan.Parse(time, null);
}
