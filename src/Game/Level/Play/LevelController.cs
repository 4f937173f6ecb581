namespace orvel.game;

/// <summary>
/// Drives one attempt at a level, from its opening to its result. Its parts: the state and the set-up here and beside, then
/// touches, swaps, hints, the end of a move, winning, losing, leaving and the records. Without the references to views it
/// plays the same and shows nothing.
/// </summary>
public sealed partial class LevelController : Component, ILevelPlay
{
    /// <summary>Play begins.</summary>
    public const string LEVEL_DOSTART_EVENT = "LevelController_LEVEL_DOSTART_EVENT";

    /// <summary>The level scene is left.</summary>
    public const string LEVEL_DESTROY_EVENT = "LevelController_LEVEL_DESTROY_EVENT";

    /// <summary>A level was won; with the coins.</summary>
    public const string LEVEL_WIN_GOT_COIN = "LEVEL_WIN_GOT_COIN";

    /// <summary>A video has doubled them; with the coins that came on top.</summary>
    public const string LEVEL_WIN_GOT_COIN_AD = "LEVEL_WIN_GOT_COIN_AD";

    private const double OpeningLock = 0.5;

    private double _timeCount;
    private long _levelPlayTimeCount;
    private bool _isDelayDone;
    private int _backBlocks;

    public static LevelController? Current =>
        World.CurrentOrNull is { } world && world.TryGetSingle<LevelController>(out var running) ? running : null;

    /// <summary>Hands out the seeds of all levels in turn, for as long as the program runs.</summary>
    public static DiffController diffCtrler => World.Current.Single<DiffController>();

    /// <summary>Holds the background, and in it what takes part in the opening: "fairyEnter" and "CurtainView".</summary>
    public SceneObject? bgHolder { get; set; }

    /// <summary>Shows the boards. Without it the level is played unseen.</summary>
    public LevelBoard? board { get; set; }

    public LevelTopBar? topBar { get; set; }

    public LevelBottomBar? bottomBar { get; set; }

    public LevelConfig conf { get; private set; } = null!;

    public LevelModel level { get; private set; } = null!;

    public LevelModeInfo mode { get; private set; } = new();

    /// <summary>Statistics of this attempt.</summary>
    public LevelLog levelLog { get; private set; } = new();

    public LevelPlayStep PlayStep { get; private set; }

    /// <summary>Why the level is lost although moves may be left.</summary>
    public LevelFailReason LevelFailState { get; set; }

    /// <summary>World units a cell.</summary>
    public float boardScale => board?.boardScale ?? 1;

    /// <summary>The view of the board part that is played; none where nothing is shown.</summary>
    public Grid? currGridView => board?.currGridView;

    /// <summary>
    /// The part of the world in which pieces can be seen, with a rim of one cell; there while a board is shown.
    /// </summary>
    public Rect visibilityRange { get; private set; }

    public ElemMoveSpeedController elemMoveSpeedController => engine.elemMoveSpeedController;

    /// <summary>Seconds since the level opened. Idle animations keep step by it.</summary>
    public float TimeCount => (float)_timeCount;

    /// <summary>This attempt is counted in the player's document.</summary>
    public bool IsPlayCountAdded { get; private set; }

    // The tutorial steps say what the player may do meanwhile.
    public bool IsShowTutor { get; set; }

    public bool CanUsePropWhenShowTutor { get; set; }

    public bool MustUsePropWhenShowTutor { get; set; }

    public int TutorReferenceCount { get; set; }

    /// <summary>The step that the tutorial has reached in this attempt; 0 before its first is done.</summary>
    public int InLvTutorIndex { get; set; }

    /// <summary>The move that ended last began a tutorial.</summary>
    public bool inTutor { get; private set; }

    /// <summary>The cues of the running level.</summary>
    public static IBoardSounds Sound => World.Current.TryGetSingle<Engine>(out var engine) ? engine.sounds : NoViews.Instance;

    private Engine engine { get; set; } = null!;

    private GridModel Grid => level.currentGrid!;

    private GameManager Game => GameManager.Instance;

    public Element? GetElementView(int row, int col) => currGridView?.GetElement(Grid.GetCellAt(row, col)?.element);

    public Obstacle? GetObstacleView(int row, int col) => currGridView?.GetObstacle(Grid.GetCellAt(row, col)?.obstacle);

    public Addition? GetAdditionView(int row, int col) => currGridView?.GetAddition(Grid.GetCellAt(row, col)?.addition);

    public SceneObject? GetJamView(int row, int col) => currGridView?.GetJamView(Grid.GetCellAt(row, col));

    public Grid? GetGridViewById(int id) => board?.GetGridViewById(id);

    /// <summary>Draws a view over its neighbours.</summary>
    public static void UpView(ItemView? view, int count = 1)
    {
        if (view.Exists()) view.Object.LocalPosition -= new Vector3(0, 0, count);
    }

    /// <summary>Lets the finger on the board go, and what it has chosen.</summary>
    public void CancelTouch()
    {
        currGridView?.GetComponent<TouchSimulator>()?.CancelTouch();
        Deselect();
    }

    /// <summary>Keeps input and the back key off for so many seconds.</summary>
    public void BlockBackBtn(double delay)
    {
        _isDelayDone = false;
        var block = ++_backBlocks;
        After(delay, () => _isDelayDone |= block == _backBlocks);
    }

    protected override void OnCreated()
    {
        World.SetSingle(this);
        _levelPlayTimeCount = Game.CurrSceneTimeCount;
        TutorManager.Instance.CurrentSceneTutor = 0;
        if (!InitLevelData())
        {
            // Such a level is no place to be left in. Nobody has seen it, and so it costs no life.
            Enabled = false;
            if (Game.isLevelScene) Game.After(0, Game.ReturnFromLevel);
            return;
        }

        InitEngine();
        InitLevelView();
        bottomBar?.Init();
        BlockBackBtn(OpeningLock);
        Game.User?.RunningLevelLog = CloseLog;
        ModelBinder.BindProp(nameof(ModelPropKey.LevelMoves), OnMovesChanged);
    }

    protected override void OnUpdate(float delta)
    {
        _timeCount += delta;
        if (board == null) AnnounceMetTargets();
        AskWhenAtRest();
    }

    protected override void OnDestroyed()
    {
        if (Game.User?.RunningLevelLog == CloseLog) Game.User.RunningLevelLog = null;
        ModelBinder.UnbindProp(nameof(ModelPropKey.LevelMoves), OnMovesChanged);
        level?.OnDestroy();
        if (Current == this) World.RemoveSingle<LevelController>();
        EventManager.ExecuteEvent(LEVEL_DESTROY_EVENT);
    }

    private void OnMovesChanged(object? value)
    {
        _hasSpentMove |= level.moves < levelLog.currMoves;
        levelLog.currMoves = level.moves;
    }
}
