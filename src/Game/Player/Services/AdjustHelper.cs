namespace orvel.game;

/// <summary>The moments that tell where players come from. They are noted here and go nowhere.</summary>
public sealed class AdjustHelper : Singleton<AdjustHelper>
{
    private const int Day = 86400;

    private int _lastLoginCheckTime;

    /// <summary>The events of this run, oldest first.</summary>
    public List<string> Sent { get; } = [];

    public void SendEvent(string token) => Sent.Add(token);

    /// <summary>Notes a login on the 2nd, 7th and 14th day, by UTC, each once.</summary>
    public void Login(int installUTCTime)
    {
        var now = (int)TimeUtil.GetUTCTimestamp();
        if (now == _lastLoginCheckTime) return;
        _lastLoginCheckTime = now;
        var key = ((now / Day) - (installUTCTime / Day)) switch
        {
            1 => "AdjustHelper_Login_2",
            6 => "AdjustHelper_Login_7",
            13 => "AdjustHelper_Login_14",
            _ => null,
        };
        if (key == null || Preferences.Current.GetInt(key) != 0) return;
        Preferences.Current.SetInt(key, 1);
        SendEvent(key);
    }

    public void PlayVideoAd() => SendEvent("VideoAd");

    public void FirstPassLevel(int level)
    {
        if (level is 15 or 20) SendEvent($"FirstPass_{level}");
    }

    public void FirstLoginFacebookEvent() => SendEvent("FirstSocialLogin");

    protected override void OnUpdate(float delta)
    {
        if (GameManager.Instance is { isLaunched: true, User: { } user }) Login(user.InstallTime);
    }
}
