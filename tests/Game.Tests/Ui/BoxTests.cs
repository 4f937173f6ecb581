/*
 * Checks how popup boxes queue, open, close and share the screen: their order, the timing of their
 * ways in and out, the dim layer below them, the back key and the canvas that they lie on. Most
 * tests open a PlainBox through the helpers of BoxTestBase, and some open real boxes of the game
 * after BoxDemo.PreparePlayer. ShowBox only files a wish; the world has to run before the box is
 * there and its events come.
 */
namespace Game.Tests.Ui;

public sealed class BoxTests : BoxTestBase
{
    [Fact]
    public void Boxes_come_in_the_order_of_the_wishes_and_a_broken_one_holds_nobody_up()
    {
        // Some of the wishes below fail on purpose, and their errors must not end the test.
        World.Log.Rethrows = false;
        var calls = new List<string>();
        AddBox("First");
        AddBox("Broken", static _ => throw new InvalidDataException("It is torn."));
        // This template builds an object without a PopupPanel, so it must count as failed.
        // "Unknown" has no template at all.
        World.Templates.Register("Popup/NoBox", static root => root.AddBox("child"));
        AddBox("Last");
        foreach (var name in (string[])["First", "Broken", "NoBox", "Unknown", "Last"])
        {
            var wish = Wish(name);
            wish.onLoadDone = box => calls.Add(box.Object.Name);
            wish.onLoadFailed = () => calls.Add("no " + name);
            Boxes.ShowBox(wish);
        }

        // Nothing has run yet, so no box stands, but the key must already be held back by the
        // waiting wishes.
        Assert.True(Boxes.CanEscape(), "The back key gets through while boxes are being made.");
        World.Run(1);
        Assert.Equal(["First", "no Broken", "no NoBox", "no Unknown", "Last"], calls);
        Assert.False(Boxes.CanEscape());
        Assert.True(Holder.Find("First")!.SiblingIndex < Holder.Find("Last")!.SiblingIndex);
    }

    /// <summary>
    /// An empty id must leave the button out of reach; "a1" must offer it and show the id in the
    /// box behind it.
    /// </summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("a1", true)]
    public void The_settings_offer_an_id_to_those_who_have_one(string id, bool isOffered)
    {
        BoxDemo.PreparePlayer();
        GameManager.Instance.User!.devId = id;
        Boxes.ShowSettingBox();
        World.Run(1);
        var player = new WorldDriver(World);
        Assert.Equal(isOffered, player.CanTap("buttonUserInfo"));
        if (!isOffered) return;
        player.Tap("buttonUserInfo");
        World.Run(1);
        Assert.Contains(Holder.GetComponentsInChildren<Label>(),
            static label => label.ShownText.StartsWith("DevId:a1", StringComparison.Ordinal));
    }

    [Fact]
    public void The_settings_make_way_for_a_box_that_they_open()
    {
        BoxDemo.PreparePlayer();
        Boxes.ShowSettingBox();
        World.Run(1);
        // Fetched before the other box opens, so that the same group can be read while hidden, at
        // 0, and after the return, at 1.
        var shown = Holder.GetComponentInChildren<SettingBox>()!.mainContent.GetComponent<CanvasGroup>()!;
        var player = new WorldDriver(World);
        player.Tap("buttonLanguage");
        World.Run(2);
        Assert.Equal(0, shown.Alpha);
        // Called for its effect: the back key closes the language box.
        EscapeTraverse.CanEscape();
        World.Run(2);
        Assert.Equal(1, shown.Alpha);
    }

    [Fact]
    public void A_new_scene_forgets_what_has_not_come_yet()
    {
        AddBox("Late");
        Boxes.ShowBox(Wish("Late"));
        // No frame runs between the wish and the new scene, so the box is still waiting when it is
        // dropped. Opening "Next" afterwards shows that the queue isn't stuck on it.
        World.Scenes.Load("Two");
        World.Run(0.5);
        Assert.Null(Holder.Find("Late"));
        Assert.False(UIBoxOverlay.HasBox());
        Assert.Equal("Next", Open("Next").Object.Name);
    }

    /// <summary>
    /// The numbers are the seconds until OnShowDone and OnHideDone. The tolerance of 0.04 is a
    /// little over two frames at 60 a second, so 0.85 allows 0.81 to 0.89.
    /// </summary>
    [Theory]
    [InlineData(PopupPanelWayType.Normal, 0.85, 0.45)]
    [InlineData(PopupPanelWayType.SLIDE_UP, 0.65, 0.3)]
    [InlineData(PopupPanelWayType.SLIDE_LEFT, 0.65, 0.3)]
    [InlineData(PopupPanelWayType.Recover, 0.3, 0.1)]
    public void A_way_in_and_a_way_out_end_with_their_events(PopupPanelWayType way, double secondsIn, double secondsOut)
    {
        AddBox("Box");
        var shown = 0.0;
        var gone = 0.0;
        var start = 0.0;
        var wish = Wish("Box", way);
        wish.onLoadDone = box =>
        {
            start = World.Clock.Now;
            box.OnShowDone += () => shown = World.Clock.Now - start;
            box.OnHideDone += () => gone = World.Clock.Now - start;
        };
        Boxes.ShowBox(wish);
        World.Run(1.2);
        var box = Holder.Find("Box")!.GetComponent<PlainBox>()!;
        Assert.Equal(secondsIn, shown, 0.04);
        Assert.Equal(Vector3.Zero, box.Object.LocalPosition);

        // Both handlers share this variable, so setting it anew makes OnHideDone count from the
        // closing and not from the loading.
        start = World.Clock.Now;
        box.HidePopupPanel(Wish("Box", way));
        World.Run(0.6);
        Assert.Equal(secondsOut, gone, 0.04);
        Assert.False(box.Exists());
    }

    [Fact]
    public void Who_closes_a_box_on_its_way_in_still_hears_that_it_came()
    {
        AddBox("Box");
        var heard = new List<string>();
        var wish = Wish("Box", PopupPanelWayType.SLIDE_UP);
        wish.onLoadDone = box =>
        {
            box.OnShowDone += () => heard.Add("shown");
            box.OnHideDone += () => heard.Add("gone");
        };
        Boxes.ShowBox(wish);
        World.Run(0.2);
        var box = Holder.Find("Box")!.GetComponent<PlainBox>()!;
        // Only 0.2 of the 0.65 seconds have passed. This call must bring OnShowDone at once,
        // without OnHideDone; the second call and a second of time then bring "gone".
        box.HidePopupPanel(Wish("Box"));
        Assert.Equal(["shown"], heard);
        box.HidePopupPanel(Wish("Box"));
        World.Run(1);
        Assert.Equal(["shown", "gone"], heard);
    }

    [Fact]
    public void A_kept_box_that_is_wished_for_on_its_way_out_goes_first_and_comes_again()
    {
        BoxDemo.PreparePlayer();
        BoxShelf.All["boxes/start"](PopupPanelManager.Current!);
        World.Run(1);
        var box = UIManager.Instance.GetCacheGameObject<LevelStart>()!;
        var heard = new List<string>();
        // Attached after the first opening, so the list starts with the way out.
        box.OnShowDone += () => heard.Add("shown");
        box.OnHideDone += () => heard.Add("gone");
        Boxes.HideStartBox(box, PopupPanelWayType.SLIDE_UP, PopupPanelCloseType.Close);
        // Sliding up takes 0.3 seconds to hide, so the new wish arrives while the box is still
        // leaving. The way out must end first, and then the same box comes back.
        World.Run(0.1);
        BoxShelf.All["boxes/start"](PopupPanelManager.Current!);
        World.Run(1);
        Assert.Equal(["gone", "shown"], heard);
        Assert.True(box.Object.IsActive && UIBoxOverlay.HasBox());
    }

    [Fact]
    public void A_scene_can_name_the_canvas_that_its_boxes_lie_on()
    {
        var canvas = new SceneObject("Stage").AddComponent<Canvas>();
        new SceneObject("Binder").AddComponent(new UIManagerSetCanvas { rootNode_ = canvas });
        World.Step(Frame);
        // The box hangs in a holder and the holder in the canvas, hence two parents up.
        Assert.Same(canvas.Object, Open("Box").Object.Parent!.Parent);
    }

    [Fact]
    public void A_canvas_keeps_the_box_holder_that_it_brings_and_the_rest_of_it_is_hud()
    {
        var canvas = new SceneObject("Stage").AddComponent<Canvas>();
        // The scene object's own AddBox makes a plain child here, not a popup template. The child
        // named "Box" must be taken as the holder, while "Bar" moves under the new HUD.
        var boxes = canvas.Object.AddBox("Box");
        var bar = canvas.Object.AddBox("Bar");
        UIManager.Instance.SetCanvas(canvas);
        Assert.Equal(["HUD", "Box", "Info", "Effect"], canvas.Object.Children.Select(static child => child.Name));
        Assert.Equal((boxes, "HUD"), (UIManager.Instance.GetHolderByType(UIHolderType.Box), bar.Parent!.Name));
    }

    [Fact]
    public void The_dim_layer_lies_under_the_topmost_box_and_goes_with_the_last_one()
    {
        var changes = 0;
        EventManager.RegisterEvent(UIBoxOverlay.UIBoxOverlayInfoChangedEvent, () => changes++);
        var overlay = UIBoxOverlay.Current!;
        var lower = Open("Lower");
        // Changed while the box is open, so the dim layer must take up 0.2 once the upper box is
        // gone and this one is topmost again.
        lower.GetComponent<UIBoxOverlayInfo>()!.alphaValue = 0.2f;
        var upper = Open("Upper");
        Assert.Equal(upper.Object.SiblingIndex - 1, overlay.Object.SiblingIndex);
        Assert.Equal(UIBoxOverlayInfo.DefaultAlpha, overlay.imageFade.image!.Tint.A, 0.01);

        upper.HidePopupPanel(Wish("Upper"));
        World.Run(1);
        Assert.Equal(lower.Object.SiblingIndex - 1, overlay.Object.SiblingIndex);
        Assert.Equal(0.2, overlay.imageFade.image.Tint.A, 0.01);

        // Set back so that only the closing of the last box is counted, which must raise the event
        // exactly once.
        changes = 0;
        lower.HidePopupPanel(Wish("Lower"));
        World.Run(1);
        Assert.Equal(1, changes);
        Assert.False(UIBoxOverlay.HasBox());
        Assert.False(overlay.Object.IsActive);
    }

    [Fact]
    public void Nothing_below_an_open_box_hears_a_finger()
    {
        var clicks = 0;
        var hud = UIManager.Instance.GetHolderByType(UIHolderType.HUD);
        hud.AddButton("Below", null, 700, 300, 200, 200).Clicked += () => clicks++;
        var driver = new WorldDriver(World);
        // This first click proves that the button works, so the unchanged count later is due to
        // the box.
        driver.Tap("Below");
        Assert.Equal(1, clicks);

        var beside = 0;
        var box = Open("Box");
        box.GetComponent<UIBoxOverlayInfo>()!.BoxOverlayClick = () => beside++;
        // On a screen of 1920 by 1080 this is about (1651, 238), some 691 across and 302 up or
        // down from the middle, which fits the button's 700 and 300. The box must get the click in
        // its place.
        driver.Tap(new Vector2(World.Screen.Size.X * 0.86f, World.Screen.Size.Y * 0.22f));
        Assert.Equal((1, 1), (clicks, beside));
    }

    [Fact]
    public void The_back_key_is_offered_from_the_front_to_the_back()
    {
        var lower = Open("Lower");
        var upper = Open("Upper");
        upper.TakesKey = false;
        // The upper box is asked first and refuses, so the lower one takes the key and hides
        // although it isn't in front.
        Assert.True(EscapeTraverse.CanEscape());
        Assert.Equal((true, false), (lower.IsHiding(), upper.IsHiding()));
        World.Run(1);

        upper.TakesKey = true;
        Assert.True(EscapeTraverse.CanEscape());
        World.Run(1);
        // Both boxes are gone, so nobody takes the key.
        Assert.False(EscapeTraverse.CanEscape());
    }

    [Theory]
    [InlineData(SaveState.Recovered, "common.saveRecovered")]
    [InlineData(SaveState.Lost, "common.userDataException")]
    public void The_player_hears_when_progress_is_lost(SaveState state, string key)
    {
        SaveWarnings.Instance.Tell(state);
        World.Run(1);
        Assert.Equal(
            LangConfig.Current.GetLangByKey(key), Assert.Single(Holder.GetComponentsInChildren<Alert>()).txtMessage.Text);
    }

    [Fact]
    public void Boxes_grow_with_the_shorter_side_of_the_window()
    {
        var box = Open("Box");
        foreach (var (width, height) in ((int, int)[])[(1920, 1080), (1024, 768), (720, 1280), (2560, 1080)])
        {
            World.Screen.Resize(width, height);
            World.Run(0.1);
            // Turns the scale of the box into pixels: divided by half the camera's height in world
            // units, times half the window's height. The shorter side over 1080 is expected, so
            // 1024 by 768 gives 0.71, 720 by 1280 gives 0.67, and 2560 by 1080 stays at 1.
            var unit = box.Object.WorldScale.X / Camera.Main!.HalfHeight * height / 2;
            Assert.Equal(Math.Min(width, height) / 1080f, unit, 0.01);
        }
    }
}
