/*
 * Runs a whole game on a folder where saving fails and follows the warning that comes up. The
 * constructor starts the game, then blocks the draft of the save with a folder of the same name.
 * The tests save or quit, wait for the buttons of the alert and read its text through Shown, which
 * is empty while no alert is there.
 */
using Game.Tests.Level;

namespace Game.Tests.Player;

/// <summary>What the player sees when the game can't be saved.</summary>
public sealed class SaveWarningTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();
    private readonly GamePlayer _game;

    public SaveWarningTests()
    {
        _game = new(_folder.FullName);
        // The first save must be through before the draft is blocked.
        UserDataFile.Instance.Flush();
        _folder.CreateSubdirectory("game.dat_temp");
    }

    private string Shown => _game.World.Scenes.FindComponent<Alert>()?.txtMessage.Text ?? "";

    public void Dispose()
    {
        _game.Dispose();
        _folder.Delete(true);
    }

    [Fact]
    public void The_warning_outlasts_scenes_until_it_is_closed_and_then_stays_away()
    {
        GameManager.Instance.SaveData();
        UserDataFile.Instance.Flush();
        _game.Await("buttonEnsure");
        GameManager.Instance.GotoLevelSelectDirect();
        _game.Await(() => Shown == "");
        _game.Await("buttonEnsure");
        Assert.StartsWith("The game can’t be saved", Shown, StringComparison.Ordinal);
        _game.Tap("buttonEnsure");
        // Long enough for another failed attempt, which must not bring the warning back.
        _game.Wait(6);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void Quitting_asks_first_and_closing_the_window_twice_always_works()
    {
        GameManager.QuitGame();
        _game.Await("buttonCancel");
        Assert.EndsWith("Quit anyway?", Shown, StringComparison.Ordinal);
        _game.Tap("buttonCancel");
        // The values are taken from left to right: the first MayQuit refuses, the second one gives
        // in.
        Assert.Equal((false, false, true), (_game.World.IsQuitting, _game.World.MayQuit(), _game.World.MayQuit()));
    }
}
