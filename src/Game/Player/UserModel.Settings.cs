namespace orvel.game;

// Switches and the time that the player is there.
public sealed partial class UserModel
{
    private bool _musicEnabled = true;
    private bool _soundEnabled = true;

    public bool MusicEnabled
    {
        get => _musicEnabled;
        set => Switch(ref _musicEnabled, value, ModelPropKey.UserMusic);
    }

    public bool SoundEnabled
    {
        get => _soundEnabled;
        set => Switch(ref _soundEnabled, value, ModelPropKey.UserSound);
    }

    /// <summary>Seconds that the player has been there today.</summary>
    public double TodayOnlineTime { get; set; }

    /// <summary>UTC seconds since when the time there is counted.</summary>
    public double LastLoginTime { get; set; }

    // These four are UTC seconds that are only kept.
    public double LoginTime { get; set; }

    public double LastDailyRewardTime { get; set; }

    public double LastAutoShowFacebookConnnectBoxTime { get; set; }

    public double LastAutoShowSendFriendEnergyBoxTime { get; set; }

    /// <summary>While a level is open: closes the log of a running attempt as left by quitting, and hands it out.</summary>
    public Func<LevelLog?>? RunningLevelLog { get; set; }

    public void OnUserLogin(bool launch) => LastLoginTime = TimeUtil.GetUTCTimestamp();

    /// <summary>Adds up the time there: when the game is paused or closed, and at the end of a day.</summary>
    public void OnUserLogout(bool throughDay)
    {
        if (RunningLevelLog?.Invoke() is { } log) OfflinelevelLog = log;
        var now = World.Current.Clock.LocalNow;
        var end = TimeUtil.GetUTCTimestamp(throughDay ? now.Date.AddDays(1) : now);
        if (end <= LastLoginTime) return;
        TodayOnlineTime = throughDay ? 0 : TodayOnlineTime + end - LastLoginTime;
        LastLoginTime = end;
    }

    private void Switch(ref bool field, bool value, ModelPropKey key)
    {
        if (field == value) return;
        field = value;
        if (CurrUser) ModelBinder.OnPropChanged(key.ToString(), value);
    }
}
