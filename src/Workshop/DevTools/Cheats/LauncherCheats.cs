/*
 * Holds a command table for use outside the home and a level, along with single commands that
 * MapCheats borrows for its own. Commands that change the server, the assets or the user data
 * finish through GameManager.QuitGameWithAlert. The private methods at the end carry the actions
 * that take more than one step.
 */
using static orvel.game.CheatPanel;

namespace orvel.game;

/// <summary>The commands of every scene but the home and a level.</summary>
internal static class LauncherCheats
{
    /// <summary>
    /// CompleteSceneTutorials marks the ids 0 to 49.
    /// </summary>
    private const int SceneTutorials = 50;

    /// <summary>
    /// Does nothing until a video is cached. The empty callback ignores the outcome of the ad.
    /// </summary>
    public static readonly CheatCommand ShowAds = new("Show Ads", _ =>
    {
        if (BrumeVideoAds.Instance.IsCached()) BrumeVideoAds.Instance.Show(static _ => { });
    });

    public static readonly CheatCommand FakeUserChoose = new("Fake User Choose", _ =>
    {
        GameDebug.Log("Cheate Pannel Update Cash server Start!!!");
        // The way through text and back gives the choose box a server state built from the user's
        // own data but apart from the live object.
        var copy = CustomJSON.Serialize(User.SerializeToJson(UserDataSerializeType.ServerFull), false);
        UserSyncChooseBox.UpdateCacheServerJS(CustomJSON.Deserialize(copy, true));
    });

    public static readonly CheatCommand SetFakeFriends =
        new("设置好友数量", panel => MapUISocial.SetFakeFriendsCount(panel.NumberOr(0)));

    /// <summary>It has no button: only scripts reach it.</summary>
    public static readonly CheatCommand ShowAchievements =
        new("Show Achivement", _ => PlatformSocial.Instance.ShowAchievementsUI());

    private static readonly CheatCommand CheckTaskCharacters = new("任务人物检测", _ =>
    {
        TaskConfig.Current.CheckCharacterConfig();
        CharacterInfoConfig.Current.CheckTaskUnlock();
    });

    /// <summary>
    /// Must stay below the command fields it lists: static fields are initialized in the order of
    /// the text, and a command declared further down would still be null here.
    /// </summary>
    public static readonly CheatCommand[] All =
    [
        new("Close Cheat", _ => VaxoCheat.Instance.DeleteLocalDataFile()),
        new("Change Tutor Enable", _ => GameConfig.Instance.enableTutor ^= true),
        new("Change Tutor Repeat", _ => GameConfig.Instance.debugTutor ^= true),
        new("Set Tutor Step", panel => User.TutorIndex = panel.Number),
        new("Change Server", _ => ChangeServer()),
        new("Check Tutor Images", _ => CheckTutorImages()),
        new("Cutscene Tutor Complete", _ => CompleteSceneTutorials()),
        new("Check Multi Lang", _ => LongestTexts.Instance.Switch()),
        new("Check Map Config", _ => CheckGameConfig.MapConfigCheck()),
        new("Delete Downloaded Assets", _ => DeleteDownloadedAssets()),
        new("Reset Local User Data", _ => ResetUser()),
        new("Test Notification", panel => NotificationManager.Instance.TestNotification(panel.Number)),
        new("Set a notification", SetNotification),
        new("Add unicode prefix", panel => panel.inputField.Text += @"\U000"),
        ShowAds,
        new("<color=#8B3232FF>Change Max Open Level</color>", panel => LevelSetConfig.Current.MaxOpenedLevel = panel.Number),
        new("Use Diy Game Server", panel => DevTools.Current.diyGameServerURL = panel.Text),
        new("Sr Switch", panel => ScientificRevenueManager.CheatIsSrUser(panel.Text)),
        new("Console Id", panel => panel.commonText.Text = UserModel.GetUniqueID()),
        new("Open DailyBonus", _ => DevTools.Current.dailyBonusAlwaysOpen = true),
        FakeUserChoose,
        CheckTaskCharacters,
        SetFakeFriends,
        CheckTaskCharacters,
    ];

    /// <summary>
    /// Works as a switch, so a second run goes back to the first server. The friend models are
    /// dropped before the alert that quits.
    /// </summary>
    private static void ChangeServer()
    {
        GameConfig.useCheatServer ^= true;
        User.ClearFriendModels();
        GameManager.QuitGameWithAlert(PopupPanelType.Alert_ServerUrlChanged, "Change Server Url");
    }

    private static void CheckTutorImages()
    {
        // The report is shown in both cases; only the time passed to the prompt depends on the
        // result.
        var areAllThere = TutorManager.Instance.CheckTutorImage(out var report);
        PromptInfo.Current?.ShowPrompt(report, areAllThere ? PromptInfo.Seconds : -1);
    }

    private static void CompleteSceneTutorials()
    {
        for (var id = 0; id < SceneTutorials; id++) User.AddCompletedTutorialId(id);
    }

    /// <summary>
    /// Downloads are stopped before the folder goes, so that they do not write into it during the
    /// deletion. Where there is no folder the method ends without the alert, but the downloads have
    /// been stopped all the same.
    /// </summary>
    private static void DeleteDownloadedAssets()
    {
        AssetBundleManager.Instance.StopDownloadMissingAssets(false);
        var folder = AssetBundleManager.Instance.localAssetsPath;
        if (!Directory.Exists(folder)) return;
        Directory.Delete(folder, true);
        GameManager.QuitGameWithAlert(
            PopupPanelType.Alert_ServerUrlChanged, "All downloaded assets deleted. Please restart the game.");
    }

    /// <summary>A number behind the last blank is the delay in seconds.</summary>
    private static void SetNotification(CheatPanel panel)
    {
        var text = MiscUtils.DecodeUTF16(panel.Text);
        var blank = text.LastIndexOf(' ');
        // "Tea is ready 30" gives "Tea is ready" after 30 seconds. "Tea is ready" keeps its whole
        // text and waits 10, as "ready" is no number. A blank at the very start does not count, so
        // " 30" is a message too and not a delay without one.
        var (message, delay) = blank > 0 && int.TryParse(text.AsSpan(blank + 1), out var seconds)
            ? (text[..blank], seconds)
            : (text, 10);
        NotificationManager.Instance.ScheduleLocalNotification(-1, message, delay);
        panel.OnClose();
    }

    /// <summary>
    /// The map's eggs are reset only where their manager exists; the user data is reset in any
    /// case, and the alert to quit comes after both.
    /// </summary>
    private static void ResetUser()
    {
        MapEggManager.instance?.Reset();
        User.Reset();
        GameManager.QuitGameWithAlert(PopupPanelType.Alert_ResetUserData, "Reset User Data Only Local");
    }
}
