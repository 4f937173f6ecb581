/*
 * Drives the level select scene as a player would, by taps, pointer moves, typed text and the back
 * key, and then compares windows, labels and user data. Each test starts from the world that
 * ShellTestBase has built: level 7 reached, lives full, the scene loaded. World.Run lets time pass
 * between an input and an effect that needs time to show. Tests that need another player state or
 * window size set it first, and load the scene again where it has to start up with the new values.
 * Levels other than the reached one are offered through Type, which fills the level field.
 */
using System.Numerics;

namespace Game.Tests.Ui.Shell;

public sealed class LevelSelectTests : ShellTestBase
{
    /// <summary>
    /// Looked up anew on each use, so it still finds the current window after a test has loaded the
    /// scene again. A missing window shows up as a null reference in the test.
    /// </summary>
    private Window_LevelSelect Garden => Windows.GetWindow<Window_LevelSelect>(Window_LevelSelect.NAME, WindowLayer.Scene)!;

    [Theory]
    [InlineData("Stone3", false)]
    [InlineData("Stone9", false)]
    [InlineData("Stone7", true)]
    [InlineData("Pin", true)]
    public void The_marked_stone_leads_into_its_level_and_the_others_only_show_the_way(string clicked, bool isOffered)
    {
        // Offers level 2 first, so that "Level 7" at the end can only come from the tap on the
        // stone and not from the state at the start.
        Type("2");
        Player.Tap(clicked);
        World.Run(1);
        Assert.Equal(isOffered, UIBoxOverlay.HasBox());
        if (isOffered) Assert.Equal((7, "Level 7"), (LevelStart.LevelId, Garden.TB_CurrentLevel.Text));
    }

    [Fact]
    public void The_gate_opens_nothing_over_a_box_that_was_quicker()
    {
        // Both clicks come before the world runs, so the gate and the start box compete. The box
        // has to win, and the list of chapters must not open on top of it.
        Garden.BTN_Gate.Click();
        Garden.BTN_Play.Click();
        World.Run(1);
        Assert.Equal((true, false), (UIBoxOverlay.HasBox(), IsOpen(PopUp_ShowLevel.NAME)));
    }

    [Fact]
    public void A_sign_without_a_word_is_named_while_the_mouse_rests_on_it()
    {
        var tag = Garden.BTN_Home.Object.Find("NameTag")!;
        // The place is given for a window of 1920 x 1080 and scaled to the real one, so it meets
        // the sign at other sizes too. No touch goes down, so this only hovers.
        World.Input.TouchMove(0, new(World.Screen.Size.X * 92 / 1920, World.Screen.Size.Y * 84 / 1080));
        World.Run(1);
        Assert.Equal((true, "Home"), (tag.IsActive, tag.GetComponentInChildren<Label>()!.Text));
        // The middle of the window is away from the sign, which must take its name back.
        World.Input.TouchMove(0, World.Screen.Size / 2);
        World.Run(1);
        Assert.False(tag.IsActive);
    }

    [Theory]
    [InlineData("12", 12)]
    [InlineData("0", 7)]
    [InlineData("-", 7)]
    public void A_typed_level_is_offered(string typed, int offered)
    {
        // 12 lies beyond the reached level and is still taken, while "0" and "-" name no level and
        // leave the reached level 7 on offer.
        Type(typed);
        Assert.Equal($"Level {offered}", Garden.TB_CurrentLevel.Text);
        Player.Tap("BTN_Play");
        World.Run(1);
        Assert.Equal((true, offered), (UIBoxOverlay.HasBox(), LevelStart.LevelId));

        // Closing the start box must not drop the choice: after typing 12 the label still reads
        // "Level 12".
        LevelStart.Current!.OnClose();
        World.Run(2);
        Assert.Equal((false, $"Level {offered}"), (UIBoxOverlay.HasBox(), Garden.TB_CurrentLevel.Text));
    }

    [Fact]
    public void While_no_life_can_be_lost_the_counter_shows_for_how_long()
    {
        // 3540 seconds are 59 full minutes, hence "59:00". The counter is read without running the
        // world, so the labels have to follow the status at once. With the time at 0 the full
        // lives read "Max" and the number is back.
        User.EnergyStatus.UnLimitEnergyRemainTime = 3540;
        Assert.Equal(("59:00", true, false), Counter());
        User.EnergyStatus.UnLimitEnergyRemainTime = 0;
        Assert.Equal(("Max", false, true), Counter());

        (string, bool, bool) Counter() =>
            (Garden.TB_Heart.Text, Garden.EndlessHeart.IsActive, Garden.TB_HeartCount.Object.IsActive);
    }

    [Theory]
    [InlineData(760, 1160)]
    [InlineData(540, 1170)]
    [InlineData(900, 1130)]
    public void A_tall_window_shows_the_whole_way_and_a_star_that_arrives_moves_the_marker_there(int width, int height)
    {
        // The size and the star flag are set before the scene loads again, so that it starts up
        // with both. The four seconds that follow give the star time to arrive before the marker
        // is measured.
        World.Screen.Resize(width, height);
        GameManager.Instance.IsReadyShowStarAct = true;
        World.Scenes.Load(nameof(SceneType.Orvel_LevelSelect));
        World.Run(4);
        var places = Enumerable.Range(1, 10).Select(level => PlaceOf(Garden.Road.Object.Find($"Stone{level}")!)).ToList();
        // Append makes a new sequence and leaves the list as it is, so the gate is checked here
        // while places[^1] below is still Stone10.
        Assert.All(places.Append(PlaceOf(Garden.BTN_Gate.Object)), place =>
            Assert.True(place is { X: > 0.04f and < 0.96f, Y: > 0.1f and < 0.85f }, $"{place}"));
        // Between Stone1 and Stone10 lie 40 to 70 percent of the window's height, so the way is
        // neither squeezed together nor stretched over everything.
        Assert.InRange(places[^1].Y - places[0].Y, 0.4f, 0.7f);
        // The list counts from 0, so places[6] is Stone7, the reached level, where the marker has
        // to stand.
        Assert.Equal(places[6].X, PlaceOf(Garden.Road.Marker).X, 0.01f);

        // As a share of the window.
        Vector2 PlaceOf(SceneObject thing)
        {
            // The distance from the window's corner, divided by the window's size, makes one set
            // of limits serve each tested size: 190 of 760 and 135 of 540 are both 0.25.
            var window = Garden.Object.GetUiRect().WorldRect;
            return new((thing.Position.X - window.X) / window.Width, (thing.Position.Y - window.Y) / window.Height);
        }
    }

    [Fact]
    public void Practice_is_explained_and_can_be_left()
    {
        Assert.False(Garden.PracticeNote.IsActive);
        // Level 3 lies behind the reached level 7, so it is offered as practice and the note
        // appears. Ending the practice brings level 7 back.
        Type("3");
        World.Run(0.1);
        Assert.True(Garden.PracticeNote.IsActive);
        Player.Tap("BTN_EndPractice");
        World.Run(0.1);
        Assert.Equal(("Level 7", false), (Garden.TB_CurrentLevel.Text, Garden.PracticeNote.IsActive));
    }

    [Theory]
    [InlineData("")]
    [InlineData("3")]
    public void The_back_key_closes_the_practice_note_before_it_asks_to_leave(string typed)
    {
        // The tap leaves the field in focus, unlike Type, which takes the focus away again. That
        // is why the note is there even when nothing has been typed.
        Player.Tap("LevelInput");
        World.Input.Type(typed);
        World.Run(0.1);
        Assert.True(Garden.PracticeNote.IsActive);
        // The first press is used up by the note, which also resets the offered level to 7. The
        // second finds nothing to close and comes back as false, so the key is free to ask about
        // leaving.
        Assert.True(IsEscapeTaken());
        Assert.Equal(("Level 7", false), (Garden.TB_CurrentLevel.Text, Garden.PracticeNote.IsActive));
        Assert.False(IsEscapeTaken());

        // The field hears the key go down, and the windows hear it come up.
        bool IsEscapeTaken()
        {
            World.Input.PressKey(Key.Escape);
            World.Run(0.1);
            var isTaken = EscapeTraverse.CanEscape();
            World.Run(0.1);
            return isTaken;
        }
    }

    [Fact]
    public void The_bars_stay_away_when_the_lives_window_closes_over_the_start_box()
    {
        // Spends all the lives, so that the play button of the start box leads to the lives window
        // and not into the level.
        User.EnergyStatus.ReduceEnergy(User.EnergyStatus.RealEnegy);
        Player.Tap("BTN_Play");
        World.Run(1);
        // Noted while the start box is open, when the bar has moved out of the way. It must still
        // be there after the lives window has closed, because the box below is still open.
        var away = Garden.TopBar.Object.LocalPosition;
        Player.Tap("buttonPlay");
        World.Run(1);
        Windows.GetWindow<PopUp_Energy>(PopUp_Energy.NAME, WindowLayer.PopUp)!.BTN_Close.Click();
        World.Run(1);
        Assert.Equal((true, away), (UIBoxOverlay.HasBox(), Garden.TopBar.Object.LocalPosition));
        // Only now is nothing left over the garden, so the bar has to leave the place it was sent
        // to.
        LevelStart.Current!.OnClose();
        World.Run(1);
        Assert.NotEqual(away, Garden.TopBar.Object.LocalPosition);
    }

    [Fact]
    public void A_level_that_is_still_to_come_is_only_announced()
    {
        // No level with this number has been released, so the play button brings a tip in place of
        // the start box, and the offer falls back to level 7.
        Type("9999");
        Player.Tap("BTN_Play");
        World.Run(1);
        Assert.Equal("To be continued...", Windows.GetWindow<PopUp_Tips>(PopUp_Tips.NAME, WindowLayer.PopUp)!.txtTip.Text);
        Assert.Equal((false, "Level 7"), (UIBoxOverlay.HasBox(), Garden.TB_CurrentLevel.Text));
    }

    /// <summary>
    /// Hours appear from 3600 seconds on: 754 is 12 * 60 + 34 and reads "12:34", while 3600 reads
    /// "01:00:00". Each part is filled up to two digits.
    /// </summary>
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
        // Level 12 belongs to the second chapter, so chapter 1 is done, chapter 3 is still closed,
        // and only Children[1] may lead to the start box.
        User.LevelStatus.Reset(12);
        (int, string)[] tips = [(1, "You have already achieved goals!"), (3, "You must complete the current chapter!")];
        foreach (var (chapter, tip) in tips)
        {
            var list = Open<PopUp_ShowLevel>(PopUp_ShowLevel.NAME);
            list.levelItem.Object.Parent!.Children[chapter - 1].GetComponent<Button>()!.Click();
            Assert.Equal(tip, Windows.GetWindow<PopUp_Tips>(PopUp_Tips.NAME, WindowLayer.PopUp)!.txtTip.Text);
            // GetWindow returns the oldest window of a name, so a tip left open would be read
            // again in the next round.
            Windows.RemoveWindowByName(PopUp_Tips.NAME, true);
            list.Close(true);
        }

        Open<PopUp_ShowLevel>(PopUp_ShowLevel.NAME).levelItem.Object.Parent!.Children[1].GetComponent<Button>()!.Click();
        World.Run(1);
        Assert.True(UIBoxOverlay.HasBox());
        Assert.False(IsOpen(PopUp_ShowLevel.NAME));
    }

    [Fact]
    public void After_the_last_level_its_chapter_stays_golden_and_the_button_leads_to_the_bonus_levels()
    {
        var last = GameConfig.Instance.LastReleasedLevel;
        // One past the last released level stands for a player who has finished them all.
        User.LevelStatus.Reset(last + 1);
        GameManager.Instance.IsReadyShowStarAct = true;
        World.Scenes.Load(nameof(SceneType.Orvel_LevelSelect));
        World.Run(3);
        var stones =
            Garden.Road.Object.Children.Where(
                child => child.ActiveSelf && child.Name.StartsWith("Stone", StringComparison.Ordinal)).ToList();
        // The road must still show the chapter of the last level, although the player's own level
        // is already past it.
        Assert.Contains(stones, stone => stone.Name == $"Stone{last}");

        // The chapter may not be full yet.
        Assert.All(stones.Where(stone => int.Parse(stone.Name["Stone".Length..]) <= last), stone =>
            Assert.EndsWith("stone_done", stone.GetComponent<Image>()!.Sprite!.Name));
        // 1 is the far end of the scroll range, so the list has to open at its last chapters.
        Assert.Equal(1, Open<PopUp_ShowLevel>(PopUp_ShowLevel.NAME).scrollView.HorizontalPosition, 0.01);
        // The list would otherwise lie over the play button that is tapped next.
        Windows.RemoveWindowByName(PopUp_ShowLevel.NAME, true);
        World.Run(0.5);

        Assert.Equal("Bonus level", Garden.TB_CurrentLevel.Text);
        Player.Tap("BTN_Play");
        World.Run(1);
        Assert.True(UIBoxOverlay.HasBox() && GameConfig.Instance.IsBonusLevel(LevelStart.LevelId));
    }

    /// <summary>
    /// Sets the text, then moves the focus into the field and out again, as when a player finishes
    /// typing. The world does not run here, so callers see the state right after the field was
    /// left.
    /// </summary>
    private void Type(string level)
    {
        Garden.input.Text = level;
        Garden.input.Focus();
        World.Pointers.Focus(null);
    }
}
