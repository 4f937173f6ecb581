namespace orvel.game;

/// <summary>One cell of a board with all its layers, its place in the fall stream and the state that lets pieces in.</summary>
public sealed partial class CellModel
{
    private AdditionModel? _layer;

    public CellModel(int row, int col, CellConfig record, BoardContext context)
    {
        this.row = row;
        this.col = col;
        this.context = context;
        isShaft = record.isShaft;
        isExit = record.isExit;
        isFill = record.isFill;
        hasJam = record.hasJam;
        cameraTarget = record.cameraTarget;
        cameraMoveToId = record.cameraMoveToId;
        generatorId = record.generatorId;
        teleporterId = Math.Max(record.teleporterId, 0);
        rawDirection = isShaft ? Vector2.Zero : -Vector2.UnitY;
        direction = rawDirection;

        if (record.addition != null) PutAddition(AdditionModel.Factory.Create(record.addition));
        if (record.element != null) element = Place(new ElementModel(record.element, context.Chance));
        if (record.obstacle != null) obstacle = Place(new ObstacleModel(record.obstacle));
        if (element != null || obstacle != null) mode = CellReceiveMode.Forbidden;
        if (record.conveyor != null) conveyor = new Conveyor(record.conveyor);
        conveyor?.SetPosition(row, col);
        if (record.roadNode != null) roadNodeModel = Place(new RoadNodeModel(record.roadNode));
        if (record.dyeRug != null) dyeRug = new DyeRug(record.dyeRug);
        dyeRug?.SetPosition(row, col);
        if (record.curtain != null) Curtain = new CurtainModel(record.curtain, row, col);
    }

    public BoardContext context { get; }

    /// <summary>The board it belongs to, once that is built.</summary>
    public GridModel? grid { get; internal set; }

    public int row { get; }

    public int col { get; }

    public GridPosition pos => new(row, col);

    /// <summary>Cells from here to the end of the fall stream.</summary>
    public int posWeight { get; set; }

    /// <summary>Holds no piece: falling pieces pass on to the next cell that can.</summary>
    public bool isShaft { get; }

    /// <summary>Pieces may leave the board here.</summary>
    public bool isExit { get; }

    /// <summary>The next piece that lands here makes a sound.</summary>
    public bool hasSoundFlag { get; set; }

    /// <summary>The cell lies under water, where pieces rise.</summary>
    public bool isFill { get; set; }

    public MouseState MouseState { get; set; }

    /// <summary>Shared by all cells it covers.</summary>
    public CurtainModel? Curtain { get; set; }

    /// <summary>The layer under the piece. Taking it away may free what it hides.</summary>
    public AdditionModel? addition
    {
        get => _layer;
        set
        {
            _layer = value;
            if (value == null) ReleaseCollection();
        }
    }

    /// <summary>The piece. One of several cells is held by each of them.</summary>
    public ElementModel? element { get; set; }

    public ObstacleModel? obstacle { get; set; }

    public Conveyor? conveyor { get; set; }

    public RoadNodeModel? roadNodeModel { get; set; }

    public DyeRug? dyeRug { get; set; }

    /// <summary>The generator that feeds this cell, or -1.</summary>
    public int generatorId { get; set; }

    /// <summary>The generator works with the streams as they are now.</summary>
    public bool generatorEnable { get; set; }

    public int reciveLockCount { get; private set; }

    public int dropLockCount { get; private set; }

    /// <summary>2k - 1 is the entrance of a portal, 2k its exit. 0 for none.</summary>
    public int teleporterId { get; }

    /// <summary>The cell's own fall direction.</summary>
    public Vector2 rawDirection { get; }

    /// <summary>The way pieces fall now.</summary>
    public Vector2 direction { get; private set; }

    /// <summary>The way pieces come in after they crossed shafts; zero where that is the usual way.</summary>
    public Vector2 inDirection { get; set; }

    /// <summary>The head of the fall stream.</summary>
    public CellModel? root { get; set; }

    /// <summary>Where pieces come from.</summary>
    public CellModel? prev { get; set; }

    /// <summary>Where pieces go to.</summary>
    public CellModel? next { get; set; }

    /// <summary>
    /// Neighbours that fall into the cell from the side; none until <see cref="GridModel.FindSidePrev"/> finds one.
    /// </summary>
    public List<CellModel>? sidePrevs { get; internal set; }

    /// <summary>Id of the camera point on this cell, or 0.</summary>
    public int cameraTarget { get; }

    public int cameraMoveToId { get; }

    public CellReceiveMode mode { get; private set; }

    public bool hasJam { get; set; }

    /// <summary>What hides in the cell.</summary>
    public CollectionModel? collectionModel { get; set; }

    public override string ToString() => $"[CellModel:({row},{col}) {element}]";

    private T Place<T>(T item) where T : ItemModel
    {
        item.SetPosition(row, col);
        return item;
    }

    /// <summary>Lays a layer or takes it away without freeing what it hides.</summary>
    internal void PutAddition(AdditionModel? item)
    {
        _layer = item;
        if (item == null) return;
        item.cellModel = this;
        item.SetPosition(row, col);
    }
}
