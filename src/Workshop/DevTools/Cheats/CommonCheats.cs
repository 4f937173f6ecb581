/*
 * Holds a table of cheat commands, pairs of a label and a delegate that gets the cheat panel and
 * takes its argument from there. Short actions stand inline; those with checks go to the private
 * methods below or to TaskCheat. User comes from CheatPanel through the static using.
 */
using static orvel.game.CheatPanel;

namespace orvel.game;

/// <summary>The commands of every scene.</summary>
internal static class CommonCheats
{
    /// <summary>
    /// SPEED_UP adds 1 to the clock's scale. SPEED_DOWN takes 1 off only above 2 and halves from
    /// there, as 3, 2, 1, 0.5, 0.25, because taking 1 from 1 would bring the scale to zero.
    /// </summary>
    public static readonly CheatCommand[] All =
    [
        new("Set Group ID",
            panel => GameManager.QuitGameWithAlert(PopupPanelType.Alert_GroupIdChanged, SetGroupId(panel.NumberOr(0)))),
        new("Set Seed", SetSeed),
        new("Unlock Level", panel => UnlockLv(panel.Number)),
        new("Finish Task", panel => TaskCheat.Finish(panel.Text)),
        new("Play Level", panel => PlayLevel(panel.Number)),
        new("Next Level", _ => LevelRobot.Get().PlayNextLevel()),
        new("SPEED_UP", _ => Clock.Scale++),
        new("SPEED_DOWN", _ => Clock.Scale = Clock.Scale > 2 ? Clock.Scale - 1 : Clock.Scale / 2),
        new("+10000 Cash", _ => User.AddCash(10000, TrackGotSource.Cheat)),
        new("Reset Cash", _ => User.ReduceCash(User.Cash, UseCashSourceType.Cheat)),
        new("+50 Star", _ => User.StarInfo.AddStar(50, TrackGotSource.Cheat)),
        new("Reset Star", _ => User.StarInfo.ReduceStar(User.StarInfo.Star, UseStarSourceType.Cheat)),
        new("+1 Life", _ => User.EnergyStatus.AddEnergy(1, TrackGotSource.Cheat, false)),
        new("-1 Life", _ => User.EnergyStatus.ReduceEnergy(1)),
        new("Get Skin", panel => GetSkin(panel.Text)),
        new("Sync User Data", _ => Game.MarkUserDataSyncIsDirty()),
        new("Simple HTTP Server", panel => panel.StartFileServer()),
        new("Change Cheat View Active", _ => Cheat.Current?.ShowView ^= true),
        new("Change Cheat Info Active", _ => Cheat.Current?.ChangeInfoActive()),
        new("Change Test Bubble Index", panel => TestSpeechBubble.Curr?.SetTestIndex(panel.NumberOr(-1))),
        new("Set Editor Version", panel => GameDebug.LogError(GameConfig.CONF_DATA_VERSION = panel.Number)),
        new("Check Texture Memory", panel => ResourceCheckManager.Instance.Init(panel.Text)),
        new("Robot Texture Memory", panel => ResourceCheckManager.Instance.RunRobot(panel.NumberOr(1))),
        new("Set Daily Pass Level Count",
            panel => User.GetDataModel<DailyPassLevelCountUserModel>()?.CheatSetDailyPassLevelCount(panel.Text)),
        new("设置可见", panel => SetActive(panel.Text, true)),
        new("设置不可见", panel => SetActive(panel.Text, false)),
    ];

    /// <summary>
    /// Looked up at each use, so a command acts on the world that is current when it runs, not on
    /// the one that was there when the table was built.
    /// </summary>
    private static Clock Clock => World.Current.Clock;

    /// <summary>
    /// Runs before the alert opens, since its result is the alert's text; a refused value is
    /// therefore reported by the same alert. With four versions, last is 3 and -1 to 3 are
    /// accepted.
    /// </summary>
    private static string SetGroupId(int wanted)
    {
        var old = GameConfig.ReadLocalGroupId();
        var last = GameConfig.CONF_VERSIONS.Count - 1;
        if (wanted == old) return $"The current group ID is already {old}. Please input a new value.";
        if (wanted < -1 || wanted > last) return $"Failed! The group ID range is [-1, {last}].";
        return GameConfig.WriteLocalGroupId(wanted)
            ? $"Successfully! The group ID({old} --> {wanted}). Please restart the game."
            : "Failed! Can not save the new group ID.";
    }

    /// <summary>
    /// Without a number the old seed stays and is written into the input field, so the command can
    /// also be used to read it.
    /// </summary>
    private static void SetSeed(CheatPanel panel)
    {
        var seeds = LevelController.diffCtrler;
        seeds.debugSeed = panel.NumberOr(seeds.debugSeed);
        panel.inputField.Text = $"{seeds.debugSeed}";
    }

    /// <summary>
    /// Only raises the progress: with a highest level of 20, asking for 21 changes nothing and 22
    /// resets the status to 22.
    /// </summary>
    private static void UnlockLv(int level)
    {
        if (level > User.CurrMaxLevel + 1) User.LevelStatus.Reset(level);
    }

    private static void PlayLevel(int level)
    {
        GameDebug.Log("onButtonClick 21");
        GameDebug.Log("PlayLevel Start");
        Game.GotoLevelScene(Math.Max(1, level));
    }

    /// <summary>The mark of a new style goes once that is seen, and would stay for good where there is none.</summary>
    private static void GetSkin(string key)
    {
        if (SkinConfig.Current.GetItem(key) != null) User.GetSkin(key, TrackGotSource.Cheat, true);
        else GameDebug.LogError($"\"{key}\" names no style and gives nothing.");
    }

    private static void SetActive(string name, bool active)
    {
        // Showing must also find objects that are switched off, so the search includes them just
        // then. An empty name is ignored.
        if (name.Length > 0) World.Current.Scenes.Find(name, includeInactive: active)?.SetActive(active);
    }
}
