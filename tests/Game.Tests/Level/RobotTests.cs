/*
 * Starts the robot by tapping the buttons of its own panel in a whole game, then watches which
 * level opens next or whether the robot gives up. The moves of the attempt are cut down to one
 * beforehand, so that its first swap decides the attempt. The campaign test needs neither panel
 * nor folder: it plays three levels straight on a seeded world and checks the totals it has
 * counted.
 */
namespace Game.Tests.Level;

/// <summary>The robot of the developers' panel, which goes from attempt to attempt by itself.</summary>
public sealed class RobotTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each case, so no case finds the progress another has saved.
    /// </summary>
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("kestrand-test-");

    public void Dispose() => _folder.Delete(true);

    [Theory]
    [InlineData(false, false, 1)]
    [InlineData(true, false, 2)]
    [InlineData(true, true, 2)]
    public void With_one_move_left_it_plays_on_to_the_next_attempt(bool goesOn, bool alwaysWins, int next)
    {
        using var game = new GamePlayer(_folder.FullName);
        GameConfig.Instance.enableTutor = false;
        game.OpenLevel();
        var first = GamePlayer.Play;
        first.level.moves = 1;
        LevelRobot.ShowPanel(true);
        if (goesOn) game.Tap("autoNextLevel");
        if (alwaysWins) game.Tap("alwayWin");
        game.Tap("playOrStopButton");
        Assert.False(first.IsOperatable(true));
        // A new controller alone would only prove that a level was loaded. Asking for a spent move
        // as well shows that the robot plays on in it.
        game.Await(() => LevelController.Current is { level.costMoves: > 0 } play && play != first, 300);
        Assert.Equal((next, alwaysWins), (GamePlayer.Play.level.id, first.level.isComplete));
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void On_the_last_level_it_stops_and_leaves_the_loss_to_the_player()
    {
        using var game = new GamePlayer(_folder.FullName);
        // The last id of the list has no successor, so the robot has nowhere to go on to.
        GamePlayer.User.LevelStatus.Reset(GameConfig.Instance.levelIdList[^1]);
        GameManager.Instance.GotoLevelScene(GamePlayer.User.LevelStatus.Level);
        game.Await(() => LevelController.Current?.IsOperatable(true) == true, 60);
        GamePlayer.Play.level.moves = 1;
        LevelRobot.ShowPanel(true);
        game.Tap("autoNextLevel");
        game.Tap("playOrStopButton");
        game.Await("PlayButton", 60);
        Assert.Equal((false, "PLAY"), (LevelRobot.IsSimulating(), LevelRobot.Instance!.stopOrPlayText!.Text));
    }

    [Fact]
    public void A_campaign_counts_what_its_player_does_and_earns()
    {
        using var world = new World { Log = { Rethrows = true } };
        world.Chance.Seed(1);
        GameConfig.Instance.LoadNow();
        var way = new RobotCampaign(world);
        way.Play(3);
        Assert.Equal((3, 1), (way.Passed, way.Days));
        // Three levels take at least three attempts; the upper bound leaves room for lost ones
        // under this seed.
        Assert.InRange(way.Attempts, 3, 12);
        Assert.True(way.Earned > 0 && way.FullestPurse >= way.Earned);
    }
}
