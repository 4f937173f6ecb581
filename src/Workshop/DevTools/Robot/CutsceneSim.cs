/*
 * Runs the map and its story unattended, as one routine on an object that outlives scenes.
 * StartPlay reads a two-letter mode, sets the flags and starts CheckCutsceneState, which calls
 * Pass after each wait. Pass picks one reaction to what is on the screen and returns its steps,
 * and the routine plays them to the end before it looks again. _isClear links the passes: choosing
 * a task uses it up, and a fresh map or the mode without clearing gives it back. The routine ends
 * when loop is switched off or no more tasks are on offer.
 */
namespace orvel.game;

/// <summary>Plays the story of the home. Once a second it looks at the screen and does what a player would do next.</summary>
public sealed class CutsceneSim : Component
{
    /// <summary>
    /// Shown when the argument fits no mode. The four codes listed here have to agree with the
    /// pattern in StartPlay.
    /// </summary>
    internal const string Help =
        "\n<size=70>输入正确的参数(不分大小写)</size>:\n<color=#05701C>NN</color>:不跳过,不清理\n<color=#05701C>SN</color>:自动跳过,不清理"
            + "\n<color=#05701C>NC</color>:不跳过,每次清理\n<color=#05701C>SC</color>:自动跳过,每次清理";

    /// <summary>
    /// The text itself names the 10 seconds, so it has to change together with LongestPause.
    /// </summary>
    internal const string Stalled = "[cutsceneSim]:{0}剧情暂停,10秒后没继续,将强制继续~~";

    private const string VisitPanel = "UI/HUD/MapUIVisit";
    private const double BetweenPasses = 1;
    private const double LongestPause = 10;

    private Routine? _playing;
    private int _passes;

    /// <summary>A task may be started.</summary>
    private bool _isClear;

    public static CutsceneSim? Instance => SingleObject.Get<CutsceneSim>();

    public bool autoSkip { get; private set; }

    /// <summary>The map is loaded anew before every task.</summary>
    public bool ClearGarbage { get; private set; }

    public bool loop { get; set; }

    public bool IsStoryOver { get; private set; }

    private static GameManager Game => GameManager.Instance;

    public static void StartPlay(string args)
    {
        // Exactly two letters pass, in either case: "sc" gives S and C, so scenes are skipped and
        // the map is reloaded between tasks. Anything else, the empty string included, shows the
        // help and leaves a running robot as it was.
        if (args.ToUpperInvariant() is not ['N' or 'S', 'N' or 'C'] mode)
        {
            ToolTexts.Alert(Help);
            return;
        }

        if (Instance == null)
        {
            World.Current.Scenes.CreateLasting(nameof(CutsceneSim), static thing => thing.AddComponent<CutsceneSim>());
        }

        var robot = Instance!;
        robot.loop = true;
        robot.autoSkip = mode[0] == 'S';
        robot.ClearGarbage = mode[1] == 'C';
        GameConfig.Instance.enableTutor = false;
        // A second call changes the mode of the same robot. Without this stop two routines would
        // click side by side and share _isClear and _passes.
        robot._playing?.Stop();
        robot._playing = robot.StartRoutine(robot.CheckCutsceneState());
        Cheat.Current?.UpdateActive();
    }

    private static void Press(SceneObject? button) => button?.GetComponentInChildren<Button>()?.Click();

    private static IEnumerable<Wait?> LeaveLevel()
    {
        yield return Wait.Seconds(3);
        Game.GotoMapScene();
        yield return Wait.Seconds(1);
    }

    private static IEnumerable<Wait?> Obey(Tutorial tutorial)
    {
        yield return null;
        yield return null;
        if (tutorial.ClickTarget.OrNull() is not { } target) yield break;
        // The handlers are copied to an array first, because a click may change the components of
        // its target while the loop still runs.
        foreach (var handler in target.Components.OfType<IClickHandler>().ToArray()) handler.OnPointerClick(new());
        yield return Wait.Seconds(1);
    }

    private static IEnumerable<Wait?> GiveName(InputNameBox box)
    {
        box.inputField.Text = "";
        foreach (var letter in "I'm_Robot")
        {
            box.inputField.Text += letter;
            yield return null;
        }

        yield return Wait.Seconds(1);
        if (box.Exists()) box.OnClick();
    }

    private static IEnumerable<Wait?> ReadLine(Closeup closeup)
    {
        yield return Wait.Seconds(1);
        if (closeup.Exists() && closeup.content.IsActive) closeup.Hide(true);
    }

    private static IEnumerable<Wait?> Push(Cutscene scene)
    {
        Log.Info(ToolTexts.Say(Stalled, scene.Object.Name));
        // The wait is created once and only polled, not yielded, so the loop notices at once when
        // the scene goes on by itself or disappears. After 10 seconds it calls Resume, and again
        // on each turn for as long as the scene stays paused.
        for (var patience = Wait.Seconds(LongestPause); scene.Exists() && scene.State == TimelineState.Paused;)
        {
            if (patience.IsOver) scene.Resume();
            yield return null;
        }
    }

    private SceneObject? Shown(string path) => World.Scenes.Find(path);

    private IEnumerator<Wait?> CheckCutsceneState()
    {
        _isClear = false;
        _passes = 0;
        IsStoryOver = false;
        while (loop && !IsStoryOver)
        {
            _passes++;
            // Without clearing this makes the flag true before each pass. With clearing it keeps
            // what the last passes left: false after a task was clicked, true once the map was
            // reloaded.
            _isClear |= !ClearGarbage;
            yield return Wait.Seconds(BetweenPasses);
            while (Game.IsChangingScene) yield return Wait.Seconds(1);
            foreach (var wait in Pass()) yield return wait;
        }
    }

    private IEnumerable<Wait?> Pass()
    {
        // The order matters: a level, a tutorial and a visit each take the whole pass, so nothing
        // below may assume them. Pass itself decides at once, while steps with waits in them run
        // only when the routine walks through them.
        if (Game.isLevelScene) return LeaveLevel();
        if (TutorialManager.Current?.Tutorial is { } tutorial) return Obey(tutorial);
        if (Shown(VisitPanel) != null) return LeaveVisit();
        if (!Game.IsActiveMapScene() || !Game.CanShowNoticeBox())
            return Shown("UI/Box/MapUIInfo/Content/MapUITask") is { } list ? ChooseTask(list) : Answer();
        if (_isClear)
        {
            Press(Shown("UI/HUD/MapUINormal/Content/Home"));
            return [];
        }

        // Reached only when clearing is on and the map is free. This pass only reloads; Home is
        // pressed in a later one, when _isClear is true.
        Shown("BrumeEnv")?.DestroyNow();
        Game.GotoMapScene();
        _isClear = true;
        return [];
    }

    private IEnumerable<Wait?> LeaveVisit()
    {
        // Ends only when the panel is gone; a press that had no effect is repeated about four
        // seconds later.
        while (Shown(VisitPanel) != null)
        {
            yield return Wait.Seconds(1);
            Press(Shown(VisitPanel + "/Content/BackButton"));
            yield return Wait.Seconds(3);
        }
    }

    private IEnumerable<Wait?> ChooseTask(SceneObject list)
    {
        if (list.Find("Content/CommingSoon") is { IsActive: true })
        {
            Log.Info(ToolTexts.Say("剧情结束"));
            IsStoryOver = true;
            yield break;
        }

        yield return Wait.Seconds(2);
        // After the two seconds the list may have closed. A list without rows, or a map not yet
        // reloaded, is treated like any other box in the way. The pattern also guarantees at least
        // one row for the random pick below.
        if (!_isClear || !list.Exists() || list.GetComponentsInChildren<MapUITaskItem>() is not [_, ..] rows)
        {
            foreach (var wait in Answer()) yield return wait;
            yield break;
        }

        var user = Game.User!;
        // Tops up what tasks cost, so that the story can't stall: 9 stars become 59, while 10 stay
        // 10. Cash works alike, with 999 becoming 2999.
        if (user.StarInfo.Star <= 9) user.StarInfo.AddStar(50, TrackGotSource.Cheat);
        if (user.Cash <= 999) user.AddCash(2000, TrackGotSource.Cheat);
        var row = rows[World.Chance.Int(0, rows.Count)];
        _isClear = false;
        row.OnButtonClick();
        Log.Info($"[{_passes}]Click Task Item : {row.taskKey}");
        yield return Wait.Seconds(2);
    }

    /// <summary>Deals with whatever is in the way.</summary>
    private IEnumerable<Wait?> Answer()
    {
        if (Shown("UI/Box/UserSyncChooseBox")?.GetComponent<UserSyncChooseBox>() is { } choice) return KeepOwnGame(choice);
        if (Shown("UI/Box/InputNameBox")?.GetComponent<InputNameBox>() is { } box) return GiveName(box);

        // A choice that can't be cancelled swallows the back key, so it has to come first.
        if (!UIBoxOverlay.HasBox()
            && Shown("UI/HUD/SkinCustomizePanel/Content")?.GetComponentInParent<SkinCustomizePanel>() is { } styles)
            return TryStyles(styles);
        // When this is true the pass ends, and closeup, skip button and paused scene are left for
        // a later one.
        if (EscapeTraverse.CanEscape()) return [];
        if (Shown("UI/HUD/Closeup/Content")?.GetComponentInParent<Closeup>() is { } closeup) return ReadLine(closeup);
        // The paused scene is looked at also when skipping is on but no skip button is found.
        if (autoSkip && Shown("UI-Overlay/SkipButton") is { } skip) Press(skip);
        else if (BrumeEnvController.Current?.Status == BrumeEnvStatus.Cutscene
            && CutsceneManager.Current?.Get(CutsceneStartType.Block) is { State: TimelineState.Paused } scene) return Push(scene);
        return [];
    }

    /// <summary>The back key would only lead from the second box to the first again, so the word is typed.</summary>
    private IEnumerable<Wait?> KeepOwnGame(UserSyncChooseBox choice)
    {
        // Takes two passes: the first chooses the local game, and a later one, which finds the
        // confirm box open, types the word and accepts.
        if (Shown("UI/Box/UserSyncConfirmBox")?.GetComponent<UserSyncConfirmBox>() is not { } question)
        {
            choice.OnLocal();
            return [];
        }

        question.input.Text = UserSyncConfirmBox.ConfirmKey;
        question.OnOK();
        return [];
    }

    private IEnumerable<Wait?> TryStyles(SkinCustomizePanel panel)
    {
        var styles = panel.Object.GetComponentsInChildren<SkinChoiceItem>();
        World.Chance.Shuffle(styles);
        // Where is evaluated lazily, so each item is checked just before its click, after the
        // waits in between. The style clicked last is the one confirmed, and the shuffle makes
        // that a random one.
        foreach (var style in styles.Where(style => style.Exists()))
        {
            style.OnClick();
            yield return Wait.Seconds(0.5);
        }

        if (panel.Exists()) panel.OnClickConfirm();
    }
}
