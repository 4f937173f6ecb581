namespace Game.Tests.Ui;

public sealed class SupportTests : BoxTestBase
{
    public SupportTests() => GameManager.Instance.User = UserModel.Create(true);

    private static CustomerSupport Support => CustomerSupport.Instance;

    [Fact]
    public void An_answer_is_noticed_after_a_pause_and_forgotten_once_it_is_read()
    {
        Support.support.Unread = 2;
        World.SetPaused(true);
        World.SetPaused(false);
        Assert.True(Support.hasNewMessage);
        Support.ShowConversation();
        World.Run(1);
        new WorldDriver(World).Tap("buttonEnsure");
        Assert.Equal((false, GameManager.Instance.User!.PlayerName), (Support.hasNewMessage, Support.support.Name));
    }

    /// <summary>The digests of "a", "b" and "z" begin with 12, 146 and 251. After level 100 the number of the bonus level counts.</summary>
    [Theory]
    [InlineData("a", 5, "paid")]
    [InlineData("b", 200, "")]
    [InlineData("z", 99, "")]
    [InlineData("z", 100, "daye")]
    public void Players_are_grouped_by_device_and_level(string device, int passed, string tag)
    {
        var user = GameManager.Instance.User!;
        user.devId = device;
        user.LevelStatus.Reset(passed + 1);
        Support.updateMetaData();
        Assert.Equal(tag, string.Concat(Support.support.Tags.Except(["active"])));
        Assert.Equal(passed < 100 ? $"{passed}" : $"BONUS:{BonusDataManager.GetBonusLevel()}", Support.support.Metadata["level"]);
    }
}
