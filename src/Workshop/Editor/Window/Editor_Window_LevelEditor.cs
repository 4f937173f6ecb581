/*
 * Builds the level editor's main window and runs its commands, while the engine found in the scene
 * holds the level, the mode and the edit depth. Init sets up the bar and the panels, then opens a
 * level or offers the draft. Opening a level leads to ShowOpenLevel, usually through ShowLevel a
 * frame later, which brings title, tools and brushes in line with the engine. Opening, creating,
 * closing and leaving go through UnlessWorkIsLost. Questions are answered in callbacks, so a
 * method that asks returns before anything is decided.
 */
using static orvel.game.LevelEditorEngine;

namespace OrvelCore;

/// <summary>The editor's main window: the level's commands on the left, the modes above, the brushes on the right.</summary>
public sealed partial class Editor_Window_LevelEditor : UI_WindowBase
{
    /// <summary>Refresh groups, by which the window of the tutorial steps gives way and makes room.</summary>
    public const string UnenableModes = "UnenableModeCheckBox", EnableModes = "EnableModeCheckBox", MenuEnter = "MenuEnter";

    /// <summary>
    /// Filled by AddBar; SetModesEnabled locks and frees these together.
    /// </summary>
    private readonly List<Toggle> _modes = [];

    /// <summary>What needs an open level.</summary>
    private readonly List<Button> _tools = [];
    /// <summary>
    /// Stays null when Init finds no engine in the scene and returns early.
    /// </summary>
    private LevelEditorEngine _engine = null!;
    private SidePanel _mainMenu = null!, _mainEdit = null!;
    private Toggle _menuSwitch = null!;
    private Label _title = null!, _hint = null!;
    /// <summary>
    /// The handler that World.MayQuit held before Init put its own there. It is null until then,
    /// which tells OnDestroyed whether there is anything to put back.
    /// </summary>
    private Func<bool>? _mayQuitElse;
    private Editor_PopUp_MessageBox? _quitQuestion;
    /// <summary>
    /// The running check before a save, or the wait for a popup to close. A new request to save
    /// stops it, so two never end in two questions.
    /// </summary>
    private Routine? _asking;

    public override void Init()
    {
        if (World.Scenes.FindComponent<LevelEditorEngine>() is not { } engine) return;
        _engine = engine;
        (_mayQuitElse, World.MayQuit) = (World.MayQuit, MayQuit);
        _hint = Object.AddWords("TB_Hint", "选择关卡后即可绘制", 0, 0, 900, 34);
        AddBar();
        AddMainMenu();
        InitSVMainEditElements();
        RefreshEditElementsByEditDepth();
        UI_Manager.Instance.RegisterRefreshEvent(Object, _ => SetModesEnabled(false), UnenableModes);
        UI_Manager.Instance.RegisterRefreshEvent(Object, _ => SetModesEnabled(true), EnableModes);
        UI_Manager.Instance.RegisterRefreshEvent(Object, _ => SetMenuShown(true), MenuEnter);
        // Play leaves the level's number here, so that the editor comes back to it. It is reset at
        // once to be used a single time; 0 stands for no level, which TryToOpen refuses.
        var level = LevelEditorManager.Instance.LevelToOpen;
        LevelEditorManager.Instance.LevelToOpen = 0;

        // Work that waits comes first: a change to any other level would take its place.
        if (LevelOfDraft == 0 && TryToOpen(level)) return;
        engine.RehearseOpening();
        // Reached when a draft waits or no level was opened. The level is handed on, so that it
        // can still be opened once the draft is thrown away; without a draft OfferDraft returns at
        // once.
        engine.InNextFrame(() => OfferDraft(level));
    }

    public override bool GoBack()
    {
        // With unsaved work this only asks. GoBack still returns true, and the scene changes
        // later, from the answer.
        UnlessWorkIsLost(GameManager.Instance.GotoLevelSelectDirect);
        return true;
    }

    protected override void OnUpdate(float delta)
    {
        // After an early return from Init the hint is null, and then the argument isn't evaluated
        // either, so the missing engine isn't touched.
        _hint?.Object.SetActive(_engine.Board.Shown == null);
        BringPictures();
    }

    protected override void OnDestroyed()
    {
        if (_mayQuitElse != null) World.MayQuit = _mayQuitElse;
    }

    /// <summary>Closing the program's window throws no work away unasked, however often it is tried.</summary>
    private bool MayQuit()
    {
        if (!_engine.HasUnsavedWork) return _mayQuitElse!();
        // A question that is still open is enough: further attempts are refused without stacking
        // another one.
        if (_quitQuestion is { IsLive: true }) return false;
        // The answer comes later, so this attempt is refused and the answer itself quits. The
        // former handler is asked before the level is closed: if it refuses, the level stays open.
        _quitQuestion = Editor_PopUp_MessageBox.Ask("提示", "放弃未保存的修改?", () =>
        {
            if (!_mayQuitElse!()) return;
            _engine.CloseLevel();
            GameManager.QuitAtOnce();
        });
        return false;
    }

    private void AddBar()
    {
        var bar = Object.AddPlate("Bar", 0, 0, 1, 1, EditorParts.Slate).GetUiRect();
        bar.AnchorAt(0.5f, 1).Place(0, -50, 1896, 76);
        // The callback reads _mainMenu only when the switch is used, so it may be written here
        // although AddMainMenu creates the panel afterwards.
        _menuSwitch = bar.Object.AddChoice("CB_MainMenu", "菜单", -798, 0, 264, true, on => _mainMenu.IsShown = on);
        _title = bar.Object.AddWords("TB_Level", "关卡编辑器", -130, 0, 900, 34);
        _title.Color = EditorParts.Gold;
        AddMode("CB_MoveMode", "移动", ControlMode.eMoveMode);
        AddMode("CB_EditMode", "绘制", ControlMode.eEditMode);
        AddMode("CB_EraserMode", "擦除", ControlMode.eEraserMode);

        // The number of the mode gives its place: 0 stands at 488, 1 at 668. Steps of 180 with a
        // width of 172 leave a gap of 8, so a new mode needs a number of its own and room on the
        // bar.
        void AddMode(string name, string text, ControlMode mode) =>
            _modes.Add(bar.Object.AddOption(name, text, 488 + (180 * (int)mode), 0, 172, _engine.Control == mode, () =>
            {
                _engine.Control = mode;
                RefreshEditElementsByEditDepth();
            }));
    }

    private void AddMainMenu()
    {
        _mainMenu = SidePanel.Add(Object, "SV_MainMenu", isLeft: true);
        // A SidePanel starts hidden, so it is slid in here to agree with its switch, which AddBar
        // creates as on.
        _mainMenu.IsShown = true;
        Add("BTN_OpenLevel", "选择关卡", 432, () => UnlessWorkIsLost(AskForLevel), EditorParts.Blue);
        Add("BTN_NewLevel", "新建关卡", 366, () => UnlessWorkIsLost(AskForNewLevel), EditorParts.Blue);
        Add("BTN_SaveLevel", "保存关卡", 300, () => AskToSave(null), EditorParts.Green);
        Add("BTN_PlayLevel", "保存并试玩", 234, () => AskToSave(Play), EditorParts.Green);
        AddTool("BTN_EditorGrid", "棋盘大小", 134, () => EditorPopUp.Open<Editor_PopUp_EditorGrid>().InitWithGridData(_engine));
        AddTool("BTN_LevelTarget", "关卡目标", 68, () => EditorPopUp.Open<Editor_PopUp_LevelTarget>().InitWithLevelData(_engine));
        AddTool("BTN_GeneratorRules", "生成规则", 2, () =>
        {
            // The brushes for generators may be other ones afterwards.
            if (_engine is { Edit: EditMode.eGeneratorEdit, EditDepth: > 0 }) GoDeeper(-1);
            EditorPopUp.Open<Editor_ItemGeneratorManagerConfig>().InitWithLevelEditorEngine(_engine);
        });
        AddTool("BTN_EditorTutor", "新手引导", -64, () =>
        {
            // The menu gives way to the popup; the refresh event MenuEnter brings it back.
            SetMenuShown(false);
            EditorPopUp.Open<Editor_PopUp_TutorEditor>().InitTutorData(_engine);
        });
        AddTool("BTN_ClearAll", "清空棋盘", -300,
            () => Editor_PopUp_MessageBox.Ask("提示", "清空整个棋盘?", _engine.ClearAllItem), EditorParts.Red);
        AddTool("BTN_CloseLevel", "关闭关卡", -366, () => UnlessWorkIsLost(() =>
        {
            _engine.CloseLevel();
            ShowOpenLevel();
        }));
        Add("BTN_Leave", "退出编辑器", -432, () => GoBack());

        Button Add(string name, string text, float y, Action click, Color? color = null) =>
            _mainMenu.Object.AddKey(name, text, 0, y, 264, click, color);

        // Adds a key that stays locked until ShowOpenLevel finds a level open. A command that
        // needs a level belongs here, unless it checks for one itself as AskToSave does.
        void AddTool(string name, string text, float y, Action click, Color? color = null)
        {
            _tools.Add(Add(name, text, y, click, color));
            _tools[^1].SetUsable(false);
        }
    }

    private void SetMenuShown(bool shown)
    {
        // The switch goes along with the panel, so the menu can't be called back by hand while it
        // has to give way.
        _mainMenu.IsShown = shown;
        _menuSwitch.Object.SetActive(shown);
    }

    private void SetModesEnabled(bool enabled)
    {
        _modes.ForEach(mode => mode.SetUsable(enabled));
        // Freeing the modes doesn't always bring the brushes back: in move mode their panel stays
        // hidden.
        _mainEdit.IsShown = enabled && _engine.Control != ControlMode.eMoveMode;
    }

    /// <summary>
    /// Without unsaved work goOn runs before this returns, otherwise only from the answer. Callers
    /// must therefore put everything that depends on it into goOn.
    /// </summary>
    private void UnlessWorkIsLost(Action goOn)
    {
        if (_engine.HasUnsavedWork) Editor_PopUp_MessageBox.Ask("提示", "放弃未保存的修改?", goOn);
        else goOn();
    }

    private void AskForLevel() => AskForNumber("选择关卡", _engine.TryToLoadLevel);

    /// <summary>
    /// Text that is no number, or one too large for an int, fails before the engine is asked to
    /// begin a level.
    /// </summary>
    private void AskForNewLevel() => AskForNumber("新建关卡", text => int.TryParse(text, out var level) && _engine.BeginLevel(level))
        .Suggest($"{GameConfig.NextFree(ResourceLoader.Levels())}");

    /// <summary>
    /// The function open gets the text as typed and says whether a level is open now. On failure
    /// the box stays, so that the number can be corrected, and a message comes only if the engine
    /// names a problem.
    /// </summary>
    private Editor_PopUp_InputString AskForNumber(string title, Func<string, bool> open)
    {
        var box = EditorPopUp.Open<Editor_PopUp_InputString>();
        box.InitWith(title, "关卡Index", InputField.Content.WholeNumber, "确定", "取消", Load, _ => box.Dismiss());
        return box;

        void Load(string text)
        {
            if (open(text))
            {
                box.Dismiss();
                _engine.InNextFrame(ShowLevel);
                _menuSwitch.IsOn = false;
            }
            else if (_engine.Problem != "")
            {
                Editor_PopUp_MessageBox.Tell("错误", _engine.Problem);
            }
        }
    }

    private bool TryToOpen(int level)
    {
        if (level < 1 || !_engine.LoadLevelInfo(level)) return false;
        _engine.InNextFrame(ShowLevel);
        return true;
    }

    /// <param name="otherwise">The level to open once the draft is thrown away; 0 for none.</param>
    private void OfferDraft(int otherwise)
    {
        // Only a number above 0 stands for a draft; otherwise nothing is asked.
        if (LevelOfDraft is not (> 0 and var level)) return;
        var question = $"{EditorTexts.Say("上次结束时未保存,是否继续修改关卡:")} {level}?";
        if (IsDraftOutdated) question += $"\n{EditorTexts.Say("构建中的关卡比你的修改更新。")}";
        var box = EditorPopUp.Open<Editor_PopUp_MessageBox>();
        box.NeedsAnswer = true;
        box.InitWith("提示", question, "继续", GoOn, "放弃", () =>
        {
            // The draft goes first, then the other level is opened. With a draft of level 7 and 12
            // asked for, the question names 7, and throwing it away opens 12.
            ForgetDraft();
            box.Dismiss();
            TryToOpen(otherwise);
        });

        void GoOn()
        {
            box.Dismiss();
            if (_engine.TakeUpDraft()) _engine.InNextFrame(ShowLevel);
            else Editor_PopUp_MessageBox.Tell("错误", _engine.Problem);
        }
    }

    /// <summary>
    /// For a level just opened: the question about a newer built version follows a frame later.
    /// TakeBuilt calls ShowOpenLevel instead, so that taking the built one doesn't ask again.
    /// </summary>
    private void ShowLevel()
    {
        ShowOpenLevel();
        _engine.InNextFrame(OfferBuilt);
    }

    private void OfferBuilt()
    {
        // Read anew, as a frame has passed since the level was shown. The answers below keep to
        // this number.
        var level = _engine.curLoadedLevelID;
        if (level < 1 || !ResourceLoader.IsOutdated(level)) return;
        var box = EditorPopUp.Open<Editor_PopUp_MessageBox>();
        box.InitWith("提示", "构建中的关卡比你的修改更新。", "取用构建版", TakeBuilt, "保留我的", () =>
        {
            ResourceLoader.KeepEdits(level);
            box.Dismiss();
        });

        void TakeBuilt()
        {
            // The edits are forgotten before the level is loaded again, so that the load comes
            // after they are gone.
            ResourceLoader.ForgetEdits(level);
            _engine.LoadLevelInfo(level);
            ShowOpenLevel();
            box.Dismiss();
        }
    }

    /// <summary>
    /// Serves after opening and after closing alike, as it goes only by the engine's level number.
    /// The depth returns to 0 before the brushes are refreshed, because they are shown by that
    /// depth.
    /// </summary>
    private void ShowOpenLevel()
    {
        var isOpen = _engine.curLoadedLevelID > 0;
        _title.Text = isOpen ? $"{EditorTexts.Say("关卡")} {_engine.curLoadedLevelID}" : EditorTexts.Say("关卡编辑器");
        _tools.ForEach(tool => tool.SetUsable(isOpen));
        _engine.EditDepth = 0;
        RefreshEditElementsByEditDepth();
    }

    /// <summary>
    /// All complaints are told before. A level that can't be played is saved all the same, but nothing follows.
    /// </summary>
    private void AskToSave(Action? then)
    {
        if (_engine.curLoadedLevelID < 1)
        {
            Editor_PopUp_MessageBox.Tell("错误", "未发现关卡数据");
            return;
        }

        _asking?.Stop();
        // The complaints arrive in the callback, once the check is through, so the window can be
        // used in the meantime.
        _asking = _engine.WhenChecked(_engine.Complaints(), complaints =>
        {
            // Another popup was opened during the check. The question isn't laid over it; the
            // whole check starts again once it is closed, as these complaints may no longer hold.
            if (UI_Manager.Instance.TopPopUp != null)
            {
                _asking = StartRoutine(AskAfterwards(_engine.GetCurrentLevelConfig(), then));
                return;
            }

            var question = EditorTexts.Say("保存当前关卡,是否继续?");
            var list = Editor_PopUp_MessageBox.Shortened(complaints.ConvertAll(complaint => "• " + complaint));
            Editor_PopUp_MessageBox.Ask("保存关卡", complaints.Count == 0 ? question : $"{list}\n{question}", Save);
        });

        void Save()
        {
            if (!_engine.Save()) Editor_PopUp_MessageBox.Tell("未能保存", _engine.Problem);
            else if (then != null) _engine.InNextFrame(() => Editor_PopUp_MessageBox.TellFaults(_engine, then));
        }
    }

    /// <summary>Whoever has opened something else while the level was checked may have changed it there.</summary>
    private IEnumerator<Wait?> AskAfterwards(LevelConfig? level, Action? then)
    {
        yield return Wait.Until(static () => UI_Manager.Instance.TopPopUp == null);
        // If another level is open by now, the request lapses without a word, since it was meant
        // for the former one.
        if (_engine.GetCurrentLevelConfig() == level) AskToSave(then);
    }

    private void Play()
    {
        // Runs after a save, so unsaved work here was done since then, and the level to be played
        // would lack it.
        if (_engine.HasUnsavedWork)
        {
            Editor_PopUp_MessageBox.Tell("提示", "检查期间关卡又有修改,请重新保存并试玩。");
            return;
        }

        if (GameConfig.Instance.GetLevel(_engine.curLoadedLevelID) == null)
        {
            Editor_PopUp_MessageBox.Tell("错误", "关卡尚未开放");
            return;
        }

        LevelEditorManager.Instance.LevelToOpen = _engine.curLoadedLevelID;
        GameManager.Instance.GoToPlayScene(_engine.curLoadedLevelID);
    }
}
