namespace orvel.game;

/// <summary>
/// Runs the board of the level being played. A move is all that happens from the moment something disturbs the board until
/// it is stable again: the engine steps the queue of commands, lets pieces fall and, whenever the queue has run empty,
/// decides what comes next. Its parts: the state and the frame here, then swaps, falls, hits, features.
/// </summary>
[RunsIn(UpdatePhase.Board)]
public sealed partial class Engine : Component
{
    /// <summary>Up, down, left, right, as steps of columns and rows.</summary>
    public static readonly Vector2[] SIDE_DIRECTIONS = [new(0, 1), new(0, -1), new(-1, 0), new(1, 0)];

    public static readonly Vector2[] DIAGONAL_DIRECTIONS = [new(1, 1), new(-1, 1), new(1, -1), new(-1, -1)];

    /// <summary>All eight neighbours, those at the sides first.</summary>
    public static readonly Vector2[] ADJACENT_DIRECTIONS = [.. SIDE_DIRECTIONS, new(-1, -1), new(-1, 1), new(1, -1), new(1, 1)];

    /// <summary>A board that goes on matching for so many waves would never stop: only one colour falls, for instance.</summary>
    private const int MaxWaves = 100;

    /// <summary>Where only a few colours fall, the bonus phase could go on making and firing special pieces for ever.</summary>
    private const int MaxBonusWaves = 40;

    private EngineState _state = EngineState.Destroyed;
    private bool _isStable;

    public Engine()
    {
        matcher = new Matcher(this);
        unmatcher = new UnMatchHandler(this);
        miceHelper = new MiceHelper(this);
    }

    public delegate bool CellFilter(CellModel cell);

    public delegate void StateChangeHandler(EngineState state);

    /// <summary>Raised with the new state at every change.</summary>
    public event StateChangeHandler? StateChangeEvent;

    /// <summary>The engine of the running game, made at its first use. A new level gets a new one.</summary>
    public static Engine Instance =>
        World.Current.TryGetSingle<Engine>(out var running) ? running : new SceneObject("Engine").AddComponent<Engine>();

    public LevelModel level { get; private set; } = null!;

    /// <summary>The board that is being played.</summary>
    public GridModel grid { get; set; } = null!;

    /// <summary>What has happened in this move.</summary>
    public RoundInfo round { get; } = new();

    public EngineState state
    {
        get => _state;
        private set
        {
            if (_state == value) return;
            _state = value;
            StateChangeEvent?.Invoke(value);
        }
    }

    public bool isDestroyed => state == EngineState.Destroyed;

    public bool isCreated => state >= EngineState.Created;

    public bool isInitialized => state > EngineState.Created;

    public bool isRoundRunning => state == EngineState.RoundRunning;

    public bool isRoundEnded => state == EngineState.RoundEnded;

    /// <summary>A move has ended and no other runs. Setting it ends the move; clearing it starts one unless one runs.</summary>
    public bool isStable
    {
        get => _isStable;
        set
        {
            _isStable = value;
            if (value) Stop();
            else if (!isRoundRunning) Run();
        }
    }

    /// <summary>Matches eliminated in this move.</summary>
    public int matchCount { get; private set; }

    /// <summary>Statistics of this attempt.</summary>
    public BoardLog levelLog { get; set; } = new();

    public ElemMoveSpeedController elemMoveSpeedController { get; } = new();

    /// <summary>The random source of the board. Views draw from another, so that they change nothing here.</summary>
    internal Chance chance => level.context.Chance;

    internal Commander commander { get; } = new();

    internal Matcher matcher { get; }

    internal UnMatchHandler unmatcher { get; }

    internal MiceHelper miceHelper { get; }

    internal ElimChecker elimChecker { get; } = new();

    /// <summary>Binds the level and colours its boards without ready matches.</summary>
    public void Init(LevelModel level)
    {
        this.level = level;
        level.context.CloseCells = SetCellRecvDelayTime;
        level.context.CollectionsFreed = board => board.cleanCollections.ForEach(OnCleanCollectionModel);
        level.context.AntiqueTaken = antique => currGridView.RemoveCollection(antique);
        level.context.ShuffleType = () => round.shuffleType;
        grid ??= level.currentGrid ?? level.grids[0];
        foreach (var board in level.grids)
        {
            CheckAndAdjustForOpening(board);
            lockChains.Init(board);
            _lightRoads[board] = new(this, board);
        }

        InitAllTargetFinders();
        CreateAlternateFlyMobs(false);
        state = EngineState.Initialized;
    }

    /// <summary>Colours a board so that nothing matches yet and a swap is ready.</summary>
    public void CheckAndAdjustForOpening(GridModel board) => unmatcher.UnmatchAll(board);

    /// <summary>Starts a move.</summary>
    public void Run()
    {
        _isStable = false;
        StartRound();
        state = EngineState.RoundRunning;
    }

    /// <summary>Ends the move.</summary>
    public void Stop()
    {
        EndRound();
        elemMoveSpeedController.Reset();
        state = EngineState.RoundEnded;
        ClearRoundBasedData();
        currGridView.ResetElementZOrders();
    }

    /// <summary>Ends the move without telling anybody.</summary>
    public void setCheatRoundEnd() => _state = EngineState.RoundEnded;

    protected override void OnCreated()
    {
        World.SetSingle(this);
        state = EngineState.Created;
    }

    protected override void OnDestroyed()
    {
        World.RemoveSingle<Engine>();
        state = EngineState.Destroyed;
    }

    protected override void OnUpdate(float delta)
    {
        if (!isRoundRunning) return;
        commander.Update(delta);
        HandleThingsForExits();
        NewMoveElements();
        HandleMoveDoneElements();
        UpdateBeforeTemporaryStable();
        if (commander.isEmpty) DecideNext();
    }

    /// <summary>What may give the queue more to do before it counts as empty.</summary>
    private void UpdateBeforeTemporaryStable() => miceHelper.Update();

    /// <summary>Nothing moves any more: starts what comes next, or ends the move.</summary>
    private void DecideNext()
    {
        elimChecker.Refresh();
        if (CheckCollapseable() | commander.StartSecondBombCmds()) return;

        var isComplete = level.isComplete;
        if (isComplete ? TriggerNextJammingBombs() : CheckStableStateBasedTasks()) return;
        if (levelPlay.PlayStep == LevelPlayStep.Playing && TriggerCameraTrack(ShowCombo())) return;
        if (!isComplete && !round.isCameraMoved && CheckEndOfMoveTasks()) return;
        if (ReopenForgottenCells()) return;

        if (!isStable)
        {
            lightRoads.CheckLightRoadLinked();
            levelPlay.TrackGridState();
        }

        isStable = true;
        ModelBinder.OnPropChanged("OnGridStable", null, 0);
    }

    private bool CheckCollapseable()
    {
        var matches = matcher.GetCollapseMatchInfos(grid, grid.activeRange);
        if (matches == null) return false;
        if (round.collapseTimes >= MaxWaves)
        {
            GameDebug.LogError($"Engine: level {level.id} never stops matching. The move ends here.");
            return false;
        }

        round.collapseTimes++;
        EliminateMatches(matches);
        UpdateElementMoveSpeedInfo();
        return true;
    }

    /// <summary>In the bonus phase the special pieces still on the board go off.</summary>
    private bool TriggerNextJammingBombs()
    {
        if (levelPlay.PlayStep != LevelPlayStep.JammingTime || !FindExistBombs()) return false;
        if (round.jammingTimeAutoBombTimes >= MaxBonusWaves)
        {
            GameDebug.LogError($"Engine: the bonus phase of level {level.id} never runs out of special pieces. It ends here.");
            return false;
        }

        round.jammingTimeAutoBombTimes++;
        UpdateElementMoveSpeedInfo();
        TriggerJammingBomb(GameConfig.JAMMING_TIME_MAX_TRIGGER_INTERVAL, existBombs);
        return true;
    }

    private void StartRound()
    {
        ResetComboInfo();
        round.Start();
    }

    private void EndRound()
    {
        if (round.isSwapDoneThisRound) currGridView.OnRoundEnded();
        if (round.isAnyBombExploded) levelLog.bombRound++;
        levelLog.continuousElim[Math.Min(levelLog.continuousElim.Length - 1, round.collapseTimes)]++;
        round.End();
        matchCount = 0;
    }
}
