/*
 * Lets scripts press commands of the cheat panel, either one by label or all in turn. Press opens
 * the panel, fills in the argument, runs the command and closes the panel again. PressAll repeats
 * this for each label with an argument from ArgumentFor, then clears up and returns to the
 * starting scene before the next one. Waiting goes through Until, which ends the step with an
 * error when its time runs out.
 */
namespace orvel.game;

/// <summary>What scripts may do with the cheat panel, once they are developers.</summary>
public sealed class CheatScriptSteps : ScriptStepBook
{
    private const double LongestWait = 60;

    protected override string Help => """
          cheat LABEL [ARGUMENT]   press a command of the cheat panel, and close the panel
          every-cheat [LABEL ...]  press every command of this scene but these, and come back after each
        """;

    private static GameManager Game => GameManager.Instance;

    protected override void AddTo(ScriptSteps steps)
    {
        // The word count is checked as the step is made, whereas the checks inside Press run when
        // its iterator is first advanced.
        steps.Add("cheat", words => words.Count is 1 or 2
            ? Press(words[0], words.ElementAtOrDefault(1) ?? "").GetEnumerator()
            : throw new ArgumentException("It needs a label, and may have an argument."));
        steps.Add("every-cheat", PressAll);
    }

    /// <summary>
    /// Commands that need a particular kind of value get one here, and the others get "1".
    /// </summary>
    private static string ArgumentFor(string label) => label switch
    {
        "Finish Task" => TaskConfig.Current.items.Keys.First(),
        "Get Skin" => SkinConfig.Current.GetItemKeys().SelectMany(SkinConfig.Current.GetItems).First().GetKey(),
        "Change Control Charactor" => "C1",
        "Assign Bird Type" => nameof(BirdType.Peacock),
        "Change Max Open Level" => $"{LevelSetConfig.Current.MaxOpenedLevel}",
        "Set Combo" => "big",
        "Set Moves" => "20",
        "Set Seed" => "-1",
        "Use Diy Game Server" or "Check Texture Memory" => "",
        _ => "1",
    };

    private static IEnumerable<Wait?> Press(string label, string argument)
    {
        // This command is run directly on the panel, so it is also exempt from the check against
        // the listed commands.
        var hasNoButton = label == LauncherCheats.ShowAchievements.Name;
        if (!hasNoButton && !CheatPanel.Commands.Any(command => command.Name == label))
            throw new ArgumentException($"Here are: {string.Join(", ", CheatPanel.Commands.Select(command => command.Name))}.");
        if (!Game.IsCheat()) throw new ArgumentException("The panel opens only for developers.");
        if (SingleObject.Get<CheatPanel>() == null) CheatPanel.Show();
        foreach (var wait in Until(() => SingleObject.Get<CheatPanel>() != null, 5)) yield return wait;
        var panel = SingleObject.Get<CheatPanel>()!;
        // Filled in before the click, so that the command finds its argument there.
        panel.inputField.Text = argument;
        if (hasNoButton) panel.Run(LauncherCheats.ShowAchievements);
        else panel.bg.Find(label)!.GetComponent<Button>()!.Click();
        // The command may already have removed the panel.
        if (panel.Exists()) panel.OnClose();
        yield return null;
    }

    private static IEnumerator<Wait?> PressAll(IReadOnlyList<string> but)
    {
        var scene = Game.CurrSceneType;
        var level = Game.currLevel;
        var scenes = World.Current.Scenes;
        // Copied to an array first, so the list stays fixed while commands change scenes.
        foreach (var label in CheatPanel.Commands.Select(command => command.Name).Except(but).ToArray())
        {
            foreach (var wait in Press(label, ArgumentFor(label))) yield return wait;

            // Some would end the game if they were answered.
            yield return Wait.UnscaledSeconds(0.1);
            scenes.FindComponent<Alert>()?.CloseAtOnce();
            scenes.FindComponent<RoomCompeleteBox>()?.CloseAtOnce();
            // A command may have changed the speed or hidden the view, which would affect those
            // after it.
            World.Current.Clock.Scale = 1;
            Cheat.Current!.ShowView = true;
            foreach (var wait in Until(() => !Game.IsChangingScene, LongestWait)) yield return wait;
            if (scene == SceneType.PlayScene)
            {
                // The level is started afresh if it is gone, complete or has reached JammingTime.
                if (LevelController.Current is not { level.isComplete: false, PlayStep: < LevelPlayStep.JammingTime }
                    || label == "Set Play Times")
                    Game.GotoLevelScene(level);
                // Gives a scene change time to begin; otherwise the next condition could hold
                // before it starts.
                yield return Wait.Seconds(0.1);
                foreach (var wait in Until(
                    () => !Game.IsChangingScene && LevelController.Current?.IsOperatable(true) == true, LongestWait))
                {
                    yield return wait;
                }
            }
            else if (Game.CurrSceneType != scene)
            {
                if (scene == SceneType.AreaScene) Game.GotoMapScene();
                else Game.GotoLevelSelectDirect();
                yield return Wait.Seconds(0.1);
                foreach (var wait in Until(() => !Game.IsChangingScene, LongestWait)) yield return wait;
            }
        }
    }

    /// <summary>
    /// The condition is tested before the time limit, so one that already holds costs no frame.
    /// Unscaled time keeps the limit independent of the game's speed.
    /// </summary>
    private static IEnumerable<Wait?> Until(Func<bool> condition, double seconds)
    {
        for (var end = Wait.UnscaledSeconds(seconds); !condition();)
            yield return end.IsOver ? throw new ArgumentException($"It did not happen within {seconds} s.") : null;
    }
}
