/*
 * Translates the tools' messages by using the message itself as the key. Say picks the wording by
 * the game's current language and fills in the values; Alert passes its result to a popup, and
 * does nothing where there is no PopupPanelManager.
 */
namespace orvel.game;

/// <summary>Some of the tools speak Chinese. Wherever the game does not, they say it in English.</summary>
public static class ToolTexts
{
    /// <summary>
    /// A key must equal the text passed to Say character for character, or the translation is not
    /// found. Placeholders keep their numbers but may add a format, which then holds for English
    /// only: 12.3456 becomes "Angle: 12.35", while the Chinese text shows all digits. A key entered
    /// twice does not throw; the later entry wins.
    /// </summary>
    private static readonly Dictionary<string, string> English = new()
    {
        ["设置可见"] = "Show Object",
        ["设置不可见"] = "Hide Object",
        ["设置好友数量"] = "Set Friend Count",
        ["任务人物检测"] = "Check Task Characters",
        [TaskCheat.AskForId] = "Enter the id of a task.\nA part of it will do, in any case of letters.",
        [TaskCheat.Unknown] = "There is no task <color=#BA1F1F>\"{0}\"</color>.",
        [TaskCheat.Proposal] = "There is no <color=#BA1F1F>\"{0}\"</color>.\nDo you mean <color=#05701C>\"{1}\"</color>?",
        ["\"{0}\" 任务不存在"] = "There is no task \"{0}\".",
        [CutsceneSim.Help] =
            "Enter one of these:\n<color=#05701C>NN</color> plays every scene, <color=#05701C>SN</color> skips them.\n"
                + "<color=#05701C>NC</color> and <color=#05701C>SC</color> also load the map anew after each task.",
        ["剧情结束"] = "The story is over.",
        [CutsceneSim.Stalled] = "[cutsceneSim]:{0} is paused, and will be made to go on in 10 s.",
        [CheckGameConfig.UnknownObject] = "The object \"{0}\" of the map is not in the object table.",
        [CheckGameConfig.WrongArea] = "The object \"{0}\" lies in another area than its row says.",
        [CheckGameConfig.NoObjects] = "The skin \"{0}\" has no objects.",
        [CheckGameConfig.MissingObject] = "The skin \"{0}\" names the object \"{1}\", which is not in the object table.",
        [CheckGameConfig.TooEarly] = "The area of the skin \"{0}\" ({1}) comes before that of its objects ({2}).",
        [CheckGameConfig.NoIcon] = "This skin has no icon: {0}",
        ["下次操作: {0}"] = "Next move in {0} ms",
        ["正在消除: {0}"] = "Settling for {0} ms",
        ["按\"a\"截图"] = "Press A for a picture.",
        ["请设置Game窗口分辨率为1920x1080"] = "Make the window 1920x1080 first.",
        ["截屏了一张照片: {0}"] = "A picture was saved: {0}",
        ["转换错误,加大planeSize后重试"] = "A corner misses the plane. Make planeSize larger.",
        ["红黄间距 = {0}"] = "From red to yellow: {0:0.###}",
        ["蓝绿间距 = {0}"] = "From blue to green: {0:0.###}",
        ["转角 = {0}"] = "Turn: {0:0.##}",
        ["长度:{0}"] = "Length: {0:0.###}",
        ["角度:{0}"] = "Angle: {0:0.##}",
        ["过关!"] = "Won!",
        ["失败!"] = "Lost!",
        ["放弃游戏!"] = "Given up!",
        ["剩余操作次数: {0} / {1}"] = "Moves to come: {0} / {1}",
    };

    public static string Say(string text, params object?[] values)
    {
        // Text without an entry is returned unchanged, so a message already in English needs none.
        var said = LangConfig.Current.IsSimplifiedChinese() ? text : English.GetValueOrDefault(text, text);
        // Without values the text skips formatting, and braces in it stay as they are. With
        // values, a placeholder number beyond those given makes Format throw. The invariant
        // culture keeps the decimal point the same everywhere.
        return values.Length == 0 ? said : string.Format(System.Globalization.CultureInfo.InvariantCulture, said, values);
    }

    /// <summary>Says it in a box with one button.</summary>
    public static void Alert(string text, params object?[] values) =>
        PopupPanelManager.Current?.ShowAlert(
            PopupPanelType.Default, new() { content = Say(text, values), escapeEvent = static () => { } }, AlertType.OK);
}
