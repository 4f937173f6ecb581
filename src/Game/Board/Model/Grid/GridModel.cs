namespace orvel.game;

/// <summary>
/// One board of a level while it is played: its cells, the streams in which pieces fall, and everything that belongs to
/// the board as a whole.
/// </summary>
public sealed partial class GridModel
{
    private GridModel(GridConfig conf, BoardContext context)
    {
        this.conf = conf;
        this.context = context;
        id = conf.id;
        range = new(conf.startRow, conf.startCol, conf.rowSpan, conf.colSpan);
        cameraTargets = conf.gridTargets.ToDictionary(point => point.Key, point => point.Value.Copy());
        _walls = new BorderModel?[(2 * conf.rowSpan) + 1, (2 * conf.colSpan) + 1];
    }

    public GridConfig conf { get; }

    public BoardContext context { get; }

    /// <summary>The level whose targets count what happens here. None for a board that is only looked at.</summary>
    public LevelModel? level { get; internal set; }

    public int id { get; }

    public GridRange range { get; }

    /// <summary>The cells that the camera shows.</summary>
    public GridRange activeRange { get; set; }

    /// <summary>By row from the bottom; nothing for a hole.</summary>
    public CellModel?[][] cells { get; private set; } = [];

    /// <summary>Cells with a generator.</summary>
    public List<CellModel> generators { get; } = [];

    public List<CellModel> exits { get; } = [];

    /// <summary>Cells that held a climber at the start.</summary>
    public List<CellModel> climbers { get; } = [];

    public List<CollectionModel> collections { get; } = [];

    /// <summary>What the last clearing of a cover set free. It has left <see cref="collections"/> already.</summary>
    public List<CollectionModel> cleanCollections { get; } = [];

    public List<OutBubbleNozzleModel> outBubbleNozzles { get; } = [];

    public ElementModel? ship { get; private set; }

    public WaterModel water { get; } = new();

    public ToyTrainModel trainModel { get; private set; } = null!;

    /// <summary>Foam corners; none on a board without cotton candy.</summary>
    public CornerItemGridModel? cornerModel { get; private set; }

    public CameraTrackPath cameraInfo { get; } = new();

    public int rowSpan => range.rowSpan;

    public int colSpan => range.colSpan;

    public int maxActiveBubbleNum => conf.maxActiveBubbleNum;

    public int maxActiveFlyMobNum => conf.maxActiveFlyMobNum;

    public int maxHoneyNum => conf.maxHoneyNum;

    public int cameraRowCount => conf.cameraRowCount;

    public int cameraColCount => conf.cameraColCount;

    public CameraTrackType cameraTrackType => conf.cameraTrackType;

    /// <summary>The camera points by id.</summary>
    public Dictionary<int, GridCameraPointConfig> cameraTargets { get; }

    public int[] cameraSequenceLevelBegin => cameraInfo.cameraSequenceLevelBegin;

    /// <summary>Builds a board from its record, which it reads but never changes.</summary>
    public static GridModel Create(GridConfig conf, BoardContext? context = null)
    {
        var grid = new GridModel(conf, context ?? new BoardContext());
        grid.Init();
        return grid;
    }

    /// <param name="place">The cell that is at fault.</param>
    /// <param name="reason">What is wrong and how to mend it, for whoever draws the board.</param>
    /// <param name="logged">What the log says of it.</param>
    internal void Refuse(GridPosition place, string reason, string logged)
    {
        if (context.Refused is { } refused) refused(place, reason);
        else GameDebug.LogError(logged);
    }

    private void Init()
    {
        cameraInfo.InitPoints(this);
        cameraInfo.InitCameraSequenceLevelBegin(conf.cameraMoveSequenceLevelBegin);
        activeRange = cameraInfo.GetFirstSegment().cellRangeBelongToThisPoint;
        InitBorders();
        InitCells();
        cameraInfo.InitWaterInfo(this);
        InitConveyorBelts();
        foreach (var record in conf.collections) collections.Add(CollectionModel.Create(record, cells));
        foreach (var record in conf.outBubbleNozzles) outBubbleNozzles.Add(new OutBubbleNozzleModel(record));
        ResetStreams(range);
    }
}
