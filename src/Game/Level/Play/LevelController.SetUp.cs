/*
 * Prepares a level before play in three steps that rest on one another. InitLevelData picks the
 * configuration and a seed, then creates level, levelLog and mode. InitEngine hands those objects
 * to the shared Engine instance, and InitLevelView binds the board and its touches to that engine.
 * UpdateActiveRange is separate: it recomputes the playable cells from what the camera shows.
 */
namespace orvel.game;

/// <content>Builds the level's model and its modes, and binds what shows it.</content>
public sealed partial class LevelController
{
    /// <summary>
    /// Returns false when the level has no configuration or no seeds; level, levelLog and mode are
    /// then left unassigned.
    /// </summary>
    private bool InitLevelData()
    {
        var number = Game.currLevel;
        if (GameConfig.Instance.GetLevelWithSeeds(number) is not { } found)
        {
            GameDebug.LogErrorFormat(
                "LevelController::InitLevelData: Init level<{0}> failed. The level config is not exist. "
                + "Please launch game from the <Launcher> scene.",
                number);
            return false;
        }

        conf = found;
        if (conf.seeds is not { Count: > 0 })
        {
            GameDebug.LogError($"[LevelController] Level {number} has no boards and can't be played.");
            return false;
        }

        // PlayCount holds attempts already counted, so the seed is asked for the next one: a count
        // of 2 asks for attempt 3, a missing status for attempt 1.
        var seed = diffCtrler.GetLevelSeed(number, (Game.CurrLevelStatus?.PlayCount ?? 0) + 1, conf.DiffConf);
        level = new LevelModel(conf, seed);
        level.context.ScreenIsComplete = TargetCompeleteCurrentScreen;
        level.SetCurrentGrid(0);
        levelLog = new() { level = number, seedId = seed, currMoves = level.moves, initMoves = level.moves };
        mode = new(level.targets);
        return true;
    }

    private void InitEngine()
    {
        engine = Engine.Instance;
        engine.levelPlay = this;
        engine.levelLog = levelLog;
        engine.grid = Grid;
        engine.Init(level);
        level.ItemGeneratorManager?.InitUnlimiteJelly(Grid);
        // Keeps the highest clock number on the board: clocks of 5 and 9 give 9, unless the level
        // already held more.
        foreach (var cell in Grid.AllActiveCells())
        {
            if (cell.element is { type: ElementType.Clock } clock)
                level.maxClockCountDownNumber = Math.Max(level.maxClockCountDownNumber, clock.subType);
        }

        engine.StateChangeEvent += OnEngineStateChange;
    }

    private void InitLevelView()
    {
        // Without a board the level runs on the engine alone.
        if (board == null) return;
        board.Open(engine);
        board.effects.counters = topBar;
        board.currGridView.Object.GetOrAddComponent<TouchSimulator>()
            .RegisterEventHandler(OnTouchBegan, OnTouchMoved, OnTouchEnded, OnLongPressed);

        InitSelectAnim(board);
        if (level.isShowDirection) _dirGuide = CreateDirGuide(board);
        topBar?.InitMixedCustomersLevel(level.targets);
        topBar?.GetTargetObj().SetActive(false);
    }

    private static DirectionGuide CreateDirGuide(LevelBoard shown) =>
        new SceneObject("DirectionController", shown.Object).AddComponent<DirectionGuide>();

    /// <summary>What the camera shows takes part in play.</summary>
    private void UpdateActiveRange()
    {
        // The camera's window is cut to the grid, so cells outside either take no part. The
        // visible rectangle starts one cell before the active range: with minCol 2 and colSpan 9
        // it begins at local x 1 and is 10 × boardScale wide.
        if (board is not { gridCamera.viewport: { } window }) return;
        var shown = new GridRange(
            window.start.row, window.start.col, window.end.row - window.start.row, window.end.col - window.start.col);
        var active = Grid.activeRange = Grid.range.intersection(shown);
        var corner = board.Object.LocalToWorld(new(active.minCol - 1, active.minRow - 1, 0));
        visibilityRange = new(corner.X, corner.Y, (active.colSpan + 1) * boardScale, (active.rowSpan + 1) * boardScale);
        board?.visibilityRange = visibilityRange;
    }
}
