/*
 * Checks the window manager: finding and removing windows by name, failed openings, refresh
 * groups, and the cut from the way in to the way out. Most of it goes straight to Windows and then
 * looks at what it still knows and at which objects still exist, since the two can differ. The
 * last two tests check the data that register windows and scenes.
 */
namespace Game.Tests.Ui.Shell;

public sealed class WindowTests : ShellTestBase
{
    [Fact]
    public void Of_two_windows_with_one_name_the_older_one_is_meant()
    {
        var older = Open<SceneObject>(PopUp_Tips.NAME);
        var newer = Open<SceneObject>(PopUp_Tips.NAME);
        Assert.Same(older, Windows.GetWindow<SceneObject>(PopUp_Tips.NAME, WindowLayer.PopUp));
        // The 0.5 delays only the end of the object. The name leads to the newer window at once,
        // while the older object exists until the time is up.
        Assert.True(Windows.RemoveWindowByName(PopUp_Tips.NAME, true, 0.5));
        Assert.Same(newer, Windows.GetWindow<SceneObject>(PopUp_Tips.NAME, WindowLayer.PopUp));
        Assert.True(older.Exists());
        World.Run(0.6);
        Assert.False(older.Exists());

        // With false the window is taken out of the manager, but its object lives on and belongs
        // to the caller.
        Assert.True(Windows.RemoveWindowByObj(newer, false));
        Assert.False(IsOpen(PopUp_Tips.NAME));
        Assert.True(newer.Exists());
        // Nothing of this name is left, which is answered with false and not with an error.
        Assert.False(Windows.RemoveWindowByName(PopUp_Tips.NAME, true));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_window_that_cannot_be_built_or_started_leaves_nothing_behind(bool canBeBuilt)
    {
        // Errors are expected here and must only be logged, as in a running game.
        World.Log.Rethrows = false;
        // Adds a step to the building of the shop. Throwing makes the building itself fail, while
        // a missing close button lets the window be built and fail when it starts.
        World.Templates.Extend(PopUp_Shop.NAME, root =>
            root.GetComponent<PopUp_Shop>()!.BTN_Close = canBeBuilt ? null! : throw new InvalidDataException("It is torn."));
        Player.Tap("BTN_Gold");
        World.Run(0.7);
        Assert.Null(Windows.TopPopUp);
        Assert.Null(Windows.OpenPopUp<SceneObject>("Unknown"));
        Assert.Null(Windows.CreateAndAddWindowByName<SceneObject>(PopUp_Tips.NAME, "Unknown"));
        // A window left half open would cover this button, so the tap also shows that the screen
        // is free again.
        Player.Tap("BTN_Options");
        World.Run(0.7);
        Assert.True(IsOpen(PopUp_MainOption.NAME));
    }

    [Fact]
    public void A_group_reaches_its_members_until_they_are_gone()
    {
        var heard = new List<string>();
        var member = new SceneObject("member");
        Windows.RegisterRefreshEvent(member.AddComponent<UI_Base>(), heard.Add, "group");
        Windows.RegisterRefreshEvent(new SceneObject("other"), text => heard.Add("other " + text), "group");
        Windows.InvokeRefreshEvent("a", "group");
        // The destroyed member must drop out by itself, without being taken off the list, while
        // the other one goes on hearing.
        member.DestroyNow();
        Windows.InvokeRefreshEvent("b", "group");
        // A group that nobody has joined is passed over in silence.
        Windows.InvokeRefreshEvent("c", "no group");
        Assert.Equal(["a", "other a", "other b"], heard);
    }

    /// <summary>
    /// With an empty name the step closes the window that the sequence runs in, so it runs on the
    /// panel. With a name it can run on an object that has nothing to do with the window.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData(PopUp_Tips.NAME)]
    public void A_way_out_cuts_the_way_in_short_and_begins_at_rest(string named)
    {
        var tip = Windows.OpenPopUp<PopUp_Tips>(PopUp_Tips.NAME)!;
        World.Run(0.1);
        var panel = tip.Object.FindBelow("Panel")!;
        var size = panel.LocalScale.X;
        // After 0.1 seconds the way in is still under way. Without this check the test could pass
        // with nothing to cut short.
        Assert.NotEqual(1, size, 0.01);

        // A step of a sequence means the window that it runs in, or the one that it names.
        var runsOn = named.Length == 0 ? panel : new SceneObject("elsewhere");
        var sequence = new TweenSequence();
        new Action_Common_NotifyWindowRunOutAction { windowName_ = named }.GetAndLinkTween(runsOn, sequence);
        sequence.Play(runsOn);
        // No time passes in this step, yet the panel must stand at its full size, so that the way
        // out does not begin from the half-grown one.
        World.Step(0);
        Assert.Equal(1, panel.LocalScale.X, 0.02);
        World.Run(1);
        Assert.False(IsOpen(PopUp_Tips.NAME));
    }

    [Fact]
    public void Every_registered_window_has_a_canvas_and_every_scene_names_known_ones()
    {
        var windows = UI_WindowRegisterData.getData()!;
        Assert.DoesNotContain(windows.dataList_, static window => window.invaildWindowPrefabData_);
        // A coin is no window, and the flag has to say so. This shows that the check above is able
        // to fail.
        Assert.True(new UI_WindowRegisterAtomData("coin", "", CoinFlight.Coin).invaildWindowPrefabData_);
        Assert.All(UI_SceneRegisterData.getData()!.dataList_.SelectMany(static scene => scene.sceneLayerDic_), layer =>
        {
            Assert.Contains(layer.Key, Windows.GetRegisterLayerNames());
            Assert.All(layer.Value, name => Assert.True(windows.IsDataRegisted(name)));
        });
    }

    [Fact]
    public void The_windows_of_a_scene_can_be_reordered_and_a_layer_goes_with_its_last_one()
    {
        var scene = new UI_SceneRegisterAtomData("scene") { sceneLayerDic_ = { ["layer"] = ["a", "b", "c"] } };
        // The first entry cannot move further forward and an unknown one is ignored, so only the
        // move of "b" behind "c" changes the order.
        scene.moveForwardWindowDataByName("layer", "a");
        scene.moveBackwardWindowDataByName("layer", "unknown");
        scene.moveBackwardWindowDataByName("layer", "b");
        Assert.Equal(["a", "c", "b"], scene.sceneLayerDic_["layer"]);
        // Removing the last window must remove the key of the layer too, not leave an empty list.
        foreach (var window in (string[])["a", "b", "c"]) scene.deleteWindowDataByName("layer", window);
        Assert.Empty(scene.sceneLayerDic_);
    }
}
