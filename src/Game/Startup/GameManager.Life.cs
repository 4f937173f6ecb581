namespace orvel.game;

/// <content>What goes on in every scene, and what happens when the game is paused or closed.</content>
public sealed partial class GameManager
{
    public const string EVENT_ON_PREPARE_QUIT_GAME = "GameManager.EVENT_ON_PREPARE_QUIT_GAME";
    public const string EVENT_WILL_QUIT = "Application_Will_Quit";

    private readonly Dictionary<string, SceneObject> _cashObject = [];
    private long _currSceneTimeStart;
    private long _currSceneTimeCount;
    private bool _isLeaving;
    private bool _hasGained;

    /// <summary>False once the game is being closed.</summary>
    public static bool GameIsActive => !World.Current.IsQuitting && Instance is not { _isLeaving: true };

    /// <summary>
    /// Closes the game; the player's document is saved on the way. Where it can't be, the player is asked first.
    /// </summary>
    public static void QuitGame()
    {
        if (World.Current.MayQuit()) QuitAtOnce();
    }

    public static void QuitAtOnce()
    {
        Instance._isLeaving = true;
        EventManager.ExecuteEvent(EVENT_WILL_QUIT);
        World.Current.Quit();
    }

    /// <summary>Seconds spent in this scene, without pauses.</summary>
    public long CurrSceneTimeCount
    {
        get
        {
            if (_currSceneTimeStart > 0) SetSceneTimeStatus(1);
            return _currSceneTimeCount;
        }
    }

    /// <summary>The time in this scene begins anew below 0, pauses with 0 and goes on above.</summary>
    public void SetSceneTimeStatus(int value)
    {
        var now = TimeUtil.GetUTCTimestamp(true);
        if (value < 0) _currSceneTimeCount = 0;
        else if (_currSceneTimeStart > 0) _currSceneTimeCount += now - _currSceneTimeStart;
        _currSceneTimeStart = value == 0 ? 0 : now;
    }

    /// <summary>Keeps an object over a change of scenes. False where something is kept under this key already.</summary>
    public bool AddCashObject(string key, SceneObject thing)
    {
        if (!_cashObject.TryAdd(key, thing)) return false;
        thing.SetParent(Object);
        thing.SetActive(false);
        return true;
    }

    /// <summary>Hands a kept object back, awake.</summary>
    public SceneObject? GetCashObject(string key)
    {
        if (!_cashObject.Remove(key, out var thing)) return null;
        thing.SetActive(true);
        return thing;
    }

    protected override void OnCreated()
    {
        SetSceneTimeStatus(-1);
        World.Drawing.IsCovered = static () => IsSceneCovered;
        WalletLedger.Current.Gained += (_, _, _) => _hasGained = true;
        World.PauseChanged += OnPauseChanged;
        World.Quitting += OnQuitting;
    }

    protected override void OnUpdate(float delta)
    {
        if (!isLaunched || User == null) return;
        SaveGains();
        WalkAreasIfDue();
        User.EnergyStatus.RecoverLife(false);
        if (TimeUtil.IsDayEnd(World.Clock.LocalNow)) User.OnUserLogout(true);
        LetNoticesCome(delta);
    }

    protected override void OnDestroyed()
    {
        World.PauseChanged -= OnPauseChanged;
        World.Quitting -= OnQuitting;
        base.OnDestroyed();
    }

    /// <summary>
    /// What the player was given at home must not wait for the next level: a race would draw its result anew. Levels save by
    /// themselves.
    /// </summary>
    private void SaveGains()
    {
        if (!_hasGained || isLevelScene) return;
        _hasGained = false;
        SaveData();
    }

    private void OnPauseChanged(bool paused)
    {
        SetSceneTimeStatus(paused ? 0 : 1);
        if (!paused)
        {
            User?.OnUserLogin(false);
            return;
        }

        MarkSyncUserData();
        LogOutAndSave();
    }

    private void OnQuitting()
    {
        Try(static () => LevelController.Current?.Quit());
        Try(static () => EventManager.ExecuteEvent(EVENT_ON_PREPARE_QUIT_GAME));
        LogOutAndSave();
    }

    /// <summary>There may be no next frame, so this waits for the file.</summary>
    private void LogOutAndSave()
    {
        if (User == null) return;
        User.OnUserLogout(false);
        SaveData();
        UserDataFile.Instance.Flush();
    }
}
