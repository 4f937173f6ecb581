/*
 * Tries the helpers that scenes lean on: searching and clearing trees, reading picture sizes,
 * scaling and trimming textures, ready-made movements, effects that remove themselves, and the
 * handling of touches and clicks. Each test makes its own objects in a fresh World and moves time
 * on with Run, so that moments can be compared exactly. The input tests send touches in screen
 * pixels and expect answers in world units or as clicks.
 */
namespace Game.Tests.Startup;

/// <summary>The small helpers for trees, pictures, effects and fingers.</summary>
public sealed class HelperTests : IDisposable
{
    private readonly World _world = new() { Log = { Rethrows = true } };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Trees_are_searched_branch_by_branch_and_cleared_at_once()
    {
        var root = new SceneObject("root");
        var first = new SceneObject("a", root) { LocalPosition = new(1, 2, 3) };
        var deep = new SceneObject("x", first);
        var near = new SceneObject("x", root) { LocalPosition = new(4, 5, 6) };
        // The search goes down each branch before the next, so the x below a comes first. With
        // false only direct children count, which leaves near.
        Assert.Equal([deep, near], root.GetChildrenByName("x", true));
        Assert.Equal(near, root.GetChildByName("x", false));

        foreach (var thing in (SceneObject[])[first, deep, near]) thing.AddComponent<Camera>();
        var found = new List<Camera>();
        // The test decides whether to go below an object, not whether to take it: the camera of
        // first is collected, but deep beneath it is not. The root has no camera, so the test must
        // cope with null there.
        root.GetComponentsInChildrenByRecursion(found, false, goesOn: camera => camera?.Object != first);
        Assert.Equal([first, near], found.Select(camera => camera.Object));

        TransformUtil.SwapPositionXY(first, near, true);
        // Only X and Y change places; each object keeps its own Z, 3 and 6.
        Assert.Equal((new Vector3(4, 5, 3), new Vector3(1, 2, 6)), (first.LocalPosition, near.LocalPosition));
        // The list names the children to keep, not those to remove.
        root.RemovePartChildren([near]);
        Assert.Equal([near], root.Children);
    }

    /// <summary>
    /// Each refused row that follows an accepted one is either the same head without its last byte
    /// or a head that cannot be followed to a size. Refusal means false with 0 by 0.
    /// </summary>
    [Theory]
    [InlineData("89504E470D0A1A0A0000000D4948445200000140000000F008", 320, 240)]
    [InlineData("89504E470D0A1A0A0000000D4948445200000140000000F0", 0, 0)]
    [InlineData("FFD8FFE00006FFC00000FFC200110800F0014003", 320, 240)]
    [InlineData("FFD8FFE0FFFF0000000000000000", 0, 0)]
    [InlineData("4749463839614001F00000", 320, 240)]
    [InlineData("4749463839614001F000", 0, 0)]
    public void The_size_of_a_picture_stands_in_its_head(string bytes, int width, int height)
    {
        var file = Path.Combine(_world.Folders.Data, "picture");
        File.WriteAllBytes(file, Convert.FromHexString(bytes));
        Assert.Equal((width > 0, width, height), (ImageUtil.GetImageSize(file, out var w, out var h), w, h));
    }

    [Fact]
    public void Textures_are_averaged_and_trimmed()
    {
        var pixels = new byte[10 * 10 * 4];
        // This is the alpha byte of the pixel at column 3, row 4; everything else in the texture
        // is 0.
        pixels[(((4 * 10) + 3) * 4) + 3] = 200;
        var texture = new Texture("dot", 10, 10, () => pixels);

        var half = ImageUtil.ScaleTexture2D(texture, 0.5f, 0.5f);
        // At half size the dot falls into column 1, row 2, where it is averaged with three empty
        // neighbours: 200 / 4 = 50. The sum of 50 shows that it spread nowhere else.
        Assert.Equal((50, 50), (half.Pixels.Span[(((2 * 5) + 1) * 4) + 3], half.Pixels.ToArray().Sum(value => value)));
        var tight = ImageUtil.TrimTexture2D(texture, false);
        var even = ImageUtil.TrimTexture2D(texture, true);
        // Trimming leaves the single pixel. With true the result is padded to 4 by 2, with the dot
        // still in the first pixel.
        Assert.Equal((1, 1, 4, 2, 200), (tight.Width, tight.Height, even.Width, even.Height, even.Pixels.Span[3]));
    }

    /// <summary>
    /// The way is 10 long from X 1 to 11, with Z left out of the measure. A share of 0.5 lies 5 to
    /// the left, at Y 2 + 5 = 7. A share of 1.5 is held at the full 10, giving 2 - 10 = -8 on the
    /// right. A negative share is not held at 0 but crosses over: 2 - 2 = 0.
    /// </summary>
    [Theory]
    [InlineData(0.5f, true, 1, 7)]
    [InlineData(1.5f, false, 1, -8)]
    [InlineData(-0.2f, true, 1, 0)]
    public void A_control_point_lies_beside_the_way_and_never_further_than_its_end(float share, bool left, float x, float y)
    {
        var point = EffectUtil.BesizeControlPos(new(90, 91, share, share), left, new(1, 2, 5), new(11, 2, 0));
        Assert.Equal(0, Vector3.Distance(new(x, y, 0), point), 0.001);
    }

    [Fact]
    public void Ready_made_movements_count_from_the_size_they_found()
    {
        SceneObject Thing(string name) => new(name) { LocalScale = new(2) };
        var pops = Thing("pops");
        var breathes = Thing("breathes");
        var wobbles = Thing("wobbles");
        var shrinks = Thing("shrinks");
        pops.RunAction(EffectUtil.CreateJellyPopAction(pops, 0.5f));
        breathes.RunAction(EffectUtil.CreateBreatheEffect(breathes, 1.05f, 0.95f, 0.4f));
        wobbles.RunAction(EffectUtil.CreateNoticeAction(wobbles));
        shrinks.RunAction(EffectUtil.CreateJellySlowPopOutAction(0.5f));
        // The popping thing is hidden as soon as its action is run, before any time has passed.
        Assert.Equal(Vector3.Zero, pops.LocalScale);

        _world.Run(0.4);
        // Both actions were given a delay of 0.5, so at 0.4 neither has moved.
        Assert.Equal((0f, 2f), (pops.LocalScale.X, shrinks.LocalScale.X));
        // The factors apply to the scale found: 2 * 1.05 = 2.1 and 2 * 0.95 = 1.9. At 1.2, three
        // times 0.4, the breathing is at this point again.
        Near(2.1f, 1.9f, breathes);
        _world.Run(0.8);
        Near(2, 2, pops);
        Near(2.1f, 1.9f, breathes);
        Near(0.1f, 0, shrinks);
        _world.Run(1.4);
        Near(2, 2, wobbles);

        static void Near(float x, float y, SceneObject thing) =>
            Assert.InRange(Vector2.Distance(new(x, y), new(thing.LocalScale.X, thing.LocalScale.Y)), 0, 0.05f);
    }

    [Fact]
    public void Effects_clear_up_after_themselves()
    {
        AssetStore.Use(FileAssetStore.Find());
        SceneObject Clasp() => new SceneObject("clasp").AddComponent(new SkeletonRenderer { Skeleton = "startup/emblem" }).Object;
        var once = Clasp();
        var hidden = Clasp();
        var smoke = new SceneObject("smoke");
        once.AddComponent(new SpineDestroyer { animationName = "in" });
        hidden.AddComponent<SpineHideObserver>().ShowAnimation("in");
        var particles = smoke.AddComponent(new ParticleSystem { Effect = "title/smoke" });
        smoke.AddComponent<ParticleDestroyer>();

        _world.Run(1.5);
        // The first object is destroyed when its animation ends, the second only made inactive.
        // The smoke is still playing and so must still exist.
        Assert.Equal((false, false, true), (once.Exists(), hidden.IsActive, smoke.Exists()));
        particles.Stop();
        particles.Clear();
        _world.Run(1);
        Assert.False(smoke.Exists());
    }

    [Fact]
    public void A_finger_is_followed_on_its_collider_only()
    {
        new SceneObject("Camera").AddComponent<Camera>();
        var board = new SceneObject("Board");
        board.AddComponent(new BoxCollider { Size = new(2) });
        var calls = new List<string>();
        // Places are noted in tenths of a unit. Pixel 960 is the middle and 100 pixels make a
        // unit, so a touch at 970 reads as 1.
        Action<Vector2> Note(string what) => place => calls.Add($"{what} {place.X * 10:0}");
        board.AddComponent<TouchSimulator>().RegisterEventHandler(Note("began"), Note("moved"), Note("ended"), Note("held"));

        _world.Input.TouchDown(0, new(970, 540));
        _world.Run(1.5);
        // The collider reaches one unit to each side, up to pixel 1060. At 1500 the finger has
        // left it, so the touch ends at the last place on the board, 5. Coming back at 1000 does
        // not begin it again.
        foreach (var x in (int[])[1010, 1500, 1000])
        {
            _world.Input.TouchMove(0, new(x, 540));
            _world.Run(0.1);
        }

        Assert.Equal(["began 1", "held 1", "moved 5", "ended 5"], calls);

        // A second finger takes over where it begins.
        calls.Clear();
        // This finger's touch ended at the edge already, so lifting it adds no call.
        _world.Input.TouchUp(0, new(1000, 540));
        _world.Run(0.1);
        _world.Input.TouchDown(1, new(970, 540));
        _world.Run(0.1);
        _world.Input.TouchDown(2, new(1000, 540));
        _world.Run(0.1);
        _world.Input.TouchUp(1, new(970, 540));
        _world.Run(0.1);
        // Only one finger is followed at a time: the end of the first is told before the second
        // begins, and told only once.
        Assert.Equal(["began 1", "ended 1", "began 4"], calls);
    }

    [Fact]
    public void The_mouse_is_over_the_interface_or_over_a_thing()
    {
        new SceneObject("Camera").AddComponent<Camera>();
        var board = new SceneObject("Board");
        board.AddComponent(new BoxCollider { Size = new(20), TakesPointer = true });
        new SceneObject("UI").AddComponent<Canvas>().Object.AddButton("button", null, 0, 0, 100, 100);
        _world.Run(0.1);

        // The collider spans the window while the button covers just its middle, so this point is
        // over the board and clear of the interface.
        _world.Input.TouchMove(0, new(300, 300));
        Assert.Equal((false, true), (EventUtil.IsPointerOverEventSystem(), EventUtil.CheckMouseHit2D(board)));
        _world.Input.TouchMove(0, new(960, 540));
        // A thing that is not under the pointer gives false, even though something else is.
        Assert.Equal((true, false), (EventUtil.IsPointerOverEventSystem(), EventUtil.CheckMouseHit2D(new("other"))));
    }

    [Fact]
    public void In_single_touch_mode_a_hasty_second_click_is_swallowed()
    {
        new SceneObject("Camera").AddComponent<Camera>().Object.AddComponent(
            new VaxoStandaloneInputModule { multiTouchEnabled = false });
        var driver = new WorldDriver(_world);
        var clicks = 0;
        new SceneObject("UI").AddComponent<Canvas>().Object.AddButton("button", null, 0, 0, 100, 100).Clicked += () => clicks++;
        driver.Tap("button");
        // No time is waited between these taps, so the second is dropped; after a quarter of a
        // second a tap counts again.
        driver.Tap("button");
        Assert.Equal(1, clicks);
        driver.Wait(0.25);
        driver.Tap("button");
        Assert.Equal(2, clicks);
    }
}
