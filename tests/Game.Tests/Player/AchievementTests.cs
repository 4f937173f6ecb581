/*
 * Covers achievements kept on this machine: one earned before the platform sign-in, and one that
 * start-up grants for levels already won.
 */
namespace Game.Tests.Player;

public sealed class AchievementTests : UserTestBase
{
    [Fact]
    public void What_was_earned_before_the_sign_in_is_completed_by_it_and_outlives_a_restart()
    {
        PlatformSocial.Instance.AutoLogin = false;
        PlatformSocial.Instance.Init();
        PlatformSocial.Instance.TryGotFirstEditerAchievement();
        Assert.False(LocalAchievements.IsCompleted(PlatformSocial.FirstStyle));
        PlatformSocial.Instance.Authenticate(static _ => { });
        World.Quit();

        // The second world shares only the data folder, so the achievement must have been read
        // back from disk.
        using (var restarted = new World { Folders = { Data = World.Folders.Data } })
        {
            restarted.MakeCurrent();
            Assert.True(LocalAchievements.IsCompleted(PlatformSocial.FirstStyle));
            Assert.False(LocalAchievements.IsCompleted(PlatformSocial.FoundStyle));
        }

        World.MakeCurrent();
    }

    [Theory]
    [InlineData(99, false)]
    [InlineData(100, true)]
    public void Who_has_won_a_hundred_levels_has_the_medal_for_it_from_the_next_start_on(int passed, bool isEarned)
    {
        // The level is the next one to play, so 100 wins mean level 101.
        User.LevelStatus.Reset(passed + 1);
        PlatformSocial.Instance.Init();
        Assert.Equal(isEarned, LocalAchievements.IsCompleted(PlatformSocial.HundredLevels));
    }
}
