namespace Game.Tests.Ui.Shell;

public sealed class LevelSelectTests : ShellTestBase
{
    private Window_LevelSelect Garden => Windows.GetWindow<Window_LevelSelect>(Window_LevelSelect.NAME, WindowLayer.Scene)!;

    [Fact]
    public void A_stone_offers_its_level_and_later_ones_stay_shut()
    {
        Assert.Equal("Level 7", Garden.TB_CurrentLevel.Text);
        Player.Tap("Stone3");
        World.Run(1);
        Assert.Equal(3, LevelStart.LevelId);
        Assert.False(Player.CanTap("BTN_Options"));
        Player.Tap("buttonClose");
        World.Run(1.2);
        Assert.Equal("Level 7", Garden.TB_CurrentLevel.Text);
        Player.Tap("Stone9");
        World.Run(1);
        Assert.False(UIBoxOverlay.HasBox());
        Assert.True(Player.CanTap("BTN_Options"));
    }

    [Theory]
    [InlineData("12", "Level 12", false)]
    [InlineData("0", "Level 0", true)]
    [InlineData("9999", "Level 9999", true)]
    [InlineData("-", "Level 7", false)]
    public void A_typed_level_is_offered_where_there_is_one(string typed, string offered, bool isMissing)
    {
        Garden.input.Text = typed;
        Garden.input.Focus();
        World.Pointers.Focus(null);
        Assert.Equal(offered, Garden.TB_CurrentLevel.Text);
        Player.Tap("BTN_Play");
        World.Run(1);
        Assert.Equal((isMissing, !isMissing), (IsOpen(PopUp_Tips.NAME), UIBoxOverlay.HasBox()));
    }

    [Theory]
    [InlineData(59, "00:59")]
    [InlineData(754, "12:34")]
    [InlineData(3600, "01:00:00")]
    [InlineData(36000, "10:00:00")]
    public void The_time_to_the_next_life_is_short(int seconds, string text) =>
        Assert.Equal(text, LivesClock.TransTimeSecondIntToString(seconds));

    [Fact]
    public void Only_the_chapter_that_is_played_opens()
    {
        User.LevelStatus.Reset(12);
        (int, string)[] tips = [(1, "You have already achieved goals!"), (3, "You must complete the current chapter!")];
        foreach (var (chapter, tip) in tips)
        {
            var list = Open<PopUp_ShowLevel>(PopUp_ShowLevel.NAME);
            list.levelItem.Object.Parent!.Children[chapter - 1].GetComponent<Button>()!.Click();
            Assert.Equal(tip, Windows.GetWindow<PopUp_Tips>(PopUp_Tips.NAME, WindowLayer.PopUp)!.txtTip.Text);
            Windows.RemoveWindowByName(PopUp_Tips.NAME, true);
            list.Close(true);
        }

        Open<PopUp_ShowLevel>(PopUp_ShowLevel.NAME).levelItem.Object.Parent!.Children[1].GetComponent<Button>()!.Click();
        World.Run(1);
        Assert.True(UIBoxOverlay.HasBox());
        Assert.False(IsOpen(PopUp_ShowLevel.NAME));
    }
}
