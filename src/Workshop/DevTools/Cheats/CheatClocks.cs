/*
 * Shows two running times and lets the player's one be shifted by typing a date. Both times live
 * in Readings, held by the world, and are set by the server's replies through Read; OnUpdate
 * writes them out each frame. OnSet sends a shift, OnReset takes it back, and the answers to both
 * come to OnPlayerTime, as the first reading does.
 */
using System.Globalization;
using Velkit.Net;

namespace orvel.game;

/// <summary>
/// The cheat panel's two clocks: the server's, and the one that the server keeps for this player, which can be shifted.
/// </summary>
public sealed class CheatClocks : Component
{
    /// <summary>
    /// Eight hours behind UTC, in summer too.
    /// </summary>
    private const int TIME_ZONE_OFFSET_AMARICAN_UTC_IN_SECONDS = -28800;

    public required Label timeText { get; init; }

    public required InputField userTimeText { get; init; }

    private Reading Server => World.Single<Readings>().Server;

    private Reading Player => World.Single<Readings>().Player;

    private Label Placeholder => (Label)userTimeText.Placeholder!;

    /// <summary>
    /// The shift is added before formatting, so 0 gives 1969/12/31 16:00:00.
    /// </summary>
    public static string GetTimeStringAmarican(long seconds) => DateTime.UnixEpoch
        .AddSeconds(seconds + TIME_ZONE_OFFSET_AMARICAN_UTC_IN_SECONDS)
        .ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);

    public void OnSet()
    {
        if (Player.Now == null || Server.Now is not { } now) return;
        if (!DateTime.TryParse(userTimeText.Text, CultureInfo.InvariantCulture, out var wanted))
        {
            Log.Warning(userTimeText.Text + " Is not valid time data: it should read like " + GetTimeStringAmarican(now));
            userTimeText.Text = "";
            return;
        }

        // The typed date is in the shown zone, so the 28800 seconds are put back, and the shift
        // counts from the server's time: 1970/01/02 00:00:00 is 115200, and with now at 100000 the
        // offset is 15200.
        var offset = (long)((wanted - DateTime.UnixEpoch).TotalSeconds - TIME_ZONE_OFFSET_AMARICAN_UTC_IN_SECONDS) - now;
        Log.Info($"{offset}");
        GameServerHelper.Instance.SetUserTimeOffset(offset, OnPlayerTime);
    }

    public void OnReset()
    {
        if (Player.Now != null) GameServerHelper.Instance.ResetUserTime(OnPlayerTime);
    }

    protected override void OnFirstFrame()
    {
        // OnUpdate copies the placeholder into the empty field when it is entered. If the text is
        // left as it was, it is cleared again, and the running time shows through.
        userTimeText.Ended += text =>
        {
            if (Player.Now != null && text == Placeholder.Text) userTimeText.Text = "";
        };
        timeText.Text = "Time:-1";
        Placeholder.Text = "-1";
        GameServerHelper.Instance.GetRealTime(reply => Read(reply, Server, error => timeText.Text = "Time:" + error));
        GameServerHelper.Instance.GetUserTime(OnPlayerTime);
    }

    protected override void OnUpdate(float delta)
    {
        if (Server.Now is { } server) timeText.Text = "Time:" + GetTimeStringAmarican(server);
        if (Player.Now is not { } player) return;
        if (!userTimeText.IsFocused) Placeholder.Text = GetTimeStringAmarican(player);
        else if (userTimeText.Text.Length == 0) userTimeText.Text = Placeholder.Text;
    }

    private static void Read(WebAnswer reply, Reading clock, Action<string> failed)
    {
        // Beyond this no date can be written.
        var isTime =
            long.TryParse(reply.Text, CultureInfo.InvariantCulture, out var seconds) && seconds is >= 0 and < 200_000_000_000;
        // A bad reply also wipes the earlier time, so OnUpdate stops writing the clock and the
        // error stays in view.
        clock.Now = isTime ? seconds : null;
        if (!isTime) failed(reply.Text == null ? reply.Error : "That is no time.");
    }

    private void OnPlayerTime(WebAnswer reply)
    {
        userTimeText.Text = "";
        Read(reply, Player, error => Placeholder.Text = error);
    }

    /// <summary>A time that the server told, and that has run on since.</summary>
    private sealed class Reading
    {
        private double _since;

        public long? Now
        {
            // Null stays null; 1000 set at 50.0 reads 1003 at 53.7, as the part of a second is cut
            // off.
            get => field + (long)(World.Current.Clock.Real - _since);
            set
            {
                field = value;
                _since = World.Current.Clock.Real;
            }
        }
    }

    /// <summary>They outlive the panel.</summary>
    private sealed class Readings
    {
        public Reading Server { get; } = new();

        public Reading Player { get; } = new();
    }
}
