namespace orvel.game;

/// <content>The start: packs and tables first, then the services, one a frame.</content>
public sealed partial class GameManager
{
    /// <summary>Raised once, when the full start is through.</summary>
    public event Action? LaunchComplete;

    public bool isLaunched { get; private set; }

    /// <summary>The full start, for the launcher. Does nothing once the game runs.</summary>
    public void Launch(Action<string>? failed = null)
    {
        _ = CustomActionManager.Instance;
        LoadConfigs(() => StartRoutine(InitGame()), failed);
    }

    /// <summary>Reads the tables and starts nothing: for the developers' list of levels.</summary>
    public void LaunchDirect() => LoadConfigs(null, null);

    /// <summary>
    /// The first half of the start for the shell's title: everything that comes from files. A failure may be tried
    /// again.
    /// </summary>
    public void PreLoadResources(Action PreLoadFinishFunc, Action<string>? failed = null)
    {
        _ = CustomActionManager.Instance;
        LoadConfigs(() =>
        {
            InitCheat();
            PreLoadFinishFunc();
        }, failed);
    }

    /// <summary>The second half, after which the named scene opens.</summary>
    public void LoadBeforeGoToLevelSelect(string sceneName) => StartRoutine(InitShell(Enum.Parse<SceneType>(sceneName)));

    /// <summary>A service that fails costs what it does, not the whole game.</summary>
    private static Wait? Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error) when (!World.Current.Log.Rethrows)
        {
            GameDebug.LogError($"[GameManager] A step of the start or the end failed: {error}");
        }

        return null;
    }

    private IEnumerator<Wait?> InitGame()
    {
        yield return Try(SoundManager.InitInstance);
        yield return Try(PathHolder.Instance.Init);
        yield return Try(InitCheat);
        yield return Try(InitDocument);
        yield return Try(TutorManager.Instance.Init);
        yield return Try(InitPurchaseSystem);
        yield return Try(LocalServer.Instance.Init);
        yield return Try(UpdateABResouceAssetsOrder);
        yield return Try(TimeManager.Instance.Init);
        yield return Try(ActivityManager.Instance.OnGameInited);
        yield return Try(OpenWin.PayIfOwed);
        yield return Try(PlatformSocial.Instance.Init);
        yield return Try(PromotionManager.Instance.Init);
        isLaunched = true;
        Try(() => LaunchComplete?.Invoke());
        Try(InitOutside);
    }

    private IEnumerator<Wait?> InitShell(SceneType first)
    {
        yield return Try(SoundManager.InitInstance);
        yield return Try(PathHolder.Instance.Init);
        yield return Try(InitDocument);
        Try(InitPurchaseSystem);
        yield return Try(TutorManager.Instance.Init);
        Try(LocalServer.Instance.Init);
        yield return Try(TimeManager.Instance.Init);
        yield return Try(ActivityManager.Instance.OnGameInited);
        Try(OpenWin.PayIfOwed);
        yield return Try(PromotionManager.Instance.Init);
        isLaunched = true;
        Try(PlatformSocial.Instance.Init);
        Try(InitOutside);
        Enter(first);
        World.Scenes.LoadInBackground(first.ToString());
    }

    private void LoadConfigs(Action? finished, Action<string>? failed)
    {
        if (isLaunched) return;
        var config = GameConfig.Instance;
        var bundles = AssetBundleManager.Instance;
        bundles.Init("big", GameConfig.CurrABPolicy(), bundles.Host + GameConfig.ServerAssetsUrl, "", code =>
        {
            if (code != AssetBundleManager.Ready)
            {
                var message = "[GameManager]Launch: AssetBundleManager.Init Failed! code = " + code;
                GameDebug.LogError(message);
                failed?.Invoke(message);
            }
            else if (config.LoadProgress >= 1)
            {
                StartUnlessSaveIsShut(finished, failed);
            }
            else
            {
                bundles.maxAssetDownloaders = 1;
                config.LoadComplete += OnConfigsLoaded;
                config.LoadFailed += OnConfigsFailed;
                config.Load();
            }
        });

        void OnConfigsLoaded()
        {
            StopListening();
            StartUnlessSaveIsShut(finished, failed);
        }

        void OnConfigsFailed(string message)
        {
            StopListening();
            failed?.Invoke(message);
        }

        void StopListening()
        {
            config.LoadComplete -= OnConfigsLoaded;
            config.LoadFailed -= OnConfigsFailed;
        }
    }

    /// <summary>A document that is there already holds what was not saved yet.</summary>
    private void InitDocument()
    {
        if (User == null) InitUser();
    }

    /// <summary>Both ways of starting may come by here in one run.</summary>
    private static void InitCheat()
    {
        DevTools.Current.DeveloperChanged -= OnAuthorChanged;
        DevTools.Current.DeveloperChanged += OnAuthorChanged;
    }

    /// <summary>Developers play against the test server, which only a new start can change.</summary>
    private static void OnAuthorChanged(bool isDeveloper)
    {
        GameConfig.useCheatServer = isDeveloper;
        QuitGameWithAlert(PopupPanelType.Alert_CheatAuthChanged, "Cheat Changed!");
    }
}
