using System.Globalization;

namespace orvel.game;

/// <summary>What a developer sees over the game: live figures, and the ways to the other tools.</summary>
public sealed class Cheat : Component, UICacheInfo
{
    private const string BuildLabel = "[r20]180830j_android_nodebug_split (下10:23)";
    private const int MiB = 1 << 20;

    /// <summary>How wide a row of buttons may be at home, the gap between them, and from one row to the next.</summary>
    private const float RowWidth = 384, Gap = 6, RowStep = 54;

    /// <summary>A level leaves one low line free, below its sign.</summary>
    private const float ScaleInLevel = 0.75f;

    private bool _showView = true;
    private (int Width, int Height) _firstSize;

    public static Cheat? Current => UIManager.IsInstantiated ? UIManager.Instance.GetCacheGameObject<Cheat>() : null;

    public required SceneObject report { get; init; }

    public required SceneObject infoView { get; init; }

    public required Label info { get; init; }

    /// <summary>Holds the buttons.</summary>
    public required SceneObject tools { get; init; }

    /// <summary>Stops the robot that plays the story.</summary>
    public required SceneObject robotSwitch { get; init; }

    /// <summary>Every new scene sets it again.</summary>
    public bool ShowView
    {
        get => _showView;
        set
        {
            _showView = value;
            UpdateActive();
        }
    }

    public UIHolderType HolderType => UIHolderType.HUD;

    public bool GlobalCache => true;

    public SceneObject CacheGameObject => Object;

    private static GameManager Game => GameManager.Instance;

    public static void Create()
    {
        if (Current == null) World.Current.Templates.Create(OverlayTemplates.Overlay);
    }

    public static void OnButtonCheatClick()
    {
        if (Game.isLaunched) CheatPanel.Show();
    }

    public static void OnButtonLevelEditorClick()
    {
        if (!Game.isLaunched) return;
        LevelEditorManager.Instance.LevelToOpen = Game.isLevelScene ? Game.currLevel : 0;
        Game.GotoLevelEditorScene();
    }

    public void UpdateActive()
    {
        // In the level editor it would lie on the menu, and its buttons would leave without asking about unsaved work.
        Object.SetActive(_showView && DevTools.Current.IsDeveloper && !Game.isLevelEditorScene);
        report.SetActive(Object.ActiveSelf);
        robotSwitch.SetActive(CutsceneSim.Instance is { loop: true });
        TestSpeechBubble.Curr?.Object.SetActive(!Game.isLevelScene);
        ArrangeTools();
    }

    public void ChangeInfoActive() => infoView.SetActive(!infoView.ActiveSelf);

    /// <summary>What it finds stands among the lines, which a level otherwise hides.</summary>
    public void OnSlowFramesClick()
    {
        SlowFrames.Current.Toggle();
        infoView.SetActive(!Game.isLevelScene || SlowFrames.Current.IsWatching);
    }

    public void OnRobotSwitchClick()
    {
        CutsceneSim.Instance?.loop = false;
        UpdateActive();
    }

    protected override void OnCreated()
    {
        if (!UIManager.Instance.AddCacheGameObject(this)) return;
        _firstSize = (World.Screen.Width, World.Screen.Height);
        World.Scenes.Loaded += OnSceneLoaded;
        UpdateActive();
    }

    protected override void OnDestroyed() => World.Scenes.Loaded -= OnSceneLoaded;

    protected override void OnUpdate(float delta)
    {
        if (DevTools.Current.IsPressed('s')) ConnectingServerCanvas.instance?.Show();
        else if (DevTools.Current.IsPressed('h')) ConnectingServerCanvas.instance?.Hide();
        if (infoView.ActiveSelf && Game is { isLaunched: true, User: { } user }) info.Text = string.Join('\n', Lines(user));
    }

    /// <summary>They stand in rows by the left edge. A level has its goals there, and them in one line at the bottom.</summary>
    private void ArrangeTools()
    {
        var isLevel = Game.isLevelScene;
        tools.GetUiRect().AnchorAt(0, isLevel ? 0 : 0.5f).Place(Gap, isLevel ? 24 : -84, 0, 0);
        tools.LocalScale = isLevel ? new(ScaleInLevel, ScaleInLevel, 1) : Vector3.One;
        var end = Vector2.Zero;
        foreach (var button in tools.Children.Where(button => button.ActiveSelf).Select(button => button.GetUiRect()))
        {
            if (!isLevel && end.X + button.Size.X > RowWidth) end = new(0, end.Y - RowStep);
            button.AnchoredPosition = end + new Vector2(button.Size.X / 2, 0);
            end.X += button.Size.X + Gap;
        }
    }

    private void OnSceneLoaded(Scene scene)
    {
        ShowView = true;

        // There it would lie on the counter of moves. "Change Cheat Info Active" brings it back.
        infoView.SetActive(!Game.isLevelScene || SlowFrames.Current.IsWatching);
    }

    private IEnumerable<string> Lines(UserModel user)
    {
        static string Plain(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
        if (LevelController.Current is { level: { } level }) yield return $"curLevel:{level.id}";
        yield return BuildLabel;
        var frames = FPSHelper.Instance;
        yield return Plain($"FPS: {frames.CacheMinFPS:0} < {frames.CacheAverageFPS:0} < {frames.CacheMaxFPS:0}");

        if (SlowFrames.Current is { IsWatching: true } slow) yield return $"Slow frames: {slow.Last}";

        // Nothing tells how much memory the graphics card has.
        var memory = GC.GetGCMemoryInfo();
        var held = Math.Max(memory.TotalCommittedBytes, GC.GetTotalMemory(false));
        yield return $"Mem: R={held / MiB} S={memory.TotalAvailableMemoryBytes / MiB} G=0";
        if (CutsceneManager.Current?.Get(CutsceneStartType.Block) is { } scene) yield return "BCS: " + scene.Object.Name;

        // The server's stand-in never answers the first exchange, but nothing is in flight.
        var isAnswered = World.TryGetSingle<IGameServer>(out var server) && server is not LocalServer;
        yield return $"IsSyncing: {GameServerHelper.Instance.IsSyncing && isAnswered}";
        yield return Plain($"TimeScale: {World.Clock.Scale}");
        if (BrumeEnvController.Current is { Status: BrumeEnvStatus.Visit } visit)
        {
            var host = MapManager.Current!.User;
            yield return $"VisitType:{visit.VisitFriendType}"
                + $",CostStar:User={user.StarInfo.StarSpent},Friend={host.StarInfo.StarSpent}";
        }

        yield return $"Fake tree tap count:{DevTools.Current.wishingTapsCount}";
        yield return "Language:" + LangConfig.Current.CurLangCode;
        yield return $"Default Resolution w:{_firstSize.Width}; h:{_firstSize.Height}";
        yield return $"Curr Resolution w:{World.Screen.Width}; h:{World.Screen.Height}";
        yield return $"VideoAdsGroupIndex:{user.videoAdsModel.adsConfigIndex}";
        yield return $"LowMem: {GameConfig.IsLowMemoryDevice()}, ASTC: {GameConfig.SupportASTCFormat()}";
        yield return $"DailyPassLevelCount: {user.GetDataModel<DailyPassLevelCountUserModel>()?.DailyPassLevelCount}";
    }
}
