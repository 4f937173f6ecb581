using System.Globalization;

namespace orvel.game;

/// <summary>The cheat panel's two clocks: the server's, and the one that the server keeps for this player, which can be shifted.</summary>
public sealed class CheatClocks : Component
{
    private const int TIME_ZONE_OFFSET_AMARICAN_UTC_IN_SECONDS = -28800;

    public required Label timeText { get; init; }

    public required InputField userTimeText { get; init; }

    private static string Device => "devId=" + Uri.EscapeDataString(CheatPanel.User.devId);

    private Reading Server => World.Single<Readings>().Server;

    private Reading Player => World.Single<Readings>().Player;

    private Label Placeholder => (Label)userTimeText.Placeholder!;

    public static string GetTimeStringAmarican(long seconds) => DateTime.UnixEpoch
        .AddSeconds(seconds + TIME_ZONE_OFFSET_AMARICAN_UTC_IN_SECONDS).ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);

    public void OnSet()
    {
        if (Player.Now == null || Server.Now is not { } now) return;
        if (!DateTime.TryParse(userTimeText.Text, CultureInfo.InvariantCulture, out var wanted))
        {
            Log.Warning(userTimeText.Text + " Is not valid time data: it should read like " + GetTimeStringAmarican(now));
            userTimeText.Text = "";
            return;
        }

        var offset = (long)((wanted - DateTime.UnixEpoch).TotalSeconds - TIME_ZONE_OFFSET_AMARICAN_UTC_IN_SECONDS) - now;
        Log.Info($"{offset}");
        AskForPlayer(FormattableString.Invariant($"/movetime?{Device}&fbId={Uri.EscapeDataString(CheatPanel.User.fbId)}&timeLeap={offset}"));
    }

    public void OnReset()
    {
        if (Player.Now != null) AskForPlayer("/resettime?" + Device);
    }

    protected override void OnFirstFrame()
    {
        userTimeText.Ended += text =>
        {
            if (Player.Now != null && text == Placeholder.Text) userTimeText.Text = "";
        };
        (timeText.Text, Placeholder.Text) = ("Time:-1", "-1");
        StartRoutine(Ask("/time", Server, error => timeText.Text = "Time:" + error));
        AskForPlayer("/time?" + Device);
    }

    protected override void OnUpdate(float delta)
    {
        if (Server.Now is { } server) timeText.Text = "Time:" + GetTimeStringAmarican(server);
        if (Player.Now is not { } player) return;
        if (!userTimeText.IsFocused) Placeholder.Text = GetTimeStringAmarican(player);
        else if (userTimeText.Text.Length == 0) userTimeText.Text = Placeholder.Text;
    }

    private static IEnumerator<Wait?> Ask(string request, Reading clock, Action<string> failed)
    {
        var reply = new WebText(GameServerHelper.Instance.GetUrlCommon() + request);
        yield return reply;

        // Beyond this no date can be written.
        var isTime = long.TryParse(reply.Text, CultureInfo.InvariantCulture, out var seconds) && seconds is >= 0 and < 200_000_000_000;
        clock.Now = isTime ? seconds : null;
        if (!isTime) failed(reply.Text == null ? reply.Error : "That is no time.");
    }

    private void AskForPlayer(string request)
    {
        userTimeText.Text = "";
        StartRoutine(Ask(request, Player, error => Placeholder.Text = error));
    }

    /// <summary>A time that the server told, and that has run on since.</summary>
    private sealed class Reading
    {
        private double _since;

        public long? Now
        {
            get => field + (long)(World.Current.Clock.Real - _since);
            set => (field, _since) = (value, World.Current.Clock.Real);
        }
    }

    /// <summary>They outlive the panel.</summary>
    private sealed class Readings
    {
        public Reading Server { get; } = new();

        public Reading Player { get; } = new();
    }
}
