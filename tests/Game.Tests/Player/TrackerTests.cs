/*
 * Drives a Tracker inside the test world and checks which events it queues, how it signs them and
 * what it restores from disk. A restart is played by making a second Tracker over the same data
 * folder. Time moves only through World.Run, which matters because repeated events are limited to
 * one a second. One test uses the tracker that TrackerFeed starts, to see that changes to the user
 * reach it.
 */
using System.Reflection;

namespace Game.Tests.Player;

public sealed class TrackerTests : UserTestBase
{
    private Tracker _tracker;

    /// <summary>
    /// Done in the constructor body because field initializers run before the base constructor,
    /// when there is no world yet.
    /// </summary>
    public TrackerTests() => _tracker = Make();

    [Fact]
    public void An_event_counts_once_a_second_and_its_empty_values_keep_their_places_in_the_signed_message()
    {
        _tracker.signKey = "k";
        // The second call comes at the same moment as the first and is dropped; the third comes
        // 1.1 seconds later and counts, which makes 2 events.
        foreach (var pause in (double[])[0, 0, 1.1])
        {
            World.Run(pause);
            _tracker.TrackPanelOpen("Päck", "x");
        }

        var (text, sign) = _tracker.BuildMessage([.. _tracker.Events]);
        var time = _tracker.Events.First().time;
        Assert.Equal(2, _tracker.Events.Count);
        Assert.Contains($$"""{"action":"Dialog","level":1,"time":"{{time}}","v1":"P\u00e4ck","v2":"1","v4":"x"}""",
            text, StringComparison.OrdinalIgnoreCase);
        Assert.Equal(RIZavozidu.Md5Sum(text + "k"), sign);
        // A run is written as its start and its length, with A as the digit for 10: 10 and 11
        // become A-2. A single number stands alone.
        Assert.Equal("1-4|7|A-2", VaxoTracker.FormatRuns([1, 2, 3, 4, 7, 10, 11]));
    }

    [Fact]
    public void The_newest_lasting_events_and_the_id_outlive_a_restart()
    {
        var id = _tracker.TrackId;
        for (var i = 0; i < VaxoTracker.MostEvents + 50; i++) _tracker.Record("n", i);
        _tracker.Track("fleeting", 0, false, []);
        _tracker.SaveQueue();
        Preferences.Current.SetString("DeviceUniqueIdentifier", "another");
        _tracker = Make();
        // The last i is MostEvents + 49 = 2049, so the queue holds 2000. The fleeting event takes
        // one of those places and isn't restored, which leaves 51 to 2049.
        Assert.Equal((id, "51", "2049"), (_tracker.TrackId, _tracker.Events.First().v[0], _tracker.Events.Last().v[0]));
        _tracker.CheckTrackChangeId();
        // The pause rules out the once-a-second limit as the reason why the second check adds no
        // event.
        World.Run(1.1);
        _tracker.CheckTrackChangeId();
        Assert.Equal(["another"], Assert.Single(_tracker.Events, item => item.action == "changeID").v);
    }

    [Theory]
    [InlineData("")]
    [InlineData("\0\u0001 no file of ours")]
    [InlineData("""{"Type":"System.Collections.Generic.List`1[orvel.game.TrackItem]","Value":[null,{"time":1}]}""")]
    public void Damaged_files_read_as_empty(string content)
    {
        File.WriteAllText(World.Folders.Data + VaxoTracker.cacheFile, content);
        File.WriteAllText(World.Folders.Data + VaxoTracker.cacheInfoFile, content);
        _tracker = Make();
        Assert.Empty(_tracker.Events);
        Assert.Equal(NativeUtil.GetDeviceIdentifier(), _tracker.TrackId);
    }

    [Fact]
    public void The_machine_is_recorded_as_it_describes_itself()
    {
        // No time passes between the two status events, but both are kept; their values differ.
        // SkipLast drops the last two values of the profile.
        _tracker.TrackUserStatus();
        Battery.Current.Read = static () => (63, true);
        _tracker.TrackUserStatus();
        _tracker.TrackUserProfile();
        Assert.Equal(
            ["False", "-1", "True", "63", "unavailable"], _tracker.Events.TakeLast(3).SelectMany(item => item.v).SkipLast(2));
    }

    [Fact]
    public void What_the_player_gains_spends_and_finishes_is_recorded_and_a_neighbours_is_not()
    {
        // Removes the fixture's own tracker, so that Tracker.Instance below is the one started by
        // the feed.
        _tracker.Object.DestroyNow();
        TrackerFeed.Begin();
        User.AddCash(5, TrackGotSource.MailLocal);
        User.ReduceProp(PropsType.Spoon, 1, TrackGotSource.none);
        User.GetTaskInfo("T_Sweep").SetStatus(TaskStatus.Build, true);
        UserModel.Create(false).AddCash(9, TrackGotSource.Cheat);
        var events = Tracker.Instance!.Events.ToList();
        Assert.Equal(
            ["login", "gotCash", "useItem", "questsAppear", "questsStart", "questsFinish"], events.Select(item => item.action));
        // 45 is the balance after the gain: the 40 coins of a new player plus 5.
        Assert.Equal(["5", "MailLocal", "45"], events[1].v);
    }

    [Fact]
    public void Every_entry_of_the_catalogue_records_one_event()
    {
        // The first sample that fits a parameter's type is passed, and First throws if none does.
        // A new public void method on Tracker with another parameter type therefore needs a sample
        // here.
        object[] samples = ["x", 1, 1L, 1f, 1.0, true, new LevelLog(),
            User.GetTaskInfo("T_Sweep"), new AssetInfo("a", 1, ""), new[] { 1f },
            new[] { new SystemAwardItem(SysteItemType.Star, 0, 1) }, Mail(), new[] { Mail() }];
        var entries = typeof(Tracker).GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(
                entry => entry.ReturnType == typeof(void)
                    && entry.Name is not (nameof(Tracker.Record) or nameof(Tracker.CheckTrackChangeId)));

        foreach (var (count, entry) in entries.Index())
        {
            entry.Invoke(_tracker, [.. entry.GetParameters().Select(Sample)]);
            // The name stands on both sides so that a failure tells which method added no event or
            // more than one.
            Assert.Equal((entry.Name, count + 1), (entry.Name, _tracker.Events.Count));
        }

        Assert.Equal("Dialog", Assert.Single(_tracker.Events.CountBy(item => item.action), action => action.Value > 1).Key);
        Assert.Contains("\"v3\":\"499.USD\"",
            _tracker.TrackPay(5, 45, 499, "USD", "UserBar", "pack", "key").ToString(), StringComparison.Ordinal);

        object Sample(ParameterInfo wanted) =>
            wanted.ParameterType.IsEnum
                ? Enum.GetValues(wanted.ParameterType).GetValue(0)!
                : samples.First(wanted.ParameterType.IsInstanceOfType);
        static MailData Mail() => MailData.CreateMailForCheat(MailData.EMailType.LocalMail, "", "");
    }

    private static Tracker Make() => new SceneObject("Tracker").AddComponent<Tracker>();
}
