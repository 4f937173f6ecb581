namespace Game.Tests.Level;

public sealed class LessonTests
{
    /// <summary>Boards are dealt anew each time; what a lesson shows must be on all of them.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(8)]
    [InlineData(9)]
    public void The_first_lesson_of_a_level_finds_its_swap(int number)
    {
        using var world = new World { Log = { Rethrows = true } };
        GameConfig.Instance.LoadNow();
        GameManager.Instance.User = UserModel.Create(true);
        GameManager.Instance.CurrLevelStatus = new(GameManager.Instance.User, number, LevelGroupType.Other);
        world.Scenes.Register("Level", static () =>
        {
            new SceneObject("Engine").AddComponent<Engine>();
            new SceneObject("Level").AddComponent<LevelController>();
        });
        var lesson = TutorConfig.Current.Steps.Values.First(step => step.Level == number);
        for (var deal = 0UL; deal < 20; deal++)
        {
            world.Chance.Seed(deal);
            world.Scenes.Load("Level");
            world.Run(2);
            Assert.True(TutorLayer.FindSwap(lesson) != null, $"Not with seed {deal}.");
        }
    }
}
