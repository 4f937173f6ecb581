/*
 * Holds the command table of the home, made of its own commands and of those shared with
 * LauncherCheats, HuntCheats, RaceCheats and SmallEventCheats. StartBooster adds a pair of
 * commands for each of three boosters. Actions with several steps are in the methods below, and
 * the screenshot runs as a routine of the game because it has to wait.
 */
using static orvel.game.CheatPanel;

namespace orvel.game;

/// <summary>The commands of the home.</summary>
internal static class MapCheats
{
    /// <summary>
    /// Stands above All because that table takes it up while the static fields are initialized in
    /// the order of the text. LevelCheats lists it as well.
    /// </summary>
    public static readonly CheatCommand UnloadBundle =
        new("Unload AB", panel => AssetBundleManager.Instance.UnloadBundle(panel.Text, true));

    /// <summary>
    /// The listed fields of other classes are read when this table is built. Those classes must not
    /// read fields of this one in their own initializers, or one side would see null.
    /// </summary>
    public static readonly CheatCommand[] All =
    [
        .. StartBooster("Stripe", StartPropType.Stripe),
        .. StartBooster("Square", StartPropType.Square),
        .. StartBooster("Color Bomb", StartPropType.ColorBomb),
        new("Change Control Charactor Move", _ => CheatWalk.Instance.cheatMove ^= true),
        new("Change Control Charactor", panel => CheatWalk.Instance.currControlCharactorId = panel.Text),
        new("Reset Gift Index", _ => User.StarInfo.GiftIndex = 0),
        new("Unlimited Energy Time", panel => AddUnlimitedLives(panel.Number)),
        new("SIM ROOM COMPLETE", _ => Game.StartRoutine(TakeScreenShot())),
        new("Change View All Skins", _ => Game.viewAllSkins ^= true),
        new("Tree Taps Count", panel => SetWishingTreeTapsCount(panel.Number)),
        new("Visit UID", panel => BrumeEnvController.Current!.StartVisit(panel.Text)),
        LauncherCheats.ShowAds,
        new("Remove Default Bird",
            _ => MapManager.Current?.AnimalAreas.ToList().ForEach(area => area.RemoveMapBird(MapAnimalGenerateSource.Default))),
        new("<color=#5B6674FF>Assign Bird Type</color>", panel => BonusDataManager.Instance.Cheat_ASSIGN_BIRD_TYPE(panel.Text)),
        new("Change Skin Play Anim", _ => DevTools.Current.changeSkinPlayAnim ^= true),
        new("<color=#8B4232FF>add local mail</color>", panel => MailManager.current.CheatMail(panel.Text)),
        new("<color=#8B4242FF>Set Gift CD</color>", panel => DiamondPayConfig.Current.Cheat_ScaleColdDownTime(panel.Text)),
        new("<color=#8B7949FF>Auto Play</color>", panel => CutsceneSim.StartPlay(panel.Text)),
        new("Test SwearWord Beta", panel => ToolTexts.Alert("{0}", SwearWordsConfig.Current.SwearWordsFilter_beta(panel.Text))),
        new("Check SkinConfig", _ => CheckGameConfig.CheckAreaId()),
        HuntCheats.RefreshEggs,
        LauncherCheats.FakeUserChoose,
        SmallEventCheats.ChangeMoney,
        RaceCheats.BalloonAddBomb,
        SmallEventCheats.SetStreak,
        HuntCheats.RefreshDucks,
        HuntCheats.AddFoundDucks,
        LauncherCheats.SetFakeFriends,
        UnloadBundle,
        RaceCheats.AddToyCarScore,
    ];

    /// <summary>Shows the trees as after so many visits, of which the last is news.</summary>
    public static void SetWishingTreeTapsCount(int visits)
    {
        // Zero or less leaves the stored count as it is, and the call merely redraws the trees.
        if (visits > 0) DevTools.Current.wishingTapsCount = visits;
        // The visit is added only when the current tree type is a valid one; the count above is
        // kept either way.
        if (visits > 0 && WishingTreeModel.GetCurrentTreeType() is not WishingTreeModel.WishTreeType.InVaild and var tree)
            User.GetDataModel<WishingTreeModel>()!.SetVisitsAddNum(tree, 1);
        // Comes last, so the trees are redrawn from the new numbers.
        MapManager.RefreshMapWishingTree();
    }

    /// <summary>
    /// Both commands capture the type given here, so one call makes a matching pair, which All
    /// spreads into its list. Another booster needs just one more call.
    /// </summary>
    private static CheatCommand[] StartBooster(string name, StartPropType type) =>
    [
        new("+ Start " + name, _ => User.AddStartProp(type, 10, TrackGotSource.Cheat)),
        new("Reset Start " + name, _ =>
        {
            // Takes away the whole stock, whatever its size. With none left the reduction is not
            // called, so no use of zero boosters is reported.
            if (User.GetStartProp(type) is > 0 and var count) User.ReduceStartProp(type, count, TrackGotSource.Cheat);
        }),
    ];

    /// <summary>
    /// An iterator, so nothing in it happens until the game runs the routine.
    /// </summary>
    private static IEnumerator<Wait?> TakeScreenShot()
    {
        // The picture is taken at the end of the frame, when the frame has been drawn.
        yield return Wait.EndOfFrame;
        PopupPanelManager.Current?.ShowRoomCompeleteBox("", World.Current.Single<Snapshots>().Take());
    }

    private static void AddUnlimitedLives(int seconds)
    {
        // The time is added first, so the update that follows already counts it.
        User.EnergyStatus.AddUnLimitTime(seconds);
        User.EnergyStatus.UpdateUnlimitedEnergyTime();
    }
}
