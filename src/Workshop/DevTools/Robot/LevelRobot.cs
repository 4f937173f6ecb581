namespace orvel.game;

/// <summary>
/// Plays levels by itself, with a small panel to steer it: start and stop, the same level again or the next one, moves
/// without end, and how fast. It outlives the scenes.
/// </summary>
public sealed class LevelRobot : Component
{
    private const double BeforePlaying = 1.2;
    private const double BeforeMove = 0.5;
    private const double BeforeNextLevel = 4;

    private int _simLvIndex;
    private Routine? _playing;
    private bool _isSimulating;

    public static LevelRobot? Instance =>
        World.CurrentOrNull is { } world && world.TryGetSingle<LevelRobot>(out var robot) ? robot : null;

    /// <summary>After each attempt comes the next level, not the same again.</summary>
    public bool simNextLevel { get; set; }

    /// <summary>It plays on when the moves have run out.</summary>
    public bool isInvencible { get; set; }

    /// <summary>
    /// Plays as a person does and leaves the end of each level to the level itself, for scripts that want to see it.
    /// </summary>
    public bool LetsLevelsEnd { get; set; }

    /// <summary>Speed of the game at both ends of the slider.</summary>
    public float minTimeScale { get; set; }

    public float maxTimeScale { get; set; } = 2;

    public bool isVisible { get; private set; }

    public float sliderValue { get; private set; } = 0.5f;

    // The panel; all of it may be missing.
    public SceneObject? rootObj { get; set; }

    public Button? playOrStopButton { get; set; }

    public Label? levelIdText { get; set; }

    public Label? stopOrPlayText { get; set; }

    public Toggle? autoNextLevel { get; set; }

    public Toggle? alwayWin { get; set; }

    public Slider? sliderTimeScale { get; set; }

    private static IReadOnlyList<int> Levels => GameConfig.Instance.levelIdList;

    /// <summary>Lets the robot play, or leaves the levels to the player again.</summary>
    public static void Switch(bool on)
    {
        if (!on && Instance == null) return;
        var robot = Get();
        robot.LetsLevelsEnd = true;
        if (on) robot.Play();
        else robot.Stop();
    }

    /// <summary>Shows or hides the panel.</summary>
    public static void ShowPanel(bool shown)
    {
        if (Instance?.isVisible != shown) Get().SwitchVisibleState();
    }

    /// <summary>Whether the robot plays now, so that the player can't.</summary>
    public static bool IsSimulating() => Instance is { _isSimulating: true };

    /// <summary>Whether it also decides what follows a level.</summary>
    public static bool DecidesWhatFollows() => Instance is { _isSimulating: true, LetsLevelsEnd: false };

    public void Play()
    {
        RefreshCurrentSimLvIndex();
        DevTools.Current.IsRobotPlaying = _isSimulating = true;
        SimulatePlay();
        UpdateButtonText();
        ApplySpeed();
    }

    public void Stop()
    {
        DevTools.Current.IsRobotPlaying = _isSimulating = false;
        UpdateButtonText();
        ApplySpeed();
    }

    public void SimulatePlay()
    {
        _playing?.Stop();
        if (_isSimulating) _playing = StartRoutine(PlayLevel());
    }

    public void SetTimeScale(float value)
    {
        sliderValue = value;
        if (_isSimulating) ApplySpeed();
    }

    public void UpdateButtonText()
    {
        if (stopOrPlayText != null) stopOrPlayText.Text = _isSimulating ? "STOP" : "PLAY";
    }

    public void SwitchVisibleState()
    {
        isVisible = !isVisible;
        RefreshVisible();
    }

    public void RefreshVisible()
    {
        rootObj?.SetActive(isVisible);
        if (isVisible) RefreshLevelId();
    }

    public void RefreshLevelId()
    {
        if (levelIdText != null && LevelController.Current is { level: { } running }) levelIdText.Text = $"{running.id}";
    }

    /// <summary>Takes the panel away until the next level starts.</summary>
    public void Hide() => rootObj?.SetActive(false);

    public void LevelDoStart()
    {
        RefreshVisible();
        SimulatePlay();
    }

    public void RefreshCurrentSimLvIndex()
    {
        for (var i = 0; i < Levels.Count; i++)
        {
            if (Levels[i] != GameManager.Instance.currLevel) continue;
            _simLvIndex = i;
            return;
        }
    }

    public bool HasNextLevel() => !simNextLevel || _simLvIndex + 1 < Levels.Count;

    /// <summary>Opens the same level again, or the next one.</summary>
    public void RestartSimLv()
    {
        if (simNextLevel) _simLvIndex++;
        if (_simLvIndex < Levels.Count)
        {
            GameManager.Instance.GotoLevelScene(Levels[_simLvIndex]);
            return;
        }

        GameDebug.LogError("All level run over...");
        Stop();
    }

    public void SimRestartLv() => After(BeforeNextLevel, RestartSimLv);

    /// <summary>Jumps to the next main level.</summary>
    public void PlayNextLevel()
    {
        RefreshCurrentSimLvIndex();
        if (!HasNextLevel()) return;
        _simLvIndex++;
        AutoReplayCurLevel();
    }

    /// <summary>Breaks off whatever it does and opens its level afresh.</summary>
    public void AutoReplayCurLevel()
    {
        StopRoutines();
        if (_simLvIndex < Levels.Count) GameManager.Instance.GotoLevelScene(Levels[_simLvIndex]);
    }

    protected override void OnCreated()
    {
        World.SetSingle(this);
        EventManager.RegisterEvent(LevelController.LEVEL_DOSTART_EVENT, LevelDoStart);
        EventManager.RegisterEvent(LevelController.LEVEL_DESTROY_EVENT, Hide);
        DevTools.Current.RobotDecidesWhatFollows = DecidesWhatFollows;
        DevTools.Current.RobotChangesLevels = static () => Instance is { _isSimulating: true, simNextLevel: true };
        DevTools.Current.RobotGoesOnAfterWin = static () => DecidesWhatFollows() && Instance!.GoOnAfterWin();
        UpdateButtonText();
        if (autoNextLevel != null)
        {
            autoNextLevel.IsOn = simNextLevel;
            autoNextLevel.Changed += _ => simNextLevel = !simNextLevel;
        }

        if (alwayWin != null)
        {
            alwayWin.IsOn = isInvencible;
            alwayWin.Changed += _ => isInvencible = !isInvencible;
        }

        if (sliderTimeScale != null)
        {
            sliderTimeScale.Value = sliderValue;
            sliderTimeScale.Changed += SetTimeScale;
        }

        if (playOrStopButton != null) playOrStopButton.Clicked += PlayOrStop;
        RefreshVisible();
    }

    protected override void OnDestroyed()
    {
        EventManager.UnregisterEvent(LevelController.LEVEL_DOSTART_EVENT, LevelDoStart);
        EventManager.UnregisterEvent(LevelController.LEVEL_DESTROY_EVENT, Hide);
        if (_isSimulating) Stop();
        if (Instance == this) World.RemoveSingle<LevelRobot>();
    }

    /// <summary>The one robot of the game, made when it is first asked for.</summary>
    internal static LevelRobot Get()
    {
        if (Instance is { } robot) return robot;
        World.Current.Scenes.CreateLasting(
            "LevelRobot", static holder => AssetUtility.InstantiatePrefab(RobotTemplate.Path)!.SetParent(holder, false));
        return Instance!;
    }

    private bool GoOnAfterWin()
    {
        if (HasNextLevel()) SimRestartLv();
        else Stop();
        return _isSimulating;
    }

    private void PlayOrStop()
    {
        LetsLevelsEnd = false;
        if (_isSimulating) Stop();
        else Play();
    }

    private void ApplySpeed() =>
        World.Clock.Scale = _isSimulating ? minTimeScale + ((maxTimeScale - minTimeScale) * sliderValue) : 1;

    private IEnumerator<Wait?> PlayLevel()
    {
        yield return Wait.Seconds(BeforePlaying);
        while (_isSimulating && LevelController.Current is { level: { isComplete: false } running } play)
        {
            if (!Engine.Instance.isRoundRunning && running.moves < 1 && !isInvencible)
            {
                if (LetsLevelsEnd)
                {
                    // More moves may be bought.
                    yield return null;
                    continue;
                }

                if (HasNextLevel())
                {
                    yield return Wait.Seconds(BeforeNextLevel);
                    RestartSimLv();
                    yield break;
                }

                Stop();
                play.CheatLevelOverRobot();
                yield break;
            }

            if (play.IsOperatable(false) || (isInvencible && play.IsOperableBasically()))
            {
                yield return Wait.Seconds(BeforeMove);

                // Meanwhile the level may have been left, or given back to the player.
                if (!play.Exists() || !_isSimulating) yield break;
                if (LetsLevelsEnd) RobotPlayer.DoThoughtfulMove(play);
                else RobotPlayer.DoSimSwap(play);
            }

            yield return null;
        }
    }
}
