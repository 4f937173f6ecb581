namespace orvel.game;

/// <summary>
/// One thing that a tutorial shows, and what the player does to go on. The head of its table explains the keys.
/// </summary>
public sealed class TutorStep(CustomJSONObject row)
{
    public const int StepsOfRun = 100;

    private readonly int _trigger = row.GetInt("trigger", 1);

    /// <summary>After how many moves it comes, where it does not open the level.</summary>
    public int tiggermove { get; } = row.GetInt("tiggermove", 0);

    public int tutoIndex { get; } = row.GetInt(TutorManager.TUTO_KEY, 0);

    /// <summary>The step that follows; the run is over where it belongs to another hundred.</summary>
    public int nextIndex { get; } = row.GetInt("nextIndex", 0);

    /// <summary>Where its run begins again for a player who left in the middle.</summary>
    public int resetIndex { get; } = row.GetInt("resetIndex", 0);

    /// <summary>The level, counted from 0.</summary>
    public int actLv { get; } = row.GetInt("actLv", 0);

    /// <summary>The screen that it speaks of, by the name under which it is registered.</summary>
    public string actScene { get; } = row.GetString("actScene", "");

    /// <summary>The next step follows at once.</summary>
    public bool actNext { get; } = row.GetInt("actNext", -1) > 0;

    public float delayActive { get; } = row.GetFloat("delayActive", 0);

    public float delayShow { get; } = row.GetFloat("delayShow", 0);

    /// <summary>Seconds until a tap counts; below 0 it never does.</summary>
    public float touchDelay { get; } = row.GetFloat("touchDelay", -1);

    public int tutoType { get; } = row.GetInt("tutoType", 0);

    public bool isBlock { get; } = row.GetInt("isBlock", 0) != 0;

    public int isMask { get; } = row.GetInt("isMask", 1);

    public bool useProp { get; } = row.GetInt("useProp", 0) == 1;

    public IReadOnlyList<GridPosition> hightCells { get; } = Cells(row, "hightCells");

    public IReadOnlyList<GridPosition> ctrlCells { get; } = Cells(row, "ctrlCells");

    /// <summary>What it lifts out of the dark. The editor writes an empty name for none.</summary>
    public IReadOnlyList<string> gameObjNames { get; } =
        [.. row.Get("gameObjNames")?.list?.Select(name => name!.s).Where(name => name.Length > 0) ?? []];

    public int introPos { get; } = row.GetInt("introPos", 0);

    public float introOffest { get; } = row.GetFloat("introOffest", -1);

    public int arrowDir { get; } = row.GetInt("arrowDir", 0);

    public bool showCenterBox { get; } = row.GetInt("showCenterBox", 0) != 0;

    public string img { get; } = row.GetString("img", "");

    public string title { get; } = row.GetString("title", "");

    /// <summary>Key of the text.</summary>
    public string desc { get; } = row.GetString("desc", "");

    public int npc { get; } = row.GetInt("npc", 2);

    public int Level => actLv + 1;

    public bool IsInLevel => actScene == LevelController.TUTOR_LEVEL_NAME;

    public bool EndsRun => tutoIndex / StepsOfRun != nextIndex / StepsOfRun;

    /// <summary>Whether it comes after so many moves; the start box counts as less than none.</summary>
    public bool IsDue(int made) => _trigger == TutorManager.TRIGGER_TURN_END ? made == tiggermove : made <= 0;

    /// <summary>
    /// The swap that it shows; none where the board does not allow it now. After a move it speaks of the special piece that was
    /// to be made, which is missing where the player has moved something else.
    /// </summary>
    public SwapablePair? FindSwap(LevelController play) =>
        ctrlCells is [var first, var second] && CellAt(play, first) is { } from && CellAt(play, second) is { } to
            && Engine.Instance.TrySwapping(from, to) is { } swap && (tiggermove == 0 || swap.type != SwapType.Normal)
            ? swap
            : null;

    /// <summary>
    /// False where the player could never end it: the swap makes no match, the booster is locked, nothing takes a tap.
    /// </summary>
    public bool CanBeDone(TutorObj screen, LevelController? play)
    {
        var hasPanel = introPos != 0 || showCenterBox;
        return tutoType switch
        {
            TutorLayer.SWAP_TYPE when play == null => false,
            TutorLayer.SWAP_TYPE when ctrlCells.Count == 2 => FindSwap(play) != null,
            TutorLayer.SWAP_TYPE => ctrlCells.All(cell => CellAt(play, cell) != null),
            TutorLayer.SHOW_TYPE => (touchDelay >= 0 && hasPanel) || gameObjNames.Any(name => CanBePressed(screen.Find(name))),
            TutorLayer.BTN_TYPE => touchDelay >= 0 || (useProp && !isBlock && HasBooster(play)),
            TutorLayer.CLICKBOARD_TYPE => introPos != 0,
            TutorLayer.USE_PROP => HasBooster(play) && hightCells.Any(cell => CellAt(play!, cell) != null),
            TutorLayer.DISPLAY_TYPE => hasPanel,
            _ => false,
        };
    }

    private static CellModel? CellAt(LevelController play, GridPosition cell) =>
        play.level.currentGrid?.GetActiveCellAt(cell.row, cell.col);

    private static bool CanBePressed(SceneObject? thing) =>
        thing?.GetComponent<Button>() != null && thing.GetComponent<ITutorTarget>()?.CanBeTaught != false;

    private static bool HasBooster(LevelController? play) =>
        play?.bottomBar?.Object.GetComponentsInChildren<LevelBottomBarItem>()
            .Exists(item => item is { CanBeTaught: true, type: not PropsType.Add5Moves }) == true;

    private static GridPosition[] Cells(CustomJSONObject row, string key) =>
        [.. row.Get(key)?.list?.Select(pair => new GridPosition(pair![0]!.i, pair[1]!.i)) ?? []];
}
