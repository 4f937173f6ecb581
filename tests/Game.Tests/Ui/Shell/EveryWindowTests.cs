/*
 * Opens the windows that WindowDemo names and checks their texts, their buttons and their way out
 * by the back key. The first two tests load the level select scene, walk through the names in a
 * loop and remove the top window after each, gathering complaints for one assertion at the end.
 * The last runs once per pop-up, since it needs a fresh start.
 */
namespace Game.Tests.Ui.Shell;

public sealed class EveryWindowTests : ShellTestBase
{
    public static TheoryData<string> Languages => [.. LangConfig.ActiveLang];

    public static TheoryData<string> PopUps => [.. WindowDemo.Names.Where(static name => name != "windows/LevelSelect")];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_text_fits_its_place(string language)
    {
        LangConfig.Current.CurLangCode = language;
        World.Scenes.Load(nameof(SceneType.Orvel_LevelSelect));
        World.Run(0.5);
        var tooLong = new List<string>();
        foreach (var name in WindowDemo.Names)
        {
            WindowDemo.Open(name);
            World.Run(3);
            // Measures all roots of the scene, so the screen beneath the window is covered as
            // well.
            tooLong.AddRange(World.Scenes.Active.Roots.SelectMany(root => TextFit.Misfits(name, root)));
            Top?.DestroyNow();
        }

        Assert.True(tooLong.Count == 0, string.Join('\n', tooLong.Distinct()));
    }

    [Theory]
    [MemberData(nameof(Reach.Windows), MemberType = typeof(Reach))]
    public void Every_button_can_be_clicked_in_any_window(int width, int height)
    {
        World.Screen.Resize(width, height);
        World.Scenes.Load(nameof(SceneType.Orvel_LevelSelect));
        World.Run(0.5);
        var dead = new List<string>();
        foreach (var name in PopUps)
        {
            WindowDemo.Open(name);
            World.Run(3);
            // Without a pop-up on top there is nothing to probe or destroy.
            if (Top is not { } window) continue;
            dead.AddRange(Reach.DeadButtons(name, window));
            window.DestroyNow();
        }

        Assert.True(dead.Count == 0, string.Join('\n', dead));
    }

    [Theory]
    [MemberData(nameof(PopUps))]
    public void The_back_key_closes_it_and_everything_below_can_be_used_again(string name)
    {
        GameManager.Instance.CurrLevelStatus = User.LevelStatus;
        WindowDemo.Open(name);
        World.Run(4);
        Assert.NotNull(Top);
        Assert.True(EscapeTraverse.CanEscape());
        // Waits until no pop-up is left at all, so another that follows and stays fails the test
        // too. Then a button of the screen below must come back.
        Assert.True(Player.Until(() => Top == null, 6), $"{Top?.Name} is still there.");
        Assert.True(Player.Until("BTN_Options", 6));
    }

    /// <summary>
    /// Asked anew on each use, so after a window is destroyed it tells what is on top now.
    /// </summary>
    private static SceneObject? Top => Windows.TopPopUp;
}
