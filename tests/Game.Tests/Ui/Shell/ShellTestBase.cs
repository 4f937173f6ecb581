/*
 * Starts a complete game for each test and clears it away afterwards. xUnit makes a new instance
 * for each test case, so the world, the user, the publisher and the data folder are not shared,
 * and only the asset store is. The constructor leaves the level select loaded and one second old,
 * and derived tests go on from there with Player, Windows and Open.
 */
namespace Game.Tests.Ui.Shell;

/// <summary>The level select of a running game, with a player who has come to level 7.</summary>
public abstract class ShellTestBase : IDisposable
{
    /// <summary>
    /// Static, so the assets are searched for once and serve all the derived test classes.
    /// </summary>
    private static readonly FileAssetStore Assets = FileAssetStore.Find();

    private readonly string _data = Directory.CreateTempSubdirectory("kestrand-shell-").FullName;

    /// <summary>
    /// The order matters: the data folder is set before a user exists, templates and scenes are
    /// registered before a scene loads, and the publisher is in place before the purchase system
    /// starts.
    /// </summary>
    protected ShellTestBase()
    {
        WorkshopStart.Join(World);
        World.Folders.Data = _data;
        AssetStore.Use(Assets);
        TemplateBook.RegisterAll(World);
        GameScene.RegisterAll(World);
        _ = UIManager.Instance;
        UI_Manager.OnInitializeLoad();
        GameConfig.Instance.LoadNow();
        User = GameManager.Instance.User = UserModel.Create(true);
        User.LevelStatus.Reset(7);
        User.EnergyStatus.FullEnergy();
        World.SetSingle<IPublisherServices>(Publisher);
        GameManager.Instance.InitPurchaseSystem();
        World.Scenes.Load(nameof(SceneType.Orvel_LevelSelect));
        World.Run(1);
    }

    /// <summary>
    /// With Rethrows on, an error that the game would only log fails the test. A test that provokes
    /// errors has to switch it off.
    /// </summary>
    protected World World { get; } = new() { Log = { Rethrows = true } };

    protected UserModel User { get; }

    protected FakePublisher Publisher { get; } = new();

    protected WorldDriver Player => new(World);

    protected static UI_Manager Windows => UI_Manager.Instance;

    public void Dispose()
    {
        // The world goes first, so that it no longer uses the folder when that is deleted.
        World.Dispose();
        Directory.Delete(_data, true);
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Returns the window after 0.7 seconds, which gives its way in time to end, so that its
    /// controls can be tapped.
    /// </summary>
    protected T Open<T>(string name) where T : class
    {
        var window = Windows.OpenPopUp<T>(name)!;
        World.Run(0.7);
        return window;
    }

    /// <summary>
    /// Looks only at the pop-up layer, so a window of the scene layer counts as not open.
    /// </summary>
    protected static bool IsOpen(string name) => Windows.GetWindow<SceneObject>(name, WindowLayer.PopUp) != null;

    /// <summary>Keeps every question until the test answers it.</summary>
    protected sealed class FakePublisher : IPublisherServices
    {
        /// <summary>
        /// Purchases and videos share this list in the order they were asked, so an index counts
        /// both kinds.
        /// </summary>
        public List<Action<ServiceAnswer>> Asked { get; } = [];

        public void Buy(VaxoIPurchasePlatformItem product, Action<ServiceAnswer> answered) => Asked.Add(answered);

        public bool HasVideo(string placement) => true;

        public void ShowVideo(string placement, Action<ServiceAnswer> answered) => Asked.Add(answered);

        public void ShowInterstitial(string placement)
        {
        }
    }
}
