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
        if (isLaunched) return;
        LoadConfigs(() => StartRoutine(RunSteps([SoundManager.InitInstance, InitDocument, TimeManager.Instance.Init], () =>
        {
            isLaunched = true;
            LaunchComplete?.Invoke();
        })), failed);
    }

    /// <summary>The first half of the start for the shell's title: everything that comes from files. A failure may be tried again.</summary>
    public void PreLoadResources(Action PreLoadFinishFunc, Action<string>? failed = null)
    {
        _ = CustomActionManager.Instance;
        LoadConfigs(() =>
        {
            // The title has music, and the player may have switched it off.
            InitDocument();
            SoundManager.InitInstance();
            PreLoadFinishFunc();
        }, failed);
    }

    /// <summary>The second half, after which the named scene opens.</summary>
    public void LoadBeforeGoToLevelSelect(string sceneName) =>
        StartRoutine(RunSteps([InitDocument, TimeManager.Instance.Init], () =>
        {
            isLaunched = true;
            LastSceneType = CurrSceneType;
            CurrSceneType = Enum.Parse<SceneType>(sceneName);
            World.Scenes.Load(sceneName);
        }));

    private static IEnumerator<Wait?> RunSteps(Action[] steps, Action finished)
    {
        foreach (var step in steps)
        {
            try
            {
                step();
            }
            catch (Exception error) when (!World.Current.Log.Rethrows)
            {
                GameDebug.LogError($"[GameManager] A step of the start failed: {error}");
            }

            yield return null;
        }

        finished();
    }

    private static void LoadConfigs(Action finished, Action<string>? failed) =>
        AssetBundleManager.Instance.Init("big", GameConfig.CurrABPolicy(), GameConfig.ServerAssetsUrl, code =>
        {
            if (code != AssetBundleManager.Ready)
            {
                var message = "[GameManager]Launch: AssetBundleManager.Init Failed! code = " + code;
                GameDebug.LogError(message);
                failed?.Invoke(message);
                return;
            }

            var config = GameConfig.Instance;
            void End()
            {
                config.LoadComplete -= Complete;
                config.LoadFailed -= Fail;
            }

            void Complete()
            {
                End();
                finished();
            }

            void Fail(string message)
            {
                End();
                failed?.Invoke(message);
            }

            config.LoadComplete += Complete;
            config.LoadFailed += Fail;
            config.Load();
        });

    /// <summary>A document that is there already holds what was not saved yet.</summary>
    private void InitDocument()
    {
        if (User == null) InitUser();
    }
}
