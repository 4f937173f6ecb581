/*
 * Gathers the ids of earned achievements in a set and brings the achievement service up to date
 * with it. The Try methods turn game events into ids; a new id triggers CompleteAchievements,
 * which loads what the service knows and reports the difference. Init has to run first, since
 * without a service ids only collect in the set, until a successful sign-in passes them on. The
 * sign-in state is remembered on pause and on quitting, and decides whether the next Init signs in
 * by itself.
 */
namespace orvel.game;

/// <summary>Knows which achievements the player has earned, and reports those that the service still shows as open.</summary>
public sealed class PlatformSocial : Singleton<PlatformSocial>
{
    /// <summary>
    /// These strings are also stored: LocalAchievements builds preference and language keys from
    /// them, so a changed value loses earned progress.
    /// </summary>
    public const string FirstStyle = "FirstStyle", FoundStyle = "FoundStyle", TwoColourBombs = "TwoColourBombs";
    public const string DailyBonus = "DailyBonus", Visitors = "Visitors";

    private const string AutoLoginKey = "PlatformSocialAutoLogin";

    private readonly HashSet<string> _completedAchievementIds = [];
    private IAchievementService? _service;
    private bool _isCompletedAchievementing;

    public static IEnumerable<string> Ids =>
        [FirstStyle, FoundStyle, TwoColourBombs, DailyBonus, Visitors,
            .. AchievementConfig.Current.taskConditionAchievementIds.Keys];

    public bool Activeable => _service != null;

    /// <summary>Stored inverted, so that it is on for a new player.</summary>
    public bool AutoLogin
    {
        get => Preferences.Current.GetInt(AutoLoginKey) == 0;
        set => Preferences.Current.SetInt(AutoLoginKey, value ? 0 : 1);
    }

    public void Init()
    {
        AchievementConfig.Current.Init("GooglePlay");
        // Ids added here only fill the set, because _service is still null; Authenticate reports
        // them later.
        if (GameManager.Instance?.User is { } user) AchievementConfig.Current.TryGotAchievementIds(user);
        _service = World.TryGetSingle<IAchievementService>(out var service) ? service : new LocalAchievements();
        if (AutoLogin) Authenticate(static _ => { });
    }

    /// <summary>What was earned before is reported as soon as the player is signed in.</summary>
    public void Authenticate(Action<bool> callback) => _service?.SignIn(isSignedIn =>
    {
        if (isSignedIn) CompleteAchievements();
        callback(isSignedIn);
    });

    public bool HasCompletedAchievementId(string id) => _completedAchievementIds.Contains(id);

    public void AddCompletedAchievementId(string id)
    {
        // An empty id means that the condition was not met. Add returns false for a known id, so
        // repeated events cause no further load.
        if (id.Length > 0 && _completedAchievementIds.Add(id)) CompleteAchievements();
    }

    public void CompleteAchievements()
    {
        // An id added while a load is running needs no load of its own, as the set is read only
        // when the answer arrives.
        if (_service is not { IsSignedIn: true } service || _isCompletedAchievementing) return;
        _isCompletedAchievementing = true;
        service.Load(known =>
        {
            // Only ids that the service lists as open are reported; an earned id that it doesn't
            // list stays in the set.
            var pending = known.Keys.Where(id => !known[id] && HasCompletedAchievementId(id)).ToList();
            _completedAchievementIds.UnionWith(known.Keys.Where(id => known[id]));
            _isCompletedAchievementing = false;
            foreach (var id in pending) service.Report(id, 100);
        });
    }

    public void ShowAchievementsUI()
    {
        if (_service is { IsSignedIn: true }) Show(true);
        else Authenticate(Show);

        void Show(bool isSignedIn)
        {
            if (isSignedIn) _service!.Show();
        }
    }

    public void TryGotFirstEditerAchievement() => AddCompletedAchievementId(FirstStyle);

    public void TryGotVisitUnlockSkinAchievement(string skinId) =>
        AddCompletedAchievementId(skinId == "EntranceCouch" ? FoundStyle : "");

    public void TryGotSwitchColorAndColorAchievement() => AddCompletedAchievementId(TwoColourBombs);

    /// <summary>
    /// An index of 5 gives the empty id and adds nothing; 6 and above earn it.
    /// </summary>
    public void TryDailyBoundsIndexAchievement(int index) => AddCompletedAchievementId(index >= 6 ? DailyBonus : "");

    public void TryVisitorAchievement(int visit) => AddCompletedAchievementId(visit >= 100 ? Visitors : "");

    protected override void OnCreated()
    {
        World.PauseChanged += OnPauseChanged;
        World.Quitting += RememberSignIn;
    }

    protected override void OnDestroyed()
    {
        World.PauseChanged -= OnPauseChanged;
        World.Quitting -= RememberSignIn;
        base.OnDestroyed();
    }

    private void OnPauseChanged(bool paused) => RememberSignIn();

    private void RememberSignIn()
    {
        // Without a service the stored choice stays untouched, so quitting before Init doesn't
        // switch automatic sign-in off.
        if (_service != null) AutoLogin = _service.IsSignedIn;
    }
}
