namespace orvel.game;

/// <summary>
/// Guides the player through the first levels step by step. Screens register what steps may point at and ask here what the
/// player may touch meanwhile. There are no steps yet.
/// </summary>
public sealed class TutorManager
{
    public const int MAP_SCENE = 0;
    public const int LEVEL_SCENE = 1;

    private readonly Dictionary<string, TutorObj> screens = [];

    public static TutorManager Instance => World.Current.Single<TutorManager>();

    /// <summary>A step is on screen.</summary>
    public static bool isTutorAct => false;

    /// <summary>A step is on screen and the level's tutorial is not over.</summary>
    public static bool isTutorExsitOrOver => isTutorAct && !Instance.IsTutorOver;

    /// <summary>The step that the running level is at; 0 for none.</summary>
    public int CurrentSceneTutor { get; set; }

    public bool IsTutorOver { get; set; }

    /// <summary>The only cells that the player may touch; all where there are none.</summary>
    public List<CellModel> CtrlList { get; } = [];

    public static void UnRegist(string key) => Instance.screens.Remove(key);

    public void Register(string key, TutorObj offered) => screens[key] = offered;

    public TutorObj? GetTutorObj(string key) => screens.GetValueOrDefault(key);

    public bool IsAllowMove(CellModel? cell) => cell == null || CtrlList.Count == 0 || CtrlList.Contains(cell);

    /// <summary>None of the cells is pointed at.</summary>
    public bool CheckCellClickable(IReadOnlyList<CellModel> cells) => true;

    /// <summary>The cell is pointed at.</summary>
    public bool CheckCellHighlight(CellModel cell) => false;

    /// <summary>Opens the step that is due. Returns whether there is one.</summary>
    public bool CheckActive(int currentScene, float delay, int currentSceneLv, int moves, bool firstCheckInLevel) => false;

    public bool CheckHasNextTutorial(int currentScene, int currentSceneLv) => false;

    /// <summary>The player has done what the open step asks for.</summary>
    public void TutoDone()
    {
    }
}
