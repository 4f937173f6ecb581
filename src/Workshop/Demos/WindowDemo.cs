/*
 * Starts the shell with a made-up player, loads the level select and opens one window over it.
 * Build only leaves a Starter in the scene. Its first frame sets up config, player, shop and
 * window manager in that order, loads the scene, and then calls Open, which runs the window's
 * entry in _windows. Names offers the same keys with "windows/" in front.
 */
namespace orvel.game;

/// <summary>The level select, and every window that opens over it, such as "windows/Shop".</summary>
internal sealed class WindowDemo(string name) : Demo
{
    /// <summary>
    /// An entry may do more than open: some windows are also given a prize to show, such as 300
    /// coins. The empty one is here so that Names lists the level select.
    /// </summary>
    private static readonly Dictionary<string, Action> _windows = new()
    {
        ["LevelSelect"] = static () => { },
        ["Settings"] = static () => Open<PopUp_MainOption>(PopUp_MainOption.NAME),
        ["Quit"] = static () => Open<PopUp_QiutGame>(PopUp_QiutGame.NAME),
        ["Tip"] = static () => PopUp_Tips.Show("shell.chapterLocked"),
        ["Shop"] = static () => Open<PopUp_Shop>(PopUp_Shop.NAME),
        ["Lives"] = static () => Open<PopUp_Energy>(PopUp_Energy.NAME),
        ["Booster"] = static () => PropBuyBox.Offer(new((int)PropsType.Spoon, PropBuyInfo.InLevel)),
        ["Chapters"] = static () => Open<PopUp_ShowLevel>(PopUp_ShowLevel.NAME),
        ["StarGift"] = static () => Open<Popup_AwardStar>(Popup_AwardStar.NAME),
        ["Surprise"] = static () => Open<Popup_ExtraAward>(Popup_ExtraAward.NAME),
        ["TestService"] =
            static () =>
                new TestPublisher().Buy(new("coinpackage299", 299, VaxoIPurchasePlatformItemType.Consumable), static _ => { }),
        ["Award"] = static () => Open<PopUp_Award>(PopUp_Award.NAME).AwardCoin(300),
        ["GiftAward"] = static () => Open<PopUp_Award>(PopUp_Award.NAME).AwardPropAndCoin(50, PopUp_Award.Spoon, 2),
        ["LevelWon"] = static () => Open<PopUp_LevelWin>(PopUp_LevelWin.NAME).InitByRewardCoinCount(120),
    };

    public static IEnumerable<string> Names => _windows.Keys.Select(window => "windows/" + window);

    /// <summary>
    /// Cuts the prefix off, so "windows/Shop" runs "Shop"; a name that has no entry throws.
    /// </summary>
    public static void Open(string name) => _windows[name["windows/".Length..]]();

    public override void Build() => new SceneObject("Start").AddComponent(new Starter { Window = name });

    private static T Open<T>(string window) where T : class => UI_Manager.Instance.OpenPopUp<T>(window)!;

    private sealed class Starter : Component
    {
        public required string Window { get; init; }

        protected override void OnFirstFrame()
        {
            var window = Window;
            GameConfig.Instance.LoadNow();
            var user = GameManager.Instance.User = UserModel.Create(true);
            user.LevelStatus.Reset(7);
            user.StarInfo.Base = 6;
            user.EnergyStatus.FullEnergy();
            // Two are taken from the full energy, so the player has some to win back.
            user.EnergyStatus.ReduceEnergy(2);
            TestPublisher.Switch(true);
            GameManager.Instance.InitPurchaseSystem();
            GameScene.RegisterAll(World);
            UI_Manager.OnInitializeLoad();
            World.Scenes.Load(nameof(SceneType.Orvel_LevelSelect));
            // The level select is loaded by now, so nothing more is opened and FoldControl is not
            // called.
            if (window == "windows/LevelSelect") return;
            UI_Manager.Instance.GetWindow<Window_LevelSelect>(Window_LevelSelect.NAME, WindowLayer.Scene)!.FoldControl();
            Open(window);
        }
    }
}
