namespace orvel.game;

/// <summary>Stands in for the game's server, in the process. It tells the time from the device's clock; the game stays "not connected".</summary>
public sealed class LocalServer : Singleton<LocalServer>
{
    /// <summary>The preference that switches it off with a 0, from the next start on.</summary>
    public const string Setting = "localServer";

    public bool IsOn { get; private set; }

    public void Init()
    {
        IsOn = Preferences.Current.GetInt(Setting, 1) != 0;
        OnUpdate(0);
    }

    /// <summary>Every frame, since the device's clock runs on while the game stands still.</summary>
    protected override void OnUpdate(float delta)
    {
        if (IsOn) TimeManager.Instance.SetServerTime(TimeUtil.GetUTCTimestamp(true));
    }
}
