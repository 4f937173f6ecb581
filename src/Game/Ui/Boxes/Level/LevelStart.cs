namespace orvel.game;

/// <summary>
/// Before a level: its targets, the boosters that the player may take along, and the button that spends a life. One box is
/// kept for the whole game; what its buttons lead to is told anew at each opening.
/// </summary>
[Box("Popup/Startbox", PopupPanelType.StartBox, Art = ["obstacles"])]
public sealed partial class LevelStart : PopupPanel, UICacheInfo
{
    public const string TUTOR_START_NAME = "start";

    private const float TutorialDelay = 0.5f;

    private Action? _onPlayAction;
    private Action? _onCloseAction;

    public static LevelStart? Current => UIManager.Instance.GetCacheGameObject<LevelStart>();

    /// <summary>The level that it was opened for last.</summary>
    public static int LevelId => World.Current.Single<Memory>().Level;

    /// <summary>It offers another try at the level that was just lost.</summary>
    public static bool IsRetry
    {
        get => World.Current.Single<Memory>().IsRetry;
        set => World.Current.Single<Memory>().IsRetry = value;
    }

    public UITextLanguage levelTitle { get; set; } = null!;

    public UITextLanguage bonusLevelTitle { get; set; } = null!;

    public Button buttonPlay { get; set; } = null!;

    public Button buttonRetry { get; set; } = null!;

    public Button buttonClose { get; set; } = null!;

    public Require[] ItemCollections { get; set; } = [];

    public Label movesText { get; set; } = null!;

    /// <summary>Asks which boosters to take along.</summary>
    public Label takeText { get; set; } = null!;

    /// <summary>The life that flies to the button.</summary>
    public Image imgHeart { get; set; } = null!;

    public UIHolderType HolderType => UIHolderType.Box;

    public bool GlobalCache => true;

    public SceneObject CacheGameObject => Object;

    /// <summary>What follows a press of the play button. Without it the level starts.</summary>
    public void SetOnPlayCallFunc(Action? action) => _onPlayAction = action ?? _onPlayAction;

    public void SetCloseCallFunc(Action? action) => _onCloseAction = action ?? _onCloseAction;

    /// <summary>The first box, and the first board whose goals it counts, take so long that one would feel it.</summary>
    public static void GetReady(int level)
    {
        AssetUtility.LoadAsset(PopupPanelManager.CreateDefaultPopupPanelAnimInfo<LevelStart>().url);
        BoardOf(level);
    }

    /// <summary>Fills the box for a level.</summary>
    public void Init(int level)
    {
        var conf = GameConfig.Instance.GetLevel(level)!;
        World.Single<Memory>().Level = level;
        Game.ClearSelectedStartProp();
        _itemsSelected.Clear();
        SetProps();
        SetButtons(true);
        RegisterForTutorials();
        buttonPlay.Object.SetActive(!IsRetry);
        buttonRetry.Object.SetActive(IsRetry);
        ShowTargets(level);
        movesText.Text = $"{conf.moves}";
        var isBonus = Game.GetLevelStatus(level).IsBonusLevel();
        levelTitle.arg = ActivityManager.Instance.NameLevel(level);
        levelTitle.Object.SetActive(!isBonus);
        bonusLevelTitle.Object.SetActive(isBonus);
        ShowEvents();
    }

    public void OnClose()
    {
        if (_isOnAction) return;
        _onCloseAction?.Invoke();
        if (!IsRetry && TutorManager.isTutorAct) return;
        if (IsRetry || Game.isLevelScene) Window_Playing.ExitGameAndBack();
        PopupPanelManager.Current?.HideStartBox(this, PopupPanelWayType.Normal, PopupPanelCloseType.Close);
    }

    protected override void OnEscape() => OnClose();

    protected override void OnCreated()
    {
        // The newest box wins.
        UIManager.Instance.RemoveCacheGameObject<LevelStart>();
        if (!UIManager.Instance.AddCacheGameObject(this)) return;
        base.OnCreated();
        _heartPlace = imgHeart.Object.LocalPosition;
        Object.SetActive(false);
        ModelBinder.BindProp(nameof(ModelPropKey.UserStartProps), OnStartPropsChanged);
        ModelBinder.BindProp(nameof(ModelPropKey.UserLevel), OnLevelInfoChanged);
        buttonPlay.Clicked += OnTutorDone;
        Subscriptions.Of(this).On<ActivityType>(ActivityManager.EVT_ACTIVITY_CLOSE, OnActivityClosed);
    }

    protected override void OnDestroyed()
    {
        ModelBinder.UnbindProp(nameof(ModelPropKey.UserStartProps), OnStartPropsChanged);
        ModelBinder.UnbindProp(nameof(ModelPropKey.UserLevel), OnLevelInfoChanged);
        base.OnDestroyed();
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        if (AnimInfo?.data is LevelConfig conf) Init(conf.id);
    }

    protected override void OnHideEffectStart()
    {
        base.OnHideEffectStart();
        TutorManager.UnRegist(TUTOR_START_NAME);
    }

    protected override void OnHideEffectDone()
    {
        _onPlayAction = _onCloseAction = null;
        base.OnHideEffectDone();
    }

    private static GameManager Game => GameManager.Instance;

    private static void OnTutorDone() => TutorManager.Instance.TutoDone();

    /// <summary>It promises nothing that has just ended.</summary>
    private void OnActivityClosed(ActivityType closed)
    {
        if (Object.IsActive) ShowEvents();
    }

    private void ShowEvents()
    {
        mainContent.Find("Events")?.DestroyNow();
        ActivityManager.Instance.DecorateStartBox(mainContent.AddBox("Events"), Game.GetLevelStatus(LevelId));
    }

    private void OnLevelInfoChanged(object? value) => levelTitle.arg = $"{Game.User?.CurrMaxLevel + 1}";

    private static LevelModel? BoardOf(int level)
    {
        if (GameConfig.Instance.GetLevelWithSeeds(level) is not { seeds.Count: > 0 } conf) return null;
        var board = new LevelModel(conf, 0);

        // Nobody plays it. As long as its generators listened, it would stay in memory.
        board.OnDestroy();
        return board;
    }

    /// <summary>Counted on the board itself, as they will be in the level.</summary>
    private void ShowTargets(int number)
    {
        var level = BoardOf(number);
        for (var i = 0; i < ItemCollections.Length; i++)
        {
            var target = level?.targets.ElementAtOrDefault(i);
            ItemCollections[i].Object.SetActive(target != null);
            if (target == null) continue;
            ItemCollections[i].InitView(RequireType.LevelStartPreview, target, level!.grids[0]);
            ItemCollections[i].ShowNum = ItemCollections[i].num > 0;
        }
    }

    private void RegisterForTutorials()
    {
        var parts = new TutorObj(TUTOR_START_NAME);
        parts.AddObject(nameof(StartPart.start), buttonPlay.Object);
        parts.AddObject(nameof(StartPart.startStrip), props[0].Object);
        parts.AddObject(nameof(StartPart.startSquare), props[1].Object);
        parts.AddObject(nameof(StartPart.startColor), props[2].Object);
        TutorManager.Instance.Register(TUTOR_START_NAME, parts);
        TutorManager.Instance.CheckActive(TutorManager.LEVEL_SCENE, TutorialDelay, LevelId, -1, false);
    }

    private sealed class Memory
    {
        public int Level { get; set; }

        public bool IsRetry { get; set; }
    }
}
