/*
 * Checks the guided tours, which cover the screen and leave a hole over the one control to be
 * touched. The tours are run by UI_TutorManager, which a test starts by index, by name or by
 * loading the scene. Steps take time to open and close their holes, so tests wait with
 * Player.Until or run the world for a set time. Two tests work on the data behind the tours:
 * copying and changing one, and the menu that makes new steps.
 */
namespace Game.Tests.Ui.Shell;

public sealed class TourTests : ShellTestBase
{
    private static UI_TutorManager Tours => UI_TutorManager.Instance;

    [Fact]
    public void Only_the_shown_control_can_be_touched_and_does_what_it_always_does()
    {
        Tours.RunTutorWithIndex(1);
        World.Run(0.2);
        // Right after the start the hole is not open yet, so even the control to be shown is still
        // covered.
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
        // The tour begins although its control is hidden, and has to give up by itself. That
        // BTN_Options can be reached afterwards shows that the cover is gone too.
        Player.Find("BTN_Play").SetActive(false);
        Tours.RunTutorWithIndex(1);
        Assert.True(Tours.IsTutoring());
        Assert.True(Player.Until(() => !Tours.IsTutoring()));
        Assert.True(Player.Until("BTN_Options"));
    }

    [Fact]
    public void A_copied_tour_without_an_end_plays_the_way_out_of_its_hole_and_uncovers_the_screen()
    {
        var data = Tours.UI_TutorData_!;
        Assert.True(data.CloneAndAddTutorAtomDataByName("Level1", "Copy", ""));
        // Each of these must be refused: "Copy" exists by now, "Level1" is taken, and there is no
        // tour "None".
        Assert.False(
            data.AddTutorAtomData("Copy", "") || data.RenameTutorAtomData("Copy", "Level1", "") || data.DeleteTutorData("None"));
        var atoms = data.GetTutorAtomData("Copy")!.dataList_;
        Assert.All(atoms, atom => Assert.Null(atom.Complaint));
        ((UI_TutorTouchUIObjet)atoms[1]).MaskImageOutAction_ = new() { tweenList_ = [new ActionScale { duration_ = 0.5f }] };
        // Puts a wait of one second in the place of the last step, so the copied tour has no end
        // step and must finish by running out of steps.
        atoms[2] = new UI_TutorDelayTime { DelayTime_ = 1 };
        // The first tour must not have received the way out given to the copy, so copying has to
        // make new steps.
        Assert.Null(((UI_TutorTouchUIObjet)data.GetTutorAtomData("Level1")!.dataList_[1]).MaskImageOutAction_);

        Tours.RunTutorWithName("Copy");
        // Step 1 is the touch step changed above. The tap must not come before it runs.
        Assert.True(Player.Until(() => Tours.GetCurrentRunningDataIndex() == 1));
        Player.Tap("BTN_Play");
        World.Run(0.2);
        // The way out lasts 0.5 seconds: after 0.2 the hole is still there, after 0.7 it is gone.
        // After 1.2 the tour is over, so the one second of waiting must run beside the way out and
        // not after it.
        Assert.Single(Tours.UI_TutorLayer_!.Holes.Children);
        World.Run(0.5);
        Assert.Empty(Tours.UI_TutorLayer_.Holes.Children);
        World.Run(0.5);
        Assert.False(Tours.IsTutoring() || Tours.UI_TutorLayer_.Object.ActiveSelf);
    }

    [Fact]
    public void An_authors_menu_offers_each_kind_of_step_once_and_makes_new_ones()
    {
        var menu = UI_TutorAtomBaseDataManager.GetInstance();
        menu.RegistTutorAtomBaseData("wait", UI_TutorEnd.Create);
        // The second entry under the same name takes the place of the first, so the menu holds one
        // entry and it makes a wait.
        menu.RegistTutorAtomBaseData("wait", UI_TutorDelayTime.Create);
        var make = Assert.Single(menu.GetRegistCreateTutorAtomBaseDataDic()).Value;
        Assert.Equal(0.5f, Assert.IsType<UI_TutorDelayTime>(make()).DelayTime_);
        // Each call has to make a new step, or two tours would share one and change together.
        Assert.NotSame(make(), make());
    }

    [Fact]
    public void The_back_key_skips_a_tour_and_each_comes_once()
    {
        // A player at level 1 who has seen no tour gets one as soon as the scene loads.
        User.LevelStatus.Reset(1);
        User.UiTutorIndex = 0;
        // The first round skips the tour with the back key, and the second must not show it again.
        // Skipping counts as having seen it.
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
