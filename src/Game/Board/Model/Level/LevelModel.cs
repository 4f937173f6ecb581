namespace orvel.game;

/// <summary>One attempt at a level: the moves left, the targets, and the boards of the seed that is played.</summary>
public sealed partial class LevelModel
{
    /// <summary>Raised once, when a clock will run down before the moves do.</summary>
    public const string MOVES_LESSTHAN_CLOCK = "Moves_Lessthan_Clock";

    public const int MostMoves = 99;

    private const string MovesSank = "Level_Moves_View_Update_Instantly";

    private int _moves;
    private bool _movesLessThanMaxClockCount;

    /// <param name="seedId">The last seed with this id is played; the first one where none has it.</param>
    public LevelModel(LevelConfig conf, int seedId, BoardContext? context = null)
    {
        if (conf.seeds is not { Count: > 0 } seeds)
        {
            throw new ArgumentException($"Level {conf.id} has no seeds. Attach them with LevelConfig.SetSeeds.", nameof(conf));
        }

        this.context = context ?? new BoardContext();
        id = conf.id;
        _moves = originalMoves = conf.moves;
        isShowDirection = conf.isShowDirection;
        keepBombsToNextBoard = conf.keepBombsToNextBoard;
        targets = conf.targets.FindAll(target => target.type != ItemType.None).ConvertAll(target => new TargetModel(target));
        propsInLvList = conf._propInLvList;

        var seed = seeds.FindLast(seed => seed.seedId == seedId) ?? seeds[0];
        this.seedId = seed.seedId;
        foreach (var record in seed.grids)
        {
            var grid = GridModel.Create(record, this.context);
            grid.SetRandomCollection(seed.collR);
            grid.ResetCellCollections();
            grid.level = this;
            grids.Add(grid);
        }

        if (seed.fishTargetFinder != null) fishTargetModel = new(seed.fishTargetFinder);
        if (seed.initUnmatchConf is { colorWeights.Count: > 0 } first) confUnmatchColors = first.colorWeights;
        _limiter = new(this);
        InitGenerators(seed);
        CountTargets();
        InitFlyMobs();
    }

    public BoardContext context { get; }

    public int id { get; }

    public int seedId { get; }

    public bool isShowDirection { get; }

    public bool keepBombsToNextBoard { get; }

    public List<GridModel> grids { get; } = [];

    /// <summary>The board that is played now.</summary>
    public GridModel? currentGrid { get; private set; }

    /// <summary>The boosters that the level's record names.</summary>
    public List<PropsType> propsInLvList { get; }

    public int originalMoves { get; }

    public int costMoves => originalMoves - moves;

    /// <summary>The largest countdown of the clocks on the board; -1 without a clock.</summary>
    public int maxClockCountDownNumber { get; set; } = -1;

    /// <summary>Weights for the first colours of the board, where the seed has its own.</summary>
    public Dictionary<ElementColor, int>? confUnmatchColors { get; }

    /// <summary>How homing pieces choose, where the seed says so.</summary>
    public FishTargetFinderModel? fishTargetModel { get; }

    /// <summary>Moves left, at most 99.</summary>
    public int moves
    {
        get => _moves;
        set
        {
            value = Math.Min(value, MostMoves);
            if (value == _moves) return;
            var sank = value < _moves;
            _moves = value;
            if (sank) Raise(MovesSank, value);
            Publish(nameof(ModelPropKey.LevelMoves), value);
            if (value >= maxClockCountDownNumber || _movesLessThanMaxClockCount) return;
            _movesLessThanMaxClockCount = true;
            if (World.CurrentOrNull != null) EventManager.ExecuteEvent(MOVES_LESSTHAN_CLOCK);
        }
    }

    public int stars
    {
        get;
        set => Change(ref field, value, nameof(ModelPropKey.LevelStars));
    }

    public int score
    {
        get;
        set => Change(ref field, value, nameof(ModelPropKey.LevelScore));
    }

    public void SetCurrentGrid(int index)
    {
        if (index >= 0 && index < grids.Count) currentGrid = grids[index];
    }

    /// <summary>Announces a change to whoever shows the level. Without a running world nobody does.</summary>
    internal static void Publish(string key, object value)
    {
        if (World.CurrentOrNull != null) ModelBinder.OnPropChanged(key, value);
    }

    private static void Change(ref int kept, int value, string key)
    {
        if (value == kept) return;
        kept = value;
        Publish(key, value);
    }

    private static void Raise(string name, int value)
    {
        if (World.CurrentOrNull != null) EventManager.ExecuteEvent(name, value);
    }
}
