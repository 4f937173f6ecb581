namespace orvel.game;

/// <summary>Holds the level that is being edited, and the brush or eraser that the window has chosen.</summary>
public sealed partial class LevelEditorEngine : Component
{
    private LevelConfig? _level;

    public enum ControlMode { eMoveMode, eEditMode, eEraserMode, eTutorMode }

    public enum TileEditMode { eSetTileCanUse, eSetTileToNull, eSetTileShaft }

    public enum EditMode
    {
        eTileEdit, eElementEdit, eCollectionEdit, eAdditionEdit, eObstacleEdit, eBorderEdit, eTeleporterEdit, eDyeRugEdit,
        eConveyorsEdit, eRoadEdit, eCurtainEdit, eGeneratorEdit, eTutorMasked,
    }

    public enum EraserMode
    {
        eEraserElement, eEraserCollection, eEraserAddtion, eEraserObstacle, eEraserBorder, eEraserTeleporters, eEraserDyeRug,
        eEraserConveyors, eEraserRoad, eEraserCurtain, eEraserGenerator,
    }

    public EditorBoard Board { get; private set; } = null!;

    /// <summary>Nothing until a level is opened.</summary>
    public LevelConfig? GetCurrentLevelConfig() => _level;

    /// <summary>The board that the brushes change: the first of the seed that is shown.</summary>
    public GridConfig? GetCurrentGridConfig() => Board.Shown;

    /// <summary>Nothing until a level is opened.</summary>
    public EditedSteps? Steps { get; private set; }

    public List<TutorConfig> GetCurrentTutorConfigList() => Steps?.List ?? [];

    public ControlMode Control { get; set; }

    public EditMode Edit { get; set; }

    public TileEditMode TileEdit { get; private set; }

    public EraserMode Eraser { get; set; }

    /// <summary>The kind that the brush paints within its layer.</summary>
    public int DynamicEditIndexFirst { get; set; }

    /// <summary>The variant of that kind: a colour, hit points, or several numbers packed into one.</summary>
    public int DynamicEditIndexSecond { get; set; }

    /// <summary>The side on which the eraser takes walls away.</summary>
    public int EraserSide { get; set; }

    /// <summary>0 is the top menu, 1 a layer's, 2 the variants of a kind.</summary>
    public int EditDepth { get; set; }

    public int EraseDepth { get; set; }

    /// <summary>The tunnel that the next piece of belt gets, and only that one.</summary>
    public int ConveyorsInId { get; set; }

    public int ConveyorsOutId { get; set; }

    /// <summary>The cells that are marked for a tutorial step, in the order in which they were picked.</summary>
    public List<GridPosition> PickedCells { get; } = [];

    /// <summary>Leaves something for later, since what goes before fills a frame by itself.</summary>
    public void InNextFrame(Action action)
    {
        StartRoutine(Steps());

        IEnumerator<Wait?> Steps()
        {
            yield return Wait.EndOfFrame;
            yield return null;
            action();
        }
    }

    /// <summary>Tells what another thread found wrong with the level, unless that has been closed meanwhile.</summary>
    public Routine WhenChecked(Task<List<string>> check, Action<List<string>> tell)
    {
        var level = _level;
        return StartRoutine(Steps());

        IEnumerator<Wait?> Steps()
        {
            // Where nobody watches, a frame may wait: so scripts repeat exactly.
            while (World.Drawing.IsWatched && !check.IsCompleted) yield return null;
            if (_level == level) tell(check.GetAwaiter().GetResult());
        }
    }

    public void SetTileEditorMode(TileEditMode mode)
    {
        Edit = EditMode.eTileEdit;
        TileEdit = mode;
    }

    public List<int> GetConveroyIdList() =>
    [
        .. (GetCurrentGridConfig()?.cells ?? []).SelectMany(row => row).Select(cell => cell?.conveyor).OfType<ConveyorConfig>()
            .Select(belt => belt.teleInId != 0 ? belt.teleInId : belt.teleOutId).Where(id => id != 0).Distinct().Order(),
    ];

    public void InitGridLayoutBySeed(int seedIndex)
    {
        RemoveLastGridLayout();
        if (_level?.seeds![seedIndex] is not { } seed) return;
        LevelEditorManager.Instance.CurrentModifySeedConfig = seed;
        Board.Show(seed.grids[0]);
    }

    /// <summary>Gives the board another size. The cells of the lesson move with it.</summary>
    public void Resize(int rows, int cols, int anchor)
    {
        var shift = new Erasers(GetCurrentGridConfig()!).Resize(rows, cols, anchor);
        foreach (var step in GetCurrentTutorConfigList())
        {
            step.hightCells = step.hightCells?.ConvertAll(cell => cell + shift);
            step.ctrlCells = step.ctrlCells?.ConvertAll(cell => cell + shift);
        }

        InitGridLayoutBySeed(0);
        Board.Refresh();
    }

    public void CloseLevel()
    {
        _level = null;
        Steps = null;
        RemoveLastGridLayout();
    }

    public void RemoveLastGridLayout()
    {
        ConveyorsInId = ConveyorsOutId = 0;
        Board.Show(null);
    }

    public void ClearAllItem()
    {
        if (GetCurrentGridConfig() is { } grid) new Erasers(grid).ClearAll();
        Board.Refresh();
    }

    public void AddMasked(IEnumerable<GridPosition> cells)
    {
        PickedCells.AddRange(cells.Distinct());
        Board.ShowPicked(PickedCells);
    }

    /// <summary>Marks a cell, or takes its mark away.</summary>
    public void AddTutorTileMasked(int row, int col)
    {
        if (!PickedCells.Remove(new(row, col))) PickedCells.Add(new(row, col));
        Board.ShowPicked(PickedCells);
    }

    public void RemoveMasked()
    {
        PickedCells.Clear();
        Board.ShowPicked(null);
    }

    protected override void OnCreated()
    {
        LevelEditorManager.IsInLevelEditorMode = true;
        Board = new SceneObject("Root", Object).AddComponent<EditorBoard>();
        World.Quitting += KeepDraft;
    }

    protected override void OnDestroyed()
    {
        World.Quitting -= KeepDraft;
        World.Single<DevTools>().IsInLevelEditorMode = false;
    }
}
