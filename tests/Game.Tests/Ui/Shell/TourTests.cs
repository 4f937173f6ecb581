namespace Game.Tests.Ui.Shell;

public sealed class TourTests : ShellTestBase
{
    private static UI_TutorManager Tours => UI_TutorManager.Instance;

    [Fact]
    public void Only_the_shown_control_can_be_touched_and_does_what_it_always_does()
    {
        Tours.RunTutorWithIndex(1);
        World.Run(0.2);
        Assert.False(Player.CanTap("BTN_Play"));
        Assert.True(Player.Until("BTN_Play"));
        Assert.False(Player.CanTap("BTN_Options"));
        Player.Tap("BTN_Play");
        World.Run(1);
        Assert.NotNull(LevelStart.Current);
        Assert.False(Tours.IsTutoring());
    }

    [Fact]
    public void A_control_that_is_missing_ends_the_tour()
    {
        Player.Find("BTN_Play").SetActive(false);
        Tours.RunTutorWithIndex(1);
        Assert.True(Tours.IsTutoring());
        Assert.True(Player.Until(() => !Tours.IsTutoring()));
        Assert.True(Player.Until("BTN_Options"));
    }

    [Fact]
    public void The_back_key_skips_a_tour_and_each_comes_once()
    {
        User.LevelStatus.Reset(1);
        User.UiTutorIndex = 0;
        foreach (var isFirst in (bool[])[true, false])
        {
            World.Scenes.Load(nameof(SceneType.Orvel_LevelSelect));
            World.Run(0.2);
            Assert.Equal(isFirst, Tours.IsTutoring());
            EscapeTraverse.CanEscape();
            Assert.False(Tours.IsTutoring());
        }
    }
}
