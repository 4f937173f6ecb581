namespace orvel.game;

/// <summary>
/// Guides the player through the first levels step by step. Screens register what steps may point at and ask here what the
/// player may touch meanwhile.
/// </summary>
public sealed class TutorManager
{
    public const int MAP_SCENE = 0;
    public const int LEVEL_SCENE = 1;

    private readonly Dictionary<string, TutorObj> _screens = [];
    private TutorLayer? _layer;

    public static TutorManager Instance => World.Current.Single<TutorManager>();

    /// <summary>A step is on screen.</summary>
    public static bool isTutorAct => Instance._layer.Exists();

    /// <summary>A step is on screen and the level's tutorial is not over.</summary>
    public static bool isTutorExsitOrOver => isTutorAct && !Instance.IsTutorOver;

    /// <summary>The step that is on screen.</summary>
    public TutorStep? OpenStep => _layer.Exists() ? _layer.step : null;

    /// <summary>The step that the running level is at; 0 for none.</summary>
    public int CurrentSceneTutor { get; set; }

    public bool IsTutorOver { get; set; }

    /// <summary>The only cells that the player may touch; all where there are none.</summary>
    public List<CellModel> CtrlList { get; } = [];

    private static UserModel? User => GameManager.Instance.User;

    public static void UnRegist(string key) => Instance._screens.Remove(key);

    public void Register(string key, TutorObj offered) => _screens[key] = offered;

    public TutorObj? GetTutorObj(string key) => _screens.GetValueOrDefault(key);

    public bool IsAllowMove(CellModel? cell) => cell == null || CtrlList.Count == 0 || CtrlList.Contains(cell);

    /// <summary>None of the cells is pointed at.</summary>
    public bool CheckCellClickable(IReadOnlyList<CellModel> cells) => !cells.Any(CheckCellHighlight);

    /// <summary>The cell is pointed at.</summary>
    public bool CheckCellHighlight(CellModel cell) => _layer.Exists() && _layer.highlightPoses.Contains(cell.pos);

    /// <summary>Opens the step that is due. Returns whether there is one.</summary>
    /// <param name="moves">Moves made in the level; below 0 before it is opened.</param>
    public bool CheckActive(int currentScene, float delay, int currentSceneLv, int moves, bool firstCheckInLevel)
    {
        if (currentScene != LEVEL_SCENE || Pending(currentSceneLv, moves < 0 ? LevelStart.TUTOR_START_NAME : LevelController.TUTOR_LEVEL_NAME) is not { } step)
            return false;
        return step.IsDue(moves) && Open(step, delay);
    }

    /// <summary>Whether the level has more to teach.</summary>
    public bool CheckHasNextTutorial(int currentScene, int currentSceneLv) =>
        currentScene == LEVEL_SCENE && Pending(currentSceneLv, LevelController.TUTOR_LEVEL_NAME) != null;

    /// <summary>The player has done what the open step asks for.</summary>
    public void TutoDone()
    {
        if (!_layer.Exists()) return;
        var step = _layer.step;
        _layer.Close();
        _layer = null;
        CtrlList.Clear();
        CurrentSceneTutor = step.nextIndex;
        if (User is { } user)
        {
            user.TutorIndex = step.nextIndex;
            if (step.EndsRun) user.SetTutorPassed(step.Level);
        }

        IsTutorOver = step.EndsRun;
        if (step.ChainsOn && TutorConfig.Current.Steps.TryGetValue(step.nextIndex, out var next) && Open(next, 0)) return;
        if (step.actScene == LevelController.TUTOR_LEVEL_NAME) LevelController.Current?.OnTutorFinished(step.tutoType != TutorStep.SWAP_TYPE);
    }

    /// <summary>Only a level that is played for the first time teaches, and nobody teaches the robot.</summary>
    private TutorStep? Pending(int level, string screen)
    {
        if (!LevelSetConfig.Current.OpenTutor || !GameConfig.Instance.enableTutor || DevTools.Current.IsRobotPlaying) return null;
        if (User is not { } user || user.IsTutorPassed(level) || level <= user.CurrMaxLevel) return null;
        var steps = TutorConfig.Current.Steps;
        var step = CurrentSceneTutor > 0 && screen == LevelController.TUTOR_LEVEL_NAME
            ? steps.GetValueOrDefault(CurrentSceneTutor)
            : steps.Values.FirstOrDefault(step => step.Level == level && step.actScene == screen);
        return step?.Level == level && step.actScene == screen ? step : null;
    }

    private bool Open(TutorStep step, float delay)
    {
        if (step.tutoType == TutorStep.SWAP_TYPE && TutorLayer.FindSwap(step) == null) return false;
        if (GetTutorObj(step.actScene) is not { } screen || AssetUtility.InstantiatePrefab("Tutor/TutorCanvas") is not { } canvas) return false;
        _layer = canvas.GetComponent<TutorLayer>()!;
        _layer.Init(screen, step, delay);
        LevelController.StopHint();
        return true;
    }
}
