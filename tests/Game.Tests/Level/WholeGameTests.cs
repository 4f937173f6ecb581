namespace Game.Tests.Level;

/// <summary>The way from the title through a level and back, played with the mouse.</summary>
public sealed class WholeGameTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("kestrand-test-");

    public void Dispose() => folder.Delete(true);

    [Fact]
    public void A_won_level_opens_the_next_and_is_still_won_after_a_restart()
    {
        using (var game = new GamePlayer(folder.FullName))
        {
            game.OpenLevel();
            while (GamePlayer.Play.PlayStep == LevelPlayStep.Playing) game.Swap();
            game.Tap("BTN_Collect", 60);
            game.Await("BTN_Play");
            Assert.Equal((2, 1), (GamePlayer.User.LevelStatus.Level, GamePlayer.User.StarInfo.Star));
            Assert.Empty(game.Complaints);
        }

        using (new GamePlayer(folder.FullName)) Assert.Equal((2, 1), (GamePlayer.User.LevelStatus.Level, GamePlayer.User.StarInfo.Star));
    }

    [Fact]
    public void A_level_can_be_left_after_a_swap()
    {
        using var game = new GamePlayer(folder.FullName);
        game.OpenLevel();
        Assert.Equal(SceneType.PlayScene, GameManager.Instance.CurrSceneType);
        game.Swap();
        game.Tap("CB_Setting");
        game.Wait(0.6);
        game.Tap("BTN_Home");
        game.Tap("btnExit");
        game.Await("BTN_Play");
        Assert.Equal(SceneType.Orvel_LevelSelect, GameManager.Instance.CurrSceneType);
        Assert.False(GameManager.Instance.HasProgressScene, "The back key would not be heard.");
        Assert.Empty(game.Complaints);
    }
}
