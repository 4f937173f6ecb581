namespace orvel.game;

/// <summary>What all events share: when the player's run starts, how its time runs out, and how it ends.</summary>
public abstract partial class ActivityController : IActivityController
{
    private readonly ActivityConfig _config = new();
    private float _deltaBuff;
    private bool _isPaused;
    private bool _isActivityABReady;

    public virtual bool IsResReady => _isActivityABReady;

    public virtual bool HasMapEntry => true;

    public virtual bool HasLvBtnDeco => true;

    public virtual bool HasClosingScene => false;

    /// <summary>The level that is being played is one that events count.</summary>
    protected static bool IsLevelCounted => GameManager.Instance.CurrLevelStatus?.IsMainOrBonusLevel() == true;

    protected static long Now => TimeUtil.GetUTCTimestamp(true);

    /// <summary>The run has ended, or will as soon as the player is home.</summary>
    protected bool IsOver => GetUserModel().isClosed || TimeLeft <= 0;

    private long Length => _config.Duration * 60L;

    /// <summary>What the clock leaves of a run that has begun, in seconds. One that was set back gives no time.</summary>
    private double TimeLeft
    {
        get
        {
            var state = GetUserModel();
            var now = Math.Max(state.lastRefreshTime, Now);
            return Math.Max(0, Length < 0 ? _config.CloseTime - now : Math.Min(state.timeLeft, state.startTime + Length - now));
        }
    }

    public abstract ActivityType GetActivityType();

    public abstract void Init();

    public abstract ActivityUserModel GetUserModel();

    public T? GetUserModel<T>() where T : ActivityUserModel => GetUserModel() as T;

    public ActivityConfig GetConfig() => _config;

    public virtual string GetActivityName() => GetActivityType().ToString();

    public virtual ActivityStatus GetActivityStatus() => GetUserModel() switch
    {
        { isClosed: true } => ActivityStatus.Closed,
        { startTime: 0 } => ActivityStatus.Opened,
        { isCompleted: true } => ActivityStatus.Completed,
        { timeLeft: <= 0 } => ActivityStatus.TimeUp,
        _ => ActivityStatus.Started,
    };

    public virtual ActivityStatus GetActivityStatusInLevel() => GetActivityStatus();

    public virtual bool GetIsCanShowMapEntry() => HasMapEntry;

    public virtual bool GetIsCanShowLvBtnDeco() => HasLvBtnDeco;

    public virtual void SetConfigData(CustomJSONObject? data) => _config.DeserializeFromJson(data);

    public virtual void SetUserModelData(CustomJSONObject? data, long serverTime)
    {
        GetUserModel().DeserializeFromJson(data);
        UpdateStatus();
        UpdateEntry();
    }

    public virtual void OnEnteredMapScene()
    {
        if (GameManager.Instance.User?.CurrentMap.IsHome() == true) UpdateStatus();
        UpdateEntry();
    }

    public virtual bool Refresh(float delta)
    {
        var state = GetUserModel();
        if (state.isClosed || !IsResReady || state.startTime <= 0) return false;
        _deltaBuff += delta;
        if (_deltaBuff < 1) return false;

        var seconds = (long)_deltaBuff;
        _deltaBuff -= seconds;

        // A clock that has jumped ahead takes its time from the run; one that was set back gives none.
        var gap = Now - (state.lastRefreshTime + seconds);
        if (gap > 1) seconds += gap;
        state.lastRefreshTime += seconds;
        if (_isPaused) return false;

        state.timeLeft = Math.Max(0, state.timeLeft - seconds);
        if (state.timeLeft > 0) return GameManager.Instance.IsActiveMapScene();
        Close(false);
        return false;
    }

    public virtual void Start() => EventManager.ExecuteEvent(ActivityManager.EVT_ACTIVITY_START, GetActivityType());

    /// <summary>Ends the run. A closing scene is owed only where the opening one was shown.</summary>
    public virtual void Close(bool byServer)
    {
        var state = GetUserModel();
        if (state.isClosed) return;
        if (!HasClosingScene || !state.isOpenCutsceneTriggered) state.isCloseCutsceneFinished = true;
        End(state);
    }

    /// <summary>Ends the run without a closing scene.</summary>
    public virtual void Kill()
    {
        var state = GetUserModel();
        if (state.isClosed) return;
        state.isCloseCutsceneFinished = state.hasSentMail = true;
        ActivityManager.Instance.GetActivityUserModel()?.GetActivityData(_config.Id)?.Set("hasSentMail", true);
        End(state);
    }

    public virtual void OnArchivingChanged() => Kill();

    public virtual void Pause() => _isPaused = true;

    public virtual void Resume() => _isPaused = false;

    public virtual bool IsPaused() => _isPaused;

    public virtual void CheckUnlockCharacters()
    {
        var album = GameManager.Instance.User?.GetDataModel<CharacterInfoUserModel>();
        if (_config.UnlockCharacters.Count > 0) album?.UnlockCharactors(_config.UnlockCharacters);
        if (_config.UnlockFunFacts.Count > 0) album?.UnlockFunFacts(_config.UnlockFunFacts);
    }

    /// <summary>Its side button comes and goes with it.</summary>
    protected void UpdateEntry() => ActivityEntry.Of(GetActivityType())?.UpdateView();

    /// <summary>The player has been told of the run. Until then no other event begins.</summary>
    protected void MarkOpened()
    {
        var state = GetUserModel();
        state.isOpenCutsceneTriggered = state.isOpenCutsceneFinished = true;
        UpdateEntry();
        EventManager.ExecuteEvent(ActivityManager.EVT_ACTIVITY_START_CUTSCENE_FINISH, GetActivityType());
    }

    protected bool GetIsStartConditionPassed() => _config.IsOpenTo(GameManager.Instance.User);

    /// <summary>On the map: starts the run where it may start, or sets its time by the clock.</summary>
    protected virtual void UpdateStatus()
    {
        _isActivityABReady = !Bundles.HasMissingAssets(true, ABNames);
        var state = GetUserModel();
        if (state.isClosed || !GetIsStartConditionPassed()) return;
        if (!IsResReady)
        {
            DownloadAB();
            return;
        }

        if (!GameManager.Instance.IsActiveMapScene()) return;

        var now = Now;
        if (state.startTime != 0)
        {
            state.timeLeft = TimeLeft;
            state.lastRefreshTime = Math.Max(state.lastRefreshTime, now);
        }
        else if (_config.IsOpenAt(now))
        {
            state.startTime = state.lastRefreshTime = now;
            state.timeLeft = Length < 0 ? _config.CloseTime - now : Length;
            Start();
        }
    }

    /// <summary>The run has been closed or killed, and everybody has been told.</summary>
    protected virtual void OnEnded()
    {
    }

    private void End(ActivityUserModel state)
    {
        state.isClosed = true;
        state.timeLeft = 0;

        // One that the clock says is still to come is opened again then.
        state.lastRefreshTime = Math.Min(state.lastRefreshTime, Now);
        EventManager.ExecuteEvent(ActivityManager.EVT_ACTIVITY_CLOSE, GetActivityType());
        UpdateEntry();
        OnEnded();
    }
}
