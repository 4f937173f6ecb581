namespace orvel.game;

/// <summary>An event that comes and goes with a scene. It may keep the next run waiting until it has said goodbye.</summary>
public abstract class StagedActivityController : ActivityController
{
    private Cutscene? _scene;
    private bool _isStartingScene;
    private CustomJSONObject? _nextActivityConfig;
    private CustomJSONObject? _nextActivityUserData;
    private long _nextActivityServerTime;

    /// <summary>A scene that went with its map plays no more.</summary>
    public bool IsPlayingCutScene => _isStartingScene || _scene.Exists();

    public override bool HasClosingScene => true;

    /// <summary>It runs, and the player has been told of it.</summary>
    protected bool IsUnderWay =>
        GetActivityStatus() == ActivityStatus.Started && GetUserModel().isOpenCutsceneFinished && IsResReady;

    protected bool IsOpeningDue =>
        IsResReady && !IsPlayingCutScene && GetUserModel() is { isOpenCutsceneFinished: false, timeLeft: > 0 };

    protected bool IsClosingDue =>
        IsResReady && !IsPlayingCutScene && GetUserModel() is { isClosed: true, isCloseCutsceneFinished: false };

    /// <summary>It has not begun, or it has ended and played its closing scene.</summary>
    protected bool OwesNoScene => GetActivityStatus() == ActivityStatus.Opened
        || (GetUserModel() is { isClosed: true, isCloseCutsceneFinished: true } && !IsPlayingCutScene);

    /// <summary>While it is false, a new run waits for <see cref="CheckNextActivity"/>.</summary>
    protected virtual bool IsReplaceable => !IsPlayingCutScene;

    /// <summary>Where its scenes lie, ending in a slash.</summary>
    protected abstract string CutsceneFolder { get; }

    /// <summary>
    /// Plays a scene of an event, and calls when it is over. On the island its name ends in "_Island". One that is missing is
    /// logged, and is over at once.
    /// </summary>
    public static Cutscene? PlayScene(string path, Action finished)
    {
        var place = GameManager.Instance.User!.CurrentMap == MapType.Island ? "_Island" : "";
        if (CutsceneManager.Current?.Play(path + place, CutsceneStartType.Event, true) is not { } scene)
        {
            finished();
            return null;
        }

        Subscriptions.Of(scene).On<Cutscene, CutsceneStartType>(CutsceneManager.CutsceneFinishEvent, (over, _) =>
        {
            if (over == scene) finished();
        });
        return scene;
    }

    /// <summary>The scene at that path is one of its own.</summary>
    public bool Owns(string scene) => scene.StartsWith(CutsceneFolder, StringComparison.Ordinal);

    public sealed override void SetConfigData(CustomJSONObject? data)
    {
        if (IsReplaceable) base.SetConfigData(data);
        else _nextActivityConfig = data;
    }

    public sealed override void SetUserModelData(CustomJSONObject? data, long serverTime)
    {
        if (!IsReplaceable)
        {
            _nextActivityUserData = data;
            _nextActivityServerTime = serverTime;
            return;
        }

        base.SetUserModelData(data, serverTime);
        OnRunLoaded(serverTime);
    }

    /// <summary>Lets the run that has waited take over.</summary>
    public void CheckNextActivity()
    {
        if (_nextActivityConfig is not { } next || !IsReplaceable) return;
        var record = _nextActivityUserData;
        _nextActivityConfig = _nextActivityUserData = null;
        ActivityManager.Instance.GetActivityUserModel()?.RefreshRecords();
        Init();
        SetConfigData(next);
        SetUserModelData(record, _nextActivityServerTime);
    }

    /// <summary>A run's definition and record have been read.</summary>
    protected virtual void OnRunLoaded(long serverTime)
    {
    }

    /// <summary>
    /// Plays the opening and keeps its two marks. When it is over <paramref name="finished"/> runs, then all events hear of it.
    /// </summary>
    protected void PlayOpening(string name, Action finished)
    {
        GetUserModel().isOpenCutsceneTriggered = true;
        Play(name, () =>
        {
            GetUserModel().isOpenCutsceneFinished = true;
            UpdateEntry();
            finished();
            EventManager.ExecuteEvent(ActivityManager.EVT_ACTIVITY_START_CUTSCENE_FINISH, GetActivityType());
        });
        CheckUnlockCharacters();
    }

    /// <summary>The closing counts as played from its start.</summary>
    protected void PlayClosing(string name, Action finished)
    {
        GetUserModel().isCloseCutsceneFinished = true;
        Play(name, finished);
    }

    protected void Play(string name, Action finished)
    {
        // The map changes its mode before the scene is handed back, and the event may be asked then.
        _isStartingScene = true;
        _scene = PlayScene(CutsceneFolder + name, () =>
        {
            _scene = null;
            _isStartingScene = false;
            finished();
        });
        _isStartingScene = false;
    }
}
