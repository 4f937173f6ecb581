/*
 * Carries a rewarded video from loading to its answer. OnCreated picks the registered IVideoSdk or
 * else PublisherVideos, starts it with OnAdEventReceived as its receiver and loads the first
 * video; Show then plays one, and the events that come back settle the reward and the callback.
 * OnUpdate also renews the counts in VideoAdsModel. With little memory _sdk stays null, so
 * IsCached is false and Show answers false at once.
 */
namespace orvel.game;

/// <summary>
/// Keeps one rewarded video loaded, shows it, and renews the player's counts. A device with little memory has no videos.
/// </summary>
public sealed class BrumeVideoAds : Singleton<BrumeVideoAds>
{
    public const string PLACEMENT_EXTRA_TASKS = "EXTRA_TASKS";
    public const string PLACEMENT_SHORTEN_BUILD_TIME = "SHORTEN_BUILD_TIME";
    public const string PLACEMENT_P1_ADD_LIFE = "P1_ADD_LIFE";
    public const string PLACEMENT_EXTRA_MOVES = "EXTRA_MOVES";
    public const string PLACEMENT_DOUBLE_REWARDS = "DOUBLE_REWARDS";

    private const float SecondsToNextLoad = 60;
    private const double SecondsToAnswer = 0.2;

    /// <summary>In the order in which a text is searched for them.</summary>
    private static readonly string[] Events =
        ["REWARDAPPROVED", "LOADEDREWARDED", "LOADREWARDEDFAILED",
            "HIDDENREWARDED", "USERCLOSEDEARLY", "VIDEOSTOPPED", "REWARDREJECTED"];

    private IVideoSdk? _sdk;
    private Action<bool>? _callback;
    private float _untilNextLoad;
    private bool _videoIsLoading;
    private bool _rewardApproved = true;

    public bool isLowMemoryDevice { get; private set; }

    public bool IsCached() => _sdk?.IsReady == true;

    public void Cache()
    {
        // Set before Load, since PublisherVideos answers inside that call; set afterwards, the
        // flag would stay true and WaitForNextLoad would not try again.
        _videoIsLoading = _sdk != null;
        _sdk?.Load();
    }

    /// <summary>Plays a video, and later tells whether it has earned its reward.</summary>
    public void Show(Action<bool> callback, string placement = "")
    {
        if (_sdk == null)
        {
            callback(false);
            return;
        }

        ScientificRevenueManager.SendKVPMsg(ScientificRevenueManager.KV_ADVIEWS, ++GameManager.Instance.User!.Ad_viewCount);
        AdjustHelper.Instance.PlayVideoAd();
        // The reward counts as earned until an event denies it. This and the callback are set
        // before _sdk.Show, because without a publisher the video ends within that call.
        _rewardApproved = true;
        _callback = callback;
        _sdk.Show(placement);
    }

    public void OnAdEventReceived(string text)
    {
        // The first entry of Events found in the text decides. A text with none of them, or with
        // one that has no case here, changes nothing.
        switch (Array.Find(Events, text.Contains))
        {
            case "LOADEDREWARDED":
                _videoIsLoading = false;
                break;
            case "LOADREWARDEDFAILED":
                _untilNextLoad = SecondsToNextLoad;
                _videoIsLoading = false;
                break;
            case "HIDDENREWARDED":
                _sdk?.Load();
                // _rewardApproved is read only when the wait is over, so a rejection that arrives
                // within 0.2 seconds after the hiding still denies the reward.
                After(SecondsToAnswer, () => _callback?.Invoke(_rewardApproved));
                break;
            case "USERCLOSEDEARLY" or "REWARDREJECTED":
                _rewardApproved = false;
                break;
        }
    }

    protected override void OnCreated()
    {
        isLowMemoryDevice = GameConfig.IsLowMemoryDevice();
        if (isLowMemoryDevice) return;
        _sdk = World.TryGetSingle<IVideoSdk>(out var sdk) ? sdk : new PublisherVideos();
        _sdk.Start(BuildKeys.Videos, OnAdEventReceived);
        Cache();
    }

    protected override void OnUpdate(float delta)
    {
        if (isLowMemoryDevice) return;
        if (_untilNextLoad > 0) WaitForNextLoad();
        if (GameManager.Instance.User is { } user) KeepWindow(user);
    }

    private void WaitForNextLoad()
    {
        // At most one try for each wait: at zero OnUpdate stops calling this, and a failed load
        // sets another 60 seconds.
        _untilNextLoad -= World.Clock.UnscaledDelta;
        if (_untilNextLoad <= 0 && !IsCached() && !_videoIsLoading) Cache();
    }

    /// <summary>An end that lies more than one window ahead comes from a clock that was set back.</summary>
    private static void KeepWindow(UserModel user)
    {
        var counts = user.videoAdsModel;
        var rules = VideoAdsConfig.Current;
        var now = (int)Timmer.localTimeStamp;
        // With the default 20 hours, latest is now + 72000; an end at now + 80000 lies beyond it
        // and is set again from the present.
        var latest = (long)now + rules.coldDownTimeSecs;
        if (counts.nextResetTimeTotal < 1)
        {
            if (user.CurrMaxLevel + 1 >= rules.minUnlockLevel)
            {
                counts.ResetTimeTotal();
                // Both single waits end now, so they hold no video back when the first window
                // opens.
                counts.nextResetTimeAdd5 = counts.nextResetTimeDoubleLevelWinCoins = now;
            }
        }
        else if (counts.nextResetTimeTotal < now)
        {
            counts.ResetTimeTotal();
            counts.ResetRemainCounts();
        }
        else if (latest < counts.nextResetTimeTotal)
        {
            counts.ResetTimeTotal();
        }

        if (latest < counts.nextResetTimeAdd5) counts.ResetTimeAdd5();
        if (latest < counts.nextResetTimeDoubleLevelWinCoins) counts.ResetTimeDoubleLevelWinCoins();
    }
}
