/*
 * Translates the editor's own labels and messages, with the Chinese text itself as the key. Say
 * returns its argument unchanged when the game's language is Simplified Chinese, and otherwise
 * looks it up in the table. A text without an entry comes back as it was, so a missing translation
 * shows up as Chinese on an English screen and raises no error. The brush names in BrushKind are
 * keys here too, and so are looked up in the same way.
 */
namespace orvel.game;

/// <summary>The editor speaks Chinese, and English wherever the game does not.</summary>
public static class EditorTexts
{
    /// <summary>
    /// A key has to match the text passed to Say in every character, punctuation and spaces
    /// included, so rewording a label means changing it in both places. Setting entries by index
    /// lets a repeated key silently replace the earlier one instead of throwing. Different keys may
    /// share one English text, such as "Walls" for the brush and for its eraser, so the table
    /// cannot be read backwards. Ranges like 1-99 are only wording here, and have to be kept in
    /// step with the code that checks them. "In: " and "Out: " end in a space that belongs to the
    /// text.
    /// </summary>
    private static readonly Dictionary<string, string> English = new()
    {
        ["确定"] = "OK", ["取消"] = "Cancel", ["返回"] = "Back", ["关闭"] = "Close", ["添加"] = "Add", ["删除"] = "Delete",
        ["上移"] = "Up", ["下移"] = "Down", ["启用"] = "Use", ["提示"] = "Note", ["错误"] = "Error", ["数值"] = "Number",

        ["菜单"] = "Menu", ["移动"] = "Move", ["绘制"] = "Paint", ["擦除"] = "Erase", ["关卡"] = "Level",
        ["关卡编辑器"] = "Level editor", ["选择关卡"] = "Open level", ["关卡Index"] = "Level number",
        ["保存关卡"] = "Save level", ["保存并试玩"] = "Save and play", ["棋盘大小"] = "Board size", ["关卡目标"] = "Goals",
        ["新手引导"] = "Tutorial", ["清空棋盘"] = "Clear board", ["关闭关卡"] = "Close level", ["退出编辑器"] = "Leave editor",

        ["选择关卡后即可绘制"] = "Open a level to paint it.",
        ["未发现关卡数据"] = "No such level is there.", ["保存当前关卡,是否继续?"] = "Save this level?",
        ["上次结束时未保存,是否继续修改关卡:"] = "The program was ended before your changes were saved. Go on with level",
        ["继续"] = "Go on", ["放弃"] = "Throw away",
        ["放弃未保存的修改?"] = "Throw away what is not saved?", ["未能保存"] = "Nothing was saved",
        ["已保存,但关卡有问题"] = "Saved, but the level has a fault",
        ["检查期间关卡又有修改,请重新保存并试玩。"] =
            "The level was changed while it was checked. Save and play it once more.",
        ["关卡尚未开放"] = "This level is not open to players yet.",
        ["传送门缺少另一端,保存时将去掉"] = "A portal lacks its other end, and will be left out.",
        ["引导名称须唯一,并以此开头:"] = "Each step needs a name of its own that begins with",
        ["引导未选择场景:"] = "This step has no scene, and will never show:",
        ["开局框引导之后须有关卡引导:"] = "This step of the start box never shows without one of the level after it:",
        ["高亮对象不在此场景中:"] = "This step points out what only another screen has:",
        ["编辑记录已损坏,请先移走此文件:"] = "What was saved here before is damaged. First move this file away:",
        ["构建中的关卡比你的修改更新。"] = "The build has another version of this level than the one you changed.",
        ["新建关卡"] = "New level", ["关卡编号无效或已存在"] = "That is no level number, or the level is there already.",
        ["缺少此关卡,玩家无法到达本关:"] = "Nobody ever gets to this level as long as this one is missing:",
        ["清空整个棋盘?"] = "Take everything off the board?",
        ["将被裁掉的格子数(连同其中的一切):"] = "Cells that will be cut off, with all that is in them:",
        ["棋盘上无法完成此引导:"] = "The board no longer allows this step of the lesson:",
        ["取用构建版"] = "Take the build's", ["保留我的"] = "Keep mine",
        ["文本不存在:"] = "There is no text with the key", ["数值范围不正确!"] = "That number is out of range!",

        ["底板"] = "Cells", ["元素"] = "Pieces", ["收集品"] = "Hidden things", ["附加品"] = "Under pieces",
        ["阻挡物"] = "Over pieces", ["隔挡物"] = "Walls", ["传送门"] = "Portals", ["染色块"] = "Dye rugs",
        ["传送带"] = "Belts", ["轨道"] = "Tracks", ["幕布"] = "Curtains", ["生成规则"] = "Generators",

        ["清除元素"] = "Pieces", ["清除收集品"] = "Hidden things", ["清除附加品"] = "Under pieces", ["清除阻挡物"] = "Over pieces",
        ["清除隔挡物"] = "Walls", ["清除传送门"] = "Portals", ["清除染色块"] = "Dye rugs", ["清除传送带"] = "Belts",
        ["清除轨道"] = "Tracks", ["清除幕布"] = "Curtains", ["清除生成规则"] = "Generators",

        ["设为可用"] = "Cell", ["设为不可用"] = "Hole", ["设为可穿透"] = "Shaft", ["上"] = "Above", ["下"] = "Below",
        ["左"] = "Left", ["右"] = "Right", ["添加(对)"] = "Add a pair", ["设置进口"] = "Set entrance",
        ["设置出口"] = "Set exit", ["进:"] = "In: ", ["出:"] = "Out: ",
        ["设定传送带ID(必须大于现有ID)"] = "Tunnel number (higher than the last)", ["设定数值"] = "Set count",
        ["R: 随机出现"] = "R: only there by chance",
        ["设定Clock数值(1-99)"] = "Moves of a clock (1-99)",
        ["设定Lawnmower数值(1-99)"] = "Sweets for a lawnmower (1-99)",

        ["基本元素"] = "Sweet", ["炸弹元素"] = "Special", ["书元素"] = "Waffle", ["小熊盒子元素"] = "Antique box",
        ["咖啡杯元素"] = "Cake", ["布谷鸟时钟元素"] = "Cuckoo", ["扩散泡泡元素"] = "Foam", ["烛台元素"] = "Firework",
        ["链接按钮元素"] = "Button", ["石头元素"] = "Stone", ["爆米花桶元素"] = "Popcorn", ["保险箱元素"] = "Alternator",
        ["颜色复制镜子元素"] = "Copier", ["锁元素"] = "Lock", ["老鼠框元素"] = "Mouse box", ["竖琴元素"] = "Well",
        ["转灯元素"] = "Note", ["钟元素"] = "Clock", ["增加步数元素"] = "Moves", ["伞元素"] = "Umbrella", ["雕像元素"] = "Statue",
        ["门元素"] = "Door", ["钥匙元素"] = "Key", ["台灯元素"] = "Lamp", ["气球元素"] = "Climber", ["地毯卷元素"] = "Carpet roll",
        ["吸尘器元素"] = "Mower", ["电话元素"] = "Telephone", ["标签元素"] = "Marked", ["火车票元素"] = "Ticket",
        ["火车头元素"] = "Carriage", ["火车站元素"] = "Station", ["桌子元素"] = "Table",

        ["小熊"] = "Antique", ["信封"] = "Unicorn", ["老鼠"] = "Mouse", ["地砖"] = "Tiles", ["冰块"] = "Ice",
        ["红地毯"] = "Carpet", ["绳索"] = "Pretzel", ["锁链"] = "Chain",

        ["列数"] = "Columns", ["行数"] = "Rows", ["行列数不可为0"] = "A board needs a row and a column.",
        ["请选择一个元素:"] = "Pick one:", ["步数"] = "Moves", ["星级分数"] = "Points for one, two and three stars",
        ["显示下落方向"] = "Show where pieces fall", ["数量 0 表示棋盘上的全部"] = "A count of 0 asks for all that the board holds.",
        ["关卡目标数至少1个"] = "A level needs at least one goal.", ["请填写星级"] = "Fill in all three stars.",
        ["星级填写不合法"] = "Each star needs more points than the one before.",

        ["名称"] = "Name", ["场景"] = "Scene", ["下一步延迟"] = "Wait after", ["触发"] = "Comes", ["开局"] = "At the start",
        ["若干步后"] = "After moves", ["触发步数"] = "Moves before", ["遮罩"] = "Dimming", ["点击延迟"] = "Tap delay",
        ["引导类型"] = "Type", ["显示延迟"] = "Wait before", ["格子"] = "Cells", ["高亮"] = "Bright", ["操作"] = "Swap",
        ["高亮对象"] = "Points out", ["文字位置"] = "Text stands", ["居中"] = "Centred", ["旁边"] = "Beside",
        ["文字偏移"] = "Text offset", ["箭头"] = "Arrow", ["文本键"] = "Text key", ["道具"] = "Boosters",
        ["禁止"] = "Barred", ["允许"] = "Allowed",

        ["掉落权重"] = "Weights", ["规则组"] = "Rules", ["请填写新增规则组ID"] = "Id of the new generator",
        ["无效规则组ID"] = "That id is no number, or is taken.",
        ["删除此规则组及其格子标记?"] = "Delete this generator, and take it off its cells?", ["默认规则"] = "Limits",
        ["消除规则"] = "When none was taken", ["保持规则"] = "Keep on the board", ["预设队列"] = "Queue",
        ["回合规则"] = "Every few moves", ["棋盘上限"] = "Most on board", ["棋盘下限"] = "Least on board",
        ["每步上限"] = "Most a move", ["总数上限"] = "Most in all", ["达成后比例"] = "% after goal",
        ["连消停止"] = "Cascades stop it", ["间隔元素数"] = "Pieces between", ["预期剩余步数"] = "Moves to spare",
        ["最小间隔"] = "Shortest gap", ["最大间隔"] = "Longest gap", ["首次出现"] = "First after",
        ["循环次数"] = "Times through", ["生成地毯卷"] = "This generator drops carpet rolls",
        ["本关地毯下限"] = "All generators: least carpet on board",
        ["本关目标足够后停止"] = "All generators: no more than the goal needs", ["仅用自身权重"] = "Own weights only",
    };

    /// <summary>Numbers, names and whatever else the table lacks stay as they are.</summary>
    public static string Say(string text) =>
        LangConfig.Current.IsSimplifiedChinese() ? text : English.GetValueOrDefault(text, text);
}
